/*
 * Tests turrets, first a single Battery skin and then the four turrets that RoleLayer manages for
 * a table. The skin tests add a node to an empty room and check recoil, barrels and animations.
 * The table tests seat players, fire or aim, and measure with lean where a barrel points on the
 * screen, seen from different seats. Several tests change or clear a seat while its skin is still
 * loading, because a result that arrives late must not reach a player it was not meant for.
 */
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { type Armature, type Node, type Point, resources, scene } from '#engine';
import { advance, find, tap } from '#engine/testing';
import { Battery } from '#fish/Battery';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { RoleInfo } from '#fish/View/Game/Role/RoleInfo';
import { RoleLayer } from '#fish/View/Game/RoleLayer';
import { KKFISHUSERINFO, KKUSERINFO } from '#main/Core/BaseDef';
import Skin from '#res/game/room/turret';
import { getReady, openRoom } from '../support/scriptedRoom.ts';
import { idOf } from '../support/seating.ts';

beforeAll(async () => {
  await getReady();
  // Imported in advance, so that engine time alone completes the loading of a skin and the tests
  // can use advance without waiting for real promises.
  await resources.importAll(path => /prefab\/(cannon|bullet)/.test(path));
});

/** Direction of a node on the screen, in degrees clockwise from straight up. */
function lean(node: Node, up: Point = { x: 0, y: 1 }): number {
  // Both points are converted to world coordinates, so the turns of all parent nodes are included
  // in the result.
  const [from, to] = [node.toWorld(), node.toWorld(up)];
  // With dx as the first argument atan2 gives 0 for straight up and grows clockwise. Adding 360
  // before the remainder keeps the result from 0 to 359: -45 becomes 315.
  return (Math.round((Math.atan2(to.x - from.x, to.y - from.y) * 180) / Math.PI) + 360) % 360;
}
const userAt = (seat: number, more: Partial<KKUSERINFO> = {}): KKUSERINFO =>
  Object.assign(new KKUSERINFO(), { user_id: idOf(seat), battery: 1, chip: 1000 }, more);
/**
 * Looked up at each call, since openRoom creates a new layer and an older reference would point to
 * the previous room.
 */
const seats = (): RoleLayer => find('roleLayer')!.get(RoleLayer)!;

describe('a skin', () => {
  let skin: Battery;
  const show = (id: number): Battery => {
    const node = Skin(id);
    scene.root.add(node);
    skin = node.get(Battery)!;
    return skin;
  };
  beforeEach(() => void openRoom({ players: [] }));

  it('moves back when it fires, and returns after 0.12 s', () => {
    show(1).fire();
    const gun = find('gun', skin.node)!;
    expect([gun.y, find('flash', skin.node)!.opacity]).toEqual([-8, 255]);
    // Halfway through the 0.12 s the barrel is still on its way back. After another 80 ms, 140 in
    // all, it has to be at 0 again.
    advance(60);
    expect(gun.y).toBeLessThan(0);
    advance(80);
    expect([gun.y, find('flash', skin.node)!.opacity]).toEqual([0, 0]);
  });

  it.each([
    [1, 0, 0],
    [4, 1, 0],
    [9, 0, 2],
    [12, 0, 0],
    [99, 0, 0],
  ])('with id %i has %i shadow barrels and %i side barrels', (id, shadows, others) => {
    // The skin that was loaded is 1, but the counts follow turretType. An unknown id such as 99
    // has no additional barrels.
    show(1).turretType = id;
    expect([skin.getTurretShdowCount(), skin.getTurretOtherCount()]).toEqual([shadows, others]);
  });

  /** Records the animations of each barrel. */
  function heard(): string[] {
    const all: string[] = [];
    const listen = (figures: (Armature | null)[], name: string): void => {
      // A skin may lack a figure, which is then skipped. Listening has to begin after the skin is
      // shown and before it fires, or the start is missed.
      for (const figure of figures) figure?.listen('start', animation => all.push(`${name} ${animation}`));
    };
    listen([skin.cannon], 'main');
    listen(skin.shadows, 'shadow');
    listen(skin.others, 'side');
    return all;
  }
  // Barrel 0 is the main one, and it plays another animation if skin 4 shows its shadow barrel.
  // For skin 4 barrel 1 is the shadow, for skin 9 barrel 2 is at the side, and skin 12 has no
  // barrel 1 and plays nothing.
  it.each([
    [4, false, 0, ['main huanying_cannon']],
    [4, true, 0, ['main huanying_shadow_cannon']],
    [4, true, 1, ['shadow shadow_cannon']],
    [1, true, 0, ['main yl_cannon']],
    [9, false, 2, ['side moonday_Smallcannon']],
    [12, false, 1, []],
  ])('with id %i and visible shadow barrels (%s) plays the right animation for barrel %i', (id, shadows, barrel, animations) => {
    show(id).setShadowVisible(shadows);
    const all = heard();
    skin.fire(barrel);
    expect(all).toEqual(animations);
  });

  it('turns its second barrel separately', () => {
    show(4).setShadowVisible(true);
    // Without an index the main barrel turns. getTurretRotation reports that one, 30, while the
    // shadow barrel points to -45, which lean gives as 315.
    skin.cannonRotation(30);
    skin.cannonRotation(-45, 1);
    expect([skin.getTurretRotation(), lean(skin.cannonNode), lean(skin.shadowNode[0])]).toEqual([30, 30, 315]);
  });
});

describe('the turrets of a table', () => {
  it.each([
    [0, 960],
    [0, 1280],
    [2, 1280],
    [3, 1760],
  ])('are where shots begin, seen from seat %i in a window with a width of %i', (seat, width) => {
    openRoom({ seat, width });
    for (const other of [0, 1, 2, 3]) {
      const at = seats().getTurretPos(other)!;
      const holder = seats().turrets.holders.map(turret => turret.toWorld());
      // The seats are arranged around the viewer, so the test does not assume which holder belongs
      // to which seat; it just requires that one of them is exactly at the reported position.
      expect(holder).toContainEqual({ x: expect.closeTo(at.x), y: expect.closeTo(at.y) });
    }
    // The player's own turret is at the lower edge, whatever the seat number.
    expect(seats().getTurretPos(seat)!.y).toBeLessThan(100);
  });

  /** Creates a room with four players and all skins. */
  function seated(seat: number): RoleLayer {
    openRoom({ seat });
    for (const other of [0, 1, 2, 3]) seats().initPlayerInfo(other, userAt(other));
    advance(100);
    return seats();
  }
  const barrel = (seat: number): number => lean(seats().getTurret(seat)!.get(Battery)!.cannonNode);

  it.each([0, 2])('turn to their targets, seen from seat %i', seat => {
    const layer = seated(seat);
    for (const other of [0, 1, 2, 3])
      for (const aim of [0, 40, 180, -90]) {
        layer.turretFire(other, aim, true);
        // An aim is a direction on the screen, the same for the lower and the upper seats. -90 is
        // expected as 270.
        expect(barrel(other)).toBe((aim + 360) % 360);
      }
  });

  it.each([0, 1, 2, 3])('follow the finger immediately, seen from seat %i', seat => {
    const layer = seated(seat);
    const { x, y } = layer.getTurretPos(seat)!;
    // Offsets of the finger from the turret with the resulting direction: 200 right and 200 up is
    // 45, 100 to the left is 270. No time passes before the check, so the turn may not be
    // animated.
    for (const [dx, dy, aim] of [
      [0, 300, 0],
      [200, 200, 45],
      [-100, 0, 270],
    ]) {
      layer.rotateMyTurret({ x: x + dx, y: y + dy });
      expect(barrel(seat)).toBe(aim);
    }
  });

  it('are the only things that are turned', () => {
    seated(0);
    for (const role of seats().players.roles) {
      const { lblChip, mulNode, headNode } = role.get(RoleInfo)!;
      // The labels and portraits of the upper seats must stay upright although the turrets there
      // point another way.
      expect([lblChip.node, mulNode, headNode].map(node => lean(node))).toEqual([0, 0, 0]);
    }
  });

  it('show the barrels of a speed skill that began before the skin was loaded', () => {
    const layer = seated(0);
    layer.updateTurret(1, 4);
    // Sent before skin 4 has loaded, so there is no shadow barrel yet that could be shown. The
    // loaded skin starts without it, and the first shot with barrel 1 makes it visible.
    ViewModel.setBatteryShadowVisible(1, true);
    advance(50);
    const skin = layer.getTurret(1)!.get(Battery)!;
    expect([skin.shadowVisible, layer.getTurretShadowCount(1)]).toEqual([false, 1]);
    layer.turretFire(1, 0, true, 1);
    expect([skin.shadowVisible, skin.shadowNode[0].active]).toEqual([true, true]);
  });

  it.each([
    ['harpoon', () => ViewModel.setPlayerArms(1, 1)],
    ['warhead', () => ViewModel.setPlayerIsEquipWarhead(1, true)],
  ])('stay hidden while a %s has replaced them', (_, equip) => {
    const layer = seated(0);
    equip();
    // The new skin loads after the weapon has been equipped. It has to be created with the right
    // type, but must not become visible beside the replacement.
    layer.updateTurret(1, 6);
    advance(50);
    expect([layer.getTurret(1)!.get(Battery)!.turretType, layer.getTurret(1)!.active]).toEqual([6, false]);
  });

  it('belong to the player who is at the seat when the skin has loaded', () => {
    const layer = seated(0);
    layer.updateTurret(3, 5);
    // Skin 5 is still loading for the old player when seat 3 goes to user 77 with skin 8. The
    // holder may contain just skin 8 in the end, whichever load finishes first.
    GameModel.userList.delete(idOf(3));
    layer.delPlayer(3);
    GameModel.userList.set(77, Object.assign(new KKFISHUSERINFO(), { seatId: 3 }));
    layer.initPlayerInfo(3, userAt(3, { user_id: 77, battery: 8 }));
    expect(layer.getTurretShadowCount(3)).toBe(0);
    advance(50);
    expect(layer.turrets.holders[3].children.map(node => node.get(Battery)?.turretType)).toEqual([8]);
  });

  it.each<[string, () => void]>([
    ['for two seconds', () => advance(2100)],
    ['until the field is touched', () => tap({ x: 640, y: 400 })],
  ])('include the player’s own, which is highlighted %s', (_, end) => {
    openRoom({ seat: 2 });
    const { node, maskNode } = seats().turrets.spotlight;
    ViewModel.showMyTurretLocation = true;
    seats().initPlayerInfo(2, userAt(2));
    // The light waits for the turret to load. It then stands at the turret, and the flag is
    // cleared so that the highlight is not repeated.
    expect(node.active).toBe(false);
    advance(50);
    expect([maskNode.x, maskNode.y, node.active, ViewModel.showMyTurretLocation]).toEqual([350, 80, true, false]);
    end();
    expect(node.active).toBe(false);
  });

  it('are removed when the room is cleared, also those that are still loading', () => {
    const layer = seated(0);
    layer.updateTurret(0, 5);
    layer.onPlayerUnlockMul(0, 500);
    layer.onClear();
    // Gives the skin and the unlock effect, both requested just before onClear, the time to finish
    // loading. The holders have to stay empty even then.
    advance(50);
    expect(layer.turrets.holders.flatMap(turret => turret.children)).toEqual([]);
  });
});
