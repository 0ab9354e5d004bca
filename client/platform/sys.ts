export type Os = 'android' | 'ios' | 'other';

/** The kind of device. A browser is treated as a native Android app. Tests and development tools can change it. */
export const sys = {
  /** Used for updates, the loading of the package `fish` and the device id of guests. */
  native: true,
  /** Used for native calls, channel, device id, sign-in buttons and parallel downloads. */
  os: 'android' as Os,
};
