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
  /** Errors, and faults that players would notice. */
  faults: string[];
  /** How long the picture took; undefined if there is none. */
  seconds?: number;
  /** Whether the process runs outdated code. Then it ends, and a new one answers. */
  isOld?: boolean;
}
