import { defineConfig } from 'vite';

export default defineConfig({
  root: 'client',
  // works below any path of any static server
  base: './',
  publicDir: '../generated/public',
  server: { host: '127.0.0.1', port: 5173, fs: { allow: ['..'] } },
  preview: { host: '127.0.0.1', port: 5173 },
  build: {
    outDir: '../dist',
    emptyOutDir: true,
    target: 'es2022',
    assetsInlineLimit: 0,
    chunkSizeWarningLimit: 2500,
    rolldownOptions: {
      output: {
        // hundreds of swim paths come in one file
        codeSplitting: { groups: [{ name: 'paths', test: /generated[\\/]resources[\\/]game/ }] },
      },
    },
  },
});
