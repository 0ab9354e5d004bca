import type { Heard } from '../wire.ts';

/** Failures of the line, in the form of answers. After each of them the server may have done what was asked. */
export const UNANSWERED = {
  unreadable: { code: -10, reason: '奇怪的错误发生了' },
  late: { code: -20, reason: '请求超时, 请检查网络重试' },
  lost: { code: -30, reason: '网络连接错误, 请切换网络重试' },
};

const codes = Object.values(UNANSWERED).map(({ code }) => code);

/** The line failed; otherwise the server has spoken, be it to refuse. */
export const isUnanswered = ({ code }: Heard): boolean => codes.includes(code);
