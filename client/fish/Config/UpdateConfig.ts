export enum APP_TYPE {
  unknown = -1,
  independent = 0,
  /** The game is part of a host app, which manages the profile. */
  attached = 1,
}

export const UpdateConfig = { appType: APP_TYPE.independent };
