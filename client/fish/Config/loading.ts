/*
 * Fills the shared `config` object at startup and can replace single tables later. `init` first
 * computes the seat positions and the built-in tables, then loads the folder of data files and
 * passes them to `initConfig`. Both the local files and the answers of the server go through
 * `keep`, which maps the name of a file to the code that stores it. The data is ready when `done`
 * is called without an error.
 */
import { resources } from '#engine';
import { AppVersion } from '#main/Core/AppVersion';
import { ENUM_LOADING_TYPE } from '#main/Core/BaseDef';
import { BaseModel } from '#main/Models/BaseModel';
import { WebCommand } from '#main/Net/Web/WebCommand';
import { WebProxy } from '#main/Net/Web/WebProxy';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { log } from '#platform';
import { propIds, stairCharge } from './builtIn.ts';
import type { Region, TurretAttribute, TurretSkin } from './rows.ts';
import { initStonePos, initTurretPos } from './seats.ts';
import { config } from './state.ts';
import * as tables from './tables.ts';

const FOLDER = 'common/dataVORN';

interface TurretFile {
  batterys: TurretSkin[];
  attributes: TurretAttribute[];
  common?: { bullet_speed?: number; bullet_del_time?: number };
}

/**
 * `||` replaces a missing value and also 0, so neither setting can be switched off with 0 in the
 * file.
 */
function storeTurrets({ batterys, attributes, common }: TurretFile): void {
  config.turretSkinInfo = batterys;
  config.turretSkillInfo = attributes;
  config.bulletSpeed = common?.bullet_speed || 1000;
  config.bulletDelTime = common?.bullet_del_time || 0.25;
}

/** Where the content of each data file is stored, by the name of the file. */
const keep: Record<string, (json: never) => void> = {
  // The task icons are built again after the new rows are stored, also when the table comes from
  // the server.
  fish: json => {
    config.fishConfig = json;
    tables.initTaskIcon();
  },
  fishtype: json => {
    config.fishTypeConfig = json;
  },
  fishBattery: storeTurrets,
  fishProp: json => {
    config.propInfo = json;
  },
  fishFeedback: json => {
    config.feedBackInfo = json;
  },
  fish_robot: json => {
    config.robotConfig = json;
  },
  cityAddr: json => {
    config._cityAddr = json;
  },
};

/**
 * Files without an entry in `keep` are skipped. The three lists below are set again on each call,
 * so an earlier content of `_gameBanGiftPack` is lost.
 */
export function initConfig(assets: { name: string; json: unknown }[]): void {
  for (const { name, json } of assets) keep[name]?.(json as never);
  config._stairCharge = stairCharge();
  config._propKeyToId = propIds();
  config._gameBanGiftPack = [];
}

/** Builds all tables and loads the data files. After an error it can be called again. */
export function init(done: (error?: Error) => void): void {
  BaseModel.scriptsVersion = config.gameVersion;
  initTurretPos();
  initStonePos();
  // Calls each export of the module without arguments, in alphabetical order of the names. An
  // export that isn't such a function would break this loop, and a builder can't rely on its place
  // in the source. The data files aren't loaded yet at this point.
  for (const build of Object.values(tables)) build();
  resources.loadFolder(FOLDER, 'json', (error, files) => {
    if (error) {
      log('加载道具表错误  返回退出');
      log(error.message);
      done(error);
      return;
    }
    initConfig(files!);
    done();
  });
}

/** The names of these files on a configuration server. */
const ON_SERVER: Record<string, string> = {
  'client_fish.json': 'fish',
  'fishtype.json': 'fishtype',
  'client_batattr.json': 'fishBattery',
  'client_prop.json': 'fishProp',
  'client_robotplan.json': 'fish_robot',
};

/** Replaces one table with the one from the server. */
export function getWebConfig(file: string): void {
  // The answer arrives later, and until then the old table stays in use. `done` isn't involved, so
  // callers get no signal.
  const web = new WebProxy();
  web.init(PlatformUtil.getValidUrl(`${AppVersion.getServerHost()}/config`), AppVersion.COOKIE_NAME_REGEX);
  const take = (answer: object | null): void => {
    log(`getWebConfig ${file}`);
    const isEmpty = !answer || (Array.isArray(answer) && answer.length === 0);
    // A null answer or an empty array keeps the current table. A name that isn't in `ON_SERVER`
    // finds no function, and the answer is dropped.
    if (!isEmpty) keep[ON_SERVER[file]]?.(answer as never);
  };
  web.get(new WebCommand(`/${file}`, take), ENUM_LOADING_TYPE.loading_none);
}
/** @unused */
export function getAllWebConfig(): void {}

interface District {
  name: string;
  districts?: District[];
}

/** Converts the response of a map service to a tree of regions. @unused */
export const parseCityAddrJson = (answer: { districts: District[] }): Region[] =>
  (answer.districts[0].districts ?? []).map(province => ({
    name: province.name,
    children: (province.districts ?? []).map(city => ({
      name: city.name,
      children: (city.districts ?? []).map(({ name }) => ({ name })),
    })),
  }));
