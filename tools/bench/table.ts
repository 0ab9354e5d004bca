import { loop } from '#engine';
import { NodePoolChild } from '#fish/Common/NodePoolChild';
import { GameConfig } from '#fish/Config/GameConfig';
import { GameEntityModel } from '#fish/Models/GameEntityModel';
import { type Player, SEA, startPlayer } from '../../tests/client/support/atTable.ts';

const FISH = 150;
const BULLETS = 60;
const WARM_UP = 15;
const SECONDS = 60;
const RATE = 45;

/** Keeps the sea full of fish and shots. */
function crowd({ dev, field }: Player): () => void {
  GameConfig.sceneBNum = BULLETS;
  let shots = 0;
  return () => {
    for (let missing = FISH - GameEntityModel.fishList.size; missing > 0; missing -= 12)
      dev('fish', { type: 120 + (missing % 27) });
    for (let missing = BULLETS - GameEntityModel.sceneBulletNum; missing > 0; missing--) {
      const bid = shots++ % 1000;
      const fish = [...GameEntityModel.inScreenFishList];
      const rest = { angle: 0, type: 1, index: 0, aoe: 0, speed: 1000, other: -1, level: 1, penetration: 0 };
      field._createBullet({ bid, seat: 1 + (bid % 3), fid: fish[(bid * 7) % fish.length]!, ...rest });
    }
  };
}

/** Returns the duration of each logic step in a full room, in ms. Every shot of the player wins coins. */
export async function playTable() {
  const player = await startPlayer({ beans: 1e9 });
  await player.enter(1100);
  const fill = crowd(player);
  const { advance } = loop;
  const steps: number[] = [];
  loop.advance = () => {
    const before = performance.now();
    advance();
    steps.push(performance.now() - before);
  };
  const seen = { fish: 0, bullets: 0, coins: 0 };
  player.dev('catch', { count: 1e9 });
  player.touch.start(0, SEA);
  for (let i = 0; i < (WARM_UP + SECONDS) * RATE; i++) {
    if (i === WARM_UP * RATE) steps.length = 0;
    fill();
    if (i >= WARM_UP * RATE && i % RATE === 0) {
      seen.fish += GameEntityModel.fishList.size / SECONDS;
      seen.bullets += GameEntityModel.sceneBulletNum / SECONDS;
      seen.coins += player.all(NodePoolChild).length / SECONDS;
    }
    player.pass(1000 / RATE);
    // loading uses real promises, so the loop has to wait for them
    await new Promise(done => setImmediate(done));
  }
  loop.advance = advance;
  return { steps, seen };
}
