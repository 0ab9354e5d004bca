/** The oldest browsers that play the game; the README names them, too. */
export const OLDEST = { chrome: 99, safari: 15.4, firefox: 104 };

/** What the build may leave as it is written. */
export const TARGET = Object.entries(OLDEST).map(([name, version]) => name + version);
