import { now } from '#engine';
import { after } from '#engine/testing';
import { surroundings } from '#platform/surroundings';
import type { Chance } from './chance.ts';

/** The phone's connection. Messages take time, and when the connection is lost, everything on its way is lost, too. */
export function networkOf({ random }: Chance) {
  const { http, socket } = surroundings;
  /** Functions that end all open requests and socket connections, as if the connection was lost. */
  const requests = new Set<() => void>();
  const lines = new Set<() => void>();
  let awayUntil = 0;
  /** Maximum time in ms that a message takes in one direction. */
  let most = 0;

  /** Web responses can arrive in another order. */
  surroundings.http = (request, answer, failed) => {
    let stopLate = (): void => {};
    const settle = (tell: () => void): void => {
      if (requests.delete(lose)) tell();
    };
    const stop = (): void => {
      stopServer();
      stopLate();
    };
    const lose = (): void =>
      settle(() => {
        stop();
        failed();
      });
    if (now() < awayUntil) {
      failed();
      return () => {};
    }
    requests.add(lose);
    const stopServer = http(
      request,
      (...reply) => {
        stopLate = after((random() + random()) * most, () => settle(() => answer(...reply)));
      },
      () => settle(failed),
    );
    return () => settle(stop);
  };

  /** Socket messages always arrive in their order. */
  surroundings.socket = (address, events) => {
    const refuse = (): void => {
      events.error();
      events.close();
    };
    if (now() < awayUntil) {
      after(0, refuse);
      return { send() {}, close() {} };
    }
    const queue = () => {
      let last = 0;
      return (arrive: () => void): void => {
        last = Math.max(last, now() + random() * most);
        after(last - now(), () => lines.has(lose) && arrive());
      };
    };
    const [there, back] = [queue(), queue()];
    const end = (): void => {
      lines.delete(lose);
      line.close();
    };
    const lose = (): void => {
      end();
      refuse();
    };
    lines.add(lose);
    const line = socket(address, {
      open: () => back(events.open),
      message: text => back(() => events.message(text)),
      close: () => back(events.close),
      error: () => back(events.error),
    });
    return { send: text => there(() => line.send(text)), close: end };
  };

  return {
    /** Whether all web requests have been answered. */
    isQuiet: (): boolean => !requests.size,
    lag(ms: number): void {
      most = ms;
    },
    /** Loses the connection for some seconds. */
    lose(seconds: number): void {
      awayUntil = Math.max(awayUntil, now() + seconds * 1000);
      for (const lose of [...requests, ...lines]) lose();
    },
    mend(): void {
      awayUntil = 0;
    },
  };
}
export type Network = ReturnType<typeof networkOf>;
