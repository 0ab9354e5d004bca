export * from './BaseEnums.ts';
export * from './BaseRecords.ts';

/** Response codes of the web server, and codes for errors in the client. */
export const E_NETWORK_CLOSE = -11;
export const E_NETWORK_TIMEOUT = -10;
export const E_FROZEN_ID = -100;
export const E_NOLOGINNED = -101;
export const E_EXCEPTION = -102;
export const E_BADURL = -103;
export const E_BADREDIS = -104;
export const E_FROZEN_DEVICE = -105;
export const E_ROOM_CLOSED = -106;
export const E_MOBILE_LOCKED = -107;
export const E_EMAIL_LOCKED = -108;

export const E_S_NETWORK_TIMEOUT = '哎呀，网络实在太差啦，多试几次吧！';
export const E_S_DOWNLOAD_FAILED = '资源下载失败，请检查您的网络后重新启动游戏';
export const E_S_FROZEN_ID = '您的账号存在作弊等违规操作已被冻结！';
export const E_S_NOLOGINNED = '您离开的太久啦，重新登录一下吧！';
export const E_S_EXCEPTION = '奇怪的错误发生了，快快通知工作人员帮你解决吧！';
export const E_S_BAD_URL = '这是一个无效的请求，快快通知工作人员帮你解决吧！';
export const E_S_FROZEN_DEVICE = '您的设备存在违规行为已被冻结！';

/** Website with the legal pages. If this is empty, they are on the host of the page. */
const LEGAL_SITE = '';
export const E_S_PRIVATE_URL = `${LEGAL_SITE}/privacy-policy.html`;
export const E_S_AGREEMENT_URL = `${LEGAL_SITE}/contract.html`;
export const E_S_MINOR_PRIVATE_URL = `${LEGAL_SITE}/privacy-guide-children.html`;
export const E_S_REALNAME_POLICY_URL = `${LEGAL_SITE}/realnamepolicy`;
