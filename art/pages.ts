// Cuts the pictures into pages by use: what is seen together lies on one page, since a page comes and goes as a whole.

/**
 * Of these families one or a few are seen at a time. Each row names the page of its pictures; the first that fits counts.
 * All others lie with their recipe file or folder.
 */
const FAMILIES: [path: RegExp, page: string][] = [
  [/^game\/binggoVORN\/fish_bingo_(\w+)_vorn$/, 'caught-$1'],
  // a turret's shots and nets
  [/^(?:bullet\/(?:trail_)?|net\/(?:burst_)?)(\d+).*/, 'shots-$1'],
  // large, golden and boss; the small ones swim together
  [/^fish\/limbs\/([245]\d\d)$/, 'fish-$1'],
  [/^fish\/icon\/(\d\d)\d$/, 'fish-icon-$1x'],
  [/^word\/(\w+)$/, 'word-$1'],
  [/^common\/faceVORN\/face(\d+)$/, 'face-$1'],
  // of all things to own, the room's drawers show these
  [/^common\/propVORN\/prop_(?:g|wh\w)_vorn$/, 'weapons'],
  [/^game\/numVORN\/(\w+)#.*/, 'num-$1'],
  [/^worldBoss\/wheel_.*/, 'worldBoss-wheel'],
  // controls that neither the hall nor the room shows before a dialog opens
  [/^kit\/(?:card|frame|row|tab|toggle|check|slider|input|medal|empty|anchor|burst_blue|glow_blue|award).*/, 'kit-dialogs'],
  // the way into a room shows the bar of the start
  [/^opening\/bar.*/, 'loading'],
];

/** Pixels from which a picture lies alone. */
const LARGE = 300_000;

export const pageOf = (name: string, pixels: number, feature: string | undefined): string => {
  if (pixels > LARGE) return name.replace(/[/#]/g, '-');
  const family = FAMILIES.find(([path]) => path.test(name));
  if (family) return name.replace(...family);
  if (feature) return `own-${feature}`;
  return name.split('#')[0].split('/').slice(0, -1).slice(0, 2).join('-');
};
