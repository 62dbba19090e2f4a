import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../components/Card';
import { SavePage } from '../../components/SavePage';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

const MOST = 2;

/** Which readings the Home tab shows of the air. */
export default function EnvironmentParamsSetting() {
  const { houseId = '', monitorList = [], callBack } = useParams<'EnvironmentParamsSetting'>();
  const { pop } = useNavigation();
  const { colors } = useTheme();
  const loaded = useAnswer('enviromentQuery', { type: 1, houseId }, { isEdited: true });
  const [selectedTags, setSelectedTags] = useState(() => monitorList.map(({ tag }) => tag));
  const paramsList = loaded.result ?? [];
  // What is no longer offered takes no place from the others.
  const chosen = paramsList.filter(({ value }) => selectedTags.includes(value));

  const toggle = (tag: string) => {
    if (selectedTags.includes(tag)) setSelectedTags(selectedTags.filter((each) => each !== tag));
    else if (chosen.length >= MOST) Toast.show('最多只能选择两个属性');
    else setSelectedTags([...selectedTags, tag]);
  };

  return (
    <SavePage
      backTitle="参数配置"
      loaded={loaded}
      isEmpty={!paramsList.length}
      saveTo="enviromentEdit"
      change={() => ({ configs: chosen.map(({ value, name }) => ({ key: value, name })), houseId })}
      onSaved={() => {
        callBack?.();
        eventBus.emit(NotificationKeys.kHouseInfoNotification);
        Toast.show('设置成功');
        pop(2);
      }}
    >
      <Card style={styles.card}>
        {paramsList.map(({ name, value }, position) => {
          const isChosen = selectedTags.includes(value);
          return (
            <Touchable
              key={value}
              accessibilityRole="checkbox"
              accessibilityState={{ checked: isChosen }}
              onPress={() => toggle(value)}
              style={[styles.row, position > 0 && { borderTopWidth: 1, borderColor: colors.split }]}
            >
              <Tick on={isChosen} />
              <Text kind="row">{name}</Text>
            </Touchable>
          );
        })}
      </Card>
    </SavePage>
  );
}

const styles = StyleSheet.create({
  card: { paddingVertical: 0, marginHorizontal: space.page, marginTop: 12 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
