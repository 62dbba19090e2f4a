import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import { Figure } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { NetParams } from '../../config/environment';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import { useTheme } from '../../store/hooks';
import { hasId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

const timeout = NetParams.networkDaliTimeout;
const numbers = Array.from({ length: 16 }, (_, index) => index + 1);

/** To which of the sixteen groups on the bus a lamp belongs. */
export default function DaliDeviceGroup() {
  const { tones } = useTheme();
  const { deviceId = '' } = useParams<'DaliDeviceGroup'>();
  const [chosen, setChosen] = useState<Id[]>([]);
  const {
    status,
    reason,
    result = [],
    change,
    reload,
  } = useAnswer(
    'getDaliDeviceExistGroup',
    { deviceId },
    { timeout, isEdited: true, onAnswer: (groups = []) => setChosen(groups) },
  );
  const save = async () => {
    const body = { deviceId, groupIndexList: chosen, originalIndexList: result };
    const options = { spinner: true, timeout, whenLeft: 'goOn' } as const;
    if (!(await callCloud('setDeliGroup', body, options)).ok) return;
    // The next change is sent together with these groups as the original ones.
    change(() => chosen);
    Toast.show('操作成功');
  };
  return (
    <Page
      backTitle="分组查询"
      scroll
      footer={status === 'ready' && <FootButton isFooter text="更新分组" onPress={() => void save()} />}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Card style={styles.card}>
          {numbers.map((number) => {
            const checked = hasId(chosen, number);
            return (
              <Touchable
                key={number}
                label={`分组${number}`}
                accessibilityRole="checkbox"
                accessibilityState={{ checked }}
                onPress={() => setChosen((now) => toggleId(now, number))}
                style={styles.cell}
              >
                <Figure size={24} color={checked ? undefined : tones.second}>
                  {number}
                </Figure>
                <Tick on={checked} />
              </Touchable>
            );
          })}
        </Card>
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', padding: 0, margin: space.page, marginTop: space.group },
  cell: { width: '25%', height: 96, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
