import { Button, type Node, type Point, ScrollView, scene, view } from '#engine';
import { texts } from '#engine/testing';
import { hit } from '#engine/touch';

/** What a finger can reach just now. */

export interface Target {
  node: Node;
  at: Point;
  /** Names the thing in every copy of its dialog. */
  name: string;
}

const listens = (node: Node): boolean => !!node.touches?.length;
const pathOf = (node: Node | null): string => (node ? `${pathOf(node.parent)}${node.name && `/${node.name}`}` : '');
const isIn = (node: Node | null, outer: Node): boolean => !!node && (node === outer || isIn(node.parent, outer));

/** Things of which one stands for all others of its name. */
const ALIKE = /award_icon|award_item|activity_tip|city_selectItem/;

export function answers(node: Node, at: Point): boolean {
  if (at.x <= 0 || at.x >= view.width || at.y <= 0 || at.y >= view.height) return false;
  const top = hit(scene.root, at, listens);
  // a list is dragged by its rows
  return node.get(ScrollView) ? isIn(top, node) : top === node;
}

/** Where a finger meets a thing: in its middle, or beside what lies there. */
export function spotOf(node: Node): Point | undefined {
  const { x, y, width, height } = node.worldBox();
  return [0.5, 0.15].map(part => ({ x: x + width * part, y: y + height / 2 })).find(point => answers(node, point));
}

function reach(node: Node): Target | undefined {
  const at = spotOf(node);
  if (!at) return undefined;
  const path = pathOf(node).replace(/^\/\w+\/dialog(s|Layer)/, '');
  if (ALIKE.test(path)) return { node, at, name: path };
  const caption = (texts(node)[0] ?? '').replace(/[\d:,.]+/g, '').slice(0, 8);
  const does = node.get(Button)?.onClick.map(({ data }) => data) ?? [];
  return { node, at, name: `${path} ${caption} ${does.join()} ${Math.round(node.x / 80)},${Math.round(node.y / 80)}` };
}

export const active = (node = scene.root): Node[] =>
  node.active ? [node, ...node.children.flatMap(child => active(child))] : [];

export const targets = (): Target[] => active().flatMap(node => (listens(node) && reach(node)) || []);

/** The thing of this name, if nothing covers it. */
export const within = (name: string): Target | undefined =>
  active().flatMap(node => (node.name === name && reach(node)) || [])[0];

/** Things that can be tapped in each scene as long as nothing lies over it. */
const LANDMARKS: Record<string, string[]> = { hall: ['shop', 'room_1'], game: ['selectBtn'] };

export const isSignedOut = (): boolean => ['tamsu', 'customized'].some(within);
export const isBare = (): boolean => isSignedOut() || !!LANDMARKS[scene.name]?.every(within);
