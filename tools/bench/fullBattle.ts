import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build } from 'vite';

/** Measures battles in the built form that players get. Run from the sources, they take half as long again. */
const FOLDER = resolve('build/bench');

await build({
  configFile: false,
  logLevel: 'error',
  build: {
    ssr: 'tools/bench/fullBattle/measure.ts',
    outDir: FOLDER,
    target: 'es2022',
    // The costliest functions are named with their files.
    rolldownOptions: { output: { preserveModules: true, entryFileNames: '[name].js' } },
  },
});
await import(pathToFileURL(resolve(FOLDER, 'tools/bench/fullBattle/measure.js')).href);
