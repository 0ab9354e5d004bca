/*
 * Sends a `WebCommand` over HTTP and hands it exactly one kind of input, a JSON text, however the
 * request ends. Parameters go into the address for GET and into the body for POST, encoded in both
 * cases. Responses are decoded, and failures are replaced by a prepared text, before both reach
 * the command through `finish`. `init` must set the address before the first request.
 */
import { http, log, withoutQuery } from '#platform';
import { ENUM_LOADING_TYPE } from '../../Core/BaseDef.ts';
import { BaseEvent } from '../../Core/BaseEvent.ts';
import { dispatchEvent } from '../../Event/EventWrapper.ts';
import { EncodeDecodeUtil } from '../../Util/EncodeDecodeUtil.ts';
import { JsonUtil } from '../../Util/JsonUtil.ts';
import { UNANSWERED } from './unanswered.ts';
import type { WebCommand } from './WebCommand.ts';

/** Milliseconds until a request fails without a response. */
const TIMEOUT = 5000;

/**
 * Kept as JSON text because `onRespond` parses what it gets, so failures take the same route as
 * responses.
 */
const FAILED = {
  status: JsonUtil.stringify(UNANSWERED.unreadable),
  timeout: JsonUtil.stringify(UNANSWERED.late),
  network: JsonUtil.stringify(UNANSWERED.lost),
};

/** Sends requests to one server. */
export class WebProxy {
  rootUrl = '';
  regexCookie: RegExp | null = null;
  needCookie = false;

  init(rootUrl: string, regexCookie: RegExp, needCookie = false): void {
    this.rootUrl = rootUrl;
    this.regexCookie = regexCookie;
    this.needCookie = needCookie;
  }

  get(command: WebCommand, loading?: ENUM_LOADING_TYPE): void {
    this.send('GET', command, loading);
  }
  post(command: WebCommand, loading?: ENUM_LOADING_TYPE): void {
    this.send('POST', command, loading);
  }

  private send(method: 'GET' | 'POST', command: WebCommand, loading = ENUM_LOADING_TYPE.loading_normal): void {
    const silent = loading === ENUM_LOADING_TYPE.loading_none;
    const variables = command.getVariables();
    const path = command.getActionURI();
    const data = variables.toURLEncodedString();
    // A GET of '/a' with userid 7 ends in '/a?userid=7'. A POST keeps the path as it is, including
    // a query that the caller put there.
    const url = this.rootUrl + path + (method === 'GET' && data ? `?${data}` : '');
    // Hides the waiting layer before the callback runs; the other way round, the hide would follow
    // the show of a request sent by that callback.
    const finish = (text: string): void => {
      if (!silent) dispatchEvent(BaseEvent.NTF_WAITING_HIDE);
      command.onRespond(text);
    };

    // The log gets paths and parameter names but no values, since these can be passwords or
    // sessions.
    log(`WebProxy::send >>> URL=${this.rootUrl}${withoutQuery(path)}`);
    log(`WebProxy::send >>> Method=${method}`);
    log(`WebProxy::send >>> Data=${variables.names().join()}`);
    http.request(
      {
        method,
        url: EncodeDecodeUtil.getCustomEncodedUrl(url),
        headers: { 'Content-type': 'application/x-www-form-urlencoded;charset=UTF-8', ...command.getHearders() },
        body: method === 'POST' ? EncodeDecodeUtil.getRot47Encode(data) : undefined,
        timeout: TIMEOUT,
      },
      {
        completed(status, text) {
          const succeeded = status === 200;
          log(`WebProxy::onHttpResponse >>> ActionURI: ${withoutQuery(path)}`);
          log(`WebProxy::onHttpResponse >>> StatusCode: ${status}`);
          log(`WebProxy::onHttpResponse >>> IsSucceed: ${succeeded}`);
          if (!succeeded) log(`WebProxy::onHttpResponse >>> Data: ${FAILED.status}`);
          // Encoding with ROT47 a second time restores the text. `FAILED.status` is already plain
          // and must skip this.
          finish(succeeded ? EncodeDecodeUtil.getRot47Encode(text) : FAILED.status);
        },
        timedOut: () => finish(FAILED.timeout),
        error: () => finish(FAILED.network),
      },
    );
    // Relies on the callbacks running after `http.request` has returned, or else the hide would
    // precede this show.
    if (!silent) dispatchEvent(BaseEvent.NTF_WAITING_SHOW, loading);
  }
}
