// Gradients and filters that all pictures share.
import { BTN, C } from './colours.ts';
import { linear, radial } from './svg.ts';

const fin = (
  id: string,
  c: number,
  ink = C.ink,
  extra = '',
  sh = '#8C74C4',
) => `<filter id="${id}" x="-20%" y="-20%" width="140%" height="145%" color-interpolation-filters="sRGB"><feGaussianBlur in="SourceAlpha" stdDeviation="${c}" result="b"/><feComponentTransfer in="b" result="c"><feFuncA type="linear" slope="12" intercept="-1"/></feComponentTransfer><feFlood flood-color="${ink}"/><feComposite in2="c" operator="in" result="ink"/>
<feOffset in="SourceAlpha" dx="-2" dy="-7"/><feGaussianBlur stdDeviation="4" result="s"/><feComposite in="SourceAlpha" in2="s" operator="out" result="sa"/><feFlood flood-color="${sh}"/><feComposite in2="sa" operator="in" result="sh"/><feBlend in="sh" in2="SourceGraphic" mode="multiply" result="body"/>
<feOffset in="SourceAlpha" dx="1.5" dy="4"/><feGaussianBlur stdDeviation="1.6" result="l"/><feComposite in="SourceAlpha" in2="l" operator="out" result="la"/><feFlood flood-color="#fff" flood-opacity=".62"/><feComposite in2="la" operator="in" result="li"/>${extra}<feMerge>${extra ? '<feMergeNode in="glow"/>' : ''}<feMergeNode in="ink"/><feMergeNode in="body"/><feMergeNode in="li"/></feMerge></filter>`;
const glow = (col: string, sd: number, op = 1) =>
  `<feGaussianBlur in="c" stdDeviation="${sd}" result="g"/><feComponentTransfer in="g" result="g2"><feFuncA type="linear" slope="1.6"/></feComponentTransfer><feFlood flood-color="${col}" flood-opacity="${op}"/><feComposite in2="g2" operator="in" result="glow"/>`;
export const defs = () =>
  `<defs>` +
  linear('brass', [
    [0, '#FFF6BE'],
    [0.28, '#FFD654'],
    [0.62, '#F8A81F'],
    [1, '#B9600D'],
  ]) +
  linear('brassR', [
    [0, '#C26A12'],
    [0.4, '#F8A81F'],
    [0.75, '#FFD654'],
    [1, '#FFF0A6'],
  ]) +
  linear(
    'brassX',
    [
      [0, '#8A4308'],
      [0.16, '#E8890C'],
      [0.36, '#FFF6BE'],
      [0.55, '#FFD040'],
      [0.82, '#E8890C'],
      [1, '#7A3706'],
    ],
    'x1="0" y1="0" x2="1" y2="0"',
  ) +
  linear('enamel', [
    [0, '#46BDF8'],
    [0.42, '#1C82DC'],
    [1, '#0D489A'],
  ]) +
  linear('enamelD', [
    [0, '#1A5FB0'],
    [1, '#0A2F6E'],
  ]) +
  linear('plate', [
    [0, '#123E82'],
    [1, '#071F4C'],
  ]) +
  linear('well', [
    [0, '#F8FDFF'],
    [1, '#D6EDFB'],
  ]) +
  linear('coral', [
    [0, '#FF8F74'],
    [0.45, '#F8453F'],
    [1, '#C2202E'],
  ]) +
  linear('bronze', [
    [0, '#FFDCB8'],
    [0.35, '#E89A5A'],
    [0.7, '#B8622A'],
    [1, '#7A3410'],
  ]) +
  linear('steel', [
    [0, '#F1F8FF'],
    [0.35, '#B9D3EA'],
    [0.7, '#7FA3C8'],
    [1, '#46688F'],
  ]) +
  linear('violet', [
    [0, '#D8B4FF'],
    [0.4, '#9A62F5'],
    [1, '#5A27B8'],
  ]) +
  linear('gloss', [
    [0, '#fff', 0.75],
    [1, '#fff', 0.08],
  ]) +
  linear('gloss2', [
    [0, '#fff', 0.45],
    [1, '#fff', 0],
  ]) +
  linear('rim', [
    [0, '#fff', 0.8],
    [0.5, '#fff', 0.15],
    [1, '#fff', 0],
  ]) +
  linear('fadeD', [
    [0, '#061A3D', 0],
    [1, '#061A3D', 0.8],
  ]) +
  Object.entries(BTN)
    .map(
      ([k, v]) =>
        linear(`b-${k}`, [
          [0, v[0]],
          [0.45, v[1]],
          [1, v[2]],
        ]) +
        linear(`bp-${k}`, [
          [0, v[2]],
          [1, v[1]],
        ]),
    )
    .join('') +
  linear(
    'dGold',
    [
      [0, '#FFFEE6'],
      [0.46, '#FFE65C'],
      [0.54, '#FFB714'],
      [1, '#FF8A00'],
    ],
    'gradientUnits="userSpaceOnUse" x1="0" y1="2" x2="0" y2="54"',
  ) +
  linear(
    'dIce',
    [
      [0, '#FFFFFF'],
      [0.46, '#D3F1FF'],
      [0.54, '#7CCBFF'],
      [1, '#2E8CF0'],
    ],
    'gradientUnits="userSpaceOnUse" x1="0" y1="2" x2="0" y2="54"',
  ) +
  linear(
    'dRed',
    [
      [0, '#FFF3D6'],
      [0.46, '#FFB07A'],
      [0.54, '#FF5A3C'],
      [1, '#E01E3C'],
    ],
    'gradientUnits="userSpaceOnUse" x1="0" y1="2" x2="0" y2="54"',
  ) +
  linear(
    'dGreen',
    [
      [0, '#FBFFE0'],
      [0.46, '#C6F56A'],
      [0.54, '#5FD23C'],
      [1, '#1E9E3A'],
    ],
    'gradientUnits="userSpaceOnUse" x1="0" y1="2" x2="0" y2="54"',
  ) +
  linear(
    'dWhite',
    [
      [0, '#FFFFFF'],
      [1, '#DCEBFA'],
    ],
    'gradientUnits="userSpaceOnUse" x1="0" y1="2" x2="0" y2="54"',
  ) +
  linear('tGold', [
    [0, '#FFFBD0'],
    [0.5, '#FFE04A'],
    [1, '#FFA412'],
  ]) +
  linear('tIce', [
    [0, '#FFFFFF'],
    [1, '#A6E0FF'],
  ]) +
  radial('vig', [
    [0, '#061A3D', 0.55],
    [0.6, '#061A3D', 0.32],
    [1, '#061A3D', 0],
  ]) +
  radial('glowY', [
    [0, '#FFF6B0', 0.95],
    [0.35, '#FFD84A', 0.55],
    [1, '#FFB400', 0],
  ]) +
  radial('glowW', [
    [0, '#fff', 0.95],
    [0.4, '#fff', 0.35],
    [1, '#fff', 0],
  ]) +
  radial('glowB', [
    [0, '#8FE6FF', 0.9],
    [1, '#2AA8FF', 0],
  ]) +
  radial(
    'ball',
    [
      [0, '#fff', 0.95],
      [0.25, '#fff', 0.25],
      [1, '#fff', 0],
    ],
    'cx=".35" cy=".28" r=".6"',
  ) +
  radial('bub', [
    [0, '#fff', 0.04],
    [0.72, '#DDF6FF', 0.12],
    [0.92, '#DDF6FF', 0.55],
    [1, '#fff', 0.75],
  ]) +
  radial(
    'dome',
    [
      [0, '#E9FCFF'],
      [0.35, '#6FD8FF'],
      [1, '#0F63C0'],
    ],
    'cx=".36" cy=".3" r=".8"',
  ) +
  radial(
    'domeR',
    [
      [0, '#FFE9DC'],
      [0.35, '#FF7A5C'],
      [1, '#A81226'],
    ],
    'cx=".36" cy=".3" r=".8"',
  ) +
  radial(
    'domeV',
    [
      [0, '#F6EAFF'],
      [0.35, '#B47BFF'],
      [1, '#4A1A9E'],
    ],
    'cx=".36" cy=".3" r=".8"',
  ) +
  radial(
    'domeG',
    [
      [0, '#F3FFD9'],
      [0.35, '#7FE04A'],
      [1, '#127A34'],
    ],
    'cx=".36" cy=".3" r=".8"',
  ) +
  fin('finS', 2.6) +
  fin('finM', 1.8) +
  fin('finL', 1.25) +
  fin('finXL', 0.95) +
  fin('goldS', 2.6, '#6B2E00', glow('#FFE04A', 7, 0.95), '#E89A4A') +
  fin('goldL', 1.3, '#6B2E00', glow('#FFE04A', 7, 0.9), '#E89A4A') +
  fin('iceL', 1.4, C.ink, glow('#A8F0FF', 6, 0.9)) +
  fin('redL', 1.4, '#3A0620', glow('#FF6A4A', 7, 0.85)) +
  `<filter id="bv" x="-10%" y="-20%" width="120%" height="140%"><feGaussianBlur stdDeviation="0 6"/></filter><filter id="b1"><feGaussianBlur stdDeviation="1"/></filter><filter id="b2" x="-20%" y="-20%" width="140%" height="140%"><feGaussianBlur stdDeviation="2"/></filter><filter id="b4" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="4"/></filter><filter id="b10" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="10"/></filter>
<filter id="drop" x="-20%" y="-20%" width="140%" height="150%"><feDropShadow dx="0" dy="8" stdDeviation="9" flood-color="#04102C" flood-opacity=".5"/></filter><filter id="dropS" x="-20%" y="-20%" width="140%" height="160%"><feDropShadow dx="0" dy="3" stdDeviation="3" flood-color="#04102C" flood-opacity=".45"/></filter>
<filter id="caus" x="0" y="0" width="100%" height="100%"><feTurbulence type="fractalNoise" baseFrequency=".009 .022" numOctaves="2" seed="7"/><feColorMatrix values="0 0 0 0 1 0 0 0 0 1 0 0 0 0 1 1 0 0 0 0"/><feComponentTransfer><feFuncA type="table" tableValues="0 0 0 0 0 0 .1 .9 .1 0 0 0 0 0 0"/></feComponentTransfer><feGaussianBlur stdDeviation="1.1"/></filter>` +
  `</defs>`;
