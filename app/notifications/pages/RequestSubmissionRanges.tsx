import { DozaraText, PageScroll } from 'app/kit';
import type { NotificationCenterItem } from '../types';
import { NoticeText, sentence } from './NoticeText';
import { noticePage } from './noticePage';

/** Tells for which days requests can be sent in, and until when. */
export const RequestSubmissionRanges = noticePage(
  ({ notice }: { notice: NotificationCenterItem }) => (
    <PageScroll>
      <NoticeText notice={notice}>
        <DozaraText {...sentence}>{notice.Body}</DozaraText>
      </NoticeText>
    </PageScroll>
  ),
  'RequestSubmissionRanges:Back',
);
