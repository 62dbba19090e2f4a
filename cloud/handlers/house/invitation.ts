/*
 * Lets people join a house by QR code and passes a house to another account. Generating a code
 * stores a random key with the inviter and an end time beside the house; joining looks that key up
 * and checks the stored entry against the request. A handover swaps all members for the receiver,
 * and the receiver's later feedback moves them into the house.
 */
import { randomBytes } from 'node:crypto';
import type { InvitationApi } from '../../../src/contract/house/invitation';
import { handlers, Refusal } from '../handler';
import { enterHouse, hostOf, houseOf, memberOf, showOut, welcome } from '../../accounts/membership';
import { part } from '../../world/part';
import { qrCode } from '../../pages/qrCode';
import { find, type House, type Member } from '../../world/house';
import { isHost } from '../../world/members';
import { tellManagers } from '../../world/messages';
import { picture } from '../../world/records';

/**
 * One day in milliseconds, 86,400,000, the unit of cloud.now().
 */
const lifetime = 24 * 60 * 60_000;

/** Who invited, and until when, by the invitation's key. */
const invitationsOf = part<House, Map<unknown, { by: Member; until: number }>>(() => new Map());

export const invitationHandlers = handlers<InvitationApi>({
  '/member/qr/generate': {
    needs: ['houseId', 'type'],
    async answer({ body, account, cloud, origin }) {
      const house = houseOf(cloud, account, body.houseId);
      // The inviter's member entry is stored with the key, so that joining can check whether they
      // are still a host by then.
      const by = hostOf(house, account);
      // Nine random bytes give twelve base64url characters, with no padding.
      const uniqueKey = randomBytes(9).toString('base64url');
      // A new key is added beside earlier ones, so refreshing the code doesn't end those already
      // handed out.
      invitationsOf(house).set(uniqueKey, { by, until: cloud.now() + lifetime });
      const text = { type: 'ScanCodeJoinHouse', accountId: account.id, houseId: house.id, uniqueKey };
      const code = new Uint8Array(qrCode(JSON.stringify(text)));
      const path = await cloud.uploads.keep(new File([code], 'invitation.png'));
      return {
        url: origin + path,
        shareInfo: {
          shareTitle: `${account.username}邀请您加入“${house.name}”`,
          shareContent: '加入我的房屋，一起体验智能生活吧',
          shareIcon: picture(origin, 'room/living', 'day'),
          miniprogramLink: path,
        },
      };
    },
  },
  '/member/join': {
    needs: ['houseId', 'parentAccountId', 'uniqueKey'],
    answer({ body, account, cloud, token }) {
      const house = find(cloud.houses, body.houseId);
      // An unknown house or key leaves by undefined, and the next check refuses it before the
      // default of 0 for until plays a part.
      const { by, until = 0 } = (house && invitationsOf(house).get(body.uniqueKey)) ?? {};
      // The request may send the id as text, so it is converted before comparing. This check
      // precedes the one for time: an old invitation from somebody who has left is reported as
      // invalid, not as expired.
      if (!house || by?.accountId !== Number(body.parentAccountId) || !isHost(house, by))
        throw new Refusal('邀请无效，请让对方重新邀请');
      // The exact end still counts: a key made at 1,000 is accepted at 86,401,000 and refused one
      // millisecond later.
      if (cloud.now() > until) throw new Refusal('邀请已过期，请让对方刷新二维码');
      if (house.members.some(({ accountId }) => accountId === account.id))
        throw new Refusal('您已是该房屋的成员');

      house.members.push({ accountId: account.id, memberType: 2, isHouseHolder: false });
      // Only somebody without a house moves in at once; others keep their current house and find
      // the new one in their list.
      enterHouse(cloud, account, account.house ?? house, token);
      welcome(cloud, house, account);
    },
  },
  '/account/homeOwner': {
    needs: ['phone', 'code'],
    answer({ body: { phone, code }, account, cloud, token }) {
      const { house } = account;
      // The request names no house: the current one is handed over.
      if (!house || !memberOf(house, account)?.isHouseHolder) throw new Refusal('只有户主可以过户房屋');
      const receiver = cloud.accounts.find((each) => each.phone === phone);
      if (!receiver) throw new Refusal('接收方账号不存在');
      if (receiver === account) throw new Refusal('接收方账号不可与过户方账号为同一个');
      // This comes last among the checks, so that a request refused above doesn't use up the code.
      cloud.verification.useCode(phone, 3, code);

      // Replacing the whole list removes the former owner and everybody else. A receiver who was a
      // member already ends up with this single entry.
      house.members = [{ accountId: receiver.id, memberType: 1, isHouseHolder: true }];
      // The receiver is the only member by now, which is why the text can address them as the new
      // owner.
      tellManagers(
        house,
        '房屋过户',
        `${account.username}已将“${house.name}”过户给您，原有的开门密码、卡片、指纹和分享已失效，请重新添加。`,
      );
      // A house that somebody has just received comes last in their list.
      cloud.houses.push(...cloud.houses.splice(cloud.houses.indexOf(house), 1));
      showOut(cloud, house, token);
      // A receiver who has a house stays there for now; '/account/homeOwnerFeedback' moves them
      // over.
      enterHouse(cloud, receiver, receiver.house ?? house);
      cloud.push(receiver, { type: 'transfer_ownership', houseName: house.name });
    },
  },
  '/account/homeOwnerFeedback': {
    needs: ['result'],
    answer({ body, account, cloud, token }) {
      // Zero, '0' and text that is no number all end here without any change.
      if (!Number(body.result)) return;
      // Searches from the end because a handover puts the house last: if an account owns house 4
      // and receives house 1, this finds 1. An account that owns none keeps its current house.
      const own = cloud.houses.findLast((house) => memberOf(house, account)?.isHouseHolder);
      enterHouse(cloud, account, own ?? account.house, token);
    },
  },
});
