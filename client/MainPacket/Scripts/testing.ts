import { timers } from '#engine';
import { bootEngine, type Surroundings } from '#engine/testing';
import { install, log } from '#platform';
import { scriptedHttp, scriptedShell } from '#platform/scripted';
import type { EventName } from './Event/EventTable.ts';
import { addListener, removeAllListeners } from './Event/EventWrapper.ts';

const ears: object[] = [];

/** Records the given events with their data. */
export function hear(...names: EventName[]): [name: EventName, data: any][] {
  const heard: [EventName, any][] = [];
  const ear = {};
  ears.push(ear);
  for (const name of names) addListener(name, event => heard.push([event.name, event.getUserData()]), ear);
  return heard;
}

/** Starts a new engine on a simulated phone. Responses of phone and server arrive when the engine's time advances. */
export function bootMain(server: Parameters<typeof scriptedHttp>[0] = () => 'silence', surroundings?: Surroundings) {
  for (const ear of ears.splice(0)) removeAllListeners(ear);
  bootEngine(surroundings);
  const lines: string[] = [];
  const { write } = log;
  log.write = line => {
    lines.push(line);
    write(line);
  };
  const shell = scriptedShell();
  const after = (ms: number, fn: () => void) => {
    const handle = timers.after(ms, fn);
    return () => timers.stop(handle);
  };
  install({ http: scriptedHttp(server), shell: shell.calls, after });
  return { shell, lines };
}
