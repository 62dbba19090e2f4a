/*
 * Lists the exchanges with a smart speaker, page by page. `useCloudList` asks for the pages and
 * keeps the rows, `ListView` draws them along with the loading and empty states, and `Talk` draws
 * one exchange as two chat bubbles.
 */
import { StyleSheet, View } from 'react-native';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { Avatar } from '../../../components/Avatar';
import { ItemSkeleton } from '../../../components/cards/ItemCard';
import { ListView } from '../../../components/list/ListView';
import { useCloudList } from '../../../components/list/useCloudList';
import { ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import type { SpeakerControlRecord } from '../../../contract/voice/smartSpeaker';
import { useParams } from '../../../navigation/useNavigation';
import { useTheme, useUserInfo } from '../../../store/hooks';

/** What was said to a smart speaker, and what it answered. */
export default function SmartVoiceBoxLog() {
  // The picture comes with the route, so this page does not have to load the speaker for it.
  const { deviceId = '', boxIcon } = useParams<'SmartVoiceBoxLog'>();
  // The hook supplies `pageNum`, and ten records are requested at a time.
  const list = useCloudList('boxControlRecord', (pageNum) => ({ deviceId, pageNum, pageSize: 10 }), {
    // The defaults turn an answer without page info or without a list into a page with no rows,
    // where reading it directly would throw. The inner `list` is the array of records and hides
    // the outer one.
    read: ({ outPageInfo: { list = [], pages } = {} } = {}) => ({ rows: list, pages }),
  });
  return (
    <Page title="控制记录">
      <ListView
        list={list}
        gap={20}
        row={(talk) => <Talk {...talk} boxIcon={boxIcon} />}
        skeleton={<ItemSkeleton columns={1} height={110} picture={36} />}
        skeletons={5}
        empty={<ListNoContent picture="noRecord" text="暂无控制记录" />}
      />
    </Page>
  );
}

/**
 * The words said stand on the right and the speaker's answer on the left, under a shared time. The
 * record's fields arrive spread as props, with the picture of the speaker added to them.
 */
function Talk({ createTime, sender, responder, boxIcon }: SpeakerControlRecord & { boxIcon?: string }) {
  const { colors, tones } = useTheme();
  // The picture beside the spoken words is that of the signed-in user, whichever person in the
  // home was talking, as it is not taken from the record.
  const { photo } = useUserInfo();
  return (
    <View style={styles.talk}>
      <Text kind="caption" center color={tones.second}>
        {createTime}
      </Text>
      <View style={[styles.line, styles.right]}>
        <View style={[styles.bubble, styles.said, { backgroundColor: colors.newBtnBlueBg }]}>
          <Text color={colors.white}>{sender}</Text>
        </View>
        <Avatar uri={photo} size={36} />
      </View>
      <View style={styles.line}>
        <ItemPicture uri={boxIcon} size={36} />
        <View style={[styles.bubble, styles.answered, { backgroundColor: colors.themeBg }, tones.card]}>
          <Text>{responder}</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  talk: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  right: { justifyContent: 'flex-end' },
  bubble: { maxWidth: '60%', borderRadius: 18, paddingHorizontal: 14, paddingVertical: 9 },
  // The sharper corner of a bubble points to its speaker.
  said: { borderTopRightRadius: 4 },
  answered: { borderTopLeftRadius: 4 },
});
