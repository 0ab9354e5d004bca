/** The visible sector of a cooldown ring, as triangles around the centre. */

const RAD = Math.PI / 180;
/** Number of points: the centre, the start, up to four corners, and the end. */
export const FAN_POINTS = 7;
export const FAN_TRIANGLES = new Uint32Array([0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 5, 0, 5, 6]);

/** The points in a square from 0 to 1, with y pointing down. Unused points repeat the last one. */
export function fan(ratio: number, startAngle: number, clockwise: boolean): Float32Array {
  const points = new Float32Array(FAN_POINTS * 2).fill(0.5);
  const sweep = Math.min(Math.max(ratio, 0), 1) * 360;
  const turn = clockwise ? -1 : 1;
  const begin = turn * startAngle;
  const angles = [begin];
  // the corners of the square are at 45°, 135° and so on
  for (let corner = Math.ceil((begin - 45) / 90) * 90 + 45; corner < begin + sweep; corner += 90)
    if (corner > begin) angles.push(corner);
  angles.push(begin + sweep);
  for (let i = 1; i < FAN_POINTS; i++) {
    const angle = turn * angles[Math.min(i, angles.length) - 1] * RAD;
    const reach = 0.5 / Math.max(Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle)));
    points[i * 2] = 0.5 + reach * Math.cos(angle);
    points[i * 2 + 1] = 0.5 - reach * Math.sin(angle);
  }
  return points;
}
