import { settings, surroundings } from '#platform';
import { BaseStorageModel } from '../Models/BaseStorageModel.ts';

/** Requests and answers of the game web server travel scrambled below this path. */
export const SCRAMBLED = '/__enc';

/** The deployment names the server; without one it is the host that serves the client. */
const serverRoot = (): string => settings.devServer || new URL(surroundings.pageAddress).origin;

export const AppVersion = {
  TAMSU_GAME_ID: 19,
  CLIENT_VERSION: '1.8.2',
  /** Game id of the token login. */
  MINI_GAME_ID: 3,
  COOKIE_NAME: 'X-T-Cookie',
  COOKIE_NAME_REGEX: /nasko_session=\w+/,
  COOKIE_MANUAL: true,

  getClientVersion: (): string =>
    BaseStorageModel.developChange ? BaseStorageModel.developInfo.client_version : AppVersion.CLIENT_VERSION,
  getServerHost: (): string => (BaseStorageModel.developChange ? BaseStorageModel.developInfo.host : serverRoot()),
  /** Root of every request to the game web server. */
  getEncryptServerHost: (): string => AppVersion.getServerHost() + SCRAMBLED,

  // What the developer panel offers; one deployment has one server.
  getInnerServerHost: serverRoot,
  getOuterServerHost: serverRoot,
  getArtificialHost: serverRoot,
};
