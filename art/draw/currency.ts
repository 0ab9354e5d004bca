// The five currencies differ in colour and in shape. 64 box around 0,0.

import { box, disc, f, group, path } from './svg.ts';

type CoinOptions = { /** Width, for the frames of a turning coin. */ sx?: number; silver?: boolean; rot?: number };
export const coin = (x: number, y: number, R: number, o: CoinOptions = {}) => {
  const sx = o.sx ?? 1;
  return group(
    `<g transform="scale(${sx} 1)">` +
      disc(0, 0, 32, o.silver ? '#26456B' : '#6B2E00') +
      disc(0, 0, 29, o.silver ? 'url(#steel)' : 'url(#brass)') +
      disc(0, 0, 23, o.silver ? '#8FB0CF' : '#E58A0C') +
      disc(0, 1.5, 22, o.silver ? '#C9DDEE' : '#FFC62E') +
      path(
        'M-15 1C-10-8 2-10 9-2L15-8V10L9 4C2 12-10 10-15 1Z',
        o.silver ? '#F4FAFF' : '#FFF3A8',
        `stroke="${o.silver ? '#5C7FA6' : '#C46A06'}" stroke-width="2" stroke-linejoin="round"`,
      ) +
      disc(-7, -0.5, 1.9, o.silver ? '#5C7FA6' : '#A85204') +
      path('M-24-10A26 26 0 0 1 -4-25.5', 'none', 'stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".85"') +
      `</g>`,
    `translate(${f(x)} ${f(y)}) rotate(${o.rot || 0}) scale(${f((R / 32) * 1000) / 1000})`,
  );
};
export const bean = (x: number, y: number, R: number) =>
  group(
    path(
      'M-22-14C-14-30 10-30 22-14C32 0 28 24 12 27C0 29-3 18-8 13C-14 8-28 2-22-14Z',
      '#0B4A1E',
      'stroke="#0B4A1E" stroke-width="6" stroke-linejoin="round"',
    ) +
      path('M-22-14C-14-30 10-30 22-14C32 0 28 24 12 27C0 29-3 18-8 13C-14 8-28 2-22-14Z', 'url(#b-green)') +
      path('M-15-12C-8-22 6-22 14-15', 'none', 'stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".8"') +
      path(
        'M8 3l2.6 5.4 6 .8-4.4 4.1 1.1 5.9-5.3-2.9-5.3 2.9 1.1-5.9-4.4-4.1 6-.8Z',
        '#FFF39A',
        'stroke="#1E8A2E" stroke-width="1.5" stroke-linejoin="round"',
      ),
    `translate(${f(x)} ${f(y)}) scale(${f((R / 32) * 1000) / 1000})`,
  );
export const shell = (x: number, y: number, R: number) =>
  group(
    path(
      'M0 27C-7 27-9 23-10 20C-24 14-31 0-27-12C-24-22-12-28 0-28C12-28 24-22 27-12C31 0 24 14 10 20C9 23 7 27 0 27Z',
      '#7A1440',
      'stroke="#7A1440" stroke-width="6" stroke-linejoin="round"',
    ) +
      path(
        'M0 27C-7 27-9 23-10 20C-24 14-31 0-27-12C-24-22-12-28 0-28C12-28 24-22 27-12C31 0 24 14 10 20C9 23 7 27 0 27Z',
        '#FF7FAE',
      ) +
      path(
        'M0-27C6-27 8-24 8-20L4 19H-4L-8-20C-8-24-6-27 0-27ZM-14-24C-18-22-22-19-23-15L-9 18L-6 18L-11-20ZM14-24C18-22 22-19 23-15L9 18L6 18L11-20Z',
        '#FFC7DC',
      ) +
      path('M-10 19H10L7 26H-7Z', '#FFE3ED') +
      path('M-21-12Q-14-22 -4-23', 'none', 'stroke="#fff" stroke-width="4" stroke-linecap="round" opacity=".9"') +
      disc(0, 15, 6.5, '#fff', 'stroke="#D9457E" stroke-width="1.5"') +
      disc(-2, 13, 2, '#FFD9E8'),
    `translate(${f(x)} ${f(y)}) scale(${f((R / 32) * 1000) / 1000})`,
  );
export const score = (x: number, y: number, R: number) =>
  group(
    path('M0-29L25-14.5V14.5L0 29L-25 14.5V-14.5Z', '#2A0E66', 'stroke="#2A0E66" stroke-width="7" stroke-linejoin="round"') +
      path(
        'M0-29L25-14.5V14.5L0 29L-25 14.5V-14.5Z',
        'url(#violet)',
        'stroke="#B892FF" stroke-width="1.5" stroke-linejoin="round"',
      ) +
      path('M0-29L25-14.5L0 0L-25-14.5Z', '#fff', 'opacity=".3"') +
      path(
        'M0-17l5 10.5 11.5 1.5-8.4 8 2.1 11.4-10.2-5.6-10.2 5.6 2.1-11.4-8.4-8L-5-6.5Z',
        'url(#brass)',
        'stroke="#4A1A9E" stroke-width="2.5" stroke-linejoin="round"',
      ),
    `translate(${f(x)} ${f(y)}) scale(${f((R / 32) * 1000) / 1000})`,
  );
export const card = (x: number, y: number, R: number) =>
  group(
    group(
      box(-25, -19, 50, 38, 7, '#6B0A18', 'stroke="#6B0A18" stroke-width="6"') +
        box(-25, -19, 50, 38, 7, 'url(#coral)') +
        box(-21, -15, 42, 30, 4, 'none', 'stroke="#FFD654" stroke-width="2.5"') +
        disc(0, 0, 10, 'url(#brass)', 'stroke="#8A1020" stroke-width="1.5"') +
        path('M-6 .5C-4-3 1-4 4-.8L6.5-3V4L4 1.8C1 5-4 4-6 .5Z', '#A8300C') +
        path('M-21-16h18', 'none', 'stroke="#fff" stroke-width="3" stroke-linecap="round" opacity=".6"'),
      'rotate(-10)',
    ),
    `translate(${f(x)} ${f(y)}) scale(${f((R / 32) * 1000) / 1000})`,
  );
