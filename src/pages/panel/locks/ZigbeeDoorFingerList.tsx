/*
 * Lists the names that the lock page passes as route parameters; it loads nothing itself, so the
 * list stays as it was on opening.
 */
import { StyleSheet } from 'react-native';
import { RowView, Rows } from '../../../components/form/Rows';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { useParams } from '../../../navigation/useNavigation';

/** The people whose fingerprints open a lock. */
export default function ZigbeeDoorFingerList() {
  // Without a list the page is empty. Names may repeat, so rows are keyed by position.
  const { title, fingerList = [] } = useParams<'ZigbeeDoorFingerList'>();
  return (
    <Page backTitle={title} hiddenBorder scroll>
      <Rows>
        {fingerList.map((finger, index) => (
          <RowView key={index}>
            <Text kind="row" style={styles.name}>
              {finger}
            </Text>
          </RowView>
        ))}
      </Rows>
    </Page>
  );
}

const styles = StyleSheet.create({ name: { flex: 1, paddingVertical: 12 } });
