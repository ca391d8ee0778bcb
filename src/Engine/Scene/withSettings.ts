import type { Component } from './Component';

type ComponentBase = abstract new () => Component;
type Mixin<Values> = abstract new (...args: any[]) => Values & { readonly settings: Readonly<Values> };
type Settings = Record<string, unknown>;

/**
 * A base class with settings, given with their defaults: ordinary properties, whose every change has the component
 * `refresh` itself.
 */
export function withSettings<Base extends ComponentBase, Values extends object>(
  base: Base,
  defaults: Values,
): Base & Mixin<Values> {
  abstract class Configured extends (base as unknown as typeof Component) {
    static override readonly defaults = { ...super.defaults, ...defaults };
  }
  for (const name of Object.keys(defaults)) {
    Object.defineProperty(Configured.prototype, name, {
      get(this: { settings: Settings }) {
        return this.settings[name];
      },
      set(this: { settings: Settings; settingChanged(name: string): void }, value: unknown) {
        // A list may have been changed within.
        if (value === this.settings[name] && typeof value !== 'object') return;
        this.settings[name] = value;
        this.settingChanged(name);
      },
    });
  }
  return Configured as unknown as Base & Mixin<Values>;
}
