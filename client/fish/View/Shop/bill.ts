import type { Label } from '#engine';

/** Writes a line of the bill. Lines without an amount are hidden. */
export function bill(figure: Label, amount: number | string | null): void {
  figure.node.parent!.active = amount !== null;
  figure.text = String(amount ?? '');
}
