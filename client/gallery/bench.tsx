/*
 * Builds one moving scene twice, as a node tree of the engine and as a bare PixiJS stage, and puts
 * a global `bench(who, count)` on the page that draws either of them a number of times. Both take
 * their sprites from the same list and their positions from the same function of the step number,
 * so the work is alike. Pictures and fonts are loaded before either scene is built, and `bench`
 * appears last, so a caller has to wait for it.
 */
import * as pixi from 'pixi.js';
import { Component, type Frame, fonts, Label, loop, Node, resources, Sprite, scene, view } from '#engine';
import { startScreen } from '#engine/screen';
import { app, install } from '#platform';
import typefaces from '../../generated/fonts.json';
import pictures from '../../generated/pictures.json';

/** Draws the same crowded sea with our engine or with plain PixiJS, for `npm run bench`. */

interface Thing {
  picture: string;
  /** Starting position on the way from left to right. */
  x: number;
  y: number;
  speed: number;
  phase: number;
}
const FISH = ['fish/119', 'fish/127', 'fish/129'];
const kinds: [count: number, pictures: string[], speed: number][] = [
  [150, FISH, 60],
  [60, ['kit/spark'], 900],
  [40, ['kit/dot'], 300],
];
/**
 * Multiplying by 97 and 57 before the modulo scatters the 250 things without random numbers, so
 * each run starts alike. For i = 14, x is 1358 % 1280 = 78 and y is 798 % 720 = 78.
 */
const things: Thing[] = kinds.flatMap(([count, names, speed]) =>
  Array.from({ length: count }, (_, i) => ({
    picture: names[i % names.length],
    x: (i * 97) % 1280,
    y: (i * 57) % 720,
    speed,
    phase: i,
  })),
);
const PANELS = 4;
const LABELS = 5;

/** The position after a number of steps, for both drawings. */
function placeOf(t: Thing, step: number): { x: number; y: number; angle: number } {
  // `speed` is the distance covered in 45 steps: a fish that starts at x = 97 with speed 60 is at
  // 157 after 45 steps. Past 1280 it starts again at the left.
  return {
    x: (t.x + (t.speed * step) / 45) % 1280,
    y: t.y + 30 * Math.sin(t.phase + step / 20),
    angle: 10 * Math.sin(t.phase + step / 15),
  };
}

class Moving extends Component {
  thing!: Thing;
  override update(): void {
    const { x, y, angle } = placeOf(this.thing, loop.step);
    this.node.setPosition(x, y);
    this.node.angle = angle;
  }
}

function ours(): Node {
  const root = new Node();
  root.anchorX = root.anchorY = 0;
  root.setSize(view.width, view.height);
  for (const thing of things) root.add(<Sprite frame={thing.picture} components={[Object.assign(new Moving(), { thing })]} />);
  for (let p = 0; p < PANELS; p++)
    root.add(
      <Sprite frame="kit/money_bar" width={210} height={42} x={160 + p * 300} y={40}>
        {Array.from({ length: LABELS }, (_, i) => (
          <Label text={`${p}${i}00`} size={20} x={-80 + i * 40} />
        ))}
      </Sprite>,
    );
  return root;
}

/**
 * PixiJS counts y downwards from the top, while the engine's y grows upwards, so heights and
 * angles are flipped here: the panels at y = 40 in `ours` stand at 720 - 40 = 680.
 */
function bare(texture: (path: string) => pixi.Texture): { stage: pixi.Container; move(step: number): void } {
  const stage = new pixi.Container();
  const sprites = things.map(t => {
    const s = new pixi.Sprite(texture(t.picture));
    s.anchor.set(0.5);
    return stage.addChild(s);
  });
  for (let p = 0; p < PANELS; p++) {
    const panel = stage.addChild(new pixi.Container());
    panel.position.set(160 + p * 300, 680);
    const [l, t, r, b] = resources.frame('kit/money_bar')!.nine!;
    const plate = new pixi.NineSliceSprite({
      texture: texture('kit/money_bar'),
      leftWidth: l,
      topHeight: t,
      rightWidth: r,
      bottomHeight: b,
    });
    plate.setSize(210, 42);
    // A nine-slice sprite is placed by its upper left corner, so half of 210 by 42 centres it on
    // the panel.
    plate.position.set(-105, -21);
    panel.addChild(plate);
    for (let i = 0; i < LABELS; i++) {
      const label = new pixi.Text({ text: `${p}${i}00`, style: { fontFamily: 'ZCOOL KuaiLe', fontSize: 20, fill: 0xffffff } });
      label.anchor.set(0.5);
      label.position.set(-80 + i * 40, 0);
      panel.addChild(label);
    }
  }
  return {
    stage,
    move(step) {
      sprites.forEach((s, i) => {
        const { x, y, angle } = placeOf(things[i], step);
        s.position.set(x, 720 - y);
        s.angle = -angle;
      });
    },
  };
}

async function main(): Promise<void> {
  install({});
  resources.add({ root: '/', pictures: pictures as never });
  fonts.add(typefaces, '/');
  await fonts.loadFirst(typefaces);
  const { renderer, stage } = await startScreen(document.getElementById('game')!);
  const frames = await Promise.all(
    [...new Set(things.map(t => t.picture)), 'kit/money_bar'].map(
      path =>
        new Promise<[string, Frame]>((done, failed) =>
          resources.load<Frame>(path, 'picture', (error, frame) => (error ? failed(error) : done([path, frame!]))),
        ),
    ),
  );
  const texture = (path: string): pixi.Texture => new Map(frames).get(path)!.texture!;
  scene.show(ours());
  const other = bare(texture);
  // from here on only the bench draws
  app.setShown(false);
  // `bare` counts its own steps, since it doesn't advance the engine's loop that `Moving` reads.
  let step = 0;
  const frame = {
    ours(): void {
      loop.advance();
      loop.settle();
      renderer.render(stage);
    },
    bare(): void {
      other.move(++step);
      renderer.render(other.stage);
    },
  };
  // Draws the frames in one go without yielding to the browser, so its refresh rate doesn't hold
  // them back.
  const run = (who: keyof typeof frame, count: number): void => {
    for (let i = 0; i < count; i++) frame[who]();
  };
  Object.assign(globalThis, { bench: run });
}

void main();
