import { contains, type Node, type TouchEvent } from '#engine';

/** Whether a touch on the sea closes this panel. A finger that was already firing when the panel opened doesn't. */
export const closesPanel = (panel: Node, openedAt: number, { point, startTime }: TouchEvent): boolean =>
  startTime > openedAt && !contains(panel.worldBox(), point);
