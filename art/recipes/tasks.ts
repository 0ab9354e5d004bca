// The task at the top of the room.
import { C } from '../draw/colours.ts';
import { disc } from '../draw/svg.ts';
import { text } from '../draw/text.ts';
import { pic, recipes } from '../recipe.ts';

export default recipes({
  'word/take': pic(156, 44, () => text('点击领取', 78, 21, 'gold', { size: 32, a: 'c', ls: 2 })),
  /** The background of the task's fish. */
  'room/task_icon': pic(52, 52, () => disc(26, 26, 25, C.ink) + disc(26, 26, 22.5, 'url(#dome)')),
});
