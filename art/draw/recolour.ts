// Colour maps for the bodies of icons.
export type Recolour = (colour: string) => string;

/**
 * Takes #rgb or #rrggbb and returns three channels from 0 to 1. Short colours have their digits
 * doubled first: #FB0 is read as FFBB00.
 */
const parse = (colour: string) => {
  const h = colour.slice(1);
  const full = h.length === 3 ? [...h].map(c => c + c).join('') : h;
  return [0, 2, 4].map(i => parseInt(full.slice(i, i + 2), 16) / 255);
};
/**
 * The limits hold back values that mixing pushed outside 0 to 1, and the padding keeps a channel
 * of 0 as two digits.
 */
const print = (rgb: number[]) =>
  `#${rgb
    .map(v =>
      Math.round(Math.max(0, Math.min(1, v)) * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
const toHsl = ([r, g, b]: number[]) => {
  const max = Math.max(r, g, b);
  const min = Math.min(r, g, b);
  const l = (max + min) / 2;
  const d = max - min;
  // Greys leave here, which also keeps black and white from a division by zero below.
  if (!d) return [0, 0, l];
  const h = max === r ? ((g - b) / d + 6) % 6 : max === g ? (b - r) / d + 2 : (r - g) / d + 4;
  return [h * 60, d / (1 - Math.abs(2 * l - 1)), l];
};
/**
 * Inverse of toHsl. The offsets 0, 8 and 4 stand for red, green and blue on a wheel of twelve
 * steps of 30 degrees. With h = 120, s = 1, l = 0.5 they give 0, 1, 0.
 */
const fromHsl = ([h, s, l]: number[]) => {
  const a = s * Math.min(l, 1 - l);
  return [0, 8, 4].map(n => {
    const k = (n + h / 30) % 12;
    return l - a * Math.max(-1, Math.min(k - 3, 9 - k, 1));
  });
};
const brightness = ([r, g, b]: number[]) => 0.3 * r + 0.59 * g + 0.11 * b;

/** `u` = 0 gives the first colour, 1 the second. */
export const mix = (from: string, to: string, u: number) => {
  const b = parse(to);
  return print(parse(from).map((v, i) => v + (b[i] - v) * u));
};

// the brightness selects the new colour; the darkest parts stay as they are, so that eyes remain visible
const ramp =
  (...steps: string[]): Recolour =>
  colour => {
    const light = brightness(parse(colour));
    if (light < 0.2) return colour;
    // The limit of 0.999 keeps steps[i + 1] inside the list. White on six steps gives 4.995, so
    // the last two colours are mixed.
    const at = Math.min(0.999, (light - 0.2) / 0.8) * (steps.length - 1);
    const i = Math.floor(at);
    return mix(steps[i], steps[i + 1], at - i);
  };

export const RC = {
  gold: ramp('#B85500', '#E88A00', '#FFB916', '#FFDC45', '#FFF3A0', '#FFFDE6'),
  ice: ramp('#1A4FA0', '#3B8BE0', '#7CC6FA', '#B9E8FF', '#F0FCFF'),
  dark: ramp('#2A1250', '#5A2A9A', '#8F52DC', '#C79BFF', '#F1E2FF'),
  bronze: ramp('#6B2A0C', '#A8541E', '#D98A4E', '#F6BE8C', '#FFE9D2'),
  jade: ramp('#0F5A22', '#2C8A34', '#6BBE4A', '#B4E57A', '#F0FFD0'),
  grey: (colour: string) => {
    const l = brightness(parse(colour));
    return print([0.3 + 0.58 * l, 0.36 + 0.56 * l, 0.45 + 0.52 * l]);
  },
  /** Shifts the hue of every colour by `degrees`. Greys stay as they are. */
  hue:
    (degrees: number, saturation = 1, lightness = 1): Recolour =>
    colour => {
      const [h, s, l] = toHsl(parse(colour));
      if (s < 0.08 || l < 0.14) return colour;
      return print(fromHsl([(h + degrees + 360) % 360, Math.min(1, s * saturation), Math.min(1, l * lightness)]));
    },
  // Ignores the colour it is given, so the colours it replaces in an icon all become one.
  flat:
    (to: string): Recolour =>
    () =>
      to,
};
