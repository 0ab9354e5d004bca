import { basename } from 'node:path';
import { defineConfig } from 'vite';
import { chunkFile, fishPackage } from './tools/chunks.ts';
import { TARGET } from './tools/oldest.ts';
import { packedPaths } from './tools/packedPaths.ts';

export default defineConfig({
  root: 'client',
  plugins: [packedPaths],
  // works below any path of any static server
  base: './',
  publicDir: '../generated/public',
  server: {
    host: '127.0.0.1',
    port: 5173,
    // Other machines may open the page, but not the rest of the project: the store holds phone numbers and addresses.
    fs: {
      allow: ['.', '../generated', '../node_modules', '../tools'],
      deny: ['.env*', '*.{crt,pem,key}', `${basename(process.env.DATA ?? 'game.db')}*`],
    },
  },
  preview: { host: '127.0.0.1', port: 5173 },
  build: {
    outDir: '../dist',
    emptyOutDir: true,
    target: TARGET,
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 2500,
    rolldownOptions: {
      output: {
        // an update replaces files by their names, and the boot code asks for the same ones for ever
        entryFileNames: 'boot.js',
        chunkFileNames: chunkFile,
        minifyInternalExports: false,
        codeSplitting: {
          groups: [
            // hundreds of swim paths come in one file
            { name: 'swim-paths', test: /generated[\\/]resources[\\/]game/ },
            // the page itself loads this one, so only a new app can replace it
            { name: 'platform', test: /client[\\/]platform[\\/]|vite[\\/]preload-helper/ },
            { name: 'engine', test: /client[\\/]engine[\\/]/ },
            { name: 'MainPacket', test: /client[\\/]MainPacket[\\/](?!Scripts[\\/]View)/ },
            // views that only prefabs import come with those prefabs
            { name: fishPackage(), debugName: 'fish', test: /client[\\/]fish[\\/]/ },
            { name: 'kit', test: /client[\\/]resources[\\/]kit[\\/]/ },
          ],
        },
      },
    },
  },
});
