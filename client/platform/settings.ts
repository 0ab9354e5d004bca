/** What the deployment or the page address chooses. The boot code fills it before it installs the browser. */
export const settings = {
  /** Channel name that the shell reports. */
  channel: 'tamsu',
  wxAppId: 'wx0000000000000000',
  /** Root of the game server's development address; empty means the page's own origin. */
  devServer: '',
  /** The server that the developer's panel has put in its place. */
  chosenServer: '',
  /** Eleven taps open the developer's panel. */
  developPanel: false,
  /** Players sign in through the shell, with accounts of the game's own, or with those and as guests. */
  logins: 'shell' as 'shell' | 'accounts' | 'guests',
  /** Name of the vendor account; empty means one account per browser. */
  account: '',
  /** Address of the shop's banner for times without offers; empty takes the game server's own. */
  shopBanner: '',
  /** Scheme of socket addresses that name only a host. An https page always uses wss. */
  socketScheme: 'ws' as 'ws' | 'wss',
  /** Address of the service worker that serves updated files; empty switches hot update off. */
  worker: '',
  /** Address of the manifest that the build wrote for these very files. */
  manifest: 'project.manifest',
};

/** A newer app, as the phone's app store offers it. */
export interface AppUpdate {
  log: string;
  version: string;
  address: string;
  /** Bytes. */
  size: number;
}
