// Hall: harbour, cards, bar, and the icons of its strips.

import { C } from '../draw/colours.ts';
import * as K from '../draw/controls.ts';
import { bean, coin, shell } from '../draw/currency.ts';
import { bottomBar } from '../draw/hall.ts';
import { icon } from '../draw/icons.ts';
import { chart, helm, pouch } from '../draw/props.ts';
import { RC } from '../draw/recolour.ts';
import { cloud, ridge, sky, waves } from '../draw/scene.ts';
import { animal } from '../draw/stars/index.ts';
import { box, group, line, place } from '../draw/svg.ts';
import { cake } from '../draw/treats.ts';
import { gun } from '../draw/turrets.ts';
import { each, pic, recipes, same } from '../recipe.ts';

/** Round button of the gift strip. */
const gift = (draw: string | (() => string), fill: string) =>
  pic(84, 88, () => K.ring(42, 41, 37, { fill }) + (typeof draw === 'string' ? icon(draw, 42, 38, 54) : place(draw(), 42, 38)));
/** Small round mark before a line of text. */
const mark = (draw: string | (() => string), fill = 'url(#enamel)') =>
  pic(60, 62, () => K.ring(30, 29, 27, { fill }) + (typeof draw === 'string' ? icon(draw, 30, 29, 38) : place(draw(), 30, 29)));

/** One band of waves. It is wider than the screen, so that it can move sideways. */
const wave = (y: number, h: number, top: string, deep: string, amp: number, length: number, phase: number) =>
  pic(1360, h, () => group(waves(y, top, deep, amp, length, phase, 1420), `translate(0 ${-y + amp + 3})`));

/**
 * The hills are drawn at scene height and lifted by 230 to fit a canvas of 250. The wave bands are
 * lifted too: wave_1 at 420 with amplitude 5 moves by -412, so its line lies at 8 and its crests
 * stay 3 below the top edge. From wave_1 to wave_4 the bands get darker, higher and longer. Of the
 * four account icons only index 0 is grey, because 0 counts as false. The ranking arrows draw one
 * line twice, 9 wide in dark and then 5 wide in a bright colour, which leaves an outline of 2.
 */
export default recipes({
  'hall/harbour/sky': pic(
    1280,
    720,
    () => sky() + group(cloud(520, 120, 1.1) + cloud(90, 250, 0.9) + cloud(1230, 250, 1), '', 'filter="url(#b1)" opacity=".7"'),
  ),
  'hall/harbour/cloud': pic(200, 100, () => group(cloud(100, 66, 1.1), '', 'filter="url(#b1)"')),
  'hall/harbour/hills': pic(1280, 250, () =>
    group(
      group(ridge(430, 150, 41, '#7FC3E6') + ridge(430, 90, 17, '#4FA6C9'), '', 'opacity=".9" filter="url(#b2)"') +
        group(
          icon('palm-tree', 76, 390, 130, { f: null }) + icon('palm-tree', 1206, 390, 130, { f: null, flip: true }),
          '',
          'opacity=".9" filter="url(#b1)"',
        ),
      'translate(0 -230)',
    ),
  ),
  'hall/harbour/wave_1': wave(420, 90, '#8FEBF2', '#2FB4E4', 5, 90, 10),
  'hall/harbour/wave_2': wave(470, 110, '#4FD0EC', '#1C8FD6', 8, 130, 60),
  'hall/harbour/wave_3': wave(540, 110, '#2FB0E6', '#0F66B8', 10, 170, 30),
  'hall/harbour/wave_4': wave(610, 126, '#1C86D0', '#0A3F8E', 12, 210, 90),
  'hall/harbour/boat': pic(80, 80, () => icon('sailboat', 40, 40, 70, { f: null })),

  'hall/bar': pic(1280, 140, bottomBar),
  // The game stretches this strip to the number of buttons on it.
  'hall/shelf': pic(
    320,
    40,
    () =>
      `<radialGradient id="shelf"><stop stop-color="#7FD8FF" stop-opacity=".55"/><stop offset=".8" stop-color="#35B9F1" stop-opacity=".25"/><stop offset="1" stop-color="#35B9F1" stop-opacity="0"/></radialGradient><ellipse cx="160" cy="20" rx="160" ry="20" fill="url(#shelf)"/>`,
  ),
  'hall/user_plate': pic(100, 70, () => K.plate(0, 0, 100, 70), [38, 0, 38, 0]),
  'hall/menu': pic(
    62,
    62,
    () =>
      box(2, 2, 58, 58, 18, C.ink) +
      box(4.5, 4.5, 53, 53, 15.5, 'url(#brass)') +
      box(10, 10, 42, 42, 10.5, C.ink) +
      box(11, 11, 40, 40, 9.5, 'url(#enamel)') +
      K.menu(31, 31),
  ),

  'hall/hallVORN/fish_hall_novice_gift': gift('wrapped-gift', 'url(#coral)'),
  'hall/hallVORN/fish_hall_growth_fund': gift(() => pouch(0, 0, 25), 'url(#b-green)'),
  'hall/hallVORN/fish_hall_zhisheng_gift_icon_vorn': gift('rocket', 'url(#violet)'),
  'hall/hallVORN/fish_hall_new_player_icon': gift('balloon', 'url(#enamel)'),
  'hall/hallVORN/fish_hall_annual_active_icon': gift(() => cake(0, 0, 25), 'url(#domeR)'),
  'hall/hallVORN/fish_hall_every_icon': gift('spiral-calendar', 'url(#enamel)'),
  'hall/hallVORN/fish_hall_pay_offer_gift_icon_vorn': gift('red-envelope', 'url(#b-yellow)'),
  'hall/hallVORN/fish_hall_mid_autumn_score': gift('moon-cake', 'url(#domeV)'),
  'hall/hallVORN/fish_hall_national_day_present': gift('red-paper-lantern', 'url(#b-yellow)'),
  'hall/hallVORN/fish_hall_national_day_score': gift('firecracker', 'url(#dome)'),
  'hall/hallVORN/fish_hall_gift_pack_time_bg': pic(
    100,
    26,
    () => box(0, 0, 100, 26, 13, C.night, 'opacity=".7"'),
    [14, 0, 14, 0],
  ),
  'hall/hallVORN/fish_hall_active_icon_vorn': gift('party-popper', 'url(#b-green)'),
  'hall/hallVORN/fish_hall_find_money_icon_vorn': gift(() => coin(0, 0, 22), 'url(#enamel)'),

  'hall/hallVORN/fish_hall_room_feat_icon_vorn': mark('red-heart', 'url(#dome)'),
  'hall/hallVORN/fish_hall_room_gold_fish_icon_vorn': mark(() => animal(552, 0, 0, 38), 'url(#coral)'),
  'hall/hallVORN/fish_hall_room_money_limit_icon_vorn': mark(() => bean(0, 0, 16)),
  'hall/hallVORN/fish_hall_room_mul_icon_vorn': mark(() => place(gun(1), 0, 12, 0.38)),
  'hall/hallVORN/fish_hall_room_pow_icon_vorn': mark('fire', 'url(#violet)'),
  'hall/hallVORN/fish_hall_room_task_icon_vorn': mark('scroll'),
  'hall/hallVORN/fish_hall_room_boad_icon_vorn': mark(() => helm(0, 0, 19), 'url(#dome)'),
  'hall/hallVORN/fish_hall_room_map': mark(() => chart(0, 0, 17), 'url(#domeG)'),

  'hall/hallVORN/fish_hall_noble_icon_vorn': pic(56, 52, () => icon('crown', 28, 26, 48)),
  'hall/hallVORN/fish_hall_noble_ice_icon_vorn': pic(56, 52, () => icon('crown', 28, 26, 48, { rc: RC.ice })),
  'hall/nobility/icon_nobility_rebate': pic(
    96,
    96,
    () => icon('crown', 48, 38, 76) + shell(28, 70, 17) + shell(66, 70, 17) + shell(47, 76, 17),
  ),

  'hall/antiAddictionVORN/agree_des_star_icon_vorn': pic(32, 32, () => icon('star', 16, 16, 28)),
  ...each(['identification-card', 'hourglass-not-done', 'check-mark-button', 'cross-mark'], (name, i) => [
    `hall/accountVORN/fish_icon_realname_${i}_vorn`,
    pic(64, 64, () => icon(name, 32, 32, 56, i ? {} : { rc: RC.grey })),
  ]),

  'hall/rankingListVORN/fish_rank_list_award_flag_vorn': pic(44, 44, () => icon('wrapped-gift', 22, 22, 38)),
  'hall/rankingListVORN/fish_ranking_list_green_up_vorn': pic(
    28,
    32,
    () => line('M14 26V8M6 15L14 6L22 15', '#0F5A22', 9) + line('M14 26V8M6 15L14 6L22 15', '#5FE03C', 5),
  ),
  'hall/rankingListVORN/fish_ranking_list_red_down_vorn': pic(
    28,
    32,
    () => line('M14 6V24M6 17L14 26L22 17', '#7D1220', 9) + line('M14 6V24M6 17L14 26L22 17', '#FF5A4A', 5),
  ),
  ...each([1, 2, 3] as const, n => [`common/rankingListVORN/fish_ranking_list_king_${n}`, same(`kit/medal_${n}`)]),

  'common/commonVORN/btn_x_back': same('kit/close'),
});
