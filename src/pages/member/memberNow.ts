import { callCloud } from '../../network/callCloud';
import { noteRefusal } from '../../network/refusals';
import type { Id } from '../../contract/call';
import type { MemberRecord } from '../../contract/house/member';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { typeOf } from './memberRows';
import { isOn } from './MemberTile';

/**
 * The member's present role and access. Others may have changed them, and every change sends them again. Undefined when
 * they can't be loaded or the member is gone, which the person has been told.
 */
export async function memberNow(id: Id) {
  const answer = await callCloud('memberList', {}, { spinner: true, whenLeft: 'end' });
  if (!answer.ok) return undefined;
  const member = answer.result?.find((each: MemberRecord) => sameId(each.id, id));
  if (!member) {
    Toast.show('成员不存在');
    noteRefusal();
    return undefined;
  }
  // An answer may leave it out, though an earlier one named it.
  const type = Number(member.type) ? typeOf(member.type) : undefined;
  return { ...member, type, isEnabled: isOn(member.isEnabled) };
}
