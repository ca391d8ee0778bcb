import type { Color } from '../Math/Color';
import type { Rect } from '../Math/Rect';

/** What an edit box asks the player to type, and its callbacks. */
export interface TextInputRequest {
  readonly text: string;
  readonly fontSize: number;
  readonly color: Color;
  readonly multiline: boolean;
  readonly password: boolean;
  /** -1 for any length. */
  readonly maxLength: number;
  /** The place of the text in the world, which may move. */
  box(): Rect;
  onInput(text: string): void;
  /** The player confirmed a single line; its end follows. */
  onReturn(): void;
  /** Typing has ended, for whatever reason. */
  onEnd(): void;
}

/** A text while it is being typed. */
export interface TextInputSession {
  /** Replaces what stands in the field, as when it is cut to a length. */
  setText(text: string): void;
  close(): void;
}

/** The device's own text field, with its keyboard and input methods. It answers from the frame queue. */
export interface TextInput {
  /** Ends the session before. */
  open(request: TextInputRequest): TextInputSession;
}
