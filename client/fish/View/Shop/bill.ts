import type { Label } from '#engine';

/** Writes a line of a bill; one without an amount is left out. */
export function bill(figure: Label, amount: number | string | null): void {
  figure.node.parent!.active = amount !== null;
  figure.text = String(amount ?? '');
}
