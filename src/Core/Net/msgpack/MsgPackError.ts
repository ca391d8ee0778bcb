export class MsgPackError extends Error {
  override readonly name = 'MsgPackError';
}
