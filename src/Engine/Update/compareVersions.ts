/**
 * Negative if the remote version is the newer one. Parts are compared as numbers; a local version that the
 * remote one continues ("1.2" and "1.2.0") is the older one.
 */
export function compareVersions(local: string, remote: string): number {
  const own = local.split('.');
  const others = remote.split('.');
  for (const [index, part] of own.entries()) {
    const difference = numberOf(part) - numberOf(others[index]);
    if (difference !== 0) return difference;
  }
  return others.length > own.length ? -1 : 0;
}

function numberOf(part = ''): number {
  return Number.parseInt(part, 10) || 0;
}
