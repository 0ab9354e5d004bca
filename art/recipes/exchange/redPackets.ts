/*
 * Draws a red packet icon for each of four team rooms, with the figure of the room's boss
 * overlapping the right side of the envelope.
 */
import { icon } from '../../draw/icons.ts';
import { whole } from '../../draw/stars/figure.ts';
import { STARS } from '../../draw/stars/index.ts';
import { place } from '../../draw/svg.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * Maps room number to boss id; the ids must exist in STARS, because the figure is read without a
 * check.
 */
const BOSSES = { 1100: 405, 1101: 402, 1102: 408, 1103: 407 };

export default recipes({
  ...each(Object.entries(BOSSES), ([room, boss]) => [
    `common/redPacketVORN/team_room_icon_${room}_vorn`,
    pic(136, 104, () => icon('red-envelope', 54, 52, 90) + place(whole(STARS[boss].figure, 66, true), 96, 66)),
  ]),
});
