import { useEffect, useEffectEvent, useState } from 'react';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Page } from '../../components/page/Page';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { useTheme } from '../../store/hooks';
import { readResult } from '../../network/answers';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { Toast } from '../../utils/overlays';
import { draftOf } from './rule';
import { RuleEditor } from './RuleEditor';

/** Until the cloud has said how many conditions an automation may have. */
const usualLimit = 10;

/** Makes an automation, also from a recommendation, or changes one. */
export default function AddSmart() {
  const { title, id, isRmdSmart, isCollect: wasCollected, ...place } = useParams<'AddSmart'>();
  const { push, pop } = useNavigation();
  const { tones } = useTheme();
  const [isCollect, setCollect] = useState(Boolean(wasCollected));
  const question = { intelligentId: id || 0, isRecommand: isRmdSmart ? 1 : 0 } as const;
  const { status, reason, result, reload } = useAnswer('smartDetail', question, {
    isEdited: true,
    raw: true,
  });
  const detail = readResult('smartDetail', result);
  const ownId = isRmdSmart ? undefined : id || undefined;

  // Somebody has deleted it, and trying again would not help: the lists that still show it are asked anew.
  const isGone = Boolean(ownId && status === 'failed' && reason);
  const leave = useEffectEvent(() => {
    eventBus.emit(NotificationKeys.kSmartListChangeNotification);
    pop();
  });
  useEffect(() => {
    if (isGone) leave();
  }, [isGone]);

  const collect = async () => {
    const isAdd = !isCollect;
    if (!(await callCloud('collect', { ids: id!, type: 3, isAdd })).ok) return;
    setCollect(isAdd);
    Toast.show(isAdd ? '收藏成功' : '取消收藏');
    eventBus.emit(NotificationKeys.kSmartListChangeNotification);
  };
  const openLog = () => push('LogsHub', { title: '智能日志', type: 3, businessId: id });
  const header = {
    backTitle: title,
    buttonArrays: ownId
      ? [
          { icon: 'history', label: '智能日志', onPress: openLog } as const,
          {
            icon: 'star',
            filled: isCollect,
            tintColor: isCollect ? tones.link : undefined,
            label: isCollect ? '取消收藏' : '收藏',
            onPress: () => void collect(),
          } as const,
        ]
      : [],
  };

  // An automation that didn't load cannot be edited: saving would overwrite it. A new one needs no answer.
  const isWhole = status === 'ready' && detail?.conditionRelation;
  if (id && !isWhole) {
    return (
      <Page {...header}>
        <AnswerArea status={status === 'loading' ? status : 'failed'} reason={reason} onRetry={reload} />
      </Page>
    );
  }
  return (
    <RuleEditor
      header={header}
      ownId={ownId}
      isRecommended={Boolean(isRmdSmart)}
      start={draftOf(id ? result : undefined, place)}
      limit={status === 'ready' ? Number(detail?.conditionLimit) || Infinity : usualLimit}
    />
  );
}
