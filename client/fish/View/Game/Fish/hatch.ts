/*
 * Builds fish from records once their prefabs have loaded. `_createFish` loads one prefab for a
 * plain fish, or two for a fish that comes with a carrier, and passes them to `single` or
 * `carrier`. Both fill a `FishEntity`, let `swim` copy the record into it, and only then hand it
 * to the field's `addFish`, which reads its id and type. Since loads end late, each callback
 * checks again that the scene is the same and the fish may still come.
 */
import { Circle, instantiate, isValid, type Node, type Prefab } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { Anchor, FishRow } from '../../../Config/rows.ts';
import { carriesFish, FISH, type KKFISHINFO } from '../../../Core/AppDef.ts';
import { FishEntity } from '../../../FishEntity.ts';
import type { GameLayer } from '../GameLayer.ts';
import { getPathIsRightToLeft, type Path } from './paths.ts';

/** Rings that carry several fish. */
const GROUPS = [FISH.TRIO, FISH.QUARTET];

const BOSSES = 4;
const TOP = 6;

const getFishPrefabRes = (row: FishRow): string => `game/prefabVORN/fishs/fish${row.res}`;

/** Creates a fish from its prefab, and scales it to the window. */
function born(prefab: Prefab, field: GameLayer): FishEntity {
  const node = instantiate(prefab);
  // Multiplied, not assigned, so that the prefab's own scale and mirroring remain.
  node.scaleX *= WindowUtil.SCALE_FIT;
  node.scaleY *= WindowUtil.SCALE_FIT;
  const fish = node.get(FishEntity)!;
  fish.delegate = field;
  return fish;
}

/** Creates a fish when its prefab has loaded. */
export function _createFish(field: GameLayer, record: KKFISHINFO, path: Path | undefined): void {
  const row = GameConfig.fishConfig[record.fish_type];
  if (!path || !row || !field.fish.mayHatch(record)) return;
  // Taken before the first load, because it remembers the scene of this moment for both callbacks.
  const here = field.fish.sameScene();
  CommonUtil.loadPrefab(getFishPrefabRes(row), prefab => {
    // While the prefab was loading, a fish with the same id may have been added or put on the list
    // of dead fish.
    if (!here() || !field.fish.mayHatch(record)) return;
    if (!carriesFish(record.fish_type)) return single(field, record, path, row, prefab);
    const inner = GameConfig.fishConfig[record.sub_type];
    if (!inner) return;
    CommonUtil.loadPrefab(getFishPrefabRes(inner), rider => {
      if (here() && field.fish.mayHatch(record)) carrier(field, record, path, [row, prefab], [inner, rider]);
    });
  });
}

function single(field: GameLayer, record: KKFISHINFO, path: Path, row: FishRow, prefab: Prefab): void {
  const fish = born(prefab, field);
  fish.fishTypeData = GameConfig.fishTypeConfig[record.fish_type] ?? null;
  fish.fishData = row;
  for (const face of fish.faces ?? []) {
    // A face has a `FishEntity` of its own, which gets the id of the whole fish, so that both
    // stand for the same fish.
    const side = face.get(FishEntity)!;
    side.id = record.fish_id;
    side.fishData = row;
    side.delegate = field;
  }
  swim(fish, record, path, row);
  field.addFish(fish);
}

type Kind = [row: FishRow, prefab: Prefab];

/**
 * There are two cases. For a ring, the ring itself is the fish in the field, and a rider sits on
 * each of its places. Otherwise the rider is the fish, and the carrier's prefab becomes something
 * that it wears.
 */
function carrier(field: GameLayer, record: KKFISHINFO, path: Path, [row, prefab]: Kind, [inner, rider]: Kind): void {
  if (GROUPS.includes(row.res)) {
    const group = born(prefab, field);
    group.fishData = row;
    group.fishTypeData = GameConfig.fishTypeConfig[record.fish_type] ?? null;
    // The speed falls back to that of the riders, not of the ring.
    swim(group, record, path, inner);
    field.addFish(group);
    for (const place of group.posNode) if (isValid(place)) group.fishList.push(seat(field, place, record, inner, rider));
    return;
  }
  const fish = born(rider, field);
  fish.fishData = inner;
  // The data belong to the rider, whose picture is shown, while `swim` sets `type` to that of the
  // carrier.
  fish.fishTypeData = GameConfig.fishTypeConfig[record.sub_type] ?? null;
  fish.subType = record.sub_type;
  swim(fish, record, path, inner);
  field.addFish(fish);
  wear(fish, born(prefab, field), row.res);
}

/** Creates a member of a group. It moves with the group. */
function seat(field: GameLayer, place: Node, record: KKFISHINFO, row: FishRow, prefab: Prefab): Node {
  const fish = instantiate(prefab).get(FishEntity)!;
  fish.subType = record.sub_type;
  fish.id = record.fish_id;
  fish.delegate = field;
  fish.fishData = row;
  fish.dropShadow();
  // Fits the fish to the width of its place: a fish 240 wide on a place of 120 gets 0.5. This
  // replaces the prefab's scale.
  fish.node.scale = place.width / fish.node.width;
  place.add(fish.node);
  return fish.node;
}

/** Adds a halo behind a fish, or a crown or a bubble around it. */
function wear(fish: FishEntity, thing: FishEntity, res: number): void {
  thing.dropShadow();
  // whoever hits the thing has hit the fish
  for (const circle of thing.node.components.filter(part => part instanceof Circle)) {
    const { radius, follows } = circle;
    circle.enabled = false;
    fish.node.addComponent(Object.assign(new Circle(), { radius, follows }));
  }
  if (res === FISH.KING) return fish.standOn(thing);
  const { node, fishTypeData } = fish;
  const anchor: Anchor | undefined = res === FISH.CROWN ? fishTypeData?.ring : fishTypeData?.bubble;
  // Anchors are measured from a corner of the node, but positions from its centre. With a width of
  // 200, an x of 50 becomes -50. Without an anchor, the thing sits in the centre at scale 1.
  const [x, y, scale] = anchor ?? [node.width / 2, node.height / 2, 1];
  thing.node.setPosition(x - node.width / 2, y - node.height / 2);
  thing.node.scale = scale;
  fish.fishList.push(thing.node);
  fish.carry(thing);
}

/** Sets the path and the start time of a fish. */
function swim(fish: FishEntity, record: KKFISHINFO, path: Path, row: FishRow): void {
  fish.flipY = getPathIsRightToLeft(path);
  fish.startTime = record.start_time;
  fish.path = path;
  fish.startUpdate = true;
  fish.offset = record.offset;
  fish.id = record.fish_id;
  fish.type = record.fish_type;
  // A speed of 0 in the record means the speed from the table.
  fish.speed = record.speed || row.speed;
}

/** Bosses are drawn above all other fish. */
export function layerOfType(type: number): number {
  // Type 412 gives family 4 and thus layer 6, while type 305 gives layer 3.
  const family = Math.floor(type / 100);
  return family === BOSSES ? TOP : family;
}
