/*
 * Supplies the cat game with its shrine, gift boxes, prizes and title. The boxes and their lids
 * are separate pictures coloured from one shared list, so each pair matches.
 */
import { fishbone, giftBox, giftLid, ingot, shrine } from '../../draw/games/cat.ts';
import { centred, lettering } from '../../draw/games/things.ts';
import { each, pic, recipes } from '../../recipe.ts';

/**
 * Each row goes from the lightest shade to the darkest, first blue, then purple. A row's position
 * gives the number in the names.
 */
const BOXES = [
  ['#6FD0FF', '#1C82DC', '#0D489A'],
  ['#D8B4FF', '#9A62F5', '#5A27B8'],
];

/**
 * Index 0 becomes box_1 and lid_1. A further row in BOXES would add a box and a lid with the next
 * number.
 */
export default recipes({
  'cat/shrine': pic(960, 620, shrine),
  ...each(BOXES, (colours, i) => [`cat/box_${i + 1}`, centred(150, 130, () => giftBox(colours))]),
  ...each(BOXES, (colours, i) => [`cat/lid_${i + 1}`, centred(170, 112, () => giftLid(colours))]),
  'cat/ingot': centred(144, 92, ingot),
  'cat/fishbone': centred(140, 60, fishbone),
  'cat/word': lettering('招财猫', 70),
});
