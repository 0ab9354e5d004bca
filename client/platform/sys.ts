export type Os = 'android' | 'ios' | 'other';

/** Two separate questions, both answered "yes, Android" in a browser. Tests and development tools may write them. */
export const sys = {
  /** Decides on hot update, the loading of package `fish` and the guest's device id. */
  native: true,
  /** Decides on shell calls, channel, device id, sign-in buttons and parallel downloads. */
  os: 'android' as Os,
};
