import { beforeAll, expect, test } from 'vitest';
import { scene } from '#engine';
import { texts, until } from '#engine/testing';
import { HallModel } from '#fish/Models/HallModel';
import { startClient } from './harness';

beforeAll(() => startClient().then(() => {}));

test('a newcomer comes from the start scene into the hall and sees four rooms', async () => {
  await until(() => scene.name === 'hall', 20);
  await until(() => texts().includes('渔村港湾'), 5);
  expect(texts()).toEqual(expect.arrayContaining(['渔村港湾', '沿海码头', '海域神殿', '深海探险']));
  expect(HallModel).toBeTruthy();
});
