import type { Call, Flag, Id } from '../call';

/** Stored after a sign-in, including fields that the app doesn't know. */
export interface UserTokenRecord {
  token: string;
  id: Id;
  phone?: string;
  /** The cloud made a first house for this account. */
  isNewHouse?: boolean;
}

/** The account in its current house. */
export interface UserInfo {
  /** 1 administrator, 2 ordinary member. */
  memberType?: Id;
  isHouseHolder?: Flag;
  /** 2 for after-sales staff. */
  platform?: Id;
  houseId?: Id;
  /** The name of the current house. */
  house?: string;
  /** Holds "apple" while an Apple account has no phone. */
  phone?: string;
  username?: string;
  photo?: string;
  servicePhone?: string;
  unreadMessage?: boolean | number;
  bindWechat?: Flag;
  bindQQ?: Flag;
  bindApple?: Flag;
  /** JSON texts about the linked accounts, with their `name`. */
  bindWechatJson?: string;
  bindQQJson?: string;
}

export interface LoginDeviceParams {
  phoneModel: string;
  phoneBrand: string;
  phoneId: string;
  deviceName: string;
}

/** 2 WeChat, 0 QQ, 3 Apple. */
export type OutsidePlatform = 0 | 2 | 3;

/** What an SMS code is for: 1 password, 2 member, 3 transfer, 5 binding at sign-in, 6 sign-in, 8 change of phone. */
export type SmsCodeType = 1 | 2 | 3 | 5 | 6 | 8;

export interface SplashAdRecord {
  showTime?: number;
  imgName?: string;
}

export interface AccountApi {
  startPageAd: Call<object, SplashAdRecord | undefined>;
  appVersion: Call<object, { minVersion?: string; lastVersion?: string }>;
  bindJpushId: Call<{ rid: string }>;
  /** 1 user agreement, 2 privacy policy, 3 camera service agreement, 4 camera privacy policy; an HTML fragment. */
  getProtocol: Call<{ type: 1 | 2 | 3 | 4 }, string>;

  /** `pwd` is an MD5 digest in lowercase hex. */
  login: Call<{ phone: string; pwd: string } & LoginDeviceParams, UserTokenRecord>;
  /** Code -2: the account has no phone number yet. */
  thirdLogin: Call<{ type: OutsidePlatform; jsonString: string } & LoginDeviceParams, UserTokenRecord>;
  thirdLoginBind: Call<
    { phone: string; code: string; uid: string; type: OutsidePlatform } & LoginDeviceParams,
    UserTokenRecord
  >;
  sendMsg: Call<{ mobile: string; type: SmsCodeType; uuid: string }>;
  /** The SMS code travels as `pwd`. */
  loginByMsg: Call<{ phone: string; pwd: string } & Partial<LoginDeviceParams>, UserTokenRecord>;
  forgetPwd: Call<{ phone: string; code: string; pwd1: string }>;
  /** Answers the new number. */
  changePhoneNumber: Call<{ phone: string; code: string }, string>;
  homePage: Call<object, UserInfo | undefined>;
  /** The picture is uploaded with the request. */
  updateUserThumb: Call;
  updateUserNick: Call<{ name: string }>;
  thirdUnbind: Call<{ type: OutsidePlatform }>;
  /** Closes the account for good. */
  cancellation: Call;
  /** `accountRole` 2: the account may also act as after-sales staff. */
  accoutCheck: Call<{ type: 1 }, { accountRole?: Id }>;
  /** 1 user, 2 after-sales staff. */
  platformSwitch: Call<{ platform: 1 | 2 }>;
  logout: Call;
  /** The service's official WeChat account: its QR code, and a text about it. */
  getWechatServiceAccount: Call<object, { url?: string; remark?: string } | undefined>;
}

declare module '..' {
  interface CloudApi extends AccountApi {}
}
