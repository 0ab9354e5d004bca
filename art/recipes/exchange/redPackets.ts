import { icon } from '../../draw/icons.ts';
import { each, pic, recipes } from '../../recipe.ts';

const ROOMS = { 1100: 'tropical-fish', 1101: 'turtle', 1102: 'shark', 1103: 'trident-emblem' };

export default recipes({
  ...each(Object.entries(ROOMS), ([room, sign]) => [
    `common/redPacketVORN/team_room_icon_${room}_vorn`,
    pic(136, 104, () => icon('red-envelope', 54, 52, 90) + icon(sign, 92, 68, 60)),
  ]),
});
