import {
  type ArmatureData,
  type Atlas,
  type BitmapFont,
  type Button,
  Digits,
  type Font,
  type Frame,
  fonts,
  isValid,
  type Kind,
  Node,
  normalise,
  type ParticleData,
  type Point,
  type Prefab,
  place,
  repeat,
  resources,
  type Sound,
  Sprite,
  sequence,
  timers,
  WrongKind,
  wait,
} from '#engine';
import { log } from '#platform';
import { AppVersion } from '../Core/AppVersion.ts';
import { ENUM_LOADING_TYPE } from '../Core/BaseDef.ts';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { WindowUtil } from './WindowUtil.ts';

type Loaded<T> = ((asset: T) => void) | null;

function complaint(kind: Kind, error: Error): string {
  if (kind !== 'prefab') return `resources: ${error.message}`;
  return error instanceof WrongKind ? `你载入的不是预制资源! ${error.message}` : `载入预制体失败，原因：${error.message}`;
}

/** Loads an asset. If that fails, the error is logged and `done` is not called. */
function load<T>(path: string, kind: Kind, done?: Loaded<T>, ended = (_failed: boolean) => {}): void {
  if (!path) return;
  resources.load<T>(path, kind, (error, asset) => {
    ended(!!error);
    if (error || !asset) log(complaint(kind, error ?? new Error(`no asset at "${path}"`)));
    else done?.(asset);
  });
}

function loadPicture(address: string, done?: Loaded<Frame>): void {
  resources.loadRemote(address, (error, frame) => {
    if (frame) done?.(frame);
    else log(`CommonUtil::loadTexture >>> ${error?.message}`);
  });
}

/** Adds the scheme of the game server to an address without one. */
const withScheme = (address: string): string =>
  address.startsWith('//') ? AppVersion.getServerHost().replace(/\/\/.*/, '') + address : address;

const SHAKE = 999;
/** Original positions of nodes that are being shaken. */
const shaken = new WeakMap<Node, Point>();
/** The removed click handlers of throttled buttons. */
const throttled = new WeakMap<Button, Button['onClick']>();

const wantedPictures = new WeakMap<Sprite, string>();

/** Shows a picture. If several are loading for the same sprite, only the last one is shown, because list rows are reused. */
function updateSpriteFrame(sprite: Sprite | null | undefined, path: string): void {
  if (!sprite || !path) return;
  wantedPictures.set(sprite, path);
  CommonUtil.loadTexture(path, frame => {
    if (isValid(sprite) && wantedPictures.get(sprite) === path) sprite.frame = frame;
  });
}

export const CommonUtil = {
  loadPrefab(path: string, done?: Loaded<Prefab>, showWaiting = false, failed?: () => void): void {
    if (!path) return;
    if (showWaiting) dispatchEvent(BaseEvent.NTF_WAITING_SHOW, ENUM_LOADING_TYPE.loading_normal);
    load(path, 'prefab', done, error => {
      if (showWaiting) dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
      if (error) failed?.();
    });
  },
  /** Loads a picture of the game, or one from a web address. */
  loadTexture(path: string, done?: Loaded<Frame>): void {
    if (/^(http|\/\/)/.test(path)) loadPicture(withScheme(path), done);
    else load(path, 'picture', done);
  },
  loadSpriteAtlas: (path: string, done?: Loaded<Atlas>): void => load(path, 'atlas', done),
  /** @unused */
  loadSpine: (path: string, done?: Loaded<ArmatureData>): void => load(path, 'armature', done),
  loadAudio: (path: string, done?: Loaded<Sound>): void => load(path, 'sound', done),
  loadBMFont: (path: string, done?: Loaded<BitmapFont>): void => load(path, 'bitmapFont', done),
  loadFont(path: string, done?: Loaded<BitmapFont | Font>): void {
    load(path, fonts.family(normalise(path)) ? 'font' : 'bitmapFont', done);
  },
  loadJson: (path: string, done?: Loaded<any>, failed?: () => void): void =>
    load(path, 'json', done, error => error && failed?.()),
  loadParticle: (path: string, done?: Loaded<ParticleData>): void => load(path, 'particles', done),

  /** Loads a player's picture, and passes it to a sprite or a callback. */
  loadAvatar(address: string, target: Sprite | ((frame: Frame) => void) | null | undefined, failed?: () => void): void {
    resources.loadRemote(withScheme(address.replace('http:', 'https:')), (error, frame) => {
      if (!frame) {
        log(`CommonUtil::loadAvatar >>> ${error?.message}`);
        failed?.();
      } else if (typeof target === 'function') target(frame);
      else if (target && isValid(target)) target.frame = frame;
    });
  },

  updateSpriteFrame,
  /** Creates a node with a picture. */
  addSprite(path = ''): Sprite {
    const sprite = new Node().addComponent(new Sprite());
    updateSpriteFrame(sprite, path);
    return sprite;
  },

  /** Shows a text with a picture for each character. `format` is the name of a frame, with "{0}" for the character. */
  getImageLabel(atlasPath: string, text: string | number, format: string, spacing?: number): Digits {
    const row = new Node().addComponent(new Digits());
    row.pattern = format;
    row.spacing = spacing ?? 0;
    row.atlas = atlasPath;
    row.text = String(text);
    return row;
  },

  /** Makes the button ignore taps for some seconds after its next click. */
  delayBtnClick(button: Button | null | undefined, seconds: number): void {
    if (!button) return;
    const handlers = throttled.get(button) ?? [...button.onClick];
    button.onceClicked(() => {
      throttled.set(button, handlers);
      button.onClick = [];
      timers.after(seconds * 1000, () => {
        throttled.delete(button);
        if (isValid(button)) button.onClick = handlers;
      });
    });
  },

  /** Shakes a node. If it is already being shaken, that stops. */
  doShakeAnimation(node: Node | null | undefined, repeats?: number, interval?: number, dx?: number, dy?: number): void {
    if (!node) return;
    // a node that is being shaken is not at its original position
    const { x, y } = (node.isRunning(SHAKE) && shaken.get(node)) || node;
    const across = dx || 10;
    const up = dy || 10;
    const stops: [number, number][] = [
      [x, y + up],
      [x, y - up],
      [x, y],
      [x - across, y],
      [x + across, y],
    ];
    const pass = sequence(...stops.flatMap(([toX, toY]) => [place(toX, toY), wait(interval || 0.04)]), place(x, y));
    shaken.set(node, { x, y });
    node.stop(SHAKE);
    node.run(repeat(repeats || 2, pass), SHAKE);
  },

  /** Sets a field, if the field exists and the value is not null. `force` also adds new fields. */
  safeAssignment(record: any, key: string, value: unknown, force = false): void {
    if (typeof record !== 'object' || !record || value == null) return;
    if (force || Object.hasOwn(record, key)) record[key] = value;
  },

  /** Returns the address of a file of the game. Web addresses are returned unchanged. @unused */
  getResUrl(path?: string | null): string {
    if (!path) return '';
    if (path.length > 4 && path.startsWith('http')) return path;
    return path.length > 10 ? resources.address(path.replace(/^resources\//, '')) : '';
  },

  /** @unused */
  fitScale(node: Node | null | undefined): void {
    if (node && (WindowUtil.ASPECT_RATIO < 1.34 || WindowUtil.ASPECT_RATIO > 1.9))
      node.scale = WindowUtil.SCALE_FIT / WindowUtil.SCALE_Y;
  },
};
