/** The request never reaches its rule. */
export const BEFORE = ['status', 'empty', 'text', 'refuse', 'code'] as const;
/** The rule has run, and its answer comes late, not at all, or as a text that nobody can read. */
export const AFTER = ['slow', 'lost', 'garbled'] as const;
export const FAULTS = [...BEFORE, ...AFTER];

/** A failure that a developer ordered for one path. */
export interface Fault {
  kind: (typeof FAULTS)[number];
  /** Delay in ms, HTTP status or answer code. */
  value: number;
  /** Number of answers that the failure still spoils. */
  times: number;
}

export interface Faults {
  paths: Map<string, Fault>;
  /** Time until which no connection is taken and nobody can log in. */
  blockedUntil: number;
  /** Time until which the sockets stay open and silent. */
  mutedUntil: number;
}

export const createFaults = (): Faults => ({ paths: new Map(), blockedUntil: 0, mutedUntil: 0 });

export function takeFault({ paths }: Faults, path: string): Fault | undefined {
  const fault = paths.get(path);
  if (fault && --fault.times <= 0) paths.delete(path);
  return fault;
}
