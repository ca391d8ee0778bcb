/** A choice: what is read, and what it stands for. */
export class ComboBoxData<Value = unknown> {
  constructor(
    readonly text: string,
    readonly data: Value | null = null,
  ) {}
}
