import { SourceMap } from 'node:module';
import type { CallFrame, Profile } from './costliest';

/** Finds the source file of a function in a built page. The page must have been built with source maps. */
export async function sourcesOf({ nodes }: Profile): Promise<(frame: CallFrame) => string | undefined> {
  const maps = new Map<string, SourceMap>();
  for (const url of new Set(nodes.map(({ callFrame }) => callFrame.url))) {
    const answer = /^http.*\.js$/.test(url) ? await fetch(`${url}.map`) : null;
    if (answer?.ok) maps.set(url, new SourceMap(await answer.json()));
  }
  return ({ url, lineNumber, columnNumber }) => {
    const entry = maps.get(url)?.findEntry(lineNumber, columnNumber);
    return entry && 'originalSource' in entry ? /([^/]+)\.\w+$/.exec(entry.originalSource)?.[1] : undefined;
  };
}
