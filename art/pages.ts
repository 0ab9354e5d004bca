// Decides which pictures share a page. The game loads and frees whole pages, so pictures that are shown together belong together.

/**
 * Pictures of which only one or a few are visible at a time. The first row that matches a path sets the name of its page.
 * All other pictures share a page with their recipe file or folder.
 */
const FAMILIES: [path: RegExp, page: string][] = [
  [/^game\/binggoVORN\/fish_bingo_(\w+)_vorn$/, 'caught-$1'],
  // shots and nets of one turret skin
  [/^(?:bullet\/(?:trail_)?|net\/(?:burst_)?)(\d+).*/, 'shots-$1'],
  // large fish, golden fish and bosses; small fish share a page
  [/^fish\/limbs\/([245]\d\d)$/, 'fish-$1'],
  [/^fish\/icon\/(\d\d)\d$/, 'fish-icon-$1x'],
  [/^word\/(\w+)$/, 'word-$1'],
  [/^common\/faceVORN\/face(\d+)$/, 'face-$1'],
  // the room's drawers show these props
  [/^common\/propVORN\/prop_(?:g|wh\w)_vorn$/, 'weapons'],
  // the kit has the same digits, and equal pictures on one page are stored once
  [/^num\/.*/, 'kit'],
  // new players get skill cards as their first gift
  [/^common\/propVORN\/prop_[afcs]c_vorn$/, 'skill-cards'],
  [/^game\/numVORN\/(\w+)#.*/, 'num-$1'],
  [/^worldBoss\/wheel_.*/, 'worldBoss-wheel'],
  // the message that shows what a player has won
  [/^kit\/(?:frame_|glow_blue|award).*/, 'kit-award'],
  // controls that only dialogs show
  [/^kit\/(?:card|row|tab|toggle|check|slider|input|medal|empty|anchor|burst_blue).*/, 'kit-dialogs'],
  // every sea shows both
  [/^fx\/shimmer$/, 'fx-beam'],
  // the loading screen of a room uses the bar of the start screen, and four fish of its own
  [/^opening\/bar.*/, 'loading'],
  [/^fish\/(?:119|127|129|216)$/, 'loading-fish'],
];

/** A picture with more pixels than this gets its own page. */
const LARGE = 300_000;

export const pageOf = (name: string, pixels: number, feature: string | undefined): string => {
  if (pixels > LARGE) return name.replace(/[/#]/g, '-');
  const family = FAMILIES.find(([path]) => path.test(name));
  if (family) return name.replace(...family);
  if (feature) return `own-${feature}`;
  return name.split('#')[0].split('/').slice(0, -1).slice(0, 2).join('-');
};
