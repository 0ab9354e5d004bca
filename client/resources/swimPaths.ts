/** Points of any number of columns: x, y and heading. */
type Path = readonly (readonly number[])[];

const steps = (list: number[]): number[] => list.map((value, i) => value - (list[i - 1] ?? 0));
const sums = (list: number[]): number[] => {
  let sum = 0;
  return list.map(value => (sum += value));
};

/** Stores how the steps of a path change. Fish turn slowly, so most changes are 0, and the files compress to a seventh. */
export function packPath(path: Path): string {
  const unit = path.flat().every(value => Number(value.toFixed(1)) === value) ? 10 : 100;
  const columns = path[0]!.map((_, column) => steps(steps(path.map(point => Math.round(point[column]! * unit)))));
  return [unit, ...columns.map(list => list.map(change => change || '').join())].join(' ');
}

export function unpackPath(packed: string): Path {
  const [unit, ...texts] = packed.split(' ');
  const columns = texts.map(text => sums(sums(text.split(',').map(Number))));
  return columns[0]!.map((_, i) => columns.map(list => list[i]! / Number(unit)));
}
