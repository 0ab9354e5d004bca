// The bar at the bottom of the hall.
import { C } from './colours.ts';
import { path } from './svg.ts';

const bow = (y: number) => `M0 ${y}C200 ${y - 18} 420 ${y - 22} 640 ${y - 22}S1080 ${y - 18} 1280 ${y}`;
export const bottomBar = () =>
  path(`${bow(24)}V140H0Z`, C.ink, 'opacity=".35"') +
  path(`${bow(30)}V140H0Z`, 'url(#brass)', `stroke="${C.ink}" stroke-width="3"`) +
  path(`${bow(40)}V140H0Z`, C.ink) +
  path(`${bow(42)}V140H0Z`, 'url(#enamelD)') +
  path(bow(44), 'none', 'stroke="#6FC4F5" stroke-width="2" opacity=".7"');
