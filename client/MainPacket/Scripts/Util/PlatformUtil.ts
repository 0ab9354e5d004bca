import { device } from './Bridge/device.ts';
import { vendor } from './Bridge/vendor.ts';

/** The way to the phone's own side of the app, and its way back. */
export const PlatformUtil = { ...device, ...vendor };

(globalThis as { platform?: typeof PlatformUtil }).platform = PlatformUtil;
