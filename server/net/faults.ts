/** Errors that prevent a request from being processed. */
export const BEFORE = ['status', 'empty', 'text', 'refuse', 'code'] as const;
/** Errors after a request was processed: the response is late, lost or unreadable. */
export const AFTER = ['slow', 'lost', 'garbled'] as const;
export const FAULTS = [...BEFORE, ...AFTER];

/** An error that a developer command has set for a path. */
export interface Fault {
  kind: (typeof FAULTS)[number];
  /** Delay in ms, HTTP status or error code. */
  value: number;
  /** Number of requests that will still fail. */
  times: number;
}

export interface Faults {
  paths: Map<string, Fault>;
  /** Until this time, no connections and logins are possible. */
  blockedUntil: number;
  /** Until this time, the server sends no messages, but keeps connections open. */
  mutedUntil: number;
}

export const createFaults = (): Faults => ({ paths: new Map(), blockedUntil: 0, mutedUntil: 0 });

export function takeFault({ paths }: Faults, path: string): Fault | undefined {
  const fault = paths.get(path);
  if (fault && --fault.times <= 0) paths.delete(path);
  return fault;
}
