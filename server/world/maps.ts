type AnyMap = Record<string, any>;

export function isMap(value: unknown): value is AnyMap {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

/** Adds one map to another; maps that both have under a key are joined in turn. */
export function merge(target: AnyMap, source: AnyMap): void {
  for (const [key, value] of Object.entries(source)) {
    if (isMap(value) && isMap(target[key])) merge(target[key], value);
    else target[key] = value;
  }
}
