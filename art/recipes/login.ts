// Ways to log in, on the buttons of the start screen.
import { icon } from '../draw/icons.ts';
import { pic, recipes } from '../recipe.ts';

export default recipes({
  'start/login_guest': pic(68, 68, () => icon('diving-mask', 34, 34, 60)),
  'start/login_account': pic(68, 68, () => icon('identification-card', 34, 34, 60)),
  'start/login_chat': pic(68, 68, () => icon('speech-balloon', 28, 26, 46) + icon('speech-balloon', 45, 46, 36, { flip: true })),
  'start/login_phone': pic(68, 68, () => icon('key', 34, 34, 58)),
  'start/login_apple': pic(68, 68, () => icon('red-apple', 34, 34, 58)),
});
