// The twelve turret skins. They differ in colours, ears and muzzle, but never in size.
import { box, disc, f, group, path } from './svg.ts';

/**
 * Holds the look of each turret as plain data plus small drawing functions. Colours are ready-made
 * SVG paint values, either hex codes or references to gradients by id. The ear and mouth functions
 * return markup and take the outline as a string of attributes, so whoever draws the turret
 * decides its stroke. Shapes are placed in the turret's own coordinates, with the muzzle at
 * negative y. The table is looked up by skin id, and the shot colours are also read by the code
 * that draws shots and nets.
 */
export type Skin = {
  /** Edge, shade and light of the tube. */
  tube: [edge: string, shade: string, light: string];
  ink: string;
  /**
   * In every skin, this and the dome are references such as url(#coral), so the SVG that shows a
   * turret must define those ids.
   */
  band: string;
  dome: string;
  glow: string;
  /** Colours of the shot and the net, from the lightest. */
  shot: [string, string, string];
  /** The left ear, drawn behind the tube. The right ear is its mirror image. */
  ear: (line: string) => string;
  /** A decoration of the muzzle. */
  mouth?: (line: string) => string;
};

/**
 * The drawing code takes these by position: the light tone, the deeper body colour, and the very
 * pale one for the thin threads of the net. Several skins share a set, so a change to gold affects
 * skins 1, 5 and 12.
 */
const gold: Skin['shot'] = ['#FFE04A', '#FF9D0A', '#FFF9D0'];
const ice: Skin['shot'] = ['#7CE0FF', '#2E8CF0', '#FFFFFF'];
const violet: Skin['shot'] = ['#E08CFF', '#8A3AF0', '#FFEAFF'];
const rose: Skin['shot'] = ['#FF9CC4', '#E0307A', '#FFEAF3'];
const fire: Skin['shot'] = ['#FF9A5A', '#E0301E', '#FFF0D6'];

/**
 * The petal grows from 0,0 to a tip at -34, so it turns around its base. A negative turn leans it
 * to the left, and the size also scales the outline.
 */
const petal = (x: number, y: number, turn: number, size: number, colour: string, line: string) =>
  group(path('M0 0C-11 -8 -11 -24 0 -34C11 -24 11 -8 0 0Z', colour, line), `translate(${x} ${y}) rotate(${turn}) scale(${size})`);

/**
 * Any number is accepted as a key by the type, so an id outside 1 to 12 compiles but yields
 * undefined. The mouth is missing in several skins, and callers must allow for that.
 */
export const SKINS: Record<number, Skin> = {
  1: {
    tube: ['#7A3706', '#E08A12', '#FFD040'],
    ink: '#5A1A08',
    band: 'url(#coral)',
    dome: 'url(#dome)',
    glow: '#FF8A3C',
    shot: gold,
    ear: line => path('M-20 8C-40 4-42-14-32-26C-30-14-24-10-17-8Z', '#E8453F', line),
  },
  2: {
    tube: ['#2E0F6B', '#7C46D8', '#C08CFF'],
    ink: '#22084F',
    band: 'url(#brass)',
    dome: 'url(#domeR)',
    glow: '#FF6FD0',
    shot: violet,
    // Built upright around its own origin, then tilted and moved to the left side as one piece.
    ear: line =>
      group(
        box(-12, -44, 24, 48, 7, 'url(#violet)', line) +
          box(-15, -50, 30, 13, 6, 'url(#violet)', line) +
          box(-12, -24, 24, 7, 3, '#FFC93C', line),
        'translate(-27 4) rotate(-8) scale(.9)',
      ),
  },
  3: {
    tube: ['#134A9C', '#4FA8F0', '#BDE9FF'],
    ink: '#0B2F6B',
    band: 'url(#violet)',
    dome: 'url(#domeV)',
    glow: '#7CF0FF',
    shot: ice,
    // The second path gets no outline, because it is shading that lies on top of the outlined
    // shape.
    ear: line =>
      path(
        'M-14 12C-34 16-48 4-50-14C-44-10-40-10-37-11C-46-20-48-32-44-44C-38-36-32-32-25-30C-20-24-16-10-14-2Z',
        '#F4FDFF',
        line,
      ) + path('M-18 6C-30 8-40 2-45-7C-34-2-28-3-20-6ZM-20-8C-30-12-38-22-40-34C-34-27-28-25-21-22Z', '#9ADCFF'),
    // Unlike the ear, the muzzle decoration is not mirrored, so it has to contain both the left
    // and the right half.
    mouth: line => path('M-24-66L-32-86L-15-76ZM24-66L32-86L15-76Z', '#D9F6FF', line),
  },
  4: {
    tube: ['#1A2440', '#4A5F8F', '#A9BEE6'],
    ink: '#0C1226',
    band: 'url(#coral)',
    dome: 'url(#domeR)',
    glow: '#FF5A6A',
    shot: rose,
    ear: line =>
      path('M-14 12L-44 14L-30 2L-50-6L-32-12L-46-32L-14-16Z', '#5A6FA8', line) + path('M-18-4L-32-12L-46-32L-18-14Z', '#B9CBF0'),
    mouth: line => path('M-24-68L-31-88L-13-78ZM24-68L31-88L13-78Z', '#E0455A', line),
  },
  5: {
    tube: ['#8A2A10', '#F08A3C', '#FFD27A'],
    ink: '#6B1E08',
    band: 'url(#coral)',
    dome: 'url(#domeR)',
    glow: '#FF7FA0',
    shot: gold,
    ear: line =>
      path('M-14-12C-30-8-44-18-44-36C-32-38-18-32-12-22Z', '#FF9CB4', line) +
      path('M-20-19C-28-20-36-25-38-32C-30-32-24-28-18-24Z', '#E0607F'),
    // The dots and both arches use the same distances left and right of 0; keep them paired when
    // moving one.
    mouth: line =>
      disc(-7, -64, 3.6, '#8A2A10') +
      disc(7, -64, 3.6, '#8A2A10') +
      path('M-24-78Q-30-88-20-88Q-12-86-13-79ZM24-78Q30-88 20-88Q12-86 13-79Z', '#FF9CB4', line),
  },
  6: {
    tube: ['#0B4A58', '#1FA6A8', '#9CF0E0'],
    ink: '#063A44',
    band: 'url(#brass)',
    dome: 'url(#domeV)',
    glow: '#9CFFE8',
    shot: ['#8CF5E0', '#12958F', '#F0FFFB'],
    // Three bars through the centre make six spokes, and the small disc comes last to cover their
    // crossing.
    ear: line =>
      group(
        disc(0, 0, 18, 'url(#brass)', line) +
          [0, 60, 120].map(a => box(-16, -2, 32, 4, 2, '#0B4A58', `transform="rotate(${a})"`)).join('') +
          disc(0, 0, 6, '#FFF3B0', line),
        'translate(-31 -4)',
      ),
  },
  7: {
    tube: ['#0B4A1E', '#2FA64A', '#A8EE6A'],
    ink: '#083A18',
    band: 'url(#brass)',
    dome: 'url(#domeG)',
    glow: '#FF9CC4',
    shot: rose,
    // The petals fan out from almost the same spot, from just below level at -98 degrees up to
    // -36. The lowest is drawn first, so each higher one overlaps it.
    ear: line =>
      petal(-16, 14, -98, 1.05, '#FF8FB8', line) +
      petal(-16, 8, -66, 1.1, '#FFB3D0', line) +
      petal(-15, 0, -36, 1.05, '#FFD6E6', line),
  },
  8: {
    tube: ['#8A3A06', '#F0A010', '#FFF0A0'],
    ink: '#6B1208',
    band: 'url(#coral)',
    dome: 'url(#domeR)',
    glow: '#FF4A3C',
    shot: fire,
    ear: line =>
      path(
        'M-16 14C-38 14-46 0-44-16C-40-8-36-7-32-7C-42-16-44-30-36-46C-35-34-30-28-24-26C-18-20-15-10-14 0Z',
        '#D9302E',
        line,
      ) + path('M-20 8C-32 8-38 2-40-5C-32-1-26-2-20-4Z', '#FFC93C'),
    mouth: line => path('M-22-78L-26-92L-14-84L-8-95L0-84L8-95L14-84L26-92L22-78Z', 'url(#brass)', line),
  },
  9: {
    tube: ['#6B2A08', '#C8641A', '#FFB45A'],
    ink: '#4A1A04',
    band: 'url(#b-yellow)',
    dome: 'url(#dome)',
    glow: '#FFD84A',
    shot: fire,
    // The veins are open lines, so they have no fill and bring their own stroke instead of the
    // outline passed in.
    ear: line =>
      path('M-12 10L-24 16L-26 8L-42 10L-38 0L-50-8L-38-14L-40-30L-28-24L-22-36L-14-20Z', '#F0641E', line) +
      path('M-14 0L-40-10M-20-2L-28 8M-22-6L-26-22', 'none', 'stroke="#FFC98A" stroke-width="2.5" stroke-linecap="round"'),
  },
  10: {
    tube: ['#7D1220', '#E83A3A', '#FF9C8A'],
    ink: '#5A0A16',
    band: 'url(#b-yellow)',
    dome: 'url(#dome)',
    glow: '#FFF07A',
    shot: ['#FFB0A0', '#E0304A', '#FFF6E0'],
    // The disc comes last, because it covers the place where the two shapes meet.
    ear: line =>
      path('M-14-2C-26-22-46-20-44-4C-44 6-30 8-16 4Z', '#FFD23C', line) +
      path('M-17 4C-30 6-42 14-44 28L-33 24L-28 33C-26 20-20 12-14 8Z', '#FFB01E', line) +
      disc(-16, 1, 5, '#FFF3B0', line),
  },
  11: {
    tube: ['#3A4A66', '#8FA3BF', '#EAF2FF'],
    ink: '#1F2A40',
    band: 'url(#coral)',
    dome: 'url(#domeR)',
    glow: '#FFC0D0',
    shot: ['#DCE9FA', '#6F8FB8', '#FFFFFF'],
    ear: line => disc(-31, -20, 18, '#A9BAD2', line) + disc(-31, -19, 10.5, '#FF9CB4'),
    // Takes no outline: the whiskers have a stroke of their own and the nose goes without one.
    mouth: () =>
      path(
        'M-10-62L-32-67M-10-58L-32-57M10-62L32-67M10-58L32-57',
        'none',
        'stroke="#1F2A40" stroke-width="2.4" stroke-linecap="round"',
      ) + disc(0, -62, 4.5, '#FF7F9C'),
  },
  12: {
    tube: ['#6B3206', '#C98A2E', '#FFDF8A'],
    ink: '#4A2004',
    band: 'url(#brass)',
    dome: 'url(#domeG)',
    glow: '#FFE07A',
    shot: gold,
    // Eight small discs sit 45 degrees apart on a radius of 15. The disc of 16 then hides their
    // inner parts, which leaves a scalloped rim reaching 21.5 from the centre. It has no outline,
    // so no line separates it from the rim.
    ear: line =>
      group(
        Array.from({ length: 8 }, (_, i) =>
          disc(f(15 * Math.cos((i * Math.PI) / 4)), f(15 * Math.sin((i * Math.PI) / 4)), 6.5, '#D98A2A', line),
        ).join('') +
          disc(0, 0, 16, '#F0B04A') +
          path('M0-10C4-4 4-4 10 0C4 4 4 4 0 10C-4 4-4 4-10 0C-4-4-4-4 0-10Z', '#B8661A'),
        'translate(-31 -6)',
      ),
  },
};
