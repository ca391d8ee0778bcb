/** A description as the growth screens write it: bold, with an outline that carries it on any ground. */
export function outlined(text: string, width = 3, color = '#4E4E60'): string {
  return `<b><outline color=${color} width=${width}>${text}</outline></b>`;
}
