// The thirty portraits that players can choose from.
import { avatar } from '../draw/props.ts';
import { each, pic, recipes, same } from '../recipe.ts';

const faces =
  'fox panda tiger-face penguin rabbit-face monkey-face lion bear koala pig-face dog-face owl frog cat-face cow-face mouse-face hamster wolf raccoon unicorn horse-face parrot otter seal dragon-face polar-bear sloth goose hedgehog chipmunk'.split(
    ' ',
  );
const pastels = ['#FFE1A8', '#BDF0A8', '#BFD8FF', '#FFB7A8', '#E3C8FF', '#A8EBE4', '#FFD0E4'];

const face = (i: number) => pic(92, 92, () => avatar(46, 44.5, 44, faces[i], pastels[i % pastels.length]));

export default recipes({
  ...each(faces, (_, i) => [`common/faceVORN/face${i}`, face(i)]),
  // for responses that contain the address of a player's portrait
  ...each(faces, (_, i) => [`served/face/${i}`, face(i)]),
  // the drawing belongs to the icons, or the room would have to load a page of the activities
  'icon/nobody': pic(92, 92, () => avatar(46, 44.5, 44, 'bust-in-silhouette', '#C9D8EA', { rim: 'url(#steel)' })),
  'activity/activeVORN/fish_active_rank_head_no_people_vorn': same('icon/nobody'),
});
