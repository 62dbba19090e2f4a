import type { Call, Id } from '../call';
import type { ShareInfo } from '../device/device';

export interface InvitationApi {
  /** `url`: the picture of a code that holds the invitation. */
  memberQrCode: Call<{ houseId?: Id; type: 1 }, { url: string; shareInfo?: ShareInfo } | undefined>;
  /** With what the code says: who invites, to which house, and its key. */
  memberJion: Call<{ houseId: Id; parentAccountId: Id; uniqueKey: string }>;
  /** Gives the house to another account, which has been sent the code. */
  homeOwner: Call<{ phone: string; code: string }>;
  homeOwnerFeedback: Call<{ result: 0 | 1 }>;
}

declare module '..' {
  interface CloudApi extends InvitationApi {}
}
