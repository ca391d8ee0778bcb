import '#core/modules';
import { type AnyClass, ClassUtils } from '#core/Utils/ClassUtils';

/**
 * Loads every screen and scene, so that all classes that are found by name have registered themselves. A new file in
 * these folders needs no line anywhere.
 */
import.meta.glob(['./Module/**/*.ts', './Scene/**/*.ts'], { eager: true });

/** Managers are registered here, by the names of their files. */
const managers = import.meta.glob<Record<string, AnyClass>>('./Manager/*Mrg.ts', { eager: true });
for (const [path, module] of Object.entries(managers)) {
  const name = path.slice('./Manager/'.length, -'.ts'.length);
  ClassUtils.register(name, module[name]);
}
