import { device } from './Bridge/device.ts';
import { vendor } from './Bridge/vendor.ts';

/** Connects the game with the native part of the app, in both directions. */
export const PlatformUtil = { ...device, ...vendor };

(globalThis as { platform?: typeof PlatformUtil }).platform = PlatformUtil;
