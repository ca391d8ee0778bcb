import { defineConfig, type Plugin } from 'vite';

/** Every browser that can run the game reads the newer font format. */
const newerFontsOnly: Plugin = {
  name: 'newer-fonts-only',
  enforce: 'pre',
  transform(code, id) {
    if (!id.includes('@fontsource') || !id.endsWith('.css')) return null;
    return code.replace(/,\s*url\([^)]*\.woff\) format\('woff'\)/g, '');
  },
};

const server = process.env['VELMORA_SERVER'] ?? 'http://127.0.0.1:8080';

export default defineConfig({
  plugins: [newerFontsOnly],
  // The settings that the page must share with its server.
  envPrefix: 'VELMORA_',
  build: { target: 'es2022', assetsInlineLimit: 0, chunkSizeWarningLimit: 1500 },
  server: {
    proxy: {
      '/api': server,
      '/resources': server,
      '/game': { target: server, ws: true },
    },
  },
});
