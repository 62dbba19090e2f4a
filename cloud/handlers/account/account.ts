/*
 * Signs people in by password, texted code or outside identity, and changes, reports or closes
 * their accounts. Handlers marked `open` work from the body and the cloud alone, while the others
 * rely on the caller's `account` and often on its `token`. They change the cloud's state in place
 * and break off by throwing a Refusal, so the checks stand before the changes they guard.
 */
import type { AccountApi, SmsCodeType } from '../../../src/contract/account/account';
import { isOnDuty, photoOf } from '../../accounts/accounts';
import { handlers, Refusal } from '../handler';
import { endHouse, leaveHouse, memberOf, staffOnly } from '../../accounts/membership';
import { officialAccountPath } from '../../pages/about';
import { agreements } from '../../pages/agreements';
import { phoneOf } from '../../accounts/phones';
import type { State } from '../../accounts/state';
import { unreadCount } from '../../accounts/inbox';

/**
 * Eleven digits, of which the second is 3 to 9: 13800138000 matches, 12800138000 doesn't.
 * Unbinding also uses it to tell a real number from other text kept as an account's phone.
 */
const mobilePattern = /^1[3-9]\d{9}$/;

const byPhone = (cloud: State, phone: string) => cloud.accounts.find((account) => account.phone === phone);
/**
 * One and the same entry must match both values. The comparison is strict, so the text '2' doesn't
 * find an identity kept with the number 2.
 */
const byOutside = (cloud: State, type: number, uid: string) =>
  cloud.accounts.find(({ outside }) => outside.some((one) => one.type === type && one.uid === uid));

/** Why no code is sent to a phone, depending on whether an account has it. */
const refusals: Partial<Record<SmsCodeType, (known: boolean) => string | false>> = {
  // Codes 5 and 6 have no entry, so an unknown phone can ask for them and is registered when it
  // uses them.
  1: (known) => !known && '该手机号尚未注册',
  3: (known) => !known && '接收方账号不存在',
  // The reverse of the two above: for a free phone `known` is false, the result is false and the
  // code is sent.
  8: (known) => known && '该手机号已被其他账号使用',
};

export const accountHandlers = handlers<AccountApi>({
  '/public/startPageAd': { open: true, answer: () => undefined },
  '/controller/appVersionCheck': {
    open: true,
    answer: () => ({ minVersion: '1.0.0', lastVersion: '1.0.0' }),
  },
  '/public/getProtocol': { open: true, needs: ['type'], answer: ({ body }) => agreements[body.type] },

  '/public/login': {
    open: true,
    needs: ['phone', 'pwd', 'phoneModel', 'phoneBrand', 'phoneId', 'deviceName'],
    answer({ body, cloud }) {
      const account = byPhone(cloud, body.phone);
      // An unknown phone and a wrong password get the same text, so this answer doesn't tell which
      // of the two was wrong.
      if (!account || account.password !== body.pwd) throw new Refusal('手机号或密码错误');
      return cloud.signIn(account, body);
    },
  },
  '/public/validate/sendMsg/v2': {
    open: true,
    needs: ['mobile', 'type', 'uuid'],
    answer({ body, cloud }) {
      if (!mobilePattern.test(body.mobile)) throw new Refusal('请输入正确的手机号');
      const refusal = refusals[body.type]?.(Boolean(byPhone(cloud, body.mobile)));
      if (refusal) throw new Refusal(refusal);
      cloud.verification.sendCode(body.mobile, Number(body.type) as SmsCodeType, body.uuid);
    },
  },
  '/public/loginByMsg': {
    open: true,
    needs: ['phone', 'pwd'],
    answer({ body, cloud }) {
      // The result isn't used, so only a throw can stop the sign-in. That is why it stands before
      // `register`: a wrong code must not leave a new account behind.
      cloud.verification.useCode(body.phone, 6, body.pwd);
      return cloud.signIn(byPhone(cloud, body.phone) ?? cloud.register(body.phone), body);
    },
  },
  '/public/forgetPwd': {
    open: true,
    needs: ['phone', 'code', 'pwd1'],
    answer({ body, cloud }) {
      const account = byPhone(cloud, body.phone);
      if (!account) throw new Refusal('该手机号尚未注册');
      // Comes after the account check, so a refusal for an unknown phone doesn't use up the code,
      // and before the change of password, which depends on it.
      cloud.verification.useCode(body.phone, 1, body.code);
      account.password = body.pwd1;
    },
  },

  '/account/thirdLogin': {
    open: true,
    needs: ['type', 'jsonString', 'phoneModel', 'phoneBrand', 'phoneId', 'deviceName'],
    answer({ body, cloud }) {
      const account = byOutside(cloud, body.type, JSON.parse(body.jsonString).uid);
      // The -2 sets this refusal apart from the others here, which give no code of their own: the
      // identity is still unbound, and `/account/thirdLoginBind` can attach it to a phone.
      if (!account) throw new Refusal('请先绑定手机号', -2);
      return cloud.signIn(account, body);
    },
  },
  '/account/thirdLoginBind': {
    open: true,
    needs: ['phone', 'code', 'uid', 'type', 'phoneModel', 'phoneBrand', 'phoneId', 'deviceName'],
    answer({ body, cloud }) {
      cloud.verification.useCode(body.phone, 5, body.code);
      // A phone that has an account gains one more identity, and its earlier ones stay. From then
      // on `/account/thirdLogin` finds the account by the entry pushed here.
      const account = byPhone(cloud, body.phone) ?? cloud.register(body.phone);
      account.outside.push({ type: body.type, uid: body.uid });
      return cloud.signIn(account, body);
    },
  },
  '/account/changePhoneNumber': {
    needs: ['phone', 'code'],
    answer({ body, cloud, account }) {
      const owner = byPhone(cloud, body.phone);
      // Sending the code checks this too, but another account can take the number before the code
      // is used. The caller's own number isn't refused here.
      if (owner && owner !== account) throw new Refusal('该手机号已被其他账号使用');
      cloud.verification.useCode(body.phone, 8, body.code);
      account.phone = body.phone;
      return account.phone;
    },
  },

  '/account/logout': {
    answer({ account, token, cloud }) {
      // Drops the address that `/jpush/bind` stored under this token, whether or not a phone is
      // found for it below.
      cloud.addresses.delete(token);
      const phone = phoneOf(account, token);
      if (phone) cloud.signOut(phone);
    },
  },
  '/account/homePage': {
    answer({ account, cloud, origin }) {
      const member =
        account.house?.members.find(({ accountId }) => accountId === account.id) ??
        memberOf(account.house, account);
      // The order 2, 0, 3 must match the three names. With only an identity of type 0, `qq` is set
      // and the others are undefined: `bindQQ` is 1, the other two are 0, and `bindWechatJson` is
      // undefined.
      const [wechat, qq, apple] = [2, 0, 3].map((type) => account.outside.find((one) => one.type === type));
      return {
        memberType: member?.memberType,
        isHouseHolder: member?.isHouseHolder,
        platform: isOnDuty(account) ? 2 : 1,
        houseId: account.house?.id,
        house: account.house?.name,
        phone: account.phone,
        username: account.username,
        photo: photoOf(account, origin),
        servicePhone: '400-000-0000',
        unreadMessage: unreadCount(cloud, account),
        bindWechat: wechat ? 1 : 0,
        bindQQ: qq ? 1 : 0,
        bindApple: apple ? 1 : 0,
        bindWechatJson: wechat && JSON.stringify(wechat),
        bindQQJson: qq && JSON.stringify(qq),
      };
    },
  },
  '/account/updatePhoto': {
    answer({ cloud, account, pictures: [picture] }) {
      if (!picture) throw new Refusal('请选择图片');
      // Must come before the next line, which overwrites the only reference used here to find the
      // old picture.
      if (account.photo) cloud.uploads.remove(account.photo);
      account.photo = picture;
    },
  },
  '/account/updateInfo': {
    needs: ['name'],
    answer({ body: { name }, account }) {
      if (!name.trim()) throw new Refusal('请输入用户名');
      account.username = name;
    },
  },
  '/account/thirdUnBind': {
    needs: ['type'],
    answer({ body, account }) {
      if (!mobilePattern.test(account.phone)) throw new Refusal('请先绑定手机号，否则将无法再登录');
      // `Number` lets the text '0' remove type 0 as well. A type that isn't bound changes nothing
      // and isn't refused.
      account.outside = account.outside.filter(({ type }) => type !== Number(body.type));
    },
  },
  '/account/cancellation': {
    answer({ cloud, account, token }) {
      // First of all, so that the person's other phones aren't told that they lose their houses.
      cloud.accounts.splice(cloud.accounts.indexOf(account), 1);
      // Walks a copy, so that a house taken out of the list on the way can't make the loop skip
      // the one after it.
      for (const house of cloud.houses.slice()) {
        const member = house.members.find(({ accountId }) => accountId === account.id);
        // A house ends with its holder, whereas any other member just leaves it. The account is
        // matched by id in the members, so its removal from `cloud.accounts` above doesn't matter
        // here.
        if (member?.isHouseHolder) endHouse(cloud, house, token);
        else if (member) leaveHouse(cloud, account, house, token);
      }
      if (account.photo) cloud.uploads.remove(account.photo);
    },
  },
  '/account/settings/check': {
    needs: ['type'],
    answer: ({ account }) => ({ accountRole: account.afterSales ? 2 : 1 }),
  },
  '/account/platform/switch': {
    needs: ['platform'],
    answer({ body, account }) {
      staffOnly(account);
      // The text '1' counts like the number, and any other platform, such as 2, clears the flag.
      account.actsAsUser = Number(body.platform) === 1;
    },
  },
  '/account/getWechatServiceAccount': {
    answer: ({ origin }) => ({
      url: origin + officialAccountPath,
      remark: '长按保存二维码，再用微信扫一扫关注公众号，及时接收家中的提醒。',
    }),
  },
  '/jpush/bind': {
    needs: ['rid'],
    answer({ body, token, cloud }) {
      // Whoever was signed in on that phone before hears no more of their house there.
      for (const [other, address] of cloud.addresses) if (address === body.rid) cloud.addresses.delete(other);
      // Must follow the loop, which would otherwise delete this entry too. Together they keep an
      // address under one token at most.
      cloud.addresses.set(token, body.rid);
    },
  },
});
