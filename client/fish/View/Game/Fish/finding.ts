import { contains, type Node, type Point, random, Shape } from '#engine';
import type { FishEntity } from '../../../FishEntity.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';

/** Order of the returned fish. All other values mean random order. */
export enum ORDER {
  shuffled = 0,
  nearest = 1,
  farthest = 2,
}

/** Returns the component of a fish. It is found by one of its methods, because importing the class would be a circular import. */
const entityOn = (node: Node): FishEntity | undefined => node.components.find((c): c is FishEntity => 'armsHitFish' in c);

export function fishOf(id: number): FishEntity | null {
  const node = GameEntityModel.getFishById(id);
  return (node && entityOn(node)) ?? null;
}

/** All live fish that the player can see. */
export function* fishInView(): Generator<FishEntity> {
  for (const id of GameEntityModel.inScreenFishList) {
    const fish = fishOf(id);
    if (fish && !fish.bDie) yield fish;
  }
}

/** Position of a fish in the field. */
export function getFishPos(id: number): Point {
  const node = GameEntityModel.getFishById(id);
  return node ? { x: node.x, y: node.y } : { x: 0, y: 0 };
}

/** Shuffles the list itself. */
export function randomAarray<T>(list: T[]): T[] {
  for (let n = list.length - 1; n >= 0; n--) {
    const other = Math.floor(random() * n);
    [list[n], list[other]] = [list[other], list[n]];
  }
  return list;
}

function around(center: Point, radius: number, order: ORDER): number[] {
  const found = [...fishInView()]
    .map(({ id, node }) => ({ id, distance: Math.hypot(node.x - center.x, node.y - center.y) }))
    .filter(({ distance }) => distance < radius);
  if (order === ORDER.nearest) found.sort((a, b) => a.distance - b.distance);
  else if (order === ORDER.farthest) found.sort((a, b) => b.distance - a.distance);
  else randomAarray(found);
  return found.map(({ id }) => id);
}

/** Fish within a circle in the field. */
export const getCircleFish = (center: Point, radius: number, order: ORDER = ORDER.shuffled): number[] =>
  around(center, radius, order);
/** Fish around another fish, including that fish. A radius of 0 returns all fish. */
export const getAllFishOfCircle = (center: number, radius: number, order: ORDER = ORDER.shuffled): number[] =>
  around(getFishPos(center), radius || Number.POSITIVE_INFINITY, order);

export const getAllFishIdByType = (type: number): number[] =>
  [...GameEntityModel.inScreenFishList].filter(id => fishOf(id)?.type === type);

const isHit = (node: Node, world: Point): boolean =>
  node.components.some(c => c instanceof Shape && c.enabled && c.contains(world));

/** The fish at a point of the screen. If there are several, it returns the oldest. */
export function getFishByPos(world: Point): number | null {
  for (const [id, node] of GameEntityModel.fishList) {
    const fish = entityOn(node);
    if (!fish || fish.bDie) continue;
    const carries = fish.fishList.length && fish.curNode === node;
    if (carries && contains((fish.fishNode ?? node).worldBox(), world)) return id;
    if (isHit(fish.curNode, world)) return id;
  }
  return null;
}

/** Points on the line between two positions, with this distance between them. The end isn't included. */
export function getCirList(x0: number, y0: number, x1: number, y1: number, step: number): Point[] {
  const distance = Math.hypot(x1 - x0, y1 - y0);
  const count = Math.max(1, Math.ceil(distance / step));
  return Array.from({ length: count }, (_, i) => {
    const part = distance ? (i * step) / distance : 0;
    return { x: x0 + (x1 - x0) * part, y: y0 + (y1 - y0) * part };
  });
}
