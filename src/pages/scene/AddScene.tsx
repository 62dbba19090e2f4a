/*
 * Collects a name and a picture for a new scene, creates it in the cloud and goes on to its
 * settings. The picture comes from the SelectThumb page or from a template in the grid below,
 * which can also supply the name. Both are kept in this page's state until save has checked them
 * and passed them to create.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Page } from '../../components/page/Page';
import { FieldRow, Rows, RowView } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import type { SceneIconTemplate } from '../../contract/smart/scene';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { IconGrid } from './IconGrid';

/** Makes a scene from a name and a picture; its settings page adds the rest. */
export default function AddScene() {
  useWithoutVoiceButton();
  const { title, roomId } = useParams<'AddScene'>();
  const { tones } = useTheme();
  const { push, replace, pop } = useNavigation();
  const [name, setName] = useState('');
  const [icon, setIcon] = useState<SceneIconTemplate>();

  // Runs once the scene is saved. With an id, the settings page takes the place of this one, so
  // going back does not lead to the form again; without an id the page just closes. The event
  // comes in both cases.
  const create = useSave('addScene', (_, sceneId) => {
    if (sceneId) replace('SceneSetting', { title: '场景设置', sceneId, roomId });
    else pop();
    eventBus.emit(NotificationKeys.kSceneInfoNotification);
  });
  const save = () => {
    Keyboard.dismiss();
    // A name of spaces alone counts as empty here, though a name that passes is sent as it was
    // typed.
    if (!name.trim()) return Toast.show('场景名不能为空');
    if (!icon) return Toast.show('请选择场景图标');
    // The groupName belongs to the picture and is sent beside the name, so it stays that of the
    // picture even if the person types another name.
    void create({ roomId, name, groupName: icon.groupName, imgId: icon.idIconOn });
  };
  /** Takes over what is missing of name and picture. If both are set, it asks before it replaces them. */
  const take = async (template: SceneIconTemplate) => {
    // Settled before the question is asked, and used again below to tell replacing from filling
    // in.
    const isComplete = name && icon;
    if (isComplete && !(await Alert.confirm('确认覆盖当前名称和图标?', '确认'))) return;
    // With a name typed and no picture, the name stays and the picture is filled in; with a
    // picture and no name it is the other way round. With both set, a confirmed template replaces
    // the two together.
    if (isComplete || !name) setName(template.groupName ?? '');
    if (isComplete || !icon) setIcon(template);
  };

  return (
    <Page backTitle={title} scroll buttonArrays={[{ text: '下一步', onPress: save }]}>
      <Rows>
        <FieldRow
          label="场景名称"
          value={name}
          onChangeText={setName}
          placeholder="请输入场景名称(不超过8个字)"
          returnKeyType="done"
        />
        <Touchable label="场景图标" onPress={() => push('SelectThumb', { thumbClass: 2, callBack: setIcon })}>
          <RowView style={styles.icon}>
            <Text kind="row" style={styles.label}>
              场景图标
            </Text>
            {icon && <ItemPicture uri={[icon.dayUrlIconOn, icon.nightUrlIconOn]} size={38} />}
            <Icon name="chevron_right" size={20} color={tones.quiet} />
          </RowView>
        </Touchable>
      </Rows>
      <Text kind="extra" color={tones.second} style={styles.tip}>
        您可选择以下模板，实现场景的快速创建
      </Text>
      <IconGrid named onChoose={(template) => void take(template)} />
    </Page>
  );
}

const styles = StyleSheet.create({
  icon: { minHeight: 54 },
  label: { flex: 1 },
  tip: { marginTop: 20, marginHorizontal: space.page },
});
