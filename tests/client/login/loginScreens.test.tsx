/*
 * Shows the login dialogs on an otherwise empty start scene and checks how they react to taps,
 * refused permissions and the back action. Two mediators sit on one node, which is also the layer
 * for their dialogs; they open dialogs in response to events. The tests raise such events, let
 * time pass, tap labels and then look for prefabs by name. Whether a login would follow is read
 * from the recorded events, as no login is carried out here.
 */
import { beforeEach, expect, test } from 'vitest';
import { type Node, resources, scene, view } from '#engine';
import { advance, find, tap, texts } from '#engine/testing';
import { ENUM_ID_DIALOG, ENUM_LOGIN_COMMIN_HINT_TYPE } from '#main/Core/BaseDef';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { BaseMediator } from '#main/Mediators/BaseMediator';
import { LoginMediator } from '#main/Mediators/LoginMediator';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { bootMain, hear } from '#main/testing';
import { WindowUtil } from '#main/Util/WindowUtil';
import type { ScriptedShell } from '#platform/scripted';
import { modules } from '../../../client/resources/index.ts';

/** Tests the login screens, also on a phone without the required permissions. */
const { LOGINLAYER, LOGINNOPRIVACY } = ENUM_ID_DIALOG;
const LAYER = 'prefab_login_dlg';
const PRIVACY = 'prefab_account_private_safe_dlg';

let shell: ScriptedShell;
let layer: Node;

beforeEach(async () => {
  ({ shell } = bootMain());
  WindowUtil.init();
  resources.add({ modules });
  // Loaded in advance, so that a dialog is there as soon as some simulated time has passed.
  await resources.importAll(path => path.startsWith('start/') || path.startsWith('prefab/active/'));
  DialogManager.reset();
  BaseModel.reset();
  // Must follow the reset. It puts the player in the state after leaving the game, where an
  // earlier consent doesn't count for the login.
  BaseModel.bExit = true;
  const hosts = [new BaseMediator(), new LoginMediator()];
  scene.show(<node width={1280} height={720} anchorX={0} anchorY={0} components={hosts} ref={n => (layer = n)} />, 'start');
  // The layer is set by the ref above, so this can't happen before the scene is shown.
  for (const host of hosts) host.dialogLayer = layer;
});

const later = () => advance(500);
function open(dialog: ENUM_ID_DIALOG): void {
  dispatchEvent('NTF_LOGIN_DIALOG', dialog);
  later();
}
const tapText = (text: string): void => {
  // Goes down to the deepest node that contains the text. Among siblings it takes the last one, so
  // a label in the newest dialog wins over the same label below. If the text is nowhere, the root
  // itself gets the tap.
  const holder = (below: Node): Node => {
    const child = below.children.findLast(c => texts(c).includes(text));
    return child ? holder(child) : below;
  };
  tap(holder(scene.root));
  later();
};
const isOpen = (name: string) => !!find(name);
const isTicked = () => find('tick')!.active;
const hasBar = () => find('agreement')!.active;

/** Removes the phone's permissions. The player grants or refuses them when asked. */
function askPermissions(granted: boolean): void {
  // Stays false even after the player has granted the permissions, until a test scripts another
  // answer.
  shell.script('AppPermissionUtil.hasRequiredPermissions', { returns: false });
  // The result isn't returned: the phone calls the named function 50 ms later, with "true" or
  // "false" as a text.
  shell.script('AppPermissionUtil.requestRequiredPermissions', {
    calls: [['onNativeonRequestRequiredPermissionsResult', String(granted)]],
    delay: 50,
  });
}

test('one login screen replaces the other', () => {
  for (const [dialog, name, gone] of [
    [LOGINLAYER, LAYER, 'prefab_no_privacy_login_dlg'],
    [LOGINNOPRIVACY, 'prefab_no_privacy_login_dlg', LAYER],
  ] as const) {
    open(dialog);
    // The second round is the stricter one, as the first screen is really open then and has to
    // disappear.
    expect([isOpen(name), isOpen(gone)]).toEqual([true, false]);
  }
});

test('after leaving the game, the player has to accept the agreement again before the login', () => {
  const logins = hear('NTF_THIRD_LOGIN');
  const prompts = hear('NTF_SHOW_PROMPT');
  // An earlier consent is on record, and the login must still be held back until the box is
  // ticked.
  BaseStorageModel.hasAgreeProvision = true;
  open(LOGINLAYER);
  tapText('一键登录');
  expect([logins.length, prompts.map(([, { text }]) => text)]).toEqual([0, ['请先阅读并勾选Wexo游戏相关协议']]);
  tap(find('agree')!);
  later();
  expect([isTicked(), hasBar(), isOpen(PRIVACY)]).toEqual([true, true, false]);
  tapText('一键登录');
  expect(logins.length).toBe(1);
});

test.each([true, false])('without permissions, the check box waits for the phone (granted: %s)', granted => {
  askPermissions(granted);
  open(LOGINLAYER);
  const row = find('buttons')!;
  const { y } = row;
  tap(find('agree')!);
  later();
  expect([isTicked(), isOpen(PRIVACY)]).toEqual([false, true]);
  // The back action must not close this dialog, since the player has to decide.
  DialogManager.popDialog();
  expect(isOpen(PRIVACY)).toBe(true);
  // Scripted before the tap, so that the new state is in place when the answer arrives 50 ms
  // later.
  if (granted) shell.script('AppPermissionUtil.hasRequiredPermissions', { returns: true });
  tapText('同 意');
  // Granted, the consent is stored, the agreement bar disappears and the buttons move by 25.
  // Refused, the dialog closes too, but the rest stays as it was.
  expect([isOpen(PRIVACY), BaseStorageModel.hasAgreeProvision, hasBar(), row.y]).toEqual([
    false,
    granted,
    !granted,
    granted ? y - 25 : y,
  ]);
  // A repeated consent must not move the buttons again: y - 25 stays and doesn't become y - 50.
  dispatchEvent('NTF_PRIVATE_AGREE');
  expect(row.y).toBe(granted ? y - 25 : y);
});

test('a player who refuses the agreement is asked again', () => {
  askPermissions(true);
  open(LOGINLAYER);
  tap(find('agree')!);
  later();
  tapText('拒 绝');
  expect([isOpen(PRIVACY), isTicked(), hasBar(), BaseStorageModel.hasAgreeProvision]).toEqual([false, false, true, false]);
});

test('the account button opens the form if there is no list of accounts', () => {
  open(ENUM_ID_DIALOG.SWITCHACCOUNT);
  expect(isOpen('prefab_login_input_dlg') || isOpen('prefab_switch_account_dlg')).toBe(true);
});

test.each([960, 1280, 1760])('a web page covers the whole screen with a width of %d', width => {
  layer.width = view.width = width;
  // The setup ran with the previous width, so the window has to be measured again.
  WindowUtil.init();
  dispatchEvent('VIEW_OPEN_WEBVIEW', 'https://fish.example/help');
  later();
  const { x, y, width: covered, height } = find('web')!.worldBox();
  expect([x, y, covered, height].map(Math.round)).toEqual([0, 0, width, 720]);
});

test('a tip calls the confirm handler, then the close handler', () => {
  const calls: string[] = [];
  const tip = { text1: '确认关闭吗？', confirmCall: () => calls.push('confirm'), closeCall: () => calls.push('close') };
  dispatchEvent('NTF_SHOW_TIP', tip);
  later();
  tapText('确认');
  dispatchEvent('NTF_SHOW_TIP', tip);
  later();
  DialogManager.popDialog();
  later();
  // Confirming adds "confirm" and "close", while the back action on the second tip adds just
  // another "close".
  expect([calls, isOpen('prefab_common_tip_dlg')]).toEqual([['confirm', 'close', 'close'], false]);
});

test('a policy only has its own buttons', () => {
  const heard = hear('NTF_QUIT_GAME', 'NTF_LOGIN_DIALOG');
  dispatchEvent('NTF_SHOW_LOGIN_HINT_DIALOG', ENUM_LOGIN_COMMIN_HINT_TYPE.kNonageLogin);
  later();
  // Neither the back action nor a tap in the corner may close the policy, or its button couldn't
  // be tapped below.
  DialogManager.popDialog();
  tap({ x: 5, y: 5 });
  later();
  expect(texts()).not.toContain('升级账号');
  tapText('切换账号');
  expect([heard, isOpen('prefab_common_hint_dlg')]).toEqual([[['NTF_QUIT_GAME', null]], false]);
});

test('the cover during a draw blocks taps with a message, and always disappears after some time', () => {
  const prompts = hear('NTF_SHOW_PROMPT');
  const closed = hear('VIEW_CLOSE_ACTIVE_SHIELD_LAYER');
  open(LOGINNOPRIVACY);
  const logins = hear('NTF_THIRD_LOGIN');
  const host = layer.get(BaseMediator)!;
  host.createDialogByPath('prefab/active/prefab_active_shield_layer', 3);
  later();
  // The button lies under the cover, so the tap must raise the message and not a login.
  tapText('一键登录');
  expect([logins.length, prompts.map(([, { text }]) => text)]).toEqual([0, ['正在努力抽奖中， 请稍后操作！']]);
  // Nothing here asks the cover to close. It has to do so by itself within this time, and exactly
  // once.
  advance(20_000);
  expect(closed.length).toBe(1);
});
