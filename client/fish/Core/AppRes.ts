// Paths can start with "/" and have an extension. The loaders ignore both.

// Sounds
/** Background music of the hall. */
export const FISH_HALL_BGM = 'music/bg_room';
/** Background music of a room. %d is its position in the room list, from 1. */
export const FISH_GAME_BGM = 'music/bg_%d';
/**
 * The constant is only a handle for importers, while the path is what finds the sound. A constant
 * can be renamed together with its imports, but the text of a path can change only together with
 * the file it points to.
 */
export const FISH_MUSIC_EFFCT_BINGO_1 = 'music/bingo1';
export const FISH_MUSIC_EFFCT_BINGO_2 = 'music/bingo2';
export const FISH_MUSIC_EFFCT_BINGO_3 = 'music/bingo3';
/**
 * The series runs 1, 2, 3, 5. Code that chooses one of these sounds by a number needs a rule for
 * 4, because no constant here covers it.
 */
export const FISH_MUSIC_EFFCT_BINGO_5 = 'music/bingo5';
export const FISH_WARHEAD_LAUNCH = 'music/warhead_launch';
export const FISH_WARHEAD_BOOM = 'music/warhead_boom';
export const FISH_MUSIC_EFFCT_COINS = 'music/sfx_coins';
/**
 * First and second award have their own sounds, and there is none here for a third, although
 * KKPRIZEPOOLLISTINFO in Def/feature.ts knows a prize level 3. Code that goes from a level to a
 * sound has to treat that level separately.
 */
export const FISH_MUSIC_PRIZE_FIRST_AWARD = 'music/fishPrizeFirst';
export const FISH_MUSIC_PRIZE_SECOND_AWARD = 'music/fishPrizeSecond';
export const FISH_MUSIC_UNLOCK = 'music/fish_unlock';
export const FISH_MUSIC_EFFCT_LONG = 'music/fish_long';
/**
 * The path has boss_come where the constant has BOSS_COM, so search for the path text when looking
 * for the file.
 */
export const FISH_MUSIC_EFFCT_BOSS_COM = 'music/boss_come';
export const FISH_MUSIC_FISH_TIDE_COME = 'music/tide_come';
export const FISH_MUSIC_TASK_START = 'music/fish_task_start';
/**
 * The sounds for one, two and three are separate constants with the number written as a word. A
 * numeric task index therefore can't be put into the path; it has to be mapped, for example 2 to
 * fish_task_two.
 */
export const FISH_MUSIC_TASK_ONE = 'music/fish_task_one';
export const FISH_MUSIC_TASK_TWO = 'music/fish_task_two';
export const FISH_MUSIC_TASK_THREE = 'music/fish_task_three';
/**
 * This name lacks the MUSIC part that most of its neighbours have, as do the two warhead sounds
 * above. A search for FISH_MUSIC_ doesn't list all the sounds.
 */
export const FISH_MUTI_COMING = 'music/fish_muti_coming';
/**
 * Keep the capital C in both places of the path. On a case-sensitive file system fucard_coming
 * would be a different file.
 */
export const FISH_MUSIC_FOCARD_COMING = 'music/fuCard_Coming';
export const FISH_MUSIC_TASK_OVER = 'music/fish_task_over';
/**
 * The name starts with FIHS, as do FIHS_WORLD_BOSS_STONE and FIHS_HALL_GIFT_PACK_TIME_BG further
 * down. Importers must use that spelling, and a search by the prefix FISH_ passes over all three.
 */
export const FIHS_MUSIC_TASK_FAIL = 'music/fish_task_fail';
export const FISH_MUSIC_COIN_CANNON = 'music/fish_coin_cannon';
export const FISH_MUSIC_EFFCT_AWARD = 'music/fish_award';
/**
 * The path reads boon_die, while the constant says BOOM. The path decides which sound is loaded,
 * so don't align it with the constant unless the file is renamed too.
 */
export const FISH_MUSIC_THIEF_ELVES_BOOM = 'music/thief_elves_boon_die';
export const FISH_MUSIC_THIEF_ELVES_BOX = 'music/thief_elves_box_die';
export const FISH_MUSIC_THIEF_CHANGE_SCENCE = 'music/thief_elves_change_scence';
/**
 * The 1 is part of a fixed path, not a slot to fill: this is the only numbered bomb sound in the
 * list.
 */
export const FISH_MUSIC_BOMB_1 = 'music/bomb1';
export const FISH_MUSIC_BOLT_EFFECT = 'music/bolt_fish_effect';
/**
 * The four emoji sounds differ only in the last word of the path: boxing, good, love and boom. A
 * new one that keeps to this pattern stays easy to find from its constant.
 */
export const FISH_MUSIC_EMOJI_BOXING = 'music/emoji_boxing';
export const FISH_MUSIC_EMOJI_GOOD = 'music/emoji_good';
export const FISH_MUSIC_EMOJI_LOVE = 'music/emoji_love';
export const FISH_MUSIC_EMOJI_BOOM = 'music/emoji_boom';
export const FISH_MUSIC_FIND_TREASURE = 'music/find_tre';
export const FISH_MUSIC_SEEK_TRE_ING = 'music/seek_tre_ing';
/**
 * Seeking has separate sounds for a find, for the search itself and for a failure. Their paths
 * share no common stem, since the first begins with find and the other two with seek.
 */
export const FISH_MUSIC_SEEK_FAILD = 'music/seek_faild';
export const FISH_MUSIC_PROP = 'music/fish_props';
/**
 * From here to FISH_MUSIC_MIDAUTUMN_TRUE the sounds carry .mp3, unlike the rest of the sounds. For
 * the loaders this equals music/use_card_lock, but code that compares paths or uses them as cache
 * keys would see two different strings.
 */
export const FISH_MUSIC_USE_CARD_LOCAK = 'music/use_card_lock.mp3';
export const FISH_MUSIC_USE_CARD_ICE = 'music/use_card_ice.mp3';
export const FISH_MUSIC_USE_CARD_SPEED = 'music/use_card_speed.mp3';
export const FISH_MUSIC_USE_CARD_CALL = 'music/use_card_call.mp3';
/**
 * The false and true sounds differ in one word in the middle of the path, before the ending _vorn.
 * A path built by adding the result at the end would not match.
 */
export const FISH_MUSIC_MIDAUTUMN_FALSE = 'music/fish_mid_autumn_awswer_false_vorn.mp3';
export const FISH_MUSIC_MIDAUTUMN_TRUE = 'music/fish_mid_autumn_awswer_true_vorn.mp3';
export const FISH_MUSIC_GET_PROPS = 'music/get_props';
/**
 * Three coin sounds exist side by side: sfx_coins above, get_coin here and get_coin2 below. They
 * are separate files, so replacing one leaves the other two as they were.
 */
export const FISH_MUSIC_EFFCT_GET_COIN = 'music/get_coin';
export const FISH_MUSIC_EFFCT_GET_MORE = 'music/get_coin2';
/**
 * The path shares no word with the constant, so neither leads to the other by search. The sound of
 * the move itself, below, has a file named after the luck draw.
 */
export const FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE_END = 'music/relife_coin';
export const FISH_MUCIC_ACTIVE_LUCKDRAW_MOVE = 'music/fish_luckdraw_active_move';
/**
 * The file is named after money and not after payment. Look for sfx_money when replacing the sound
 * of a successful payment.
 */
export const FISH_MUSIC_EFFCT_PAY_SUCCEED = 'music/sfx_money';
export const FISH_FORTUNE_CAT_TRUE = 'music/fish_fortune_cat_true_vorn';
export const FISH_FORTUNE_CAT_FALSE = 'music/fish_fortune_cat_false_vorn';
/**
 * The ending is vofn here, but vorn in the two fortune-cat paths above. Replacing true or false in
 * one of those by bingo would therefore give a path that doesn't match this one.
 */
export const FISH_FORTUNE_CAT_BINGO = 'music/fish_fortune_cat_bingo_vofn';
export const FISH_MID_AUTUMN_BINGO_FLY = 'music/fish_mid_autumn_bingo_fly_vorn';
export const FISH_MUSIC_GUIDE_HALL = 'music/PlayerGuide_1';
/**
 * The guide files are numbered by a scheme of their own: 1 for the hall, then 2_0 and 2_2 in the
 * game. No constant here has 2_1, so the steps can't be counted through.
 */
export const FISH_MUSIC_GUIDE_GAME_CHANGE = 'music/PlayerGuide_2_0';
export const FISH_MUSIC_GUIDE_FRIST_STEP = 'music/PlayerGuide_2_2';
export const FISH_MUSIC_EFFCT_LIGHTNING = 'music/lightning';
export const FISH_MUSIC_SHIP = 'music/fish_ship';
/**
 * The constant has ARM_1 and the path arms1, without an underscore before the digit. Keep this in
 * mind when deriving a further path from this one.
 */
export const FISH_ARM_1 = 'music/fish_arms1';
/**
 * Last of the sounds; the picture paths start below. The split matters to callers, because a sound
 * path handed to code that expects a picture has the same type, string, and the compiler won't
 * object.
 */
export const FIHS_WORLD_BOSS_STONE = 'music/boss_stone';

// Activities
export const FISH_ACTIVE_STAUTS_ICON_UNDERWAY = 'activity/activeVORN/fish_active_stauts_icon_underway_vorn.png';
/**
 * The four status icons share one path apart from the word for the status: underway, finish,
 * no_begin and over. The spelling stauts occurs in each file name as well as in each constant, so
 * both sides agree.
 */
export const FISH_ACTIVE_STAUTS_ICON_FINISH = 'activity/activeVORN/fish_active_stauts_icon_finish_vorn.png';
export const FISH_ACTIVE_STAUTS_ICON_NO_BEGIN = 'activity/activeVORN/fish_active_stauts_icon_no_begin_vorn.png';
export const FISH_ACTIVE_STAUTS_ICON_OVER = 'activity/activeVORN/fish_active_stauts_icon_over_vorn.png';
/**
 * This picture lies in the folder of the status icons, but its file is named after the rank list:
 * rank_head_no_people. It takes the place of a head picture where there is none to show.
 */
export const FISH_ACTIVE_AVATAR_DEFAULT = 'activity/activeVORN/fish_active_rank_head_no_people_vorn.png';

// Shared
export const FISH_FUNC_UNLOCK_AUTOFIRE = 'common/funcUnlockGuideVORN/funcUnlockAutoFire_vorn.png';
/**
 * The last letter of the name is a small L, unlike the capital one in FISH_FUNC_UNLOCK_FLAG_MUL.
 * An import with MUL at the end doesn't compile.
 */
export const FISH_FUNC_UNLOCK_BUILDTURRET_MUl = 'common/funcUnlockGuideVORN/funcUnlockBuildTurretMul_vorn.png';
export const FISH_FUNC_UNLOCK_BUILDTURRET_POW = 'common/funcUnlockGuideVORN/funcUnlockBuildTurretPow_vorn.png';
/**
 * Each FLAG picture belongs to a feature with a picture of its own: MUL, POW, DAILY_TASK and
 * EMOJI. Autofire has no FLAG partner here, so code that looks up both for a feature must cope
 * with that case.
 */
export const FISH_FUNC_UNLOCK_FLAG_MUL = 'common/funcUnlockGuideVORN/funcUnlock_flag_mul_icon.png';
export const FISH_FUNC_UNLOCK_FLAG_POW = 'common/funcUnlockGuideVORN/funcUnlock_flag_pow_icon.png';
export const FISH_FUNC_UNLOCK_DAILY_TASK = 'common/funcUnlockGuideVORN/funcUnlockDailyTask_vorn.png';
export const FISH_FUNC_UNLOCK_FLAG_DAILY_TASK = 'common/funcUnlockGuideVORN/funcUnlock_flag_daily_task_icon.png';
export const FISH_FUNC_UNLOCK_EMOJI = 'common/funcUnlockGuideVORN/funcUnlockEmoji_vorn.png';
export const FISH_FUNC_UNLOCK_FLAG_EMOJI = 'common/funcUnlockGuideVORN/funcUnlock_flag_emoji_icon.png';
/**
 * The three exchange icons start with FISG, and this one and the next end in vurn while the third
 * ends in vorn. Copy the path as a whole when adding an icon, not piece by piece.
 */
export const FISG_EXCHANGE_PROMOTION_ICON = 'common/hallshopVORN/fish_exchange_promotion_icon_vurn.png';
export const FISG_EXCHANGE_PROMOTION5_ICON = 'common/hallshopVORN/fish_exchange_promotion5_icon_vurn.png';
export const FISG_EXCHANGE_NEW_PRODUCT_ICON = 'common/hallshopVORN/fish_exchange_new_product_icon_vorn.png';
/**
 * This path has no _vorn before the extension, although its folder has VORN in its name. The
 * suffix is not a rule for the whole folder, so it can't be added by code.
 */
export const FISH_HALL_SHOP_TURRET_DF = 'common/hallshopVORN/fish_hall_shop_turret_df.png';
export const FISH_ICON_SHELL = 'common/iconVORN/icon_shell_vorn.png';
export const FISH_ICON_MONEY = 'common/iconVORN/icon_money_vorn.png';
export const FISH_ICON_COIN = 'common/iconVORN/icon_coin_vorn.png';
export const FISH_ICON_GAME_BEAN = 'common/iconVORN/icon_game_bean_vorn.png';
/**
 * The icons in this group are fixed pictures of one size each. The numbered variants that follow
 * come from the propVORN folder and need an index before they can be loaded.
 */
export const FISH_ICON_TAMSU_COINS = 'common/iconVORN/icon_tamsu_coins_vorn.png';
/** {0} is the picture index of a shop item, here and below. */
export const FISH_ICON_MONEYNUM = 'common/propVORN/icon_money_{0}_vorn.png';
/**
 * With index 3 this becomes common/propVORN/icon_shell_3_vorn.png. The slot is {0} and not %d as
 * in FISH_GAME_BGM, so a formatter that knows only %d would leave the braces in the path.
 */
export const FISH_ICON_SHELL_NUM = 'common/propVORN/icon_shell_{0}_vorn.png';
export const FISH_ICON_COIN_NUM = 'common/propVORN/icon_coin_{0}_vorn.png';
export const FISH_TASK_MYSTERIOUS_GIFT = 'common/shopVORN/shop_mysterious_gift.png';
/**
 * The digits are a fixed part of the file name. Unlike the paths with {0} above, this one is ready
 * to load as it stands.
 */
export const FISH_ICON_FUKA = 'common/taskVORN/iconVORN/task_icon_money1005_vorn.png';

// Fonts
export const FISH_FNT_TXT_28 = '/font/txtVORN/fnt_28_vorn';
/**
 * NOR and ICE return in FISH_HALL_NOBLE_ICON_NOR and FISH_HALL_NOBLE_ICON_ICE, which are the icons
 * of the same two variants. The numbers in the font paths follow no common form, 68_22 against 69,
 * so neither can be derived from the other.
 */
export const FISH_HALL_NOBLE_FNT_NOR = 'font/txtVORN/fnt_68_22_vorn';
export const FISH_HALL_NOBLE_FNT_ICE = 'font/txtVORN/fnt_69_vorn';

// Room
export const FISH_COMING_TXT_BOLT = 'game/animVORN/animBoneIconVORN/fish_bolt_fish_coming_txt_vorn.png';
export const FISH_COMING_TXT_FORZEN = 'game/animVORN/animBoneIconVORN/fish_frozen_fish_coming_txt_vorn.png';
/**
 * From here on the names say COMMON_TXT, while the two before say COMING_TXT. All of these files
 * end in fish_coming_txt_vorn, so the path is the better text to search for when listing the whole
 * group.
 */
export const FISH_COMMON_TXT_BOMB = 'game/animVORN/animBoneIconVORN/fish_bomb_fish_coming_txt_vorn.png';
export const FISH_COMMON_TXT_WARHEAD = 'game/animVORN/animBoneIconVORN/fish_warhead_fish_coming_txt_vorn.png';
export const FISH_COMMON_TXT_GOLD = 'game/animVORN/animBoneIconVORN/fish_gold_fish_coming_txt_vorn.png';
/**
 * The word order differs between name and file: MINIGOLD stands for gold_mini. A path made from
 * the constant by lower-casing it would miss the picture.
 */
export const FISH_COMMON_TXT_MINIGOLD = 'game/animVORN/animBoneIconVORN/fish_gold_mini_fish_coming_txt_vorn.png';
export const FISH_COMMON_TXT_GOLD_MUL = 'game/animVORN/animBoneIconVORN/fish_goldMul_fish_coming_txt_vorn.png';
/** %d is 1 for the player's tickets, and 2 for those of others. */
export const FISH_PRIZE_POOL_TICKET = 'game/gameVORN/fish_prize_pool_ticket_%d_vorn.png';
/**
 * The bubbles come in pairs, a picture and its _TXT partner. Their kinds match wish, fishing and
 * onlineGiftMoney in ENUM_GAME_BUBBLE_TYPE, but there wish is 0 and fishing 1, so the order of
 * these lines must not be taken for the enum value.
 */
export const FISH_FORTUNE_GAME_BUBBLE_FISHING = 'game/iconVORN/fish_game_bubble_fishing_vorn.png';
export const FISH_FORTUNE_GAME_BUBBLE_FISHING_TXT = 'game/iconVORN/fish_game_bubble_fishing_txt_vorn.png';
export const FISH_FORTUNE_GAME_BUBBLE_WISH = 'game/iconVORN/fish_game_bubble_wish_vorn.png';
export const FISH_FORTUNE_GAME_BUBBLE_WISH_TXT = 'game/iconVORN/fish_game_bubble_wish_txt_vorn.png';
export const FISH_FORTUNE_GAME_BUBBLE_ONLINE_GIFT = 'game/iconVORN/fish_game_bubble_online_gift_money_vorn.png';
export const FISH_FORTUNE_GAME_BUBBLE_ONLINE_GIFT_TXT = 'game/iconVORN/fish_game_bubble_online_gift_money_txt_vorn.png';
export const FISH_WAR_HEAD_BRONZE_FRAG = 'game/warheadVORN/fish_wh_bronze_frag_vorn.png';
/**
 * SLIVER is spelled the same in the constant and in the file name. The four fragments are told
 * apart only by this one word in the path.
 */
export const FISH_WAR_HEAD_SLIVER_FRAG = 'game/warheadVORN/fish_wh_sliver_frag_vorn.png';
export const FISH_WAR_HEAD_GOLD_FRAG = 'game/warheadVORN/fish_wh_gold_frag_vorn.png';
export const FISH_WAR_HEAD_DIAMOND_FRAG = 'game/warheadVORN/fish_wh_diamond_frag_vorn.png';

// Hall
export const FISH_ANTI_STAR_ICON = '/hall/antiAddictionVORN/agree_des_star_icon_vorn';
export const FISH_HALL_NOVICE_GIFT_PACK = 'hall/hallVORN/fish_hall_novice_gift.png';
/**
 * Most gift and activity entries of the hall have this shape: a picture, and a text picture with
 * _txt added to the file name. Each is a separate file, so a replaced picture usually needs its
 * text checked as well.
 */
export const FISH_HALL_NOVICE_GIFT_PACK_TXT = 'hall/hallVORN/fish_hall_novice_gift_txt.png';
/**
 * The constant has FUNC and the file has fund. Both lines of this pair follow that pattern, so
 * search for growth_fund to find the files.
 */
export const FISH_HALL_GROWTH_FUNC_GIFT_PACK = 'hall/hallVORN/fish_hall_growth_fund.png';
export const FISH_HALL_GROWTH_FUNC_GIFT_PACK_TXT = 'hall/hallVORN/fish_hall_growth_fund_txt.png';
/**
 * One icon serves two text pictures here, bai and qian, so this group has three entries and not a
 * pair. Code that expects a single text for each icon has to choose between them.
 */
export const FISH_HALL_ZHISHENG_GIFT_BAI_TXT = 'hall/hallVORN/fish_hall_zhisheng_gift_bai_txt_vorn.png';
export const FISH_HALL_ZHISHENG_GIFT_ICON = 'hall/hallVORN/fish_hall_zhisheng_gift_icon_vorn.png';
export const FISH_HALL_ZHISHENG_GIFT_QIAN_TXT = 'hall/hallVORN/fish_hall_zhisheng_gift_qian_txt_vorn.png';
export const FISH_HALL_NEW_PLAYER_ICON = 'hall/hallVORN/fish_hall_new_player_icon.png';
export const FISH_HALL_NEW_PLAYER_TXT = 'hall/hallVORN/fish_hall_new_player_txt.png';
export const FISH_HALL_ANNUAL_ACTIVE_ICON = 'hall/hallVORN/fish_hall_annual_active_icon.png';
export const FISH_HALL_ANNUAL_ACTIVE_TXT = 'hall/hallVORN/fish_hall_annual_active_txt.png';
export const FISH_HALL_EVERY_ICON = 'hall/hallVORN/fish_hall_every_icon.png';
export const FISH_HALL_EVERY_TXT = 'hall/hallVORN/fish_hall_every_txt.png';
export const FISH_HALL_PAY_OFFER_GIFT_ICON = 'hall/hallVORN/fish_hall_pay_offer_gift_icon_vorn.png';
export const FISH_HALL_PAY_OFFER_GIFT_TXT = 'hall/hallVORN/fish_hall_pay_offer_gift_txt_vorn.png';
/**
 * This is a background and has no text partner, although it stands among the paired gift entries.
 */
export const FIHS_HALL_GIFT_PACK_TIME_BG = 'hall/hallVORN/fish_hall_gift_pack_time_bg.png';
export const FISH_HALL_MID_AUTUMN_SCORE_GIFT_PACK = 'hall/hallVORN/fish_hall_mid_autumn_score.png';
export const FISH_HALL_MID_AUTUMN_SCORE_GIFT_PACK_TXT = 'hall/hallVORN/fish_hall_mid_autumn_score_txt.png';
export const FISH_HALL_NATIONAL_DAY_PRESENT = 'hall/hallVORN/fish_hall_national_day_present.png';
export const FISH_HALL_NATIONAL_DAY_PRESENT_TXT = 'hall/hallVORN/fish_hall_national_day_present_txt.png';
/**
 * The score pair lists its text before its picture, the reverse of the pair above. Read the ending
 * and not the position when picking one of them.
 */
export const FISH_HALL_NATIONAL_DAY_SCORE_TXT = 'hall/hallVORN/fish_hall_national_day_score_txt.png';
export const FISH_HALL_NATIONAL_DAY_SCORE = 'hall/hallVORN/fish_hall_national_day_score.png';
export const FISH_HALL_ROOM_FEAT_ICON = 'hall/hallVORN/fish_hall_room_feat_icon_vorn.png';
export const FISH_HALL_ROOM_GOLD_FISH_ICON = 'hall/hallVORN/fish_hall_room_gold_fish_icon_vorn.png';
export const FISH_HALL_ROOM_MONEY_LIMIT_ICON = 'hall/hallVORN/fish_hall_room_money_limit_icon_vorn.png';
export const FISH_HALL_ROOM_MUL_ICON = 'hall/hallVORN/fish_hall_room_mul_icon_vorn.png';
export const FISH_HALL_ROOM_POW_ICON = 'hall/hallVORN/fish_hall_room_pow_icon_vorn.png';
export const FISH_HALL_ROOM_TASK_ICON = 'hall/hallVORN/fish_hall_room_task_icon_vorn.png';
export const FISH_HALL_ROOM_BOAD_ICON = 'hall/hallVORN/fish_hall_room_boad_icon_vorn.png';
/**
 * The map file has neither icon nor vorn in its name, unlike the other room icons above. It can't
 * be reached by putting map into their common pattern.
 */
export const FISH_HALL_ROOM_MAP_ICON = 'hall/hallVORN/fish_hall_room_map.png';
export const FISH_HALL_NOBLE_ICON_NOR = 'hall/hallVORN/fish_hall_noble_icon_vorn.png';
/**
 * The variant word stands in the middle, noble_ice_icon, and the normal icon has no word for its
 * variant at all. The two paths are therefore chosen as whole strings, not by adding a suffix.
 */
export const FISH_HALL_NOBLE_ICON_ICE = 'hall/hallVORN/fish_hall_noble_ice_icon_vorn.png';
/** Atlases. The name of a frame is that of the file, "_" and the level. */
export const FISH_NOBILITY_LEVEL_BIG = 'hall/nobility/fish_noble_level_big';
/**
 * For level 3 the frame is fish_noble_level_dis_3. The big atlas has its own prefix, so a frame
 * name belongs to one atlas and must be built from the same constant that loaded it.
 */
export const FISH_NOBILITY_LEVEL_DIS = 'hall/nobility/fish_noble_level_dis';
/**
 * A single picture with an extension, not an atlas, so the rule for frame names above doesn't
 * apply to it.
 */
export const FISH_ICON_NOBILITY_REBATE = 'hall/nobility/icon_nobility_rebate.png';

/** Prefabs of the dialogs and views. */
export const PREFAB = {
  // Room
  /** Root layer of the room. */
  GAME: '/game/prefab_game',
  LONG_TIME_ON_SHOT: 'game/prefabVORN/prefab_long_time_no_shot',
  /** Lock icon on the buttons of locked features. */
  FUNCTION_LOCK: 'game/prefabVORN/prefab_lock.prefab',
  UNLOCK_START: 'game/prefabVORN/prefab_Unlock_start',
  UNLOCK_NEW_SCENEE: 'game/prefabVORN/prefab_unlock_new_scene',
  BUBBLESCENCE: 'game/prefabVORN/prefab_hdgc_effect',
  NOVICE_GIFT_LAYER: 'game/prefabVORN/prefab_novice_gift_pack_layer',
  UPGRADE_AWARD: 'game/prefabVORN/prefab_levelup',
  FOCA_DES_LAYER: 'game/prefabVORN/prefab_foca_des_dlg',
  ANTI_TIME_LIMIT: 'game/prefabVORN/prefab_anti_time_reminder_dlg',
  SKILL_COST_CONCH_LAYER: 'game/prefabVORN/prefab_day_skill_first_cost_conch_dlg',
  GMAE_SKILL_POW_TIP: 'game/prefabVORN/prefab_use_speed_pow_tip_dlg',
  SPECIAL_FISH_COMING: 'game/prefabVORN/prefab_fish_coming',
  FORTUNE_CAT_LAYER: 'game/prefabVORN/prefab_fortune_cat_dlg',
  AUTO_FIRE_TIME_TIP: 'game/prefabVORN/prefab_auto_fire_time_tip',
  /** Pointer of the optional guides. Each view positions its own. */
  UNFORCE_GUIDE: 'game/prefabVORN/prefab_NoviceGuide',
  BATTERY_SPEED_TIP: 'game/prefabVORN/prefab_battery_speed_tip_dlg',
  CHANGE_TURRET: 'game/prefabVORN/changeTurret/prefab_change_turret_dlg',
  EQUIP_TURRET: 'game/prefabVORN/changeTurret/prefab_turret_equip',
  USE_TURRET: 'game/prefabVORN/changeTurret/prefab_turret_use',
  SECOND_GUIDE_LAYER: 'game/prefabVORN/guide/prefab_game_second_guide_layer',
  PIRATE_TREASURE: 'game/prefabVORN/pirateTreasure/prefab_pirate_treasure_dlg',
  PIRATE_TREASURE_RULE: 'game/prefabVORN/pirateTreasure/prefab_pirTre_seek_rule',
  PIRATE_TREASURE_RESEEK_TIP: 'game/prefabVORN/pirateTreasure/prefab_pirTre_reSeek_tip',
  PIRATE_TREASURE_RANK_RULE: 'game/prefabVORN/pirateTreasure/prefab_pirTre_rank_rule',
  PIRATE_TREASURE_CALL_RULE: 'game/prefabVORN/pirateTreasure/prefab_pirTre_call_rule',
  POINT_LOTTERY: 'game/prefabVORN/pointLottery/prefab_point_lottery_layer',
  POINT_LOTTERY_HELP: 'game/prefabVORN/pointLottery/prefab_point_lottery_help',
  POINT_LOTTERY_TIP: 'game/prefabVORN/pointLottery/prefab_point_lottery_tip_dlg',
  RED_PACKET_MOENY: 'game/prefabVORN/redPacket/prefab_red_packet_exchange_dlg',
  RED_PACKER_CONFIRM: 'game/prefabVORN/redPacket/prefab_red_packet_exchange_confirm',
  TASK_AWARD_BATEERY_TIP: 'game/prefabVORN/roomTopTask/prefab_top_task_award_battery_tip',
  THIEFELVES: 'game/prefabVORN/thiefElves/prefab_game_thief_elves_layer',
  WARHEAD_QUICK_EXCHANGE: 'game/prefabVORN/warhead/prefab_game_quick_exchange_dlg',
  WARHEAD_AIM: 'game/prefabVORN/warhead/prefab_warhead_aim',
  GAME_WH_SYN_LAYER: 'game/prefabVORN/warhead/prefab_game_warhead_syn_dlg',
  WARHEAD_ENERGY_EXCHANGE: 'game/prefabVORN/warhead/prefab_warhead_energy_compound_dlg',
  /** Background of the room during the fight against the boss. */
  WORLD_BOSS_SCENE: 'game/prefabVORN/worldBoss/prefab_SeaTemple',
  WORLD_BOSS_DIALOG: 'game/prefabVORN/worldBoss/prefab_world_boss_dlg',
  WORLD_BOSS_AWARD_DLG: 'game/prefabVORN/worldBoss/prefab_game_world_boss_draw_dlg',
  WORLD_BOSS_RULE: 'game/prefabVORN/worldBoss/prefab_world_boss_rank_rule_dlg',
  WORLD_BOSS_DAMAGE_RULE: 'game/prefabVORN/worldBoss/prefab_world_boss_damage_rank_rule_dlg',

  // Shared dialogs
  CONCH_NOT_ENOUGH: 'prefab/prefab_conch_not_enough_tip_dlg',
  PAYMENT_PROMPT: '/prefab/prefab_pay_succeed_prompt',
  REALNAME_AWARD: '/prefab/prefab_realname_award_dlg',

  // Activities
  ACTIVE_VIEW: '/prefab/active/prefab_active_view',
  OPEN_SHELL: '/prefab/active/prefab_open_shell_view',
  SHELL_DRAW: '/prefab/active/prefab_shell_draw',
  LUCk_DRAW_LIMIT: '/prefab/active/prefab_luck_draw_limit',
  LUCk_DRAW_AWARD: '/prefab/active/prefab_get_award_view',
  ACTIVE_RULE: '/prefab/active/prefab_active_rule_view',
  ACTIVE_SHIELD_LAYER: 'prefab/active/prefab_active_shield_layer',
  MIDAUTUMN: 'prefab/active/ActiveMidAutumn/prefab_active_midautumn_guess',
  NAFU_AWARD: '/prefab/active/AnnualActive/prefab_active_annual_nafu_award',
  NAFU_TIP: '/prefab/active/AnnualActive/prefab_nafu_tip',
  NAFU_RECORD: '/prefab/active/AnnualActive/prefab_nafu_record',
  ANNUAL_LIST: 'prefab/active/AnnualActive/prefab_annual_wish_list_dlg',
  ANNUAL_CONFIRM: 'prefab/active/AnnualActive/prefab_annual_wish_confirm_dlg',
  ANNUAL_MEET_RECORD: 'prefab/active/AnnualActive/prefab_annual_dual_meet_record',
  NEW_PLAYER_CHOOSE: 'prefab/active/NewPlayerActive/prefab_new_player_choose_layer',

  // Shared
  GET_AWARD_VIEW: '/prefab/common/prefab_get_award_view',
  /** Bubble that appears when the player taps an award. */
  ACTIVITY_TIP: '/prefab/common/prefab_activity_tip',
  TIME_PROMPT_BAR: '/prefab/common/prefab_time_prompt_text_bar',
  RECONNECT_LAYER: '/prefab/common/prefab_reconnect_layer',
  COMMON_CONFIRM_DLG: '/prefab/common/prefab_day_common_confirm_dlg',
  GET_WAY_DLG: '/prefab/common/prefab_common_get_way_dlg',
  COMMON_RECORD_DLG: '/prefab/common/prefab_common_record_dlg',

  // Prize exchange
  EXCHANGE_CENTER: '/prefab/exchange/prefab_exchange_dlg',
  EXCHANGE_INFO: '/prefab/exchange/prefab_exchange_info',
  EXCHANGE_TEL_CHARGE_INFO: '/prefab/exchange/prefab_exchange_tel_charge',
  EXCHANGE_PHONE_CONFIRM: '/prefab/exchange/prefab_exchange_phone_confirm',
  EXCHANGE_EXCHANGE_STAIR: '/prefab/exchange/prefab_fish_exchange_stair',
  EXCHANGE_INPUT_ADDRESS_INFO: '/prefab/exchange/prefab_input_address_info',
  EXCHANGE_SHOW_ADDRESS: '/prefab/exchange/prefab_show_address',
  EXCHANGE_EXCHANGE_EXPLAIN: '/prefab/exchange/prefab_exchange_explain',
  EXCHANGE_EXCHANGE_SUCCEED: '/prefab/exchange/prefab_exchange_succeed',
  EXCHANGE_EXCHANGE_RECORD: '/prefab/exchange/prefab_exchange_record',
  EXCHANGE_EXCHANGE_RECORD_INFO: '/prefab/exchange/prefab_exchange_record_info',
  EXCHANGE_EXCHANGE_ADDRESS: '/prefab/exchange/prefab_exchange_address',
  EXCHANGE_EXCHANGE_FAILED: '/prefab/exchange/prefab_exchange_fail',
  EXCHANGE_JD_CARD: 'prefab/exchange/prefab_exchange_jd_card_dlg',
  EXCHANGE_SELECT_CITY_VIEW: '/prefab/exchange/prefab_select_city_address',
  EXCHANGE_SUCCEED_URL_VIEW: '/prefab/exchange/prefab_exchange_succeed_URL',

  // Forge
  FORGE_VIEW: '/prefab/forge/prefab_forge_view',
  FORGE_STATE_VIEW: '/prefab/forge/prefab_forge_state_view',
  FORGE_POWER_RULE: '/prefab/forge/prefab_forge_power_rule_dlg',

  // Fortune
  FORTUNE_LAYER: '/prefab/fortune/prefab_fortune_dlg',
  WISH_ITEM_VIEW: '/prefab/fortune/prefab_fortune_award_details_dlg',
  WISH_RECORD: '/prefab/fortune/prefab_fortune_award_record_dlg',
  WISH_CODE: '/prefab/fortune/prefab_fortune_wish_code_dlg',
  WISH_RULE: '/prefab/fortune/prefab_fortune_wish_rule_dlg',
  FISHING_AWARD: 'prefab/fortune/prefab_fortune_fishing_award_view',
  FISHING_AWARD_LIST: 'prefab/fortune/prefab_fortune_fishing_award_list_view',
  FISHING_RULE_DIG: 'prefab/fortune/prefab_fortune_fishing_rule_dlg',
  FISHING_LURE_TIP: 'prefab/fortune/prefab_fortune_fishing_lure_tip_dlg',
  FISHING_LIMIT_TIP: 'prefab/fortune/prefab_fortune_fishing_free_limit',
  ONLINE_GIFT_RULE: '/prefab/fortune/prefab_fortune_online_rule',
  FISHING_LACK_ROD: '/prefab/fortune/prefab_fortune_fishing_lack_rod_dlg',

  // Gift packs
  GIFTPACK_URL: '/prefab/giftPack/prefab_gift_pack_img_url',
  GIFTPACK_CONFIRM: 'prefab/giftPack/prefab_gift_pack_sec_confirm',
  GIFTPACK_SPEED: 'prefab/giftPack/prefab_gift_pack_speed_level',
  GIFTPACK_SPEED_RULE: 'prefab/giftPack/prefab_speed_gift_back_rule',
  GIFTPACK_RECHARGE: 'prefab/giftPack/prefab_gift_pack_recharge',
  GIFTPACK_EVERY_DAY: 'prefab/giftPack/prefab_every_day_gift_pack',
  MONTH_CARD: 'prefab/giftPack/prefab_month_gift_pack',
  MONTH_CARD_PROP_ITEM: 'prefab/giftPack/prefab_month_gift_prop_item',

  // Hall
  UNLOCK_ROOM: '/prefab/hall/prefab_unlock_room',
  LOCATION_RESUM_LAYER: '/prefab/hall/prefab_location_resum_Layer',
  HALL_WH_SYN_LAYER: 'prefab/hall/prefab_hall_syn_warhead_info',
  EXIT_DIALOG: 'prefab/hall/prefab_exit_msg_dlg',
  HALL_ROOM_DES_VIEW: '/prefab/hall/roomDes/prefab_hall_room_des_dlg',

  // Help
  HELP_VIEW: '/prefab/help/prefab_help_view',

  // Backpack
  KNAPSACK_VIEW: '/prefab/knapsack/prefab_knapsack_view',
  KNAPSACK_INFO_VIEW: '/prefab/knapsack/prefab_knapsack_info_view',
  KNAPSACK_BATCH: '/prefab/knapsack/prefab_knapsack_batch_view',
  RECYCLE_RULE: '/prefab/knapsack/recycle/prefab_recycle_rule_view',

  // Luck draw
  LUCK_DRAW_DLG: '/prefab/luckDraw/prefab_luck_draw_view',
  LUCK_DRAW_COIN_NOT_ENOUGH_DLG: '/prefab/luckDraw/prefab_Luck_coin_not_enought_dlg',
  LUCK_TMB_NOT_ENOUGH_DLG: '/prefab/luckDraw/prefab_TMB_not_enought_dlg',

  // Mail
  MAIL_VIEW: '/prefab/mail/prefab_mail_view',

  // New players
  HALL_NEW_PLAYER_GIFT: 'prefab/newHandGuide/prefab_new_player_gift_layer',

  // Nobility
  NOBILITY_VIEW: '/prefab/nobility/prefab_nobility_view',
  /** Pages inside the nobility dialog. */
  NOBILITY_LEVEL: '/prefab/nobility/prefab_nobility_level',
  NOBILITY_WEAL: '/prefab/nobility/prefab_nobility_weal',
  NOBILITY_LEVEL_RULE: '/prefab/nobility/prefab_nobility_rule',
  NOBILITY_WEAL_RULE: '/prefab/nobility/prefab_weal_rule',
  NOBILITY_UPGRADE: 'prefab/nobility/prefab_nobility_upgrade_dlg',

  // Prize pool
  PRIZE_POOL_VIEW: '/prefab/prize_pool/prefab_prize_pool_dlg',

  // Rankings
  RANK_LAYER: '/prefab/rank/prefab_rank_dlg',
  RANK_AWARD: '/prefab/rank/prefab_rank_award_des_dlg',
  RANK_WARHEAD: '/prefab/rank/prefab_rank_rule_dlg',

  // Settings and healthy play
  QRCODE_VIEW: '/prefab/set/prefab_qrcode_ui',
  SET_VIEW: '/prefab/set/prefab_set_view',
  ANTI_ADDICT_VIEW: '/prefab/set/prefab_anti_addict_view',
  AGREE_RULE_VIEW: '/prefab/set/prefab_agree_rule_view',
  AGREE_CONFIRM_VIEW: '/prefab/set/prefab_agree_confirm_view',
  AGREE_SEC_CONFIRM_VIEW: '/prefab/set/prefab_agree_sec_confirm_view',
  FEEDBACK_VIEW: '/prefab/set/prefab_feedback_view',
  SET_FEED_QA: '/prefab/set/prefab_set_feedback_QA_dlg',
  AGREE_REMOVE: '/prefab/set/prefab_agree_remove',
  RECOMMEND_TIP: '/prefab/set/prefab_recommend_tip',

  // Shop and payment
  SHOP_VIEW: '/prefab/shop/prefab_shop_dlg',
  BUY_BATTERY_INFO: 'prefab/shop/prefab_battery_info',
  BUY_PROP_INFO: 'prefab/shop/prefab_prop_info',
  QUICK_TOP_UP_VIEW: '/prefab/shop/prefab_quick_top_up',
  SHOP_EXCHANGE_CONFIRM: '/prefab/shop/prefab_shop_exchange_confirm',
  PAY_TYPE: '/prefab/shop/prefab_pay_type',
  BATTERY_SHORTUCT: '/prefab/shop/prefab_shop_battery_stortcut_dlg',
  BATCH_INFO: '/prefab/shop/prefab_shop_batch_info',
  BEAN_INFO: '/prefab/shop/prefab_shop_bean_info',

  // Sign-in
  SIGN_VIEW: '/prefab/sign/prefab_signview',
  SIGN_AWARD_VIEW: '/prefab/sign/prefab_signawardview',
  SIGN_RETROACT: '/prefab/sign/prefab_sign_retroact_dlg',
  NOBILITY_LIMIT: 'prefab/sign/prefab_sign_nobility_limit_dlg',

  // Team rooms
  TEAM_VIEW: '/prefab/team/prefab_team_dlg',
  TEAM_INSTRUCTIONS: '/prefab/team/prefab_team_instructions_dlg',
  TEAM_GAME_DETAIL: '/prefab/team/prefab_team_detail_dlg',

  // User centre
  USER_CENTER: '/prefab/userCenter/prefab_user_center_view',
  SET_FACE_VIEW: '/prefab/userCenter/prefab_set_face_view',
} as const;

/**
 * A key of the table, such as 'GAME', and not its path; PREFAB[name] gives the path. The union
 * follows the table by itself, so removing or renaming an entry makes the compiler report each use
 * that is typed with it. Case counts too: 'LUCk_DRAW_LIMIT' has a small k.
 */
export type Prefab = keyof typeof PREFAB;

/** The prefabs of a turret skin. */
export const cannonPath = (skin: number): string => `prefab/cannon/prefab_cannon_${skin}`;
/**
 * Skin 3 gives prefab/bullet/bullet_3, while cannonPath gives prefab/cannon/prefab_cannon_3: the
 * bullet file has no prefab_ in front. The number isn't checked, so −1 simply yields a path that
 * ends in _-1, and a new skin needs both prefabs under these names.
 */
export const bulletPath = (skin: number): string => `prefab/bullet/bullet_${skin}`;

/** The drawers in the left column of a room, from top to bottom. */
export const DRAWERS: [name: string, prefab: string][] = [
  ['upGrade', 'game/prefabVORN/prefab_game_upGrade_item'],
  ['giftPack', 'game/prefabVORN/prefab_game_gift_pack_item'],
  ['pointLottery', 'game/prefabVORN/pointLottery/prefab_game_lottery_item'],
  ['getMoney', 'game/prefabVORN/prefab_game_collar_bean_item'],
  ['warHead', 'game/prefabVORN/prefab_game_warhead_item'],
];
