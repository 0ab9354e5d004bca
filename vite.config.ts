import { basename } from 'node:path';
import { defineConfig } from 'vite';
import { chunkFile, fishPackage } from './tools/chunks.ts';
import { TARGET } from './tools/oldest.ts';
import { packedPaths } from './tools/packedPaths.ts';

// in a pattern, brackets have a meaning, and ? is any character
const STORE = basename(process.env.DATA ?? 'game.db').replace(/[^\w.-]/g, '?');

export default defineConfig({
  root: 'client',
  plugins: [packedPaths],
  // the built game works under any path of a static server
  base: './',
  // a missing file must be "not found", not the page
  appType: 'mpa',
  publicDir: '../generated/public',
  server: {
    host: '127.0.0.1',
    port: 5173,
    // Other machines can open the page, but no other files of the project. The store contains phone numbers and addresses.
    fs: {
      allow: ['.', '../generated', '../node_modules', '../tools'],
      deny: ['.env*', '*.{crt,pem,key}', `${STORE}*`],
    },
  },
  preview: { host: '127.0.0.1', port: 5173 },
  build: {
    outDir: '../dist',
    emptyOutDir: true,
    target: TARGET,
    license: { fileName: 'licences.txt' },
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 2500,
    rolldownOptions: {
      output: {
        // fixed names, because updates replace files by name; tools/release.ts adds the build's checksum to the folder
        entryFileNames: 'code/boot.js',
        chunkFileNames: chunkFile,
        // the web app manifest names the page and its icon by relative paths
        assetFileNames: '[name][extname]',
        minifyInternalExports: false,
        codeSplitting: {
          groups: [
            // one file for hundreds of swim paths
            { name: 'swim-paths', test: /generated[\\/]resources[\\/]game/ },
            // the page itself loads this file, so updates can't replace it
            { name: 'platform', test: /client[\\/]platform[\\/]|vite[\\/]preload-helper/ },
            { name: 'engine', test: /client[\\/]engine[\\/](?!pixi\.)/ },
            { name: 'MainPacket', test: /client[\\/]MainPacket[\\/](?!Scripts[\\/]View)/ },
            // views that are only imported by prefabs are in the chunks of these prefabs
            { name: fishPackage(), debugName: 'fish', test: /client[\\/]fish[\\/]/ },
            { name: 'kit', test: /client[\\/]resources[\\/]kit[\\/]/ },
          ],
        },
      },
    },
  },
});
