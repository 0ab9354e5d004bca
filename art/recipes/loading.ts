// The strip of news over hall and room.
import { box } from '../draw/svg.ts';
import { pic, recipes } from '../recipe.ts';

export default recipes({
  'horn/strip': pic(60, 32, () => box(0, 1, 60, 30, 15, '#061A3D', 'opacity=".6"'), [20, 0, 20, 0]),
});
