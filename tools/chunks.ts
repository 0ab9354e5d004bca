import { relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { normalizePath, type Rolldown } from 'vite';

/** How the client's code is cut into files. */

const root = fileURLToPath(new URL('../', import.meta.url));
const FISH = normalizePath(`${root}client/fish/index.ts`);
/** Chunks of fixed names: the boot code asks for some of them, and no update replaces that code. */
const NAMED = new Set(['platform', 'engine', 'MainPacket', 'package-fish', 'kit', 'swim-paths', 'rolldown-runtime']);

/** Names the chunk of the game package for what its entry imports, directly or not. */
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

/** A chunk is called after a source file of its own, so that no two share a name and none changes it when others come. */
export function chunkFile({ name, facadeModuleId, moduleIds }: Rolldown.PreRenderedChunk): string {
  if (NAMED.has(name)) return `code/${name}.js`;
  const source = normalizePath(relative(root, facadeModuleId ?? moduleIds.toSorted()[0]));
  if (source.includes('node_modules/')) return `code/lib/${name}.js`;
  return `code/${source.replace(/^(client|generated)\//, '').replace(/\.\w+$/, '')}.js`;
}
