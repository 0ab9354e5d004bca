import { createCanvas } from '@napi-rs/canvas';

const SIZE = 160;
const drawn = new Map<string, Uint8Array>();

/** A generated portrait: a fish whose colours depend on the id. */
export function portrait(face: string): Uint8Array {
  const known = drawn.get(face);
  if (known) return known;
  const [turn, body, fin] = [0, 2, 4].map(at => Math.round((Number.parseInt(face.slice(at, at + 2), 16) / 256) * 360));
  const sea = 175 + turn / 7;
  const canvas = createCanvas(SIZE, SIZE);
  const draw = canvas.getContext('2d');
  const fill = (colour: string, path: () => void) => {
    draw.fillStyle = colour;
    draw.beginPath();
    path();
    draw.fill();
  };
  const dot = (colour: string, x: number, y: number, radius: number) => fill(colour, () => draw.arc(x, y, radius, 0, 7));

  const water = draw.createLinearGradient(0, 0, 0, SIZE);
  water.addColorStop(0, `hsl(${sea} 80% 78%)`);
  water.addColorStop(1, `hsl(${sea} 75% 52%)`);
  draw.fillStyle = water;
  draw.fillRect(0, 0, SIZE, SIZE);
  for (const [x, y, radius] of [
    [24, 40, 7],
    [38, 22, 4],
    [138, 30, 6],
  ]) {
    dot('rgb(255 255 255 / 0.5)', x, y, radius);
  }
  fill(`hsl(${fin} 85% 55%)`, () => {
    draw.moveTo(110, 84);
    draw.quadraticCurveTo(150, 40, 150, 60);
    draw.quadraticCurveTo(138, 86, 150, 112);
    draw.quadraticCurveTo(148, 128, 110, 88);
    draw.ellipse(74, 46, 26, 16, -0.3, 0, 7);
  });
  fill(`hsl(${body} 90% 62%)`, () => draw.ellipse(74, 86, 54, 42, 0, 0, 7));
  fill(`hsl(${body} 90% 84%)`, () => draw.ellipse(70, 106, 38, 19, 0, 0, 7));
  fill(`hsl(${fin} 85% 55%)`, () => draw.ellipse(94, 96, 15, 9, 0.5, 0, 7));
  dot('#fff', 52, 76, 14);
  dot('#20304a', 49, 78, 8);
  dot('#fff', 46, 74, 3);
  dot('rgb(255 90 110 / 0.45)', 40, 97, 7);
  draw.strokeStyle = '#20304a';
  draw.lineWidth = 3;
  draw.lineCap = 'round';
  draw.beginPath();
  draw.arc(34, 90, 8, 0.2, 1.6);
  draw.stroke();

  const picture = canvas.encodeSync('jpeg', 88);
  if (drawn.size < 200) drawn.set(face, picture);
  return picture;
}
