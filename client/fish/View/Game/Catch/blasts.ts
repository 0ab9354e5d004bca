import { call, instantiate, isValid, type Node, type Point, random, sequence, show, wait } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { FISH } from '../../../Core/AppDef.ts';
import { FISH_MUSIC_BOLT_EFFECT, FISH_MUSIC_EFFCT_LONG } from '../../../Core/AppRes.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { getFishPos, randomAarray } from '../Fish/finding.ts';
import { FishSpecial } from '../FishEffect/FishSpecial.ts';
import type { GameLayer } from '../GameLayer.ts';
import { aimAngle, fieldToScreen } from '../positions.ts';

const BOLT = 'prefab_boltfish';
const BLAST = 'prefab_SpecialFish';
/** Length of the lightning in the picture. */
const BOLT_LENGTH = 313;
/** Maximum number of other fish in the catch that show an explosion. */
const MOST = 5;

/** Shows an effect above the field. `at` returns a position on the screen. */
function put(field: GameLayer, prefab: string, at: () => Point | null, begin: (node: Node, effect: FishSpecial) => void): void {
  CommonUtil.loadPrefab(`game/prefabVORN/${prefab}`, loaded => {
    const place = isValid(field) && at();
    if (!place) return;
    const node = instantiate(loaded);
    node.setPosition(place.x, place.y);
    node.scale = WindowUtil.SCALE_FIT;
    field.node.add(node);
    const effect = node.get(FishSpecial);
    if (effect) begin(node, effect);
  });
}

const onFish = (id: number) => (): Point | null => (GameEntityModel.checkFishInList(id) ? fieldToScreen(getFishPos(id)) : null);

function lightning(field: GameLayer, from: Point, targets: number[]): void {
  MusicUtil.playEffectMusic(FISH_MUSIC_BOLT_EFFECT);
  put(
    field,
    BOLT,
    () => from,
    (_, effect) => effect.play('boltfish_L', true),
  );
  const strike = (id: number): void =>
    put(field, BOLT, onFish(id), (node, effect) => {
      const to = { x: node.x, y: node.y };
      node.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2);
      node.angle = 90 - aimAngle(from, to);
      node.scaleX = Math.hypot(to.x - from.x, to.y - from.y) / BOLT_LENGTH;
      const hit = (): void =>
        put(
          field,
          BOLT,
          () => to,
          (_, spark) => spark.play('boltfish_M', true),
        );
      effect.play('boltfish_line', true, hit);
    });
  field.scheduleOnce(() => targets.forEach(strike), 0.3);
}

function blast(field: GameLayer, kind: 'Icefish' | 'Firefish', center: Point, targets: number[]): void {
  put(
    field,
    BLAST,
    () => center,
    (_, effect) => effect.play(`${kind}_Bomb`, true),
  );
  const follow = (id: number): void =>
    put(field, BLAST, onFish(id), (node, effect) => {
      node.scale *= 1 - Math.floor(random() * 3) / 10;
      node.angle = Math.floor(random() * 360);
      node.visible = false;
      const begin = call(() => effect.play(`${kind}_Bomb_fish`, true));
      node.run(sequence(wait(0.1 + Math.floor(random() * 5) / 10), show(), begin));
    });
  const shown = randomAarray([...targets]).slice(0, MOST);
  field.scheduleOnce(() => shown.forEach(follow), 0.8);
}

function large(field: GameLayer, prefab: string, clip: string, at: Point): void {
  put(
    field,
    prefab,
    () => at,
    (node, effect) => {
      node.scale *= 1.2;
      effect.play(clip, true);
    },
  );
}

/** Shows the effects of a special fish that was caught, and of the other fish that it has caught. */
export function _fishDieEffect(field: GameLayer, type: number, fish: Point, targets: number[], bossDelay: number): void {
  const at = fieldToScreen(fish);
  if (type === FISH.LIGHTNING) lightning(field, at, targets);
  else if (type === FISH.ICE) blast(field, 'Icefish', at, targets);
  else if (type === FISH.BOMB) blast(field, 'Firefish', at, targets);
  else if (type >= FISH.TICKET && type <= 369) large(field, 'prefab_fuka_boom', 'fuka_boom', at);
  else if (type === FISH.DRAGON && bossDelay > 0)
    field.scheduleOnce(() => {
      MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_LONG);
      large(field, 'fish407_died', 'bossdied_407', at);
    }, 0.9);
}
