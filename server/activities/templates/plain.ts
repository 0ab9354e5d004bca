/*
 * Serves a single notice or poster. The content is sent as a JSON string inside the reply, and the
 * message type tells the client which of the two forms to expect. Marking it as read stores
 * nothing here.
 */
import { ENUM_LUA_ACTIVE_TYPE, ENUM_MESSAGE } from '#fish/Core/Def/activity';
import type { NoticeContent, PageText, PictureContent } from '#fish/Net/Web/activities/types';
import type { InLink } from '#fish/Net/Web/types';
import { dayName } from '../../dates.ts';
import type { Row, Template, Visit } from '../activity.ts';
import { about, pictureOf } from '../visits.ts';

/** A text or a poster. */
export interface PlainRow extends Row<'plain'> {
  shows: { notice: Pick<NoticeContent, 'title' | 'head' | 'body'> } | { poster: string; link?: InLink };
}

export const messageType = ({ shows }: PlainRow): ENUM_MESSAGE =>
  'notice' in shows ? ENUM_MESSAGE.MESSAGE_CUSTOM : ENUM_MESSAGE.PICTURE;

/**
 * The notice is dated by the start of the activity, not by the day of reading. A poster without a
 * link has no `extra`, as JSON leaves out undefined values.
 */
const contentOf = ({ world, row: { shows }, start }: Visit<PlainRow>): NoticeContent | PictureContent =>
  'notice' in shows
    ? { ...shows.notice, from: 'WexoKapro 团队', date: dayName(start) }
    : { url: pictureOf(world, shows.poster), extra: shows.link };

export const plain: Template<PlainRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.UNKNOWN,
  requests: {
    'GET /smallgame/activity/info': about(
      'plain',
      {},
      (visit): PageText => ({
        data: { id: visit.row.id, type: messageType(visit.row), content: JSON.stringify(contentOf(visit)) },
      }),
    ),
    'POST /smallgame/activity/read': about('plain', {}, () => ({})),
  },
};
