import { turret } from './has.ts';
import { meetTroubles } from './troubles.ts';

meetTroubles([
  { taps: 'shop > 游戏豆 > 6万游戏豆', path: '/app/pay/xiaomi/get-order' },
  // if the response to a delivery is lost, there is no announcement, but the balance must be right
  { taps: 'shop > 游戏豆 > 6万游戏豆', path: '/app/pay/deliver', reads: true },
  { taps: 'shop > 贝 壳 > 20贝壳 > 兑换', path: '/smallgame/buyconchbybean' },
  { taps: 'shop > 贝 壳 > 首购送60贝壳 > buy', path: '/smallgame/buyconch' },
  { taps: 'shop > 道 具 > 10张瞄准卡 > buy', path: '/smallgame/buyprop' },
  { taps: 'shop > 铜鱼竿礼包 > buy', path: '/smallgame/buygift' },
  { taps: 'shop > 炮 台 > 自由之翼(7天) > buy', path: '/smallgame/buybattery' },
  { taps: 'shop > 炮 台 > 自由之翼(7天) > buy > 立即使用', path: '/smallgame/consumepack' },
  { taps: '@20/2/11 > 100 > 确定', path: '/smallgame/gift/purchase' },
  { taps: '@20/1/12 > urlButton > 确定', path: '/smallgame/gift/purchase' },
  { taps: '@20/3/13 > 600 > 确定', path: '/smallgame/gift/purchase', ready: turret(50) },
  { taps: 'dailyGift > 600 > 确定', path: '/smallgame/gift/purchase' },
  { taps: 'monthCard > buy > 确定', path: '/smallgame/gift/purchase' },
  { taps: 'monthCard > 领取奖励', path: '/smallgame/gift/claim', ready: ({ dev }) => dev('month-card') },
  { taps: '兑换 > 瞄准卡x2 > buyBtn', path: '/smallgame/exchangeobj/v1' },
  { taps: '兑换 > 游 戏 豆 > 1万游戏豆 > buyBtn', path: '/smallgame/exchangeobj/v1' },
  { taps: '兑换 > 话 费 > 5元话费 > buyBtn', path: '/smallgame/exchangeobj/v1' },
  { taps: '兑换 > 生活用品 > 珊瑚晴雨伞 > buyBtn', path: '/smallgame/exchangeobj/v1' },
]);
