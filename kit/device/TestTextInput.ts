import { frameQueue } from '#engine/Base/FrameQueue';
import type { TextInput, TextInputRequest, TextInputSession } from '#engine/Device/TextInput';

/** A text field in which the test types. */
export class TestTextInput implements TextInput {
  text = '';
  private request: TextInputRequest | null = null;

  get isOpen(): boolean {
    return this.request !== null;
  }

  open(request: TextInputRequest): TextInputSession {
    this.close();
    this.request = request;
    this.text = request.text;
    return {
      setText: text => {
        if (this.request === request) this.text = text;
      },
      close: () => {
        if (this.request === request) this.close();
      },
    };
  }

  /** Appends characters. */
  type(characters: string): void {
    const { request } = this;
    if (!request) throw new Error('nothing is being typed');
    const text = this.text + characters;
    this.text = request.maxLength < 0 ? text : text.slice(0, request.maxLength);
    frameQueue.post(() => request.onInput(this.text));
  }

  /** Confirms a single line. */
  enter(): void {
    const { request } = this;
    if (!request) throw new Error('nothing is being typed');
    frameQueue.post(() => request.onReturn());
    this.close();
  }

  /** Leaves the field. */
  close(): void {
    const { request } = this;
    this.request = null;
    if (request) frameQueue.post(() => request.onEnd());
  }
}
