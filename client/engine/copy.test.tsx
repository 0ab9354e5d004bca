/*
 * Checks that copies of live nodes are equal to their originals yet independent of them, and that
 * a pool hands nodes out properly. For each entry of `widgets`, the first test lets the original
 * run, copies it, compares both trees with `look`, and uses `reached` to search for links from the
 * copy back to the original. The other tests cover plain data in component fields and the life of
 * a pooled node.
 */
import { beforeEach, expect, test } from 'vitest';
import { Armature, armature } from './armature.ts';
import { Button } from './button.ts';
import { Clips } from './clips.ts';
import { Circle } from './collisions.ts';
import { Component } from './component.ts';
import { copyNode } from './copy.ts';
import { Digits } from './digits.ts';
import { EditBox } from './editbox.ts';
import { Label, RichText } from './label.ts';
import { Layout } from './layout.ts';
import { List } from './list.ts';
import { Mask } from './mask.ts';
import { Node } from './node.ts';
import { PageView } from './pages.ts';
import { NodePool } from './pool.ts';
import { ProgressBar } from './progress.ts';
import { scene } from './scene.ts';
import { ScrollView } from './scroll.ts';
import { Slider } from './slider.ts';
import { Sprite } from './sprite.ts';
import { Tab } from './tab.ts';
import { advance, bootEngine, texts } from './testing.ts';
import { Toggle, ToggleGroup } from './toggle.ts';
import { Wave } from './wave.ts';

beforeEach(() => bootEngine());

const figure = armature({
  first: 'turn',
  parts: [{ name: 'part', picture: 'kit/dot' }],
  animations: {
    turn: {
      seconds: 2,
      tracks: {
        part: [
          { at: 0, angle: 0 },
          { at: 2, angle: 90 },
        ],
      },
    },
  },
});
const strip = { turn: { frames: { atlas: 'coin/gold', names: ['0', '1', '2'] }, rate: 5, times: 0 } };

/** One of each widget, in a state of its own. */
const widgets: Record<string, () => Node> = {
  sprite: () => <Sprite frame="kit/money_bar" width={90} radial ratio={0.3} />,
  button: () => <Button frame="kit/dot" interactable={false} data="7" onClick={() => {}} />,
  // The tab is disabled as soon as it exists, so the copy has to take over a state that no
  // attribute describes.
  tab: () => <Tab normal={<Label text="a" />} pressed={<Label text="b" />} ref={t => t.setEnable(false)} />,
  toggles: () => (
    <ToggleGroup>
      <Toggle mark={<Sprite frame="kit/dot" />} checked />
      <Toggle mark={<Sprite frame="kit/dot" />} />
    </ToggleGroup>
  ),
  slider: () => <Slider width={200} height={9} fill={<Sprite width={180} height={5} />} knob={<node />} progress={0.4} />,
  progress: () => <ProgressBar width={200} reveal={<Sprite width={190} height={5} />} progress={0.7} />,
  label: () => <Label text="一二三四五六" size={30} width={100} height={40} overflow="shrink" />,
  rich: () => <RichText text="a<size=40>b</size>" />,
  digits: () => <Digits atlas="num/gold" text="123" spacing={-4} />,
  edit: () => <EditBox width={200} height={40} text="secret" password placeholder="?" focus={<Sprite frame="kit/dot" />} />,
  // The hidden child in the middle lets the comparison notice if the copy arranges its children
  // differently.
  layout: () => (
    <Layout gap={7}>
      <node width={10} />
      <node width={20} active={false} />
      <node width={30} />
    </Layout>
  ),
  scroll: () => (
    <ScrollView width={100} height={100} ref={s => s.content.setSize(100, 900)}>
      <Label text="row" y={-20} />
    </ScrollView>
  ),
  // Nine rows of 40 make 360, more than the 100 in view, so the list is copied while it has
  // something to scroll.
  list: () => <List width={100} height={100} row={() => <node width={100} height={40} />} ref={l => l.setCount(9)} />,
  pages: () => (
    <PageView width={100} height={100} dot={() => <node width={4} />}>
      <Label text="1" />
      <Label text="2" />
    </PageView>
  ),
  mask: () => <Mask width={40} height={40} shape="ellipse" inverted />,
  clips: () => <Sprite frame="coin/gold_0" components={[Object.assign(new Clips(), { clips: strip, playOnLoad: true })]} />,
  armature: () => <Armature figure={figure} playOnLoad />,
  wave: () => <Wave frame="fish/129" width={90} height={90} />,
  // `look` compares `enabled`, so this entry fails if a copy comes out switched on.
  circle: () => <Circle radius={30} enabled={false} />,
};

/** What a player can tell of a tree. */
function look(node: Node): unknown {
  const { name, active, visible, opacity, color, x, y, width, height, angle, scaleX, z } = node;
  const kinds = node.components.map(c => [c.constructor.name, c.enabled, (c as { frame?: { name: string } }).frame?.name]);
  // Rounded to thousandths, so that tiny differences in floating-point arithmetic don't count.
  const place = [x, y, width, height, angle, scaleX, z].map(n => Math.round(n * 1000) / 1000);
  return { name, active, visible, opacity, color, place, kinds, children: node.children.map(look) };
}

/** Nodes and components that an object leads to through its fields. */
function reached(from: object, seen = new Set<object>()): Set<object> {
  // Nodes and components point at each other, so without this check the walk would never end.
  if (seen.has(from)) return seen;
  seen.add(from);
  // `Object.values` doesn't see the contents of a Map or Set, so they are listed separately.
  const fields = from instanceof Map ? [...from.keys(), ...from.values()] : from instanceof Set ? [...from] : Object.values(from);
  // The walk stops at the scene's root because both trees hang on it: going on would lead from the
  // copy to the original. Assets are shared on purpose.
  for (const field of fields)
    if (typeof field === 'object' && field && field !== scene.root && !('isAsset' in field)) reached(field, seen);
  return seen;
}

test.each(Object.keys(widgets))('a copy of a live widget looks the same and leads back to nothing of it: %s', kind => {
  const original = scene.root.add(widgets[kind]());
  advance(500);
  const twin = copyNode(original);
  // The texts must match even before the copy joins the scene. The full look is compared once it
  // is live.
  expect(texts(twin)).toEqual(texts(original));
  scene.root.add(twin);
  expect(look(twin)).toEqual(look(original));
  const before = reached(original);
  // Other shared objects are allowed; a shared node or component is not.
  expect([...reached(twin)].filter(o => before.has(o) && (o instanceof Node || o instanceof Component))).toEqual([]);
  // The copy has to go on living while the original is torn down.
  original.destroy();
  advance(500);
  expect(twin.live).toBe(true);
});

test('plain data is copied by value, with its classes, loops and bytes', () => {
  class Amount {
    constructor(readonly gold: number) {}
    /**
     * A getter of the prototype: the copy answers 10 for 5 gold only if it has kept its class.
     */
    get doubled(): number {
      return this.gold * 2;
    }
  }
  class Row extends Component {
    amounts = new Map([[3, new Amount(5)]]);
    bytes = new Uint8Array([1, 2]);
    loop: { self?: unknown; all: Set<unknown> } = { all: new Set() };
    private written = 0;
    get value(): number {
      return this.written;
    }
    /**
     * The value must travel through the field `written`. A copy that assigned to `value` would
     * throw here.
     */
    set value(_: number) {
      throw new Error('a copy writes no accessors');
    }
  }
  const row = new Row();
  row.loop.self = row.loop;
  row.loop.all.add(row.loop);
  const twin = copyNode(<node components={[row]} />).get(Row)!;
  // Changing the original after the copy shows that nothing is shared: the copy keeps its byte 1
  // and its amount.
  row.bytes[0] = 9;
  row.amounts.clear();
  expect([twin.amounts.get(3)!.doubled, twin.bytes[0], twin.loop.self === twin.loop, twin.loop.all.has(twin.loop)]).toEqual([
    10,
    1,
    true,
    true,
  ]);
  // The checks of the loop above would also pass if both rows shared one object, so this rules it
  // out.
  expect(twin.loop).not.toBe(row.loop);
});

test('a pool keeps a node as it was, tells its component, and gives each out once', () => {
  const calls: string[] = [];
  class Coin extends Component {
    unuse(): void {
      // Both entries say 'free', so the pool takes a node from its parent before it calls `unuse`.
      calls.push(`unuse ${this.node.parent ? 'attached' : 'free'}`);
    }
    reuse(): void {
      calls.push('reuse');
    }
  }
  const pool = new NodePool(Coin);
  const node = scene.root.add(<node components={[new Coin()]} opacity={90} />);
  pool.put(node);
  // The second `put` of the same node has no effect: it adds no 'unuse', and the node comes out
  // once.
  pool.put(node);
  const gone = <node components={[new Coin()]} />;
  pool.put(gone);
  // A node destroyed while it waits in the pool is not given out, so the second `get` returns
  // null.
  gone.destroy();
  expect([pool.get(), pool.get(), node.opacity, node.parent]).toEqual([node, null, 90, null]);
  expect(calls).toEqual(['unuse free', 'unuse free', 'reuse']);
  // `clear` destroys the nodes that are still waiting, so the node is no longer valid.
  pool.put(node);
  pool.clear();
  expect([pool.get(), node.valid]).toEqual([null, false]);
});
