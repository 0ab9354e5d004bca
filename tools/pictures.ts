import { mkdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { type Player, play } from './play.ts';

/** Plays the game and takes the README's pictures: `npm run pictures`. */
const [WIDTH, HEIGHT] = [800, 450];

async function take(player: Player, name: string, after?: number): Promise<void> {
  await player.shot(name, after);
  const canvas = createCanvas(WIDTH, HEIGHT);
  const to = canvas.getContext('2d');
  to.imageSmoothingQuality = 'high';
  to.drawImage(await loadImage(`shots/${name}.png`), 0, 0, WIDTH, HEIGHT);
  mkdirSync('docs', { recursive: true });
  writeFileSync(`docs/${name}.webp`, await canvas.encode('webp', 82));
}

await play(
  async player => {
    await take(player, 'hall', 1);

    await player.enterRoom(0);
    player.dev('tide');
    await player.wait(18);
    await player.hold({ x: 700, y: 420 }, 7);
    await take(player, 'room', 0);

    await player.back();
    await player.tap('btn_exit');
    await player.inScene('hall');
    await player.enterRoom(2);
    player.dev('boss', { seconds: 1 });
    await player.wait(16);
    await player.hold({ x: 640, y: 420 }, 3);
    await take(player, 'seaGod', 0);
  },
  { beans: 2_000_000, multiple: 1000 },
);
