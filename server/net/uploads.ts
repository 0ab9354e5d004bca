import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { decodeBase64url, parseJson } from '#platform/codecs';
import type { Feature } from '../feature.ts';
import { addressAt } from '../world.ts';
import { openRequest, refuse } from './requests.ts';

function readPath(receipt: string): number[][] | undefined {
  try {
    const points: unknown[][] = parseJson(decodeBase64url(receipt));
    return points.length > 1 && points.every(point => point.length === 3 && point.every(Number.isFinite))
      ? (points as number[][])
      : undefined;
  } catch {
    return undefined;
  }
}

/** Saves the paths from the swim-path editor in the folder `paths` next to the database. */
export const uploads: Feature = {
  name: 'Swim paths',
  requests: {
    'GET /test': openRequest({}, () => ({})),
    'POST /upload': openRequest({ receipt: 'text', filename: 'text' }, (world, { receipt, filename }) => {
      const { folder } = world;
      const name = filename.match(/^([\w-]{1,40})(\.json)?$/)?.[1];
      const points = readPath(receipt);
      if (!folder) return refuse(1, 'This server keeps no files.');
      if (!name) return refuse(2, 'A name has letters, digits, - and _ only.');
      if (!points) return refuse(3, 'That is no swim path.');
      mkdirSync(join(folder, 'paths'), { recursive: true });
      writeFileSync(join(folder, 'paths', `${name}.json`), JSON.stringify(points));
      return { url: addressAt(world, `paths/${name}.json`) };
    }),
  },
};
