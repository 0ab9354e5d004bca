import { expect, it } from 'vitest';
import { NobilityConfig } from './NobilityConfig.ts';

it('every noble level has its benefits', () => {
  expect(NobilityConfig.getAutoFireTimeByLevel(1)).toBe(-1);
  NobilityConfig.init();
  expect([99, 100, 999999, 1000000].map(NobilityConfig.getLevelByExp)).toEqual([0, 1, 7, 8]);
  expect([0, 1, 8, 9].map(NobilityConfig.getNeedExpByLevel)).toEqual([-1, 100, 1000000, -1]);
  expect([0, 1, 5, 6, 9].map(NobilityConfig.getAutoFireTimeByLevel)).toEqual([-1, 1800, 18000, -1, -1]);
  expect(NobilityConfig.getNobilityInfoByLevel(4).desc?.[1]).toBe('2、自动开炮免费使用300分钟/天');
  expect(NobilityConfig.getNobilityInfoByLevel(5).desc?.[1]).toBe('2、自动开炮永久免费使用');
  // one method counts levels from 0, the other from 1
  expect(NobilityConfig.getNobilityInfoByLevel(0).data).toEqual(['2', '', '+1%', '8000', '', '+5%', '10']);
  expect(NobilityConfig.getNobilitData(3)).toEqual(['5', '', '+3%', '1.5万', '', '+15%', '30']);
  expect(NobilityConfig.getNobilitData(1)).toBe(NobilityConfig.getNobilityInfoByLevel(0).data);
  expect([NobilityConfig.getNobilitData(0), NobilityConfig.getNobilityInfoByLevel(8).desc]).toEqual([undefined, undefined]);
});
