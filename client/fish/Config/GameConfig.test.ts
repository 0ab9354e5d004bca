import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { loop, resources, view } from '#engine';
import { ShopConfig } from '#main/Config/ShopConfig';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseModel } from '#main/Models/BaseModel';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import { WindowUtil } from '#main/Util/WindowUtil';
import { settings } from '#platform';
import { ENUM_FISH_KIND, ENUM_NEW_PLAYER_GUIDE_ID } from '../Core/AppDef.ts';
import { FISH_TASK_MYSTERIOUS_GIFT } from '../Core/AppRes.ts';
import { FishStorageModel } from '../Models/FishStorageModel.ts';
import { GameConfig } from './GameConfig.ts';
import { models } from './models.ts';

const files = import.meta.glob('../../resources/common/dataVORN/*.json');

/** Runs the engine until the files are loaded. Returns the error, if there was one. */
async function load(): Promise<Error | undefined> {
  const done = vi.fn<(error?: Error) => void>();
  GameConfig.init(done);
  await vi.waitFor(() => {
    loop.advance();
    expect(done).toHaveBeenCalledOnce();
  }, 60_000);
  return done.mock.calls[0][0];
}

beforeAll(async () => {
  // no file is available yet: the game must get the error, and has to be able to try again
  expect(await load()).toBeInstanceOf(Error);
  expect(GameConfig.getFishKindByType(119)).toBe(ENUM_FISH_KIND.unknown);
  expect(GameConfig.getStairCharge()).toEqual([]);
  resources.add({
    modules: Object.fromEntries(Object.entries(files).map(([path, file]) => [path.replace('../../resources/', ''), file])),
  });
  expect(await load()).toBeUndefined();
});

beforeEach(() => {
  models.game = { myRealSeat: -1 };
  Object.assign(models.hall, { findUrlInfo: () => null, findUrlInfoByKey: () => null });
  FishStorageModel.tempPropList = [];
});

describe('loading', () => {
  it('stores each file under its name, and passes the version to the main package', () => {
    expect(GameConfig.fishConfig[121].name).toBe('小丑鱼');
    expect(GameConfig.feedBackInfo.map(section => section.content.length)).toEqual([7, 1]);
    expect(GameConfig.robotConfig).toHaveLength(4);
    expect([GameConfig.bulletSpeed, GameConfig.bulletDelTime]).toEqual([1000, 0.25]);
    expect(BaseModel.scriptsVersion).toBe('2.12.2');
  });

  it('has default values for bullets, and ignores unknown files', () => {
    const skins = GameConfig.turretSkinInfo;
    const fish = GameConfig.fishConfig;
    const common = { bullet_speed: 0, bullet_del_time: 0 };
    GameConfig.initConfig([
      { name: 'fishArray_1', json: {} },
      { name: 'fishBattery', json: { batterys: skins, attributes: GameConfig.turretSkillInfo, common } },
    ]);
    expect([GameConfig.bulletSpeed, GameConfig.bulletDelTime]).toEqual([1000, 0.25]);
    expect(GameConfig.fishConfig).toBe(fish);
  });

  it('shows the version from the developer panel, even if it is empty, but only in builds with that panel', () => {
    BaseStorageModel.developInfo = { ...BaseStorageModel.developInfo, scripts_version: '' };
    BaseStorageModel.developChange = true;
    expect(GameConfig.gameVersion).toBe('2.12.2');
    settings.developPanel = true;
    expect(GameConfig.gameVersion).toBe('');
    BaseStorageModel.developChange = false;
    expect(GameConfig.gameVersion).toBe('2.12.2');
  });

  it('reads regions in the format of a map service', () => {
    const districts = [
      {
        name: '中国',
        districts: [{ name: '海省', districts: [{ name: '鱼市', districts: [{ name: '虾区' }] }, { name: '蟹市' }] }],
      },
    ];
    expect(GameConfig.parseCityAddrJson({ districts })).toEqual([
      {
        name: '海省',
        children: [
          { name: '鱼市', children: [{ name: '虾区' }] },
          { name: '蟹市', children: [] },
        ],
      },
    ]);
  });
});

describe('props', () => {
  const horn = { key: 'horn', name: '号角', type: 77, icon: 'https://pictures.example/horn.png' };
  const drum = { key: 'drum', name: '鼓', product_type: 88, url: 'https://pictures.example/drum.png' };
  beforeEach(() => {
    Object.assign(models.hall, {
      findUrlInfo: (type: number) => (type === 77 ? horn : null),
      findUrlInfoByKey: (key: string) => (key === 'horn' || key === 'e' ? horn : null),
    });
    FishStorageModel.tempPropList = [drum];
  });

  it('are searched in the table first, then among those of the server and of the device', () => {
    expect(GameConfig.getPropInfoByKey('ac')?.name).toBe('瞄准卡');
    expect(GameConfig.getPropInfoByKey('horn')).toEqual(horn);
    expect(GameConfig.getPropInfoByKey('horn')).not.toBe(horn);
    expect(GameConfig.newGetPropInfoByType(77)).toEqual(horn);
    expect(GameConfig.newGetPropInfoByType(88)).toEqual(drum);
    expect(GameConfig.getPropInfoByKey('nothing')).toBeUndefined();
    expect(GameConfig.getPropInfoByType(77)).toBeUndefined();
  });

  it.each([
    ['a prop with a picture', { key: 'whb' }, 'common/propVORN/prop_whb_vorn.png'],
    ['a prop without a picture, even if the server has an icon', { key: 'e' }, FISH_TASK_MYSTERIOUS_GIFT],
    ['a prop from the server', { key: 'horn' }, horn.icon],
    ['a prop that is stored on the device', { key: 'drum' }, drum.url],
    ['an unknown prop', { key: 'nothing' }, FISH_TASK_MYSTERIOUS_GIFT],
    ['an object without a key', {}, FISH_TASK_MYSTERIOUS_GIFT],
    ['nothing', null, FISH_TASK_MYSTERIOUS_GIFT],
  ])('have a picture for %s', (_, prop, picture) => {
    expect(GameConfig.getResByPropInfo(prop)).toBe(picture);
  });

  it('without a picture are shown as a mystery gift', () => {
    expect(GameConfig.getPropInfoByType(7)).toMatchObject({
      key: 'e',
      res: FISH_TASK_MYSTERIOUS_GIFT,
      name: '神秘礼物',
      bMysterious: true,
    });
    expect(GameConfig.getPropInfoByType(1103)).toMatchObject({ key: 'whg', bMysterious: false });
    expect(GameConfig.getTaskAwardIconResByKey('e')).toMatchObject({
      res: FISH_TASK_MYSTERIOUS_GIFT,
      name: '经验值',
      day: 0,
      turretType: -1,
    });
    expect(GameConfig.getTaskAwardIconResByKey('whg')).toMatchObject({ level: 2, productType: 1103, turretType: -1, url: '' });
    expect(GameConfig.getTaskAwardIconResByKey('nothing')).toBeUndefined();
  });

  it('that contain a turret are found by its type', () => {
    expect(GameConfig.getBatteryInfoByBatteryType(2).map(prop => prop.key)).toEqual([
      'vh1',
      'vh3',
      'vh7',
      'vh30',
      'vh180',
      'vh365',
      'vh0',
    ]);
    expect([GameConfig.getBatteryLevelByBatteryType(2), GameConfig.getBatteryLevelByBatteryType(1)]).toEqual([1, 1]);
    expect(GameConfig.getBatteryInfoByType(2100)?.battery_nick).toBe('黄金月饼');
    expect(GameConfig.getBatteryInfoByType(3)).toBeUndefined();
    expect(GameConfig.getBatteryPropDayByType(2000)).toBe(-1);
  });
});

describe('fish', () => {
  it.each([
    [119, ENUM_FISH_KIND.normal],
    [367, ENUM_FISH_KIND.fuka],
    [368, ENUM_FISH_KIND.fuka],
    [369, ENUM_FISH_KIND.fuka],
    [380, ENUM_FISH_KIND.bubble],
    [390, ENUM_FISH_KIND.bubble],
    [351, ENUM_FISH_KIND.crown],
    [323, ENUM_FISH_KIND.warhead],
    [506, ENUM_FISH_KIND.gold],
    [507, ENUM_FISH_KIND.normal],
    [307, ENUM_FISH_KIND.unknown],
  ])('of type %s are of kind %s', (type, kind) => {
    expect(GameConfig.getFishKindByType(type)).toBe(kind);
  });

  it('of an unknown type have an empty row, which is not shared', () => {
    expect(GameConfig.getFishConfigByType(307)).toEqual({});
    expect(GameConfig.getFishConfigByType(307)).not.toBe(GameConfig.getFishConfigByType(307));
  });

  it('have their own picture in tasks, or the general one', () => {
    const common = '/common/taskVORN/iconVORN/task_icon_func2_vorn';
    expect(GameConfig.getTaskFishIcon(119)).toBe('/common/taskVORN/iconVORN/task_icon_fish119_vorn');
    for (const id of [0, -1, 307, 321, '119']) expect(GameConfig.getTaskFishIcon(id)).toBe(common);
  });
});

describe('levels, packs and guides', () => {
  it.each([
    [-1, 0, 0],
    [0, 1, 200],
    [199, 1, 200],
    [200, 2, 400],
    [54400000, 99, 55900000],
    [55900000, 100, undefined],
  ])('%s experience points are level %s, and the next level starts at %s', (exp, level, next) => {
    expect([GameConfig.getLevelByExp(exp), GameConfig.getNextExp(exp)]).toEqual([level, next]);
  });

  it.each([
    [1, 60000, 600],
    [60001, 120000, 64800],
    [9980001, 60000, 99800],
  ])('a player who lacks %s is offered a pack of %s beans or %s coins', (amount, beans, coins) => {
    expect(GameConfig.getSuitBeanPay(amount)?.goodsnum).toBe(beans);
    expect(GameConfig.getSuitCoinPay(amount)?.price).toBe(coins);
  });

  it('returns copies, and does not sort the lists themselves', () => {
    const packs = [{ ...GameConfig.payInfo[2] }, { ...GameConfig.payInfo[0] }];
    expect(GameConfig.getSuitBeanPay(1, packs)).toEqual(packs[1]);
    expect(GameConfig.getSuitBeanPay(1, packs)).not.toBe(packs[1]);
    expect(packs[0].resIndex).toBe(3);
    expect(GameConfig.getSuitCoinPay(5, [])?.price).toBe(600);
  });

  it('uses the new packs after the shop has been updated', () => {
    const pack = { ...ShopConfig.getShopMoneyMinPay(), goodsname: '测试豆' };
    const before = [...ShopConfig.getShopMoneyConfig()];
    ShopConfig.clearShopMoneyConfig();
    ShopConfig.pushShopMoneyConfig(pack);
    expect(GameConfig.payInfo).toEqual([pack]);
    ShopConfig.clearShopMoneyConfig();
    for (const old of before) ShopConfig.pushShopMoneyConfig(old);
  });

  it('knows where a guide can be shown', () => {
    const { buildBattery, fishing } = ENUM_NEW_PLAYER_GUIDE_ID;
    expect(GameConfig.getUnForceGuideInfoById(buildBattery)).toEqual({
      id: buildBattery,
      location: ENUM_SELF_LOCATION.hall,
      priority: 9,
    });
    expect(GameConfig.getUnForceGuideInfoById(fishing)?.location).toBe(ENUM_SELF_LOCATION.unknown);
  });
});

describe('seats', () => {
  it.each([
    [-1, [0, 1, 2, 3]],
    [0, [0, 1, 2, 3]],
    [1, [0, 1, 2, 3]],
    [2, [2, 3, 0, 1]],
    [3, [2, 3, 0, 1]],
  ])('from seat %s, the player sees the four seats at the positions %j', (own, places) => {
    models.game = { myRealSeat: own };
    expect([0, 1, 2, 3].map(GameConfig.getTopoSeat)).toEqual(places);
  });

  it.each([
    [
      1280,
      1,
      [
        [350, 60],
        [930, 60],
        [930, 660],
        [350, 660],
      ],
      [
        [698, 655],
        [733, 655],
        [768, 655],
      ],
    ],
    [
      960,
      0.75,
      [
        [262.5, 45],
        [697.5, 45],
        [697.5, 675],
        [262.5, 675],
      ],
      [
        [523.5, 671.25],
        [549.75, 671.25],
        [576, 671.25],
      ],
    ],
  ])('are at the right position in a window with a width of %s', (width, fit, turrets, stones) => {
    const before = { DEVICE_W: WindowUtil.DEVICE_W, DEVICE_H: WindowUtil.DEVICE_H, SCALE_FIT: WindowUtil.SCALE_FIT };
    Object.assign(WindowUtil, { DEVICE_W: width, DEVICE_H: 720, SCALE_FIT: fit });
    GameConfig.initTurretPos();
    GameConfig.initStonePos();
    const pairs = (list: { x: number; y: number }[]) => list.map(({ x, y }) => [x, y]);
    expect(pairs(GameConfig.posTurrets)).toEqual(turrets);
    expect(pairs(GameConfig.posStone)).toEqual(stones);
    Object.assign(WindowUtil, before);
  });

  it.each([
    ['with a ratio of exactly 2:1', 1440, 0, 50, 1, 100],
    ['that is wider, moved to the right', 1560, 0, 50, 1, 150],
    ['that is wider, moved to the left', 1560, 0, 50, 2, 50],
    ['that is wider, with the default distance', 1560, 0, 0, 0, 138],
    ['with a small camera', 1560, 30, 50, 1, 150],
    ['with a large camera', 1560, 90, 50, 2, 10],
  ])('buttons at the edge of a window %s', (_, width, cover, shift, direction, x) => {
    const before = WindowUtil.DEVICE_W;
    WindowUtil.DEVICE_W = width;
    view.cover = cover;
    const position = { x: 100, y: 7 };
    expect(GameConfig.getSuitPos(position, shift, direction)).toBe(position);
    expect(position).toEqual({ x, y: 7 });
    WindowUtil.DEVICE_W = before;
    view.cover = 0;
  });
});
