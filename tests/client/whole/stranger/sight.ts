import { Button, type Node, type Point, ScrollView, scene, view } from '#engine';
import { texts } from '#engine/testing';
import { hit } from '#engine/touch';

/** Finds everything that can be tapped at the moment. */

export interface Target {
  node: Node;
  at: Point;
  /** Identifies the thing in every instance of its dialog. */
  name: string;
}

export const listens = (node: Node): boolean => !!node.touches?.length;
const pathOf = (node: Node | null): string => (node ? `${pathOf(node.parent)}${node.name && `/${node.name}`}` : '');
const isIn = (node: Node | null, outer: Node): boolean => !!node && (node === outer || isIn(node.parent, outer));

/** A node and its parents. */
export const enclosing = (node: Node | null): Node[] => (node ? [node, ...enclosing(node.parent)] : []);
/** The button at a point, or whatever else is there. */
export function thingAt(at: Point): Node {
  const top = hit(scene.root, at) ?? scene.root;
  return enclosing(top).find(node => node.get(Button)) ?? top;
}

/** Of these things, one is enough for all with the same name. */
const ALIKE = /award_icon|award_item|activity_tip|city_selectItem/;

export function answers(node: Node, at: Point): boolean {
  if (at.x <= 0 || at.x >= view.width || at.y <= 0 || at.y >= view.height) return false;
  const top = hit(scene.root, at, listens);
  // lists can be dragged at their rows
  return node.get(ScrollView) ? isIn(top, node) : top === node;
}

/** A position where something can be tapped: its centre, or another point if that is covered. */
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

/** Finds something by name, if it isn't covered. */
export const within = (name: string): Target | undefined =>
  active().flatMap(node => (node.name === name && reach(node)) || [])[0];

/** If these can be tapped, there is no dialog in the scene. */
const LANDMARKS: Record<string, string[]> = { hall: ['shop', 'room_1'], game: ['selectBtn'] };

export const isSignedOut = (): boolean => ['tamsu', 'customized'].some(within);
export const isBare = (): boolean => isSignedOut() || !!LANDMARKS[scene.name]?.every(within);
