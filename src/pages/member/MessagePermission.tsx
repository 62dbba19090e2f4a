/*
 * Shows the kinds of messages as rows to tick and saves the ticked ones as a single string of ids.
 * Until the first press the ticks come from the cloud's status flags; from then on the list in
 * state counts.
 */
import { useState } from 'react';
import { Rows, TickRow } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import type { MessageGrant } from '../../contract/house/member';
import { useUserInfo } from '../../store/hooks';
import { hasId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { memberNow } from './memberNow';
import { isOn } from './MemberTile';

/** Which kinds of messages an ordinary member gets. */
export default function MessagePermission() {
  const { pop } = useNavigation();
  const { houseId } = useUserInfo();
  const { memberId = '', phoneNum = '', memberType, callBack } = useParams<'MessagePermission'>();
  const loaded = useAnswer('msgPermission', { accountId: memberId, houseId }, { isEdited: true });
  const [changed, change] = useState<MessageGrant['id'][]>();
  const kinds = loaded.result ?? [];
  // An empty list in changed is a choice, too, so taking away the last tick doesn't bring the
  // cloud's ticks back.
  const chosen = changed ?? kinds.filter(({ status }) => isOn(status)).map(({ id }) => id);
  return (
    <SavePage
      backTitle="消息权限"
      loaded={loaded}
      isEmpty={!kinds.length}
      saveTo="createAndUpdate"
      change={async () => {
        const now = await memberNow(memberId);
        if (!now) return;
        // Filters kinds instead of joining chosen, so the ids go out in the order shown: with 1, 2
        // and 3 listed and 3 and 1 ticked, messages is "1,3".
        const granted = kinds.filter(({ id }) => hasId(chosen, id));
        const messages = granted.map(({ id }) => id).join(',');
        // The type picked in MemberSetting comes first, then the cloud's, then 2 for an ordinary
        // member.
        return { id: memberId, phone: phoneNum, type: memberType ?? now.type ?? 2, messages };
      }}
      onSaved={() => {
        Toast.show('设置成功');
        callBack?.();
        pop();
      }}
    >
      <Rows>
        {kinds.map(({ id, content }) => (
          <TickRow
            key={id}
            label={content}
            on={hasId(chosen, id)}
            onPress={() => change(toggleId(chosen, id))}
          />
        ))}
      </Rows>
    </SavePage>
  );
}
