import type { EnergyList, FragmentList, Synthesis } from '#fish/Net/Web/exchange/types';
import { times, total, trade, wrapTotals } from '../account/money.ts';
import { REASONS } from '../happenings.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { energyFor, FRAGMENTS, METALS } from './metals.ts';

/** Recipes for warheads. `use` is the required amount of the prop `from`. */
const OF_ENERGY = METALS.map(metal => ({ fid: 100 + metal.type, from: 'whe', use: energyFor(metal), makes: metal.key }));
const OF_FRAGMENTS = METALS.map(metal => ({ fid: 200 + metal.type, from: metal.fragment, use: FRAGMENTS, makes: metal.key }));

export const synthesis: Requests = {
  'GET /smallgame/synthesis/warhead/list/v1': request(
    {},
    (_world, { user }): Answer<EnergyList> => ({
      cfg: { whe: { list: OF_ENERGY.map(({ fid, use }) => ({ fid, use })), own: total(user, 'whe') } },
    }),
  ),
  'GET /smallgame/synthesis/warhead/list': request({}, (_world, { user }): Answer<FragmentList> => {
    const rows = OF_FRAGMENTS.map(
      ({ fid, from, use, makes }) => [from, { fid, use, award: { [makes]: 1 }, own: total(user, from) }] as const,
    );
    return { cfg: Object.fromEntries(rows) };
  }),
  'POST /smallgame/synthesis/warhead/makeup': request(
    { fid: 'int', num: 'int' },
    (world, { user }, { fid, num }): Answer<Synthesis> => {
      const recipe = [...OF_ENERGY, ...OF_FRAGMENTS].find(one => one.fid === fid);
      if (!recipe || num < 1) return refuse(1, '无法合成该弹头');
      const { from, use, makes } = recipe;
      const left = trade(world, user, REASONS.synthesis, times({ [from]: use }, num), { [makes]: num });
      if (!left) return refuse(2, from === 'whe' ? '弹头能量不足' : '弹头碎片不足');
      return { consume: wrapTotals({ [from]: left[from]! }), award: wrapTotals({ [makes]: left[makes]! }) };
    },
  ),
};
