import type { SampleRole } from '#kit/samples';

/** What the command line asks for. */
export interface LookRequest {
  what: string;
  file: string;
  height?: string;
  lang?: string;
  data?: string;
  order?: string[];
  role?: SampleRole;
  tap?: string[];
  after?: string;
  fresh?: boolean;
}

export interface LookAnswer {
  /** What went wrong, and what a player would stumble over. */
  faults: string[];
  /** How long the picture took; nothing if there is none. */
  seconds?: number;
  /** The process runs on code that has changed: it ends, and the next one answers. */
  isOld?: boolean;
}
