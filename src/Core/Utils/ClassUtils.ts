export type AnyClass = abstract new (...args: any[]) => unknown;

/**
 * The registry of classes that are looked up by name, or whose names are keys of stored state. Names are written out
 * where a class is declared, since builds may rename classes.
 */
export class ClassUtils {
  private static readonly classes = new Map<string, AnyClass>();
  private static readonly names = new Map<AnyClass, string>();

  static register(name: string, type: AnyClass): void {
    const known = ClassUtils.classes.get(name);
    if (known && known !== type) throw new Error(`two classes are registered as "${name}"`);
    ClassUtils.classes.set(name, type);
    ClassUtils.names.set(type, name);
  }

  /** The registered name of a class, or of an instance's class; "" when it has none. */
  static getClassName(target: AnyClass | object): string {
    const type = typeof target === 'function' ? target : target.constructor;
    return ClassUtils.names.get(type as AnyClass) ?? '';
  }

  static getNames(): string[] {
    return [...ClassUtils.classes.keys()];
  }

  static getClassByName<T extends AnyClass = AnyClass>(name: string): T | null {
    return (ClassUtils.classes.get(name) as T | undefined) ?? null;
  }
}
