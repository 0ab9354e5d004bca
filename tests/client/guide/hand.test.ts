import { beforeAll, beforeEach, expect, test } from 'vitest';
import { instantiate, type Node, type Prefab, resources, scene } from '#engine';
import { advance, texts } from '#engine/testing';
import { NEWPALYERGUIDEINFO } from '#fish/Core/AppDef';
import { NewPlayerGuideModel } from '#fish/Models/NewPlayerGuideModel';
import { UnForceGuide } from '#fish/View/NewPlayerGuide/UnForceGuide';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { bootMain } from '#main/testing';
import { modules } from '../../../client/resources/index.ts';

/** Tests the tutorial's hand on different controls. */

const PATH = 'game/prefabVORN/prefab_NoviceGuide';
let prefab: Prefab;

beforeAll(async () => {
  resources.add({ modules });
  await resources.importAll(path => path === PATH);
});
beforeEach(() => {
  bootMain();
  NewPlayerGuideModel.reset();
  resources.load<Prefab>(PATH, 'prefab', (_, loaded) => {
    prefab = loaded!;
  });
  advance(100);
});
function lay(id?: number): Node {
  const node = instantiate(prefab);
  scene.root.add(node);
  if (id) node.get(UnForceGuide)!.refreshView(Object.assign(new NEWPALYERGUIDEINFO(), { id }));
  return node;
}
const parts = (node: Node): string[] => node.children.flatMap(({ active, name }) => (active ? name : []));

test.each([
  [undefined, ['handNode'], []],
  [101, ['handNode'], []],
  [107, ['speedTip'], ['新炮台-来体验下狂暴属性吧']],
  [108, ['speedTip'], ['新炮台-来体验下狂暴属性吧']],
  [111, ['leftActionNode'], []],
  [112, ['handNode', 'longPressSkillTip'], ['长按,可自动使用']],
])('the hand of guide %s has the parts %j', (id, shown, read) => {
  const node = lay(id);
  expect([parts(node), texts(node)]).toEqual([shown, read]);
});

test.each([
  ['the current guide', 103, [true, false, true], -1],
  ['another guide', 101, [false, true, true], 103],
  ['every guide', null, [false, false, false], -1],
])('the end of %s removes only the hands that belong to it', (_, id, left, running) => {
  const hands = [lay(101), lay(103), lay()];
  dispatchEvent('NTF_CLOSE_UNFORCE_GUIDE', id);
  advance(50);
  expect([hands.map(hand => hand.valid), NewPlayerGuideModel.curRunUnForceGuideId]).toEqual([left, running]);
});
