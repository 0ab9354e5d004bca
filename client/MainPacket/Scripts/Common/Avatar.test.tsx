/*
 * Tests which picture a portrait ends up with, using a fake loader in place of the network. Each
 * request is noted in asked and its answer is queued in waiting, so a test decides with arrive
 * when and in what order answers come. The result is read from the sprite through shown.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Frame, resources, Sprite, scene } from '#engine';
import { advance } from '#engine/testing';
import { settings } from '#platform';
import { FaceConfig } from '../Config/FaceConfig.ts';
import { FACES, STOCK_PICTURES } from '../Config/Faces.ts';
import { AccountModel } from '../Models/AccountModel.ts';
import { bootMain } from '../testing.ts';
import { Avatar } from './Avatar.ts';

let avatar: Avatar;
let asked: string[];
let fails: number;

beforeEach(() => {
  bootMain();
  settings.devServer = 'http://127.0.0.1:8080';
  FaceConfig.init();
  AccountModel.setCustomAvatar(1);
  asked = [];
  fails = 0;
  const page = resources.frame('common/faceVORN/face0')!.page;
  vi.spyOn(resources, 'loadRemote').mockImplementation((address, done) => {
    asked.push(address);
    const frame = new Frame(address, page, { x: 0, y: 0, w: 9, h: 9 }, 1);
    // The failure count drops when an answer is delivered, not when it is requested. With fails at
    // 3, three answers are errors and the fourth brings the frame.
    later(() => (fails-- > 0 ? done(new Error('gone')) : done(null, frame)));
  });
  avatar = new Avatar();
  // The node starts inactive, so shown gives a name only if the avatar has switched it on.
  scene.root.add(<Sprite components={[avatar]} ref={s => (avatar.sprite = s)} active={false} />);
});

/** Responses that haven't arrived yet. `arrive` delivers them. */
const waiting: (() => void)[] = [];
const later = (fn: () => void) => void waiting.push(fn);
const arrive = (order = (list: (() => void)[]) => list) => {
  advance(100);
  // The queue is emptied before its callbacks run, so a retry that they start lands in the next
  // round, until no requests are left.
  while (waiting.length) for (const fn of order(waiting.splice(0))) fn();
};
const shown = () => (avatar.sprite.node.active ? avatar.sprite.frame?.name : '');

test.each([
  ['a built-in face', 'https://x/a.jpg', FACES[3], 1, 'common/faceVORN/face3'],
  ['a picture from the internet', 'http://x/a.jpg', 'unknown', 1, 'https://x/a.jpg'],
  ['a picture from the game server', '//127.0.0.1:8080/a.jpg', '', 1, 'http://127.0.0.1:8080/a.jpg'],
  ['nothing', '', 'unknown', 1, ''],
  ['a built-in face that is only named by its address', `https://x/${FACES[20]}.jpg`, '', 0, 'common/faceVORN/face20'],
  ['a stock picture if others are disabled', `https://x/${STOCK_PICTURES[0]}.jpg`, '', 0, `https://x/${STOCK_PICTURES[0]}.jpg`],
  ['a stock face instead of a disabled picture', 'https://x/a.jpg', '', 0, `http://127.0.0.1:8080/${FACES[1]}.jpg`],
])('player 31 shows %s', (_, address, face, custom, expected) => {
  AccountModel.setCustomAvatar(custom);
  avatar.refresh(31, address, face);
  arrive();
  expect(shown()).toBe(expected);
});

// After the first request come at most three more: three failures still end in a picture, nine
// leave the portrait hidden.
test.each([
  [3, 4, 'https://x/a.jpg'],
  [9, 4, ''],
])('a picture that fails to load %d times is requested %d times', (count, attempts, expected) => {
  fails = count;
  avatar.refresh(1, 'https://x/a.jpg');
  arrive();
  expect(asked).toHaveLength(attempts);
  expect(shown()).toBe(expected);
});

test('in a reused portrait, a late picture of the previous player is not shown', () => {
  avatar.refresh(1, 'https://x/old.jpg');
  avatar.refresh(2, 'https://x/new.jpg');
  // Reversed, the new picture arrives first and the old one last, when it could overwrite the
  // right one.
  arrive(list => list.reverse());
  expect(shown()).toBe('https://x/new.jpg');
});
