// Cards and signs of the hall.
import { C } from './colours.ts';
import { icon } from './icons.ts';
import { RC } from './recolour.ts';
import { box, path } from './svg.ts';

const bow = (y: number) => `M0 ${y}C200 ${y - 18} 420 ${y - 22} 640 ${y - 22}S1080 ${y - 18} 1280 ${y}`;
export const bottomBar = () =>
  path(`${bow(24)}V140H0Z`, C.ink, 'opacity=".35"') +
  path(`${bow(30)}V140H0Z`, 'url(#brass)', `stroke="${C.ink}" stroke-width="3"`) +
  path(`${bow(40)}V140H0Z`, C.ink) +
  path(`${bow(42)}V140H0Z`, 'url(#enamelD)') +
  path(bow(44), 'none', 'stroke="#6FC4F5" stroke-width="2" opacity=".7"');

/** The noble badge: a violet pill with a crown. The colour of its rim depends on the level. */
export const noble = (level: number, lit = true) => {
  const rim = level <= 2 ? 'url(#steel)' : 'url(#brass)';
  const gems =
    level > 5
      ? [44, 70, 96]
          .slice(0, level - 5)
          .map(x => path(`M${x} 45l6 6-6 6-6-6Z`, 'url(#coral)', 'stroke="#6B2E00" stroke-width="2"'))
          .join('')
      : '';
  return (
    box(12, 10, 122, 42, 21, C.ink) +
    box(14.5, 12.5, 117, 37, 18.5, rim) +
    box(19, 17, 108, 28, 14, C.ink) +
    box(20, 18, 106, 26, 13, lit ? 'url(#violet)' : 'url(#b-grey)') +
    box(28, 19.5, 92, 9, 5, 'url(#gloss2)') +
    icon('crown', 26, 26, 46, lit ? {} : { rc: RC.grey }) +
    gems
  );
};
