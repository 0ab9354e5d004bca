export enum APP_TYPE {
  unknown = -1,
  independent = 0,
  /** Part of a host app, which owns the profile. */
  attached = 1,
}

export const UpdateConfig = { appType: APP_TYPE.independent };
