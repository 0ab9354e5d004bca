import { Circle, type Node, resources, Sprite, Wave } from '#engine';
import { FISH } from '#fish/Core/AppDef';
import { FishEntity } from '#fish/FishEntity';
import { Entrance } from '#fish/View/Game/Fish/Entrance';
import { LARGE } from '#fish/View/Game/Fish/flash';
import { GameFishSpeakTip } from '#fish/View/Game/Fish/GameFishSpeakTip';
import { Body } from '#kit';
import rows from '../../common/dataVORN/fish.json';
import shapes from '../../common/dataVORN/fishtype.json';
import { standsUpright } from './fishArt.ts';
import { type Star, starOf } from './stars.ts';

/** Box of golden fish, with space for a crown. Positions in the fish table are relative to its corner. */
const GOLDEN_BOX = [500, 443.34];
/** Size of the bubble, large enough for every fish that can be in it. */
const BUBBLE_SIZE = 363;
/** Offset and scale that put the crown on the fish's head. */
const ON_HEAD = { x: 32.5, y: 94, size: 2 / 3 };
const SHADOW = 0x06204a;
const BOSSES = [FISH.OCTOPUS_CAPTAIN, FISH.MERMAID, FISH.DRAGON, FISH.GALLEON];

/** Groups of fish on a ring, with the position of each fish. */
const GROUPS: Record<number, { size: number; places: [x: number, y: number][] }> = {
  [FISH.TRIO]: {
    size: 68,
    places: [
      [0, 34],
      [-32, -20],
      [32, -20],
    ],
  },
  [FISH.QUARTET]: {
    size: 62,
    places: [
      [-27, 26],
      [27, 26],
      [-27, -26],
      [27, -26],
    ],
  },
};

const pictureOf = (art: number): string => (art in GROUPS || art === FISH.KING ? `fish/disc_${art}` : `fish/${art}`);

type Row = { res: number; spconfig?: number[] };
const table = Object.entries(rows as unknown as Record<string, Row>);
const circles = shapes as unknown as Record<string, { box?: [number, number, number][] }>;
/** Discs, crowns and bubbles, which surround other fish. They are hit in a circle with this part of their size as radius. */
const ROUND: Record<number, number> = {
  [FISH.TRIO]: 0.49,
  [FISH.QUARTET]: 0.49,
  [FISH.KING]: 0.48,
  [FISH.CROWN]: 0.4,
  [FISH.BUBBLE]: 0.42,
};

export function collidersOf(art: number, width: number, height: number): Circle[] {
  if (art in ROUND) return [Object.assign(new Circle(), { radius: ROUND[art] * width })];
  const type = table.find(([, row]) => row.res === art)?.[0];
  if (!type) return [];
  return (circles[type]?.box ?? []).map(([x, y, radius]) =>
    Object.assign(new Circle(), { offsetX: x - width / 2, offsetY: y - height / 2, radius }),
  );
}

const speaks = (art: number): boolean => table.some(([, row]) => row.res === art && row.spconfig);

export const Speech = ({ y, ref }: { y: number; ref: (node: Node) => void }) => {
  const tip = new GameFishSpeakTip();
  return (
    <node name="prefab_fish_speak" active={false} components={[tip]} ref={ref} z={2}>
      <node ref={n => (tip.all = n)}>
        <Sprite frame="room/speech" y={y} width={200} height={50} ref={s => (tip.bubble = s.node)} />
        <Sprite frame="room/speech_tail" x={-24} y={y - 33} />
        <Body text="" y={y} size={20} ref={l => (tip.txt = l)} />
      </node>
    </node>
  );
};

/** One side of a fish that must not be mirrored, because there is text on it. */
const Face = ({ art, left, ref }: { art: number; left: boolean; ref: (node: Node) => void }) => {
  const face = new FishEntity();
  const { width, height } = resources.frame(pictureOf(art))!;
  return (
    <node width={width} height={height} active={!left} components={[face, ...collidersOf(art, width, height)]} ref={ref}>
      <Wave frame={pictureOf(art)} scaleX={left ? -1 : 1} ref={w => (face.fishNode = w.node)} />
    </node>
  );
};

/** Announces a boss: the sea gets dark, and a shadow swims by. */
const Omen = ({ star, of }: { star: Star; of: FishEntity }) => {
  const entrance = (of.entrance = new Entrance());
  return (
    <node name="omen" active={false} components={[entrance]}>
      <Sprite frame="kit/night" opacity={0} ref={s => (entrance.gloom = s.node)} />
      <Wave
        rig={star.shadow}
        frame={star.sheet}
        rate={star.rate * 1.6}
        color={0x08122c}
        opacity={0}
        ref={w => (entrance.shade = w.node)}
      />
    </node>
  );
};

/** Three positions on the body for ice crystals. */
const behindHead = ({ hits }: Star): Star['hits'] => [...hits].sort(([a], [b]) => b - a).slice(1, 4);

/** An animal with moving limbs. */
function animal(art: number, star: Star): Node {
  const fish = new FishEntity();
  const { sheet, rig, shadow, rate, span } = star;
  const [width, height] = art > 500 && art < 510 ? GOLDEN_BOX : [star.box, star.box];
  const body = <Wave name="body" rig={rig} frame={sheet} rate={rate} {...span} />;
  const hits = [...star.hits, ...star.fins].map(([x, y, radius]) =>
    Object.assign(new Circle(), { offsetX: x, offsetY: -y, radius, follows: body }),
  );
  fish.fishNode = body;
  if (standsUpright(art)) fish.upright.push(body);
  const ice =
    span.width > LARGE ? (
      <node name="ice" active={false}>
        {behindHead(star).map(([x, y, radius], i) => (
          <Sprite
            frame="fx/crystals"
            x={x}
            y={-y + (i % 2 ? -0.8 : 0.7) * radius}
            scale={0.3 + radius / 240}
            scaleY={i % 2 ? -1 : 1}
          />
        ))}
      </node>
    ) : (
      <Sprite
        name="ice"
        frame="fx/ice"
        active={false}
        width={span.width * 1.2}
        height={span.height + Math.min(60, span.width / 3)}
      />
    );
  body.add((fish.frezenNode = ice));
  return (
    <node name={`fish${art}`} width={width} height={height} components={[fish, ...hits]}>
      <Wave
        name="shadow"
        rig={shadow}
        frame={sheet}
        rate={rate}
        width={span.height}
        height={span.height}
        color={SHADOW}
        opacity={60}
        ref={w => (fish.fishShadow = w.node)}
      />
      {body}
      {BOSSES.includes(art) && <Omen star={star} of={fish} />}
      {speaks(art) && <Speech y={span.height / 2 + 36} ref={n => (fish.speakNode = n)} />}
    </node>
  );
}

/** A fish that is only one picture, such as a badge or a bubble. */
function picture(art: number): Node {
  const fish = new FishEntity();
  const frame = resources.frame(pictureOf(art))!;
  const { size: part = 1, ...place } = art === FISH.CROWN ? ON_HEAD : {};
  const size = art === FISH.BUBBLE ? BUBBLE_SIZE : frame.width * part;
  const places = GROUPS[art]?.places ?? [];
  const twoFaced = art === FISH.TICKET;
  const motion = twoFaced ? 'swim' : 'still';
  const hits = twoFaced ? [] : collidersOf(art, size, size);
  return (
    <node name={`fish${art}`} width={size} height={size} components={[fish, ...hits]}>
      <Wave name="shadow" frame={frame} motion={motion} color={SHADOW} opacity={76} ref={w => (fish.fishShadow = w.node)} />
      {twoFaced ? (
        [false, true].map(left => <Face art={art} left={left} ref={n => fish.fishList.push(n)} />)
      ) : (
        <Wave
          name="body"
          {...place}
          frame={frame}
          width={size}
          height={size}
          motion={motion}
          ref={w => {
            fish.fishNode = w.node;
            for (const circle of hits) circle.follows = w.node;
            if (standsUpright(art)) fish.upright.push(w.node);
          }}
        >
          {places.map(([x, y]) => (
            <node x={x} y={y} width={GROUPS[art].size} height={GROUPS[art].size} ref={n => fish.posNode.push(n)} />
          ))}
        </Wave>
      )}
      <Sprite
        name="ice"
        {...place}
        frame="fx/ice"
        active={false}
        width={size * 1.05}
        height={size * 0.95}
        z={1}
        ref={s => (fish.frezenNode = s.node)}
      />
      {speaks(art) && <Speech y={size * 0.42 + 40} ref={n => (fish.speakNode = n)} />}
    </node>
  );
}

/** A fish by its art id, with its shadow, ice and speech bubble. */
export default (art: number): Node => {
  const star = starOf(art);
  return star ? animal(art, star) : picture(art);
};
