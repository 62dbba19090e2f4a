import type { Call, Id } from '../call';
import type { ShareInfo } from '../device/device';

export interface InvitationApi {
  /** `url` is the picture of a QR code with the invitation. */
  memberQrCode: Call<{ houseId?: Id; type: 1 }, { url: string; shareInfo?: ShareInfo } | undefined>;
  /** Joins a house with the content of the QR code: who invites, to which house, and the invitation's key. */
  memberJion: Call<{ houseId: Id; parentAccountId: Id; uniqueKey: string }>;
  /** Transfers the house to another account, to which the SMS code was sent. */
  homeOwner: Call<{ phone: string; code: string }>;
  homeOwnerFeedback: Call<{ result: 0 | 1 }>;
}

declare module '..' {
  interface CloudApi extends InvitationApi {}
}
