/*
 * Asks the cloud for the sign-in records of the account and lists them as cards, marking the one
 * of this phone. The state of the request goes to `AnswerArea`, whose retry asks again through
 * `reload`.
 */
import { FlatList, StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { useAnswer } from '../../components/loading/useAnswer';
import { space } from '../../config/look';
import { PhoneInfo } from '../../native/phoneInfo';
import { BottomSafeMargin } from '../../native/screen/screen';
import { LoginRecordCard } from './LoginRecordCard';

/** Where one's own account is signed in. */
export default function AccountLoginRecord() {
  // `result` may be missing, for which the empty list stands in, so the lines below can count and
  // filter.
  const { status, reason, result = [], reload } = useAnswer('loginRecord', {});
  // With records of phones A, B, A on phone A, the filter below keeps the first A and B and drops
  // the last A.
  const isOwn = ({ phoneId }: (typeof result)[number]) => phoneId === PhoneInfo.getPhoneId();
  return (
    <Page title="登录设备管理">
      <AnswerArea status={status} reason={reason} isEmpty={!result.length} onRetry={reload}>
        <FlatList
          // The cloud lists this phone first; its older records are left out.
          data={result.filter((record, place) => place === 0 || !isOwn(record))}
          renderItem={({ item }) => <LoginRecordCard record={item} isOwn={isOwn(item)} />}
          initialNumToRender={10}
          contentContainerStyle={styles.list}
        />
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  list: {
    gap: space.row,
    padding: space.page,
    paddingTop: space.group,
    paddingBottom: BottomSafeMargin + 10,
  },
});
