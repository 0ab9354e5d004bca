export { files } from './update/files.ts';
export * from './update/manager.ts';
export { type Asset, type Manifest, parseManifest } from './update/manifest.ts';
