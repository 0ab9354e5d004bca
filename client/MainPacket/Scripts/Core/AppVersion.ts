import { settings, surroundings } from '#platform';
import { BaseStorageModel } from '../Models/BaseStorageModel.ts';

/** Path for scrambled requests to the web server. Its responses are scrambled, too. */
export const SCRAMBLED = '/__enc';

/** The configured server, or else the host of the page. */
const serverRoot = (): string => settings.devServer || new URL(surroundings.pageAddress).origin;

export const AppVersion = {
  TAMSU_GAME_ID: 19,
  CLIENT_VERSION: '1.8.2',
  /** Game id for the token login. */
  MINI_GAME_ID: 3,
  COOKIE_NAME: 'X-T-Cookie',
  COOKIE_NAME_REGEX: /nasko_session=\w+/,
  COOKIE_MANUAL: true,

  getClientVersion: (): string =>
    BaseStorageModel.developChange ? BaseStorageModel.developInfo.client_version : AppVersion.CLIENT_VERSION,
  getServerHost: (): string => (BaseStorageModel.developChange ? BaseStorageModel.developInfo.host : serverRoot()),
  /** Base address of all requests to the web server. */
  getEncryptServerHost: (): string => AppVersion.getServerHost() + SCRAMBLED,

  // Choices of the developer panel. They are all the same, because there is only one server.
  getInnerServerHost: serverRoot,
  getOuterServerHost: serverRoot,
  getArtificialHost: serverRoot,
};
