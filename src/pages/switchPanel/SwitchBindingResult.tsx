/*
 * Shows one of three pages by status: success, a question whether to replace the present binding,
 * or failure. Agreeing sends the binding again and, once it is saved, turns this same page into
 * the success page. Trying again goes back to SwitchBinding with the same target.
 */
import { useState } from 'react';
import { useSave } from '../../components/loading/useSave';
import { ResultPage } from '../../components/page/ResultPage';
import { Text } from '../../components/Text';
import { NotificationKeys } from '../../config/constants';
import { Colors } from '../../config/palettes';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { eventBus } from '../../utils/eventBus';
import { targetOf } from './switchTarget';

/** The result of binding a switch. If the switch does something else already, the person can replace that. */
export default function SwitchBindingResult() {
  // What remains after the three named fields is the target, in the shape that SwitchBinding
  // takes.
  const {
    statusCode: code = 0,
    suspendingText = '此按键已绑定过，是否覆盖？',
    bindSeriaNO = '',
    ...target
  } = useParams<'SwitchBindingResult'>();
  const { replace, pop } = useNavigation();
  // The parameter is just the starting value, since insist can move the page from 3 to 1.
  const [statusCode, setStatusCode] = useState(code);
  const bind = useSave('switchBiding', () => {
    eventBus.emit(NotificationKeys.kSwitchSuccessBidingNotification);
    setStatusCode(1);
  });
  const insist = () => {
    const wanted = targetOf(target);
    // The serial of the earlier attempt goes along as mustPrefix, and must is 0 here, where
    // SwitchBinding sends 1.
    if (wanted) void bind({ ...wanted, mustPrefix: bindSeriaNO, must: 0 });
  };

  const page = (text: string, onPress: () => void) => ({
    title: '配对状态',
    first: { text, onPress, color: Colors.switchBindBg },
  });
  const leave = () => pop();
  if (statusCode === 1) return <ResultPage {...page('返回', leave)} isDone result="开关绑定成功" />;
  if (statusCode === 3)
    return (
      <ResultPage {...page('确定', insist)} second={{ text: '取消', onPress: leave }}>
        <Text kind="dialog" center>
          {suspendingText}
        </Text>
      </ResultPage>
    );
  return (
    <ResultPage
      {...page('再试一次', () => replace('SwitchBinding', target))}
      result="开关绑定失败"
      second={{ text: '返回', onPress: leave }}
    />
  );
}
