import { device } from './Bridge/device.ts';

/** The way to the phone's own side of the app, and its way back. */
export const PlatformUtil = { ...device };

(globalThis as { platform?: typeof PlatformUtil }).platform = PlatformUtil;
