// The palette. Four materials: enamel, brass, pearl, coral.

export const C = {
  ink: '#0B2447',
  night: '#061A3D',
  abyss: '#0A2F66',
  deep: '#0F4C9A',
  lagoon: '#1784D8',
  surf: '#35B9F1',
  foam: '#BFF0FF',
  pearl: '#F4FBFF',
  mist: '#D3ECFB',
  line: '#A9D4EE',
  text: '#17386B',
  soft: '#5B7BA6',
  brassL: '#FFF3B0',
  brass: '#FFC93C',
  brassD: '#F09A1A',
  brassK: '#8A4308',
  coral: '#FF5B4D',
  coralD: '#C4262E',
  kelp: '#3FC94A',
  violet: '#8F5BFF',
  white: '#FFFFFF',
};
/** face top, middle, bottom, lip, text stroke */
export const BTN: Record<Face, [string, string, string, string, string]> = {
  yellow: ['#FFF08A', '#FFC928', '#FF9D0A', '#B4560A', '#8A3A06'],
  green: ['#B4F57A', '#4FCF3F', '#1FA43A', '#0F6B2C', '#0F5A22'],
  blue: ['#93E2FF', '#2FA6F5', '#1270D4', '#0A458F', '#0A3B80'],
  red: ['#FFAB90', '#FF5A4A', '#DE2B34', '#8F1624', '#7D1220'],
  grey: ['#E9EFF5', '#BAC6D3', '#97A6B8', '#62728A', '#5A6A80'],
};
/**
 * Besides being a key of `BTN`, a face is the end of a gradient id: `btn` fills with `b-yellow`,
 * or `bp-yellow` when pressed. A new face therefore needs both gradients as well as its row of
 * colours, and the type check notices only a missing row.
 */
export type Face = 'yellow' | 'green' | 'blue' | 'red' | 'grey';
