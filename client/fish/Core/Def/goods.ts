import { FISH_TASK_MYSTERIOUS_GIFT } from '../AppRes.ts';
import { KKLINKINFO } from './hall.ts';

/** Prop key → amount. */
export type AwardMap = Record<string, number>;

/** Currency of a price. `forcard` means tickets. */
export enum ENUM_PRICE_TYPE {
  bean = 1,
  coin = 2,
  chip = 3,
  shell = 4,
  score = 5,
  gold = 6,
  exp = 7,
  forcard = 1005,
}

/** Tab of the shop. */
export enum ENUM_SHOP_TYPE {
  bean = 0,
  shell = 1,
  prop = 2,
  coin = 3,
  battery = 4,
  recommend = 5,
}

/** Where a quick purchase started. */
export enum ENUM_QUICK_BUY_TYPE {
  kShopNor = 0,
  kNewYearActive = 1,
}

/** Tag of an item. Activity tabs use the names that begin with k, and exchange items use the others. */
export enum STYPE_TAG {
  kNONE = 0,
  kPOPULAR = 1,
  kSECKILL = 2,
  kDISCOUNT5 = 3,
  kDISCOUNT = 4,
  kONENEW = 5,
  kLIMIT = 6,
  kLIMIT_TIME = 7,
  kPURCHASE = 8,
  kHOT = 9,
  kOVER = 10,
  kNEW_PEOPLE = 11,

  NONE = kNONE,
  POPULAR = kPOPULAR,
  SECKILL = kSECKILL,
  DISCOUNT5 = kDISCOUNT5,
  DISCOUNT = kDISCOUNT,
  ONENEW = kONENEW,
  LIMIT = kLIMIT,
  LIMIT_TIME = kLIMIT_TIME,
  PURCHASE = kPURCHASE,
  HOT = kHOT,
  OVER = kOVER,
  NEW_PEOPLE = kNEW_PEOPLE,
}

/** Icon of each tag. */
export enum STYPE_TAG_RES {
  POPULAR = 'common/hallshopVORN/fish_exchange_icon_people_height_vorn',
  SECKILL = 'common/hallshopVORN/fish_exchange_icon_one_kill_vorn',
  DISCOUNT5 = 'common/hallshopVORN/fish_exchange_promotion5_icon_vurn',
  DISCOUNT = 'common/hallshopVORN/fish_exchange_promotion_icon_vurn',
  ONENEW = 'common/hallshopVORN/fish_exchange_new_product_icon_vorn',
  LIMIT = 6,
  LIMIT_TIME = 'activity/activeVORN/fish_active_icon_limit_time_vorn',
  PURCHASE = 'activity/activeVORN/fish_active_icon_rechage_vorn',
  HOT = 'activity/activeVORN/fish_active_icon_best_hot_vorn',
  OVER = 'activity/activeVORN/fish_active_icon_over_vorn',
  NEW_PEOPLE = 'activity/activeVORN/fish_active_icon_new_people_vorn',
}

/** Category of a prize exchange. */
export enum ENUM_EXCHAGNE_TYPE {
  prop = 1,
  phone_charge = 2,
  bean = 3,
  product = 4,
  award = 5,
  warhead = 6,
}

/** Kind of a gift offer. */
export enum ENUM_GIFT_TYPE {
  common = 0,
  speedy = 1,
  preference = 2,
  multipleup = 3,
  everyDay = 4,
  monthly = 5,
}

/** The fixed ids of the daily gift packs and the month card. */
export enum ENUM_GIFT_ID {
  everyDay = 14,
  monthly = 15,
}

/** Entries of the gift-pack strip in hall and room. */
export enum ENUM_GIFT_PACK_TYPE {
  unknown = -1,
  beginer_welfare = 1000,
  growth_fund = 1001,
  mid_autumn_score = 1002,
  national_day_present = 1003,
  national_day_score = 1004,
  rechargeOffer = 1005,
  zhoshengbaibei = 1006,
  zhoshengqianbei = 1007,
  kuaijielibao = 1008,
  newPlayer = 1009,
  roulette = 1010,
  everyDay = 1011,
  monthCard = 1012,
  annualActive = 1013,
}

/** State of the novice gift pack. */
export enum ENUM_NOVICE_GIFT_PACK_STATE {
  watting = 1,
  running = 2,
  ending = 3,
}

/** Occasion on which the novice gift pack is requested or shown. */
export enum ENUM_SHOW_NOVICE_GIFT_BY {
  normal = 1,
  exit = 2,
  goGame = 3,
  catchFish = 4,
  update = 5,
}

/** State of a turret skin in the wardrobe. */
export enum ENUM_BATTERY_STATUS {
  using = 1,
  needUse = 2,
  needBuy = 3,
  needPack = needBuy,
}

/** Ownership of a turret skin: owned, not owned, on a trial card. */
export enum ENUM_GMAE_EXCHANGE_TURRET_FLAG {
  have = 1,
  noHave = 2,
  experCard = 3,
}

/** How a prop is shown. The defaults are those of the mystery gift. */
export class KKPROPCONFIG {
  day = 0;
  des = '神秘道具';
  iconNum = 0;
  key = '';
  name = '神秘道具';
  productType = -1;
  res = FISH_TASK_MYSTERIOUS_GIFT;
  propType = '';
  /** Turret skin type, −1 for none. */
  turretType = -1;
  /** Icon address from the server. */
  url = '';
  /** Shown as the mystery gift. */
  bMysterious = false;
  level = 1;
}

/** A temporary prop description in the form of a prop-table row. */
export class KKTEMPPROPINFO {
  key = '';
  des = '';
  name = '';
  res = '';
  product_type = 0;
  day = 0;
  icon_num = 1;
  level = 1;
  turretType = -1;
  url = '';
  propType = '';
}

/** A prop description from the server. */
export class KKONLINEPROPCONFIG {
  category = -1;
  desc = '';
  icon = '';
  key = '';
  name = '';
  type = -1;
}

/** A prop key with its id. */
export class KKPROPKEYTOID {
  id = -1;
  key = '';
}

/** An award to show in a cell: the prop, its amount and the look of the cell. */
export class KKAWARD {
  key = '';
  value = 0;
  scale = 1;
  /** Shows a light behind the prop. */
  bShowArm = false;
  bShowName = false;
  /** The cell reacts to touches. */
  bTouch = false;
}

/** One shell product of the shop. */
export class KKSHOPCONCHINFO {
  /** Position in its list, counted from 1. */
  resIndex = -1;
  product_id = 0;
  product_name = '';
  product_price = '';
  product_note = '';
  price_amount = -1;
  /** ENUM_PRICE_TYPE. */
  price_type = -1;
  product_amount = -1;
  product_type = -1;
  /** Bonus of the first purchase. */
  first_add = -1;
}

/** One prop product of the shop, the forge shortcut or the new-year shop. */
export class KKSHOPPROPEXCHANGEINFO {
  product_id = -1;
  product_name = '';
  product_price = '';
  product_note = '';
  price_amount = -1;
  /** ENUM_PRICE_TYPE. */
  price_type = -1;
  product_amount = -1;
  product_type = -1;
  /** Whether it is sold in the forge. */
  forgeShortcutPay = false;
  /** The product is a bundle. `product_note` describes its content. */
  extra_pack = false;
  myAmount = 0;
  /** Purchase limit, −1 for none. */
  limit = -1;
  type = 0;
  activityid = 0;
  key = '';
  name = '';
  des = '';
}

/** One turret-skin product of the shop. */
export class KKSHOPBATTERYSINFO {
  /** Position in its list, counted from 1. */
  resIndex = -1;
  product_id = -1;
  product_name = '';
  product_price = '';
  product_note = '';
  price_amount = -1;
  /** ENUM_PRICE_TYPE. */
  price_type = -1;
  product_amount = -1;
  product_type = -1;
  /** Price before discount. */
  price_original_amount = -1;
  /** End of the sale, in seconds since 1970. */
  deadline = -1;
  state = -1;
}

/** The prize-exchange catalogue. */
export class KKEXCINFO {
  exc_cfg: KKEXCCFG[] = [];
  /** The player's tickets. */
  ec: number | null = null;
}

/** One item of the prize exchange. */
export class KKEXCCFG {
  category = -1;
  exc_limit = new KKEXCLIMIT();
  /** Tag of the item, shown as an icon. */
  exchange_style = STYPE_TAG.NONE;
  /** How it is delivered. */
  exchange_type = 0;
  price_amount = 0;
  /** Price before discount. */
  price_original_amount = 0;
  price_type = 0;
  product_amount = 0;
  product_icon = '';
  product_id = 0;
  product_name = '';
  product_note = '';
  product_price = '';
  product_type = 0;
  prop = 0;
  amount = 0;
  /** Whether it is a prize of the wish pool. */
  bWish = false;
  /** Phone number for a top-up. */
  telePhoneNum = '';
}

/** The limits of an exchange item. */
export class KKEXCLIMIT {
  all_exc = 0;
  all_left = 0;
  all_total = 0;
  /** Whether the player can exchange several at once. */
  batch_buy = false;
  user_left = 0;
  user_total = 0;
  min_noble = 0;
}

/** The recommended exchange shown in the hall. */
export class EXRECOMMENDINFO {
  name = '';
  type = -1;
  price = -1;
  /** The player's tickets. */
  exCardNun = 0;
  need = 0;
  fee = 0;
}

/** A phone top-up or shipping request of the exchange. */
export class KKEXCHANGETELINFO {
  telePhoneNum = '';
  address = '';
  city = '';
  province = '';
  product_id = 0;
  bWish = false;
  exchange_type = 2;
}

/** The confirmation of a phone top-up. */
export class KKEXCHANGETELINFOAFFIRM {
  telePhoneNum = '';
  product_id = 0;
  address = '';
  bWish = false;
}

/** A shipping address. */
export class KKADDRESSINFO {
  address = '';
  mobile = '';
  /** Recipient. */
  name = '';
  /** Button style of the address dialog. */
  style = false;
  /** Selected province and city, shown before the address line. */
  citySelect = '';
  /** Whether the server has stored the address. */
  state: 'saved' | 'saving' | 'refused' = 'saved';
}

/** The confirmation of an exchange shipped to an address. */
export class KKADDRESSINFOCONFIRM {
  address = new KKADDRESSINFO();
  product_id = 0;
  bWish = false;
  bActivity = false;
  /** Button style of the address dialog. */
  style = false;
}

/** One row of the exchange records. */
export class KKEXCHANGERECORD {
  exc_price = '';
  exchange_type = 0;
  mobile = '';
  orderid = '';
  product_name = '';
  status = 0;
  time = '';
  /** Card data of a card exchange. */
  jd_card: { account?: string; password?: string } = {};
  meetRecord: Record<string, unknown> = {};
  url = '';
}

/** One warhead fragment. */
export class KKWARHEADFRAGMENTINFO {
  award: AwardMap | null = null;
  /** Id of the recipe. */
  fid = -1;
  own = 0;
  /** Number of fragments that are needed. */
  use = -1;
}

/** The warhead energy list. */
export class KKWARHEADENERGYTINFO {
  list: { fid: number; use: number }[] = [];
  count = 0;
}

/** One entry of the gift-pack strip of the hall and the room. */
export class KKGIFTPACKINFO {
  /** Seconds left, −1 for none. */
  countdown = -1;
  inlink = new KKLINKINFO();
  red = -1;
  type = ENUM_GIFT_PACK_TYPE.unknown;
  /** 0 for the strip or the drawer, 100 for the column in the room. */
  subposition = 0;
}

/** The icon and text of a gift-pack type. */
export class KKGIFTPACKRESINFO {
  type = ENUM_GIFT_PACK_TYPE.unknown;
  icon = '';
  txt = '';
}

/** The novice gift pack. */
export class KKNOVICEGIFTPACKINFO {
  award: AwardMap | null = null;
  current = -1;
  /** Seconds left while the pack is waiting. */
  remain = -1;
  /** ENUM_NOVICE_GIFT_PACK_STATE. */
  state = -1;
}

/** Prices of phone top-ups in tickets. They rise with the number of exchanges in a week. */
export class KKSTAIRCHARGE {
  day = 1;
  /** Prices for 5, 10 and 20 yuan. */
  charge5 = 0;
  charge10 = 0;
  charge20 = 0;
}

/** The forge state (forging of multiple or power). */
export class KKFORGEINFO {
  cur_multiple = -1;
  next_multiple = -1;
  my_stone = -1;
  need_stone = -1;
  success_rate = -1;
  fail_times = -1;
  /** The attempt that always succeeds. */
  max_times = -1;
  forgeType = -1;
  max_value = -1;
  curr_value = -1;
  rand_value: number[] = [];
}

/** The result of a forge. */
export class KKFORGERESULT {
  code = 0;
  success = true;
  /** The new state of the forge. */
  data = new KKFORGEINFO();
  /** What was forged. */
  forgeType = 0;
}

/** One turret skin of the wardrobe. */
export class KKCHANGETURRETINFO {
  attr: KKCHANGETURRETATTRINFO[] = [];
  /** Validity. */
  duration = -1;
  packs: KKCHANGETURRETPACK[] = [];
  prop = new KKSHOPBATTERYSINFO();
  remain = -1;
  /** ENUM_BATTERY_STATUS. */
  status = -1;
  /** 1 owned, 0 not owned. */
  tag = -1;
  type = -1;
}

/** One attribute line of a turret skin. */
export class KKCHANGETURRETATTRINFO {
  attr_desc = '';
  attr_type = '';
}

/** One pack of a turret skin. */
export class KKCHANGETURRETPACK {
  type = -1;
  amount = 0;
}
