/*
 * Plays one clip of 3.6 seconds as soon as it loads: a band opens, a fish and a word come in from
 * opposite sides, and everything fades. The sprites start without frames and are collected in
 * lists of SpecialFishComing.
 */
import { Clips, Sprite } from '#engine';
import { SpecialFishComing } from '#fish/View/Game/Binggo/SpecialFishComing';

/** Opacity of the band, so that shots, fish and wins stay visible behind it. */
const CLEAR = 215;

/** Announces a special fish, which swims through the band with its name. */
export default () => {
  const banner = new SpecialFishComing();
  // Runs twice, for the word and for its bright copy, so wordArr has two sprites that need the
  // same picture. The void drops the number that push returns.
  const word = (s: Sprite): void => void banner.wordArr.push(s);
  const fish = (s: Sprite): void => void banner.fishIconArr.push(s);
  // Each track is named after the node it moves. The last key, at 3.55, must stay within the
  // clip's 162 / 45 = 3.6 seconds, or the band would not close fully.
  const tracks = {
    band: [
      { at: 0, opacity: 0, scaleY: 0 },
      { at: 0.15, opacity: CLEAR, scaleY: 1.12 },
      { at: 0.24, scaleY: 1 },
      { at: 3.3, opacity: CLEAR, scaleY: 1 },
      { at: 3.55, opacity: 0, scaleY: 0 },
    ],
    leader: [
      { at: 0.1, x: -260, opacity: 0 },
      { at: 0.5, x: -140, opacity: 255 },
      { at: 0.62, x: -150 },
      { at: 3.1, x: -140, opacity: 255 },
      { at: 3.45, x: 200, opacity: 0 },
    ],
    word: [
      { at: 0.3, x: 200, opacity: 0 },
      { at: 0.4, opacity: 255 },
      { at: 0.62, x: 50 },
      { at: 0.74, x: 60 },
      { at: 3.1, x: 54, opacity: 255 },
      { at: 3.35, opacity: 0 },
    ],
    // a brighter copy of the word flashes once
    shine: [
      { at: 0.8, opacity: 0, scaleX: 1, scaleY: 1 },
      { at: 0.9, opacity: 200 },
      { at: 1.3, opacity: 0, scaleX: 1.25, scaleY: 1.25 },
    ],
  };
  // The nodes start with opacity 0, like their first keys, so nothing shows before its turn.
  return (
    <Clips name="prefab_fish_coming" clips={{ come: { rate: 45, length: 162, tracks } }} playOnLoad components={[banner]}>
      <Sprite name="band" frame="kit/award_band" width={460} height={114} opacity={0} />
      <node name="word" scale={0.68} opacity={0}>
        <Sprite frame={null} ref={word} />
        <Sprite name="shine" frame={null} blend="add" opacity={0} ref={word} />
      </node>
      <Sprite name="leader" frame={null} width={124} height={124} opacity={0} ref={fish} />
    </Clips>
  );
};
