import { call, type Node, random, sequence, wait } from '#engine';
import type { FishRow } from '../../../Config/rows.ts';
import { GameFishSpeakTip } from './GameFishSpeakTip.ts';

const percent = (): number => Math.floor(random() * 100);
/** Converts a share to a whole percentage. It has to be rounded, because 100 * 0.29 is a little less than 29. */
const inPercent = (share: number): number => Math.round(share * 100);

function pickLine(lines: NonNullable<FishRow['sptexts']>): string {
  const roll = percent();
  let sum = 0;
  for (const [text, weight] of lines) {
    sum += inPercent(weight);
    if (sum >= roll) return text;
  }
  return lines[0]?.[0] ?? '';
}

/** Sometimes shows a text in the speech bubble of a fish. */
export function mayTalk(bubble: Node, { spconfig, sptexts }: FishRow): void {
  if (!spconfig || !sptexts) return;
  const [, chance, seconds] = spconfig;
  const talks = percent() <= inPercent(chance);
  bubble.active = talks;
  if (!talks) return;
  bubble.stopAll();
  bubble.get(GameFishSpeakTip)?.setSpeakString(pickLine(sptexts));
  bubble.run(
    sequence(
      wait(seconds),
      call(() => {
        bubble.active = false;
      }),
    ),
  );
}
