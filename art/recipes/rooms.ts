// Seas, seats and celebrations of the room.
import { C } from '../draw/colours.ts';
import * as K from '../draw/controls.ts';
import { card, coin } from '../draw/currency.ts';
import { icon } from '../draw/icons.ts';
import { avatar } from '../draw/props.ts';
import { reefFar, reefMiddle, reefNear, reefWater } from '../draw/reef.ts';
import { halfRing, multiplePlate, seatPlate } from '../draw/room.ts';
import { box, disc, group, line, linear, path, spark } from '../draw/svg.ts';
import { rng } from '../random.ts';
import { pic, recipes, same } from '../recipe.ts';

/** The lower part of a 1280 × 720 drawing. */
const lower = (h: number, draw: () => string) => pic(1280, h, () => group(draw(), `translate(0 ${h - 720})`));

/** Ice at all edges of the screen. The middle stays clear. */
const frost = () => {
  // The shards take their random numbers from this one generator in a fixed order: along, reach,
  // w, lean. An extra R() call, or a changed order, shifts the numbers of the shards after it and
  // so redraws the frost.
  const R = rng(7);
  let shards = '';
  for (let i = 0; i < 90; i++) {
    // The shards go round the edges in turn: 0 is the top, 1 the right, 2 the bottom, 3 the left.
    // With 90 shards the top and right get 23 and the other two 22.
    const side = i % 4;
    const along = R();
    // Shards near a corner can grow longer than those halfway along an edge. With R() between 0
    // and 1, the limit is 30 + 62 = 92 at along = 0, but 30 + 31 = 61 at along = 0.5, where the
    // sine is 1.
    const reach = 30 + R() * 62 * (1 - 0.5 * Math.sin(along * Math.PI));
    // The foot of the shard lies exactly on the edge, so along is stretched to 640 on the top and
    // bottom but to 360 on the left and right.
    const [x, y] = [side === 1 ? 640 : side === 3 ? 0 : along * 640, side === 0 ? 0 : side === 2 ? 360 : along * 360];
    // One step into the picture from this side. As one of the two numbers is 0, swapping them
    // gives the direction along the edge, which the tip and the base use below.
    const [dx, dy] = [
      [0, 1],
      [-1, 0],
      [0, -1],
      [1, 0],
    ][side];
    // w is half the width of the base, from 10 to 26. lean moves the tip up to 17 sideways, so
    // that the shards don't all stand straight.
    const [w, lean] = [10 + R() * 16, (R() - 0.5) * 34];
    // For a shard at the top with x = 320, reach = 50 and lean = 8, dx is 0 and dy is 1, so the
    // tip is at 328 50 and the base runs from 320 - w to 320 + w at y = 0.
    const tip = `${(x + dx * reach + dy * lean).toFixed(1)} ${(y + dy * reach + dx * lean).toFixed(1)}`;
    shards += `M${(x - dy * w).toFixed(1)} ${(y - dx * w).toFixed(1)}L${tip}L${(x + dy * w).toFixed(1)} ${(y + dx * w).toFixed(1)}Z`;
  }
  // The opacity stays at .1 up to .45 of the radius and then rises, which keeps the middle clear.
  // A corner of the box is about .707 from its centre, so a radius of .72 brings the corners
  // almost to the last stop.
  const veil = `<radialGradient id="frost" cx=".5" cy=".5" r=".72"><stop offset=".45" stop-color="#BFF0FF" stop-opacity=".1"/><stop offset="1" stop-color="#DDF8FF" stop-opacity=".85"/></radialGradient>`;
  // The veil comes first because it defines the gradient that the box uses. The same shards are
  // then drawn twice, as a pale filling and as a blue outline with its own opacity.
  return `${veil}${box(0, 0, 640, 360, 0, 'url(#frost)')}${path(shards, '#F4FDFF', 'opacity=".55"')}${path(shards, 'none', 'stroke="#8FD8FF" stroke-width="1.2" opacity=".8"')}`;
};

/** A lightning bolt. */
const bolt = (seed: number) => () => {
  // The seed is taken now and the drawing is made later, when the inner function is called. Each
  // call starts a new generator, so drawing one bolt doesn't disturb another.
  const R = rng(seed);
  // Both ends are fixed at y = 32, the middle of the 64 high picture, so bolts can be joined end
  // to end. The 12 points between them, from x = 20 to 240, swing between 12 and 52. That leaves
  // room for half of the widest stroke.
  let d = 'M0 32';
  for (let x = 20; x < 256; x += 20) d += `L${x} ${(32 + (R() - 0.5) * 40).toFixed(1)}`;
  d += 'L256 32';
  // One path is drawn three times, from wide to narrow: a blurred glow, a light blue body and a
  // white core. In another order the wide strokes would cover the core.
  return line(d, '#4AC8FF', 12, 'opacity=".45" filter="url(#b2)"') + line(d, '#9CE8FF', 6) + line(d, '#fff', 2.6);
};

const bubbleWith = (name: string) => () => K.bubble(48, 48, 46) + icon(name, 48, 48, 56);
/**
 * Only the left side is round. The right side is straight at x = 52, the full width of the
 * picture, so the handle looks cut off there.
 */
const handle = 'M52 2H30C14 2 6 12 6 26V88C6 102 14 112 30 112H52Z';

/**
 * lower(420, reefFar) moves the drawing up by 300, so that rows 300 to 720 fill the picture. In
 * room/lock_on a circle of radius 46 is about 289 round and a dash with its gap is 72.26, which
 * gives four arcs. A gap spans about 35.2 degrees, and the turn of 17.6, half of that, centres the
 * gaps on the four ticks. In fx/tide eight waves of 90 make the height of 720, and the remainders
 * scatter the bubbles without a random generator.
 */
export default recipes({
  'room/reef/water': pic(1280, 720, reefWater),
  'room/reef/far': lower(420, reefFar),
  'room/reef/middle': lower(260, reefMiddle),
  'room/reef/near': lower(340, reefNear),

  'room/plate_own': pic(216, 64, () => seatPlate(true), [28, 0, 28, 0]),
  'room/plate_other': pic(216, 64, () => seatPlate(false), [28, 0, 28, 0]),
  'room/multiple_own': pic(102, 33, () => multiplePlate(true)),
  'room/multiple_other': pic(102, 33, () => multiplePlate(false)),
  'room/panel': pic(312, 170, () => halfRing(156, 166)),
  'room/task': pic(
    308,
    66,
    () =>
      box(2, 2, 304, 62, 20, C.ink) +
      box(4.5, 4.5, 299, 57, 17.5, 'url(#brass)') +
      box(9, 9, 290, 48, 13.5, C.ink) +
      box(10, 10, 288, 46, 12.5, 'url(#plate)'),
    [30, 0, 30, 0],
  ),
  'room/handle': pic(
    52,
    114,
    () =>
      path(handle, 'url(#brass)', `stroke="${C.ink}" stroke-width="3"`) +
      path('M52 9H32C20 9 13 16 13 28V86C13 98 20 105 32 105H52Z', 'url(#enamelD)'),
    [36, 0, 8, 0],
  ),
  'room/menu': pic(32, 30, () => K.menu(16, 15)),
  'room/lock_on': pic(
    120,
    120,
    () =>
      disc(
        60,
        60,
        46,
        'none',
        `stroke="${C.ink}" stroke-width="9" stroke-dasharray="44 28.26" transform="rotate(17.6 60 60)" opacity=".7"`,
      ) +
      disc(60, 60, 46, 'none', 'stroke="#FF5B4D" stroke-width="5" stroke-dasharray="44 28.26" transform="rotate(17.6 60 60)"') +
      line('M60 4V26M60 94V116M4 60H26M94 60H116', C.ink, 9) +
      line('M60 4V26M60 94V116M4 60H26M94 60H116', '#FFE04A', 5),
  ),
  'room/aim_dot': pic(20, 20, () => disc(10, 10, 8.5, C.ink, 'opacity=".6"') + disc(10, 10, 6, '#FFE04A')),
  'room/skill_run': pic(80, 80, () => disc(40, 40, 31, 'none', 'stroke="#B6F55A" stroke-width="6"')),
  'room/skill_shade': pic(80, 80, () => disc(40, 40, 29, C.night, 'opacity=".55"')),

  'fx/freeze': pic(640, 360, frost),
  'fx/bolt_0': pic(256, 64, bolt(3)),
  'fx/bolt_1': pic(256, 64, bolt(11)),
  'fx/bolt_2': pic(256, 64, bolt(23)),
  'fx/wave': pic(
    200,
    200,
    () =>
      disc(100, 100, 88, 'none', 'stroke="#fff" stroke-width="14" opacity=".35" filter="url(#b4)"') +
      disc(100, 100, 90, 'none', 'stroke="#fff" stroke-width="4" opacity=".9"'),
  ),
  'fx/explosion': pic(240, 240, () => disc(120, 120, 118, 'url(#glowY)') + icon('collision', 120, 120, 200, { f: 'goldL' })),
  'fx/tide': pic(
    300,
    720,
    () =>
      linear(
        'tide',
        [
          [0, '#fff', 0],
          [0.35, '#DDF8FF', 0.9],
          [0.6, '#5FD0F5', 0.85],
          [1, '#27B4EC', 0],
        ],
        'x1="0" x2="1" y1="0" y2="0"',
      ) +
      path(`M60 0${Array.from({ length: 8 }, () => 'q-46 45 0 90').join('')}H300V0Z`, 'url(#tide)') +
      Array.from({ length: 26 }, (_, i) => K.bubble(50 + ((i * 37) % 90), 14 + i * 27, 7 + ((i * 5) % 14))).join(''),
  ),
  'fx/spark': same('kit/spark'),
  'fx/star': pic(48, 48, () => spark(24, 24, 23, '#FFF6B0')),
  'fx/dot': pic(32, 32, () => disc(16, 16, 16, 'url(#glowW)')),
  'fx/smoke': pic(96, 96, () =>
    group(
      disc(36, 52, 24, '#fff') + disc(58, 42, 24, '#fff') + disc(56, 60, 22, '#EAF4FC'),
      '',
      'filter="url(#b4)" opacity=".8"',
    ),
  ),
  'fx/streak': pic(
    128,
    24,
    () =>
      linear(
        'st',
        [
          [0, '#fff', 0],
          [1, '#fff', 0.95],
        ],
        'x1="0" x2="1" y1="0" y2="0"',
      ) + path('M0 12L116 2Q128 12 116 22Z', 'url(#st)'),
  ),

  'game/gameVORN/fish_prize_pool_ticket_1_vorn': pic(72, 72, () => card(36, 36, 32)),
  'game/gameVORN/fish_prize_pool_ticket_2_vorn': pic(56, 56, () => card(28, 28, 24)),
  'game/iconVORN/fish_game_bubble_fishing_vorn': pic(96, 96, bubbleWith('fishing-pole')),
  'game/iconVORN/fish_game_bubble_wish_vorn': pic(96, 96, bubbleWith('glowing-star')),
  'game/iconVORN/fish_game_bubble_online_gift_money_vorn': pic(96, 96, bubbleWith('red-envelope')),
  'game/pointLotteryVORN/fish_Lottery_btn_icon_vorn': pic(
    84,
    88,
    () =>
      K.ring(42, 41, 37, { fill: 'url(#violet)' }) +
      group(
        box(-12, -19, 24, 38, 6, C.pearl, `stroke="${C.ink}" stroke-width="2.5"`) +
          box(-8, -14, 16, 26, 2, C.surf) +
          coin(0, -4, 6.5),
        'translate(57 27) rotate(16)',
      ) +
      icon('treasure-chest', 37, 42, 48),
  ),
  'common/redPacketVORN/fish_red_packet_common_icon_vorn': pic(88, 88, () => icon('red-envelope', 44, 44, 80)),
  'room/ghost': pic(80, 84, () => avatar(40, 39, 37, 'bust-in-silhouette', '#C9D8EA', { rim: 'url(#steel)' })),
});
