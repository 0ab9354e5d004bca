import { relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { normalizePath, type Rolldown } from 'vite';

/** Decides how the client's code is split into files. */

const root = fileURLToPath(new URL('../', import.meta.url));
const FISH = normalizePath(`${root}client/fish/index.ts`);
/** Chunks with fixed names. The boot code loads some of them by name, and updates can't change the boot code. */
const NAMED = new Set(['platform', 'engine', 'MainPacket', 'package-fish', 'kit', 'swim-paths', 'rolldown-runtime']);

/** Assigns everything that the entry of the game package imports to its chunk. */
export function fishPackage(): (id: string, graph: Rolldown.ChunkingContext) => string | null {
  let members: Set<string> | undefined;
  return (id, graph) => {
    if (!members) {
      members = new Set([FISH]);
      for (const member of members) for (const next of graph.getModuleInfo(member)?.importedIds ?? []) members.add(next);
    }
    return members.has(id) ? 'package-fish' : null;
  };
}

/** The name of a chunk comes from one of its source files, so that names are unique and don't change. */
export function chunkFile({ name, facadeModuleId, moduleIds }: Rolldown.PreRenderedChunk): string {
  if (NAMED.has(name)) return `code/${name}.js`;
  const source = normalizePath(relative(root, facadeModuleId ?? moduleIds.toSorted()[0]));
  if (source.includes('node_modules/')) return `code/lib/${name}.js`;
  return `code/${source.replace(/^(client|generated)\//, '').replace(/\.\w+$/, '')}.js`;
}
