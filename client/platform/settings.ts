/** Settings of the build or from the page's URL. The boot code sets them first. */
export const settings = {
  /** Name of the distribution channel. */
  channel: 'tamsu',
  wxAppId: 'wx0000000000000000',
  /** URL of the game server. Empty means the origin of the page. */
  devServer: '',
  /** The server that was selected in the developer panel. It replaces `devServer`. */
  chosenServer: '',
  /** Whether eleven taps open the developer panel. */
  developPanel: false,
  /** How players sign in: through the phone, with the game's own accounts, or with those and as guests. */
  logins: 'shell' as 'shell' | 'accounts' | 'guests',
  /** Name of the simulated phone account. Empty means one account for each browser. */
  account: '',
  /** URL of the shop's banner when there is no offer. Empty means the one from the game server. */
  shopBanner: '',
  /** Scheme for WebSocket addresses without one. HTTPS pages always use `wss`. */
  socketScheme: 'ws' as 'ws' | 'wss',
  /** URL of the service worker for updates. Empty turns updates off. */
  worker: '',
  /** URL of the manifest that belongs to this build. */
  manifest: 'project.manifest',
};

/** A new version of the app in the phone's app store. */
export interface AppUpdate {
  log: string;
  version: string;
  address: string;
  /** Size in bytes. */
  size: number;
}
