import { ProtocolDef as Id } from '#fish/Net/Socket/ProtocolDef';

/** Features that are not open yet: answers that end the client's waiting and change nothing there. */
export const REFUSALS: Record<number, object> = {
  [Id.MSGID_FISH_GAME_PP_PARTIN]: { result_id: 1 },
  [Id.MSGID_FISH_GAME_LUCKY_CAT]: { result_id: 1 },
  [Id.MSGID_FISH_GAME_THIEF_ELVES]: { result_id: 1 },
};

/** Requests that only a push would answer. */
export const SILENT = [Id.MSGID_FISH_GAME_MA_RIDDLE_END];
