/** The language of the texts that stand in views and code, which are known by their wording there. */
class Translation {
  /** Told after each change of the language. */
  onChange = (): void => {};
  private texts: ReadonlyMap<string, string> | null = null;

  /** Takes translations by their wording, or null to show every wording as it is. */
  use(texts: ReadonlyMap<string, string> | null): void {
    if (texts === this.texts) return;
    this.texts = texts;
    this.onChange();
  }

  /** The text in the player's language; the wording itself where nobody has translated it. */
  of(wording: string): string {
    return this.texts?.get(wording) ?? wording;
  }
}

export const translation = new Translation();
