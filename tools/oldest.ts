/** The oldest supported browsers. They are also listed in `docs/settings.md`. */
export const OLDEST = { chrome: 99, safari: 15.4, firefox: 104 };

/** Target of the build. */
export const TARGET = Object.entries(OLDEST).map(([name, version]) => name + version);
