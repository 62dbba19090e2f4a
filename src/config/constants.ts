/** Events of the app-wide bus. What they bring is in `src/utils/eventBus.ts`. */
export const NotificationKeys = Object.freeze({
  /** Somebody has signed in. */
  kLoginNotification: 'loginNotification',
  /** The account is signed out: whatever belongs to it must be forgotten. */
  kLogoutNotification: 'logoutNotification',

  // Something of the house was changed, mostly on this phone: lists that show it load again.
  /** The house itself, or how many scenes, devices and automations it has. */
  kHouseInfoNotification: 'HouseInfoChangeNotification',
  /** Another house opens, so nothing of the one before may stay while it loads. */
  kOtherHouseNotification: 'OtherHouseNotification',
  /** Rooms. */
  kRoomInfoNotification: 'RoomInfoChangeNotification',
  /** The floors that rooms are on. */
  kRoomFloorChangeNotification: 'RoomFloorChangeNotification',
  /** Which devices there are, or their names, rooms and stars. Their states come by `kWebsocketDeviceNotification`. */
  kDeviceStatusNotification: 'DeviceStatusChangeNotification',
  /** The floors that devices are on. */
  kDeviceFloorNotification: 'DeviceFloorNotification',
  /** Scenes. */
  kSceneInfoNotification: 'SceneInfoChangeNotification',
  /** The floors that scenes are on. */
  kSceneFloorNotification: 'SceneFloorChangeNotification',
  /** Automations. */
  kSmartListChangeNotification: 'SmartListChangeNotification',
  /** What the keys of switches on the wall do. */
  kSwitchSuccessBidingNotification: 'SwitchSuccessBidingNotification',

  // From the cloud, and about the connection to it.
  /** A device reports its state. */
  kWebsocketDeviceNotification: 'WebsocketDeviceNotification',
  /** A new member has accepted an invitation. */
  kMemberJoinedNotification: 'MemberJoinedNotification',
  /** The cloud refused an action, or others changed the rooms, so what the screens show may be outdated. */
  kRefusedNotification: 'RefusedNotification',
  /** Opens the push connection anew. */
  kWebsocketReconnectNotification: 'kWebsocketReconnectNotification',
  /** Closes the push connection until then. */
  kWebsocketCloseNotification: 'kWebsocketCloseNotification',
  /** The push connection stands again after a gap, so what the screens show loads again. */
  kPushMissedNotification: 'PushMissedNotification',

  // From the phone.
  /** A home-screen shortcut was opened. */
  kRNShortCutsNotification: 'kRNShortCutsNotification',
  /** A Siri shortcut was changed. */
  kRNAddSiriSuccess: 'kRNAddSiriSuccess',
  /** The person asked the phone for the assistant's settings. */
  kEnterVoiceSetting: 'kEnterVoiceSetting',
  /** A notification was tapped. */
  kJpushMessageNotification: 'kJpushMessageNotification',

  // From one screen to another.
  /** Gateways were changed by a screen that their list has opened. */
  kDeviceManageListNotification: 'DeviceManageListNotification',
  /** The person chose another air detector for the Home tab. */
  DeviceChangeNotification: 'DeviceChangeNotification',
  /** The person chose other readings of a sensor to show. */
  sensorAttributesUpdate: 'sensorAttributesUpdate',
  /** A robot was called or sent away. */
  kRobotHomeInfoChangedNoti: 'kRobotHomeInfoChangedNoti',
  /** Lock data that waits on this phone for its upload has changed: keys, cards or fingerprints. */
  kLockKeysNotification: 'LockKeysNotification',
  /** A lock was deleted, so its panel must close. */
  kLockDeletedNotification: 'LockDeletedNotification',
  /** The one-key Wi-Fi setup failed, so the guide shows how to use the device's hotspot. */
  kConnectTypeChangedNoti: 'kConnectTypeChangedNoti',

  // Given from outside. The app emits the first four, but no screen listens.
  ChangeTabs: 'ChangeTabs',
  ScenceEmpty: 'ScenceEmpty',
  BottomViewCollect: 'BottomViewCollect',
  BottomViewSmart: 'BottomViewSmart',
  kGatewayNeedUpdate: 'GatewayNeedUpdateNotification',
  HeaderViewY: 'HeaderViewY',
  HeaderViewDevice: 'HeaderViewDevice',
  HeaderViewSmart: 'HeaderViewSmart',
  HeaderViewRight: 'HeaderViewRight',
  HeaderViewRightL: 'HeaderViewRightL',
} as const);

/** Entries of the key-value store. All values are texts. */
export const LocalStorageKeys = Object.freeze({
  kDeviceSearch: 'DeviceSearchHistoryKeys',
  kSceneSearch: 'SceneSearchHistoryKeys',
  kLoginAgreement: 'LoginProtocolAgreement',
  kLastLoginAccount: 'LastLoginAccount',
  kAppThemeIsDark: 'AppThemeIsDark',
  kStorageAccountNumber: 'StorageAccountNumber',
  kPrivacyProtocol: 'PersonalPrivacyProtocolShown',
  kWifiSsidPassword: 'WifiSsidAndPassWord',
  kEndedTokens: 'EndedTokens',
  kHouseId: 'HouseId',
  kCustomNetworkParamsInfo: 'CustomNetworkParamsInfo',
  kDeviceId: 'CustomDeviceId',

  // Given from outside; the app stores nothing there.
  kAppGuidePageInfo: 'AppGuidePageInfoKeys',
  ShowScence: 'ShowScence',
  ShowDevice: 'ShowDevice',
  ShowSmart: 'ShowSmart',
  ShowScenceServe: 'ShowScenceServe',
  ShowDeviceServe: 'ShowDeviceServe',
  ShowSmartServe: 'ShowSmartServe',
} as const);

/** Entries that are removed at sign-out. */
export const AccountStorageKeys = [
  LocalStorageKeys.kDeviceSearch,
  LocalStorageKeys.kSceneSearch,
  LocalStorageKeys.kHouseId,
  LocalStorageKeys.kDeviceId,
  LocalStorageKeys.kWifiSsidPassword,
];

/** The `type` of a pushed message. */
export const WebsocketKeys = Object.freeze({
  newHouse: 'new_house',
  newDeviceData: 'device_data',
  newEnviData: 'envi_data',
  newPowerData: 'power_data',
  houseBeChanged: 'change_house',
  floorBeRefeshed: 'refresh_floor',
  disableMember: 'disabled_member',
  transferOwnership: 'transfer_ownership',
  newMemberJoin: 'join_house',
} as const);

/** Messages for what ordinary members may not do, and for changes of the house. */
export const QZTips = Object.freeze({
  limitsCreatScene: '您当前身份为普通成员，无法在该房屋中创建场景。',
  limitsCreatRoom: '您当前身份为普通成员，无法在该房屋中创建房间。',
  limitsCreatSmart: '您当前身份为普通成员，无法在该房屋中创建智能。',
  limitsOrderRoom: '您当前身份为普通成员，无法排序房间。',
  limitsAddDeviceForRoom: '您当前身份为普通成员，无法添加场景或设备。',
  holderDeleteHouse: '该操作将会导致您该房屋下所有数据信息被永久删除，您确定要删除吗？',
  nonHolerRemoveHouse: '该操作将会解绑房屋及房屋下所有的权限（房间和设备），确定要移除吗？',
  memberDisable: '您的房屋权限已失效，系统已为您切换默认房屋，点击确认后刷新。',
  houseBeenChanged:
    '您当前默认房屋被切换，点击确定按钮后，会返回首页，页面数据会自动更新，以确保您正常使用。',
} as const);
