import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';

/** Features that are not open yet: answers that end the client's waiting and change nothing there. */
export const REFUSALS: Record<number, object> = {
  [Id.MSGID_FISH_GAME_PP_PARTIN]: { result_id: 1 },
};
