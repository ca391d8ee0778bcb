import { readFileSync } from 'node:fs';
import { defineConfig, type Plugin } from 'vite';

/** Every browser that can run the game reads the newer font format. */
const newerFontsOnly: Plugin = {
  name: 'newer-fonts-only',
  enforce: 'pre',
  transform(code, id) {
    if (!/@fontsource.*\.css/.test(id)) return null;
    return code.replace(/,\s*url\([^)]*\.woff\) format\('woff'\)/g, '');
  },
};

/** Puts into the page what the build of the resources made for the time before the game is there. */
const firstThings: Plugin = {
  name: 'first-things',
  transformIndexHtml: {
    order: 'post',
    handler(html, { path }) {
      if (path !== '/index.html') return html;
      const made = readFileSync(new URL('build/resources/page.json', import.meta.url), 'utf8');
      const { fonts, picture } = JSON.parse(made);
      return {
        html: html.replace('<img', `<img src="${picture}"`),
        tags: [{ tag: 'style', children: fonts, injectTo: 'head' }],
      };
    },
  },
};

/** Puts beside the page whose work is in it. The licences of packages are written by Vite. */
const credits: Plugin = {
  name: 'credits',
  generateBundle() {
    const read = (file: string) => readFileSync(new URL(file, import.meta.url), 'utf8');
    const fonts = ['@expo-google-fonts/noto-sans-sc/LICENSE_FONT', '@fontsource/lilita-one/LICENSE'];
    const licences = fonts.map(file => read(`node_modules/${file}`)).join('\n\n');
    this.emitFile({ type: 'asset', fileName: 'CREDITS.md', source: read('CREDITS.md') });
    this.emitFile({ type: 'asset', fileName: 'fonts.txt', source: licences });
  },
};

const server = process.env['VELMORA_SERVER'] ?? 'http://127.0.0.1:8080';

export default defineConfig({
  plugins: [newerFontsOnly, firstThings, credits],
  // The settings that the page must share with its server.
  envPrefix: 'VELMORA_',
  build: {
    target: 'es2022',
    license: { fileName: 'licenses.md' },
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 1500,
  },
  server: {
    proxy: {
      '/api': server,
      '/resources': server,
      '/game': { target: server, ws: true },
    },
  },
});
