import { mkdirSync, writeFileSync } from 'node:fs';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { FISH } from '#fish/Core/AppDef';
import { type Player, play } from './play.ts';

/** `npm run pictures` plays the game and takes the pictures of the README. */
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

/** Catches a boss near the turret while the other players don't fire. */
async function catchBoss(player: Player): Promise<void> {
  const guestsFire = (from: number): void => {
    for (const { seats } of player.world.rooms.world.tables) {
      for (const seat of seats) if (seat?.guest) seat.guest.nextShot = from;
    }
  };
  player.dev('fish', { type: FISH.OCTOPUS_CAPTAIN, path: 401 });
  await player.wait(18);
  guestsFire(Number.POSITIVE_INFINITY);
  await player.wait(2);
  player.dev('catch', { count: 1000 });
  const fires = async (): Promise<boolean> => {
    guestsFire(Number.POSITIVE_INFINITY);
    await player.hold({ x: 380, y: 440 }, 0.2);
    return (await player.texts()).includes('杰克章');
  };
  await player.until(fires, 'the boss to be caught', 60);
  player.dev('catch', { count: 0 });
  guestsFire(0);
}

await play(
  async player => {
    await take(player, 'hall', 1);

    await player.enterRoom(0);
    await player.wait(6);
    await catchBoss(player);
    await player.hold({ x: 900, y: 300 }, 0.6);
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
