import { DozaraText } from 'app/kit';
import { ScrollView } from 'react-native';
import type { NotificationCenterItem } from '../types';
import { NoticeText, sentence } from './NoticeText';
import { noticePage } from './noticePage';

/** Tells for which days requests can be sent in, and until when. */
export const RequestSubmissionRanges = noticePage(
  ({ notice }: { notice: NotificationCenterItem }) => (
    <ScrollView>
      <NoticeText notice={notice}>
        <DozaraText {...sentence}>{notice.Body}</DozaraText>
      </NoticeText>
    </ScrollView>
  ),
  'RequestSubmissionRanges:Back',
);
