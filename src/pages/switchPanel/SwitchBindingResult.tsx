import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { Button } from '../../components/Button';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import { Colors } from '../../config/palettes';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';
import { eventBus } from '../../utils/eventBus';
import { targetOf } from './switchTarget';

/** What came of binding a switch. One that does something else already is bound once that is agreed to. */
export default function SwitchBindingResult() {
  const {
    statusCode: code = 0,
    suspendingText = '此按键已绑定过，是否覆盖？',
    bindSeriaNO = '',
    ...target
  } = useParams<'SwitchBindingResult'>();
  const { replace, pop } = useNavigation();
  const { tones } = useTheme();
  const { climate: teal } = useHues();
  const [statusCode, setStatusCode] = useState(code);
  const bind = useSave('switchBiding', () => {
    eventBus.emit(NotificationKeys.kSwitchSuccessBidingNotification);
    setStatusCode(1);
  });
  const insist = () => {
    const wanted = targetOf(target);
    if (wanted) void bind({ ...wanted, mustPrefix: bindSeriaNO, must: 0 });
  };

  const [verb, act, turnAway] = {
    0: ['再试一次', () => replace('SwitchBinding', target), '返回'] as const,
    1: ['返回', pop] as const,
    3: ['确定', insist, '取消'] as const,
  }[statusCode];
  return (
    <Page
      title="配对状态"
      scroll
      footer={
        <View style={styles.foot}>
          <Button large text={verb} onPress={() => act()} style={{ backgroundColor: Colors.switchBindBg }} />
          {turnAway !== undefined && (
            <Touchable onPress={pop} style={styles.second}>
              <Text color={tones.second}>{turnAway}</Text>
            </Touchable>
          )}
        </View>
      }
    >
      <View style={styles.content}>
        {statusCode === 3 ? (
          <Text kind="dialog" center>
            {suspendingText}
          </Text>
        ) : (
          <>
            <SymbolDisc
              icon={statusCode ? 'check' : 'close'}
              size={120}
              color={statusCode ? teal : tones.alarm}
            />
            <Text role="heading" kind="title" bold style={styles.title}>
              {statusCode ? '开关绑定成功' : '开关绑定失败'}
            </Text>
          </>
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingTop: 120, paddingHorizontal: 32 },
  title: { marginTop: 32 },
  foot: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
  second: { height: 48, alignItems: 'center', justifyContent: 'center' },
});
