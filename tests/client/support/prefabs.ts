import { type Node, type Prefab, resources, scene } from '#engine';
import { until } from '#engine/testing';
import { GameConfig } from '#fish/Config/GameConfig';
import { bootMain } from '#main/testing';
import { preload } from './seating.ts';

/** Opens views by themselves, with the game's data and without a server. */

/** Loads the prefabs whose paths match, and the game's data. A test file needs it once. */
export async function loadPrefabs(wanted: RegExp): Promise<void> {
  await preload(wanted);
  bootMain();
  let there = false;
  GameConfig.init(() => (there = true));
  await until(() => there);
}

/** Builds a prefab in a window of the usual size. */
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
