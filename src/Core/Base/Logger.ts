import { CoreConfig } from './CoreConfig';

type Channel = 'log' | 'debug' | 'warn' | 'info' | 'error';

/** The game's diagnostics: shown on the console while debugging, silent otherwise. */
export class Logger {
  static log(...parts: unknown[]): void {
    print('log', parts);
  }

  static debug(...parts: unknown[]): void {
    print('debug', parts);
  }

  static warn(...parts: unknown[]): void {
    print('warn', parts);
  }

  static info(...parts: unknown[]): void {
    print('info', parts);
  }

  static error(...parts: unknown[]): void {
    print('error', parts);
  }
}

function print(channel: Channel, parts: unknown[]): void {
  if (CoreConfig.DEBUG) console[channel](...parts);
}
