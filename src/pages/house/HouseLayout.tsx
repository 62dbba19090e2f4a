/*
 * Lists the wiring pictures of one house, opens them in a viewer, and adds or deletes them. The
 * cloud's answer is the one source of the list: after an upload or a deletion the screen asks
 * again instead of editing its own copy. Both actions stop at a refusal, so the success message
 * appears only after the cloud has agreed.
 */
import { Image, ScrollView, StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { closeRow, SwipeRow } from '../../components/cards/SwipeRow';
import { choosePicture, pictureConsent } from '../../components/ask/choosePicture';
import { FOOT_ROOM, FootButton } from '../../components/FootButton';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { showPictures } from '../../components/ask/pictureViewer';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import { Toast } from '../../utils/overlays';
import { sendPicture } from './sendPicture';

/** The pictures that show how the house is wired. */
export default function HouseLayout() {
  const { id = '' } = useParams<'HouseLayout'>();
  // The empty list stands in until there is an answer, so the lines below need no check.
  const { status, reason, result = [], reload } = useAnswer('houseLayout', { id });
  // An entry without `schematic` is of no use here: that address is the row's key, the picture to
  // open and what a deletion names. The rows and the viewer's `pictures` come from this same
  // filtered list, so their positions agree. Of A, an empty entry and B, B has index 1 in both.
  const diagrams = result.filter(({ schematic }) => schematic);
  const pictures = diagrams.map(({ schematic }) => schematic);

  const add = async () => {
    // A row that was swiped aside should not keep its delete button open while a picture is
    // chosen.
    closeRow();
    const picture = await choosePicture({ consent: pictureConsent });
    // Choosing was given up: nothing is sent.
    if (!picture) return;
    // Type 2 files the picture under the house's wiring; `HouseSetting` uses type 1 for the
    // background.
    const answer = await sendPicture({ id, type: 2 }, picture, 30);
    if (!answer.ok) return;
    reload();
    Toast.show('添加成功');
  };

  // The address identifies the picture, so neither the house nor a position in the list is sent.
  const remove = async (url: string) => {
    const answer = await callCloud('deleteDiagram', { url }, { spinner: true });
    if (!answer.ok) return;
    reload();
    Toast.show('删除成功');
  };

  return (
    <Page backTitle="房屋布线图(平面图)">
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        {pictures.length ? (
          <ScrollView contentContainerStyle={styles.list}>
            {diagrams.map(({ schematic, schematicThumb }, index) => (
              <SwipeRow
                key={schematic}
                width={100}
                actions={[{ text: '删除', danger: true, onPress: () => remove(schematic) }]}
              >
                <Touchable label={`布线图${index + 1}`} onPress={() => showPictures(pictures, index)}>
                  <Card style={styles.diagram}>
                    <Image
                      source={{ uri: schematicThumb || schematic }}
                      resizeMode="contain"
                      style={styles.picture}
                    />
                  </Card>
                </Touchable>
              </SwipeRow>
            ))}
          </ScrollView>
        ) : (
          <ListNoContent picture="noLayout" text="您还未上传房屋布线图" />
        )}
      </AnswerArea>
      <FootButton text={pictures.length ? '+继续上传图片  ' : '+上传图片  '} onPress={add} />
    </Page>
  );
}

/**
 * Worked out once, when the module loads. A width of 343 gives pictures about 212 high, and
 * `contain` shows each of them whole within that frame.
 */
const width = deviceWidth - 2 * space.page;

const styles = StyleSheet.create({
  list: { padding: space.page, paddingBottom: FOOT_ROOM, gap: space.group },
  diagram: { padding: 0, overflow: 'hidden' },
  picture: { width, height: 0.618 * width },
});
