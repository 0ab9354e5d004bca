/**
 * What the models ask of code that is built on them. That code puts itself here when it loads, as in
 * `services.gate = FishFuncOpen`.
 */
export const services: {
  /** Opens functions by cannon multiple. */
  gate: {
    firstCheckFuncOpen(multiple: number): void;
    funcExist(name: string): boolean;
    getFuncOpen(name: string): boolean;
  };
  /** The session with the room server. */
  session: { getConnected(): boolean };
} = {
  gate: { firstCheckFuncOpen: () => {}, funcExist: () => false, getFuncOpen: () => false },
  session: { getConnected: () => false },
};
