import type { World } from '../world.ts';

/** Path of a Chinese font, for machines without one. */
export const FONT = '/page.ttf';

const STYLE = `
  @font-face { font-family: page; src: url(${FONT}) }
  body { margin: 0; min-height: 100vh; background: linear-gradient(#d8f1ff, #f5fbff 320px) no-repeat #f5fbff; color: #21405c; font: 16px/1.8 "PingFang SC", "Microsoft YaHei", "Noto Sans SC", page, sans-serif }
  main { max-width: 720px; margin: 0 auto; padding: 32px 20px 64px }
  h1 { color: #0b6fb8; font-size: 26px; text-align: center }
  h2 { color: #0b6fb8; font-size: 18px; margin: 28px 0 4px }
  p { margin: 6px 0 }
  form { display: flex; flex-wrap: wrap; gap: 8px; align-items: center; background: #fff; border-radius: 12px; padding: 10px 14px; margin: 10px 0; box-shadow: 0 2px 8px #0b6fb81f }
  form span { flex: 1 1 100%; font-size: 14px }
  input { width: 130px; padding: 6px 8px; border: 1px solid #a9cfe8; border-radius: 8px; font: inherit; font-size: 14px }
  button { padding: 6px 16px; border: 0; border-radius: 99px; background: #ffb52e; color: #5a3200; font: inherit; font-weight: 600; cursor: pointer }`;

/** Returns the HTML of a page. `posted` contains the submitted form. */
export type Page = (world: World, query: URLSearchParams, posted?: URLSearchParams) => string;

/** Escapes a text for HTML. */
export const escaped = (text: string): string => text.replace(/[&<>"']/g, sign => `&#${sign.charCodeAt(0)};`);

/** A click into a page inside the game takes the keys from the game, which then hears of the back key only from here. */
const ON_KEY = "if (event.key === 'Escape') parent.postMessage('tamsu://back', '*')";

export const page = (title: string, body: string) => `<!doctype html>
<html lang="zh-CN" onkeydown="${ON_KEY}"><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>${title}</title><style>${STYLE}</style><main><h1>${title}</h1>${body}</main></html>`;

/** An article with headings and paragraphs. */
const article = (title: string, parts: [string, ...string[]][]) =>
  page(title, parts.map(([heading, ...texts]) => `<h2>${heading}</h2>${texts.map(text => `<p>${text}</p>`).join('')}`).join(''));

const PRIVACY = article('隐私政策', [
  ['我们的态度', '您的信息属于您自己。我们只收集游戏运行所必需的信息，用完即止，不出售、不出租。'],
  [
    '我们会用到什么',
    '设备标识和账号标识：用来认出您、保存您的进度。',
    '手机号或邮箱：仅在您主动绑定时使用，用来登录、找回密码和验证身份。',
    '姓名和身份证号：仅用于实名认证，认证后只保留打码后的内容。',
    '游戏记录：金币、道具、任务进度和订单，用来提供服务、处理您的反馈。',
  ],
  ['如何保护', '密码经过不可逆加密后保存，任何人都看不到原文。登录凭证在您下次登录后立即失效。'],
  ['您的权利', '您可以随时在“用户中心”查看和修改资料，解除邮箱绑定，或通过“设置—意见反馈”要求删除账号。'],
  ['政策更新', '政策有变化时，我们会在您进入游戏时再次征求您的同意。'],
]);

const CONTRACT = article('用户协议', [
  ['欢迎上船', '本协议说明您与我们在游戏中的约定。开始游戏即表示您已阅读并同意以下内容。'],
  ['账号', '请妥善保管账号和密码，不要转借或出售。同一账号同一时间只能在一台设备上游戏。'],
  [
    '虚拟道具',
    '游戏豆、鱼币、贝壳、卡片等仅供在游戏内使用，不能兑换现金，也不能在玩家之间交易。',
    '充值成功后道具即时到账。如未到账，请通过“意见反馈”联系我们核实。',
  ],
  ['友好相处', '请使用文明的昵称，不使用外挂，不利用程序漏洞。违反约定的账号可能被限制或冻结。'],
  ['适度游戏', '合理安排时间，量力消费。未成年人须在监护人陪同下阅读本协议，并遵守防沉迷规定。'],
]);

const CHILDREN = article('儿童隐私保护指引', [
  ['写给监护人', '如果您的孩子未满十四周岁，请与孩子一起阅读本指引，并由您决定是否同意使用本游戏。'],
  ['我们的做法', '我们不会主动向儿童收集额外信息，也不向儿童推送广告。实名认证显示为未成年人时，将自动启用防沉迷限制。'],
  ['您可以做什么', '您可以随时要求查看、更正或删除孩子的信息，通过“设置—意见反馈”联系我们即可。'],
]);

const REAL_NAME = article('实名认证说明', [
  ['为什么需要实名', '根据国家关于防止未成年人沉迷网络游戏的规定，玩家需要使用有效身份信息完成实名认证。'],
  ['体验时长', '未实名的账号每十五天可以体验六十分钟，体验期间不能充值。'],
  ['信息安全', '姓名和身份证号仅用于认证，认证后我们只保留打码后的内容。'],
]);

const GROUP = article('官方玩家群', [
  ['一起出海', '在群里可以约队友、看活动预告，也可以把遇到的问题直接告诉我们。'],
  ['谨防受骗', '官方人员不会向您索要密码或验证码，也不会私下买卖游戏豆。'],
]);

export const PAGES: Record<string, string> = {
  '/privacy-policy.html': PRIVACY,
  '/contract.html': CONTRACT,
  '/privacy-guide-children.html': CHILDREN,
  '/group.html': GROUP,
  '/realnamepolicy': REAL_NAME,
};
