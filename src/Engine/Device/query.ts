/** The values of an address's query; of a key that comes twice, the later one. */
export function readQuery(search: string): Readonly<Record<string, string>> {
  const pairs = search.replace(/^\?/, '').split('&').filter(Boolean);
  return Object.fromEntries(
    pairs.map(pair => {
      const [key, value = ''] = pair.split(/=(.*)/s);
      return [key, decode(value)];
    }),
  );
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
