import { basename, join } from 'node:path';
import { build } from 'vite';

/** Bundles a program that plays the game in a process of its own, and returns its file. */
export async function buildProgram(source: string): Promise<string> {
  const name = basename(source, '.ts');
  const outDir = join('build/programs', name);
  await build({
    configFile: false,
    logLevel: 'error',
    build: { ssr: source, outDir, copyPublicDir: false, minify: false },
  });
  return join(outDir, `${name}.js`);
}
