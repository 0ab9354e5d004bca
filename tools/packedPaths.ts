import type { Plugin } from 'vite';
import { packPath } from '../client/resources/swimPaths.ts';

/** The client gets the swim paths packed: as plain numbers they would be a fifth of the way into a room. */
export const packedPaths: Plugin = {
  name: 'packed-paths',
  enforce: 'pre',
  transform: {
    filter: { id: /dataVORN\/path\/path\d+\.json$/ },
    handler: file => JSON.stringify(packPath(JSON.parse(file))),
  },
};
