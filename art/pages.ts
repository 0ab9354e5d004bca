// Decides which pictures share a page. The game loads and frees whole pages, so pictures that are shown together belong together.

/** A row for some pictures of a folder. */
const oneOf = (page: string, list: string): [path: RegExp, page: string] => {
  const [folder, ...names] = list.split(/\s+/);
  return [RegExp(`^${folder}(?:${names.join('|')})$`), page];
};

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
  // the kit's fonts have the same digits, and equal pictures on one page are stored once
  [/^(?:num\/|kit\/num_)(\w+)#.*/, 'digits-$1'],
  [/^font\/txtVORN\/(\w+)#.*/, 'font-$1'],
  // new players get skill cards as their first gift
  [/^common\/propVORN\/prop_[afcs]c_vorn$/, 'skill-cards'],
  [/^game\/numVORN\/(\w+)#.*/, 'num-$1'],
  [/^worldBoss\/wheel_.*/, 'worldBoss-wheel'],
  // the message that shows what a player has won
  [/^kit\/(?:frame_|glow_blue|award).*/, 'kit-award'],
  // what the start and the hall show of the kit and the icons; the first visit loads no others
  oneOf(
    'kit-hall',
    `kit/ panel well close plaque_coral plaque_coral_small prompt money_bar plus ring_blue dot lock line rim_gold
     btn_green_54 btn_green_54_down btn_yellow_54 btn_yellow_54_down btn_off_54
     night fade_down fade_up spark bubble glow_gold glow_white`,
  ),
  oneOf(
    'icon-hall',
    `icon/ shop forge rank activity exchange fortune team bag mail rest month_card wheel gift settings service exit horn
     helm question coin bean`,
  ),
  // what rooms show in addition
  oneOf(
    'kit-room',
    `kit/ ring_sky ring_green ring_coral ring_dark ring_violet ring_off rim_steel pill dot_number
     btn_yellow_46 btn_yellow_46_down btn_blue_46 btn_blue_46_down btn_off_46 arrow_left arrow_right arrow_up arrow_down
     progress progress_yellow progress_green progress_blue progress_red
     progress_thin progress_thin_yellow progress_thin_green progress_thin_blue progress_thin_red`,
  ),
  oneOf('icon-room', 'icon/ nobody shell book auto chest guns beans'),
  // the hall shows a few of its gifts at a time
  [/^hall\/hallVORN\/fish_hall_([a-z]+)_.*/, 'hall-$1'],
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
