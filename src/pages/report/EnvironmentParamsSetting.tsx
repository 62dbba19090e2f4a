import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Page } from '../../components/Page';
import { ReportArea } from '../../components/report/ReportArea';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { radius, space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';

const MOST = 2;

/** Which readings the Home tab shows of the air. */
export default function EnvironmentParamsSetting() {
  const { houseId = '', monitorList = [], callBack } = useParams<'EnvironmentParamsSetting'>();
  const { pop } = useNavigation();
  const { colors, tones, isDark } = useTheme();
  const [question] = useState({ type: 1 as const, houseId });
  const { status, result, reload } = useAnswer('enviromentQuery', question, { spinner: true });
  const [selectedTags, setSelectedTags] = useState(() => monitorList.map(({ tag }) => tag));
  const paramsList = status === 'ready' ? (result ?? []) : undefined;
  // What is no longer offered takes no place from the others.
  const chosen = paramsList?.filter(({ value }) => selectedTags.includes(value)) ?? [];

  const toggle = (tag: string) => {
    if (selectedTags.includes(tag)) setSelectedTags(selectedTags.filter((each) => each !== tag));
    else if (chosen.length >= MOST) Toast.show('最多只能选择两个属性');
    else setSelectedTags([...selectedTags, tag]);
  };

  const save = async () => {
    if (!paramsList) return Toast.show('数据加载中，请稍后');
    const configs = chosen.map(({ value, name }) => ({ key: value, name }));
    const answer = await callCloud('enviromentEdit', { configs, houseId }, { spinner: true });
    if (!answer.ok) return;
    callBack?.();
    eventBus.emit(NotificationKeys.kHouseInfoNotification);
    Toast.show('设置成功');
    pop(2);
  };

  return (
    <Page backTitle="参数配置" scroll buttonArrays={[{ text: '保存', onPress: () => void save() }]}>
      <ReportArea status={status} isEmpty={!paramsList?.length} onRetry={reload}>
        <View style={[styles.card, { backgroundColor: colors.themeBg }, tones.card]}>
          {paramsList?.map(({ name, value }, position) => {
            const isChosen = selectedTags.includes(value);
            return (
              <Touchable
                key={value}
                accessibilityRole="checkbox"
                aria-checked={isChosen}
                accessibilityState={{ checked: isChosen }}
                onPress={() => toggle(value)}
                style={[styles.row, position > 0 && { borderTopWidth: 1, borderColor: colors.split }]}
              >
                <Icon
                  name={isChosen ? 'check_circle' : 'radio_button_unchecked'}
                  filled={isChosen}
                  size={24}
                  color={isChosen ? (isDark ? '#6C93FF' : colors.blue) : colors.themeInactive}
                />
                <Text kind="row">{name}</Text>
              </Touchable>
            );
          })}
        </View>
      </ReportArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, paddingHorizontal: 16, marginHorizontal: space.page, marginTop: 12 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 12 },
});
