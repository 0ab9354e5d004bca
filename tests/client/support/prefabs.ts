import { type Node, type Prefab, resources, scene } from '#engine';
import { until } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { bootMain } from '#main/testing';
import { preload } from './seating.ts';

/** Opens single views with the game's data, but without a server. */

/** Loads the game's data and all prefabs with matching paths. Call it once in a test file. */
export async function loadPrefabs(wanted: RegExp): Promise<void> {
  await preload(wanted);
  bootMain();
  let there = false;
  GameConfig.init(() => (there = true));
  await until(() => there);
}

/** Opens a prefab in a window of normal size. */
export async function openPrefab(path: string): Promise<Node> {
  let node: Node | undefined;
  resources.load<Prefab>(path, 'prefab', (_, prefab) => {
    node = prefab!.build();
    scene.root.setSize(1280, 720);
    scene.root.anchorX = scene.root.anchorY = 0;
    scene.root.add(node!);
  });
  await until(() => node);
  return node!;
}
