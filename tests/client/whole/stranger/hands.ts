import { contains, type Node, now, type Point, type Rect, ScrollView, scene } from '#engine';
import { advance, drag, tap } from '#engine/testing';
import { hit, touch } from '#engine/touch';
import { GameConfig } from '#fish/Config/GameConfig';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { GameModel } from '#fish/Models/GameModel';
import { GameLayer } from '#fish/View/Game/GameLayer';
import { canFire } from '#fish/View/Game/Shots/firing';
import { GameThiefElvesLayer } from '#fish/View/Game/ThiefElves/GameThiefElvesLayer';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '#main/Core/BaseRes';
import { MusicUtil } from '#main/Util/MusicUtil';
import type { Chance } from './chance.ts';
import { enclosing, listens, type Target, targets, thingAt } from './sight.ts';
import type { Deal, Seen } from './witness.ts';

/** What the player's fingers do, and what they must not do: fall silent on the sea, or press something by accident. */

interface Finger {
  at: Point;
  /** What listens to it, from the top to the root. */
  on: Node[];
  /** The button that it has touched, and its place. A pressed button is smaller. */
  thing: Node;
  box: Rect;
  list?: ScrollView;
  /** Position of the list when the finger touched it. */
  listAt?: number;
}

/** After this time in ms, a silent turret is a fault. It fires at least every 250 ms. */
const SILENCE = 1000;
/** From this distance on, a finger on a list scrolls. */
const SCROLLS = 20;
/** Distance in 50 ms from which everybody sees that a list glides. */
const GLIDES = 10;

const isSea = (node: Node): boolean => !!(node.get(GameLayer) ?? node.get(GameThiefElvesLayer));

/** Whether a turret must fire while a finger is down on this node. */
function mustFire(sea: Node): boolean {
  const field = sea.get(GameLayer);
  // in the mini-game, all shots are free
  if (!field) return true;
  if (GameModel.isAutoFire || field.myLock?.node.active) return false;
  return canFire(field) && GameEntityModel.myBulletNum < GameConfig.playerBNum;
}

export function handsOf({ random, pick, somewhere }: Chance, seen: Seen, report: (fault: string) => void) {
  const fingers = new Map<number, Finger>();
  const { start, move, end, cancel } = touch;
  const { playEffectMusic } = MusicUtil;
  let lastShot = now();
  let clicks = 0;
  /** The last taps that the player has aimed, and what they have traded. The newest one is first. */
  let taps: { at: Point; thing: Node; deal?: Deal }[] = [{ at: somewhere(), thing: scene.root }];
  /** The current tap only stops a list. */
  let stops = false;

  function putDown(at: Point): Finger {
    const on = enclosing(hit(scene.root, at)).filter(listens);
    const list = on.find(node => node.get(ScrollView))?.get(ScrollView) ?? undefined;
    const thing = thingAt(at);
    return { at, on, thing, box: thing.worldBox(), list, listAt: list?.at };
  }
  /** Describes a touch that must not press anything when it ends here. */
  function accident({ thing, box, list, listAt }: Finger, at: Point): string {
    const scrolls = list?.node.valid && Math.abs(list.at - listAt!) > SCROLLS;
    if (!stops && !scrolls && thing.live && contains(box, at)) return '';
    return `${stops ? 'a tap that stops a list' : 'a drag'} presses something: ${thing.name} → ${thingAt(at).name}`;
  }

  MusicUtil.playEffectMusic = (path, ...rest) => {
    if (path.startsWith('music/fire_')) lastShot = now();
    else if (path === FISH_MUSIC_EFFCT_BUTTON_CLICK) clicks++;
    return playEffectMusic.call(MusicUtil, path, ...rest);
  };
  touch.start = (id, at) => {
    // a finger that is already down still belongs to what it has really touched
    const finger = fingers.get(id) ?? putDown(at);
    start(id, at);
    fingers.set(id, finger);
  };
  touch.move = (id, at) => {
    const finger = fingers.get(id);
    if (finger) finger.at = at;
    move(id, at);
  };
  touch.end = (id, at) => {
    const finger = fingers.get(id);
    fingers.delete(id);
    const fault = finger && accident(finger, at);
    const before = seen.deeds + clicks;
    end(id, at);
    if (fault && seen.deeds + clicks > before) report(fault);
  };
  touch.cancel = (id, at) => {
    fingers.delete(id);
    cancel(id, at);
  };

  /** The sea below a finger that holds nothing else. */
  function seaBelow({ at, on }: Pick<Finger, 'at' | 'on'>): Node | undefined {
    const sea = hit(scene.root, at);
    return sea && isSea(sea) && (on[0] === sea || !on.some(({ live }) => live)) ? sea : undefined;
  }

  /** Taps and returns what that has traded. */
  function deal(at: Point): Deal | undefined {
    const { length } = seen.deals;
    tap(at);
    return seen.deals[length];
  }

  return {
    get last() {
      return taps[0]!;
    },
    tap(at: Point): void {
      const thing = thingAt(at);
      taps = [{ at, thing, deal: deal(at) }, ...taps.slice(0, 4)];
    },
    /** Taps the same place, without another look at it. That may do the same again, but must not pay for anything else. */
    tapAgain(): void {
      const { at, thing, deal: first } = taps[0]!;
      const found = thingAt(at);
      const next = deal(at);
      if (!next?.price || (first ? next.what === first.what && next.price === first.price : found === thing)) return;
      report(
        `a second tap pays for something else: ${next.what.replace(' ', ': ')} costs ${next.price}, after ${first?.what ?? thing.name}`,
      );
    },
    /** Taps the sea, if possible where there was a button before. Returns false if there is no sea. */
    fire(): boolean {
      const places = [...taps.map(({ at }) => at), ...Array.from({ length: 8 }, somewhere)];
      const at = places.find(at => seaBelow({ at, on: [] }));
      if (at) this.tap(at);
      return !!at;
    },

    /** Call this often while time passes. */
    watch(): void {
      const seas = [...fingers.values()].flatMap(finger => seaBelow(finger) ?? []);
      if (!seas.some(mustFire)) lastShot = now();
      else if (now() - lastShot > SILENCE) {
        lastShot = now();
        report(`the turret is silent while a finger is on the sea: ${[...fingers.keys()]}`);
      }
    },

    /** Puts the other thumb on the sea, or sometimes on something else. It stays there during the next moves. */
    hold(): void {
      const places = Array.from({ length: 8 }, somewhere);
      const sea = random() < 0.8 && places.find(at => seaBelow({ at, on: [] }));
      const at = sea || pick(targets())?.at;
      if (at && !fingers.has(1)) touch.start(1, at);
    },
    /** Lifts the other thumb, or moves it. */
    stir(): void {
      const finger = fingers.get(1);
      if (!finger) return;
      const mood = random();
      if (mood < 0.3) touch.end(1, finger.at);
      else if (mood < 0.5) touch.move(1, somewhere());
    },
    lift(): void {
      for (const [id, { at }] of fingers) touch.end(id, at);
    },

    /** Drags a list. Often, a tap then stops it. */
    scroll({ node, at }: Target): void {
      const list = node.get(ScrollView)!;
      const step = pick([-80, 80, 80, 160]);
      drag([0, 1, 2, 3].map(i => (list.horizontal ? { x: at.x - i * step, y: at.y } : { x: at.x, y: at.y + i * step })));
      if (random() < 0.3) return;
      advance(random() * 400);
      const before = list.at;
      advance(50);
      if (!node.valid || Math.abs(list.at - before) < GLIDES) return;
      stops = true;
      tap(at);
      stops = false;
    },

    /** Swipes near a point, like somebody who hasn't noticed yet that a dialog has closed. */
    swipe({ x, y }: Point): void {
      advance(random() * 300);
      const near = { x: x + 80 * (random() - 0.5), y: y + 80 * (random() - 0.5) };
      const to = somewhere();
      drag([near, { x: (near.x + to.x) / 2, y: (near.y + to.y) / 2 }, to, to], 100 + random() * 1000);
    },
  };
}
