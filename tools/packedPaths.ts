import type { Plugin } from 'vite';
import { packPath } from '../client/resources/swimPaths.ts';

/** Packs the swim paths for the client. As plain numbers, they would be a fifth of the download for a room. */
export const packedPaths: Plugin = {
  name: 'packed-paths',
  enforce: 'pre',
  transform: {
    filter: { id: /dataVORN\/path\/path\d+\.json$/ },
    handler: file => JSON.stringify(packPath(JSON.parse(file))),
  },
};
