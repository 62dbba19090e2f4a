/** Pictures that differ between the looks. Where both are the same, there is no dark variant. */
export const ImagesLight = {
  noRecord: require('../images/no_content/no_record.png'),
  noLayout: require('../images/no_content/no_layout.png'),
  noLog: require('../images/no_content/no_log.png'),
  noScene: require('../images/no_content/no_scene2.png'),
  noMember: require('../images/no_content/no_member.png'),
  noRoom: require('../images/no_content/no_room.png'),
  noDevice: require('../images/no_content/no_device2.png'),
  noMessage: require('../images/no_content/no_message.png'),
  noSmart: require('../images/no_content/no_smart2.png'),
  noController: require('../images/no_content/no_controller.png'),
  error: require('../images/no_content/error.png'),
  joinHouse: require('../images/house/join.png'),
  transfer: require('../images/house/transfer.png'),
  default: require('../images/default.png'),
  appleLog: require('../images/login/apple.png'),
  report: require('../images/homeBG/report.png'),
  reportCard: require('../images/homeBG/report_bg.png'),
};

/**
 * The spread has to come first, so that the entries after it replace the light pictures. What
 * isn't listed, such as `noScene` or `report`, keeps the light picture, and a forgotten dark
 * variant therefore shows up as a light picture on a dark page, not as a type error. A new picture
 * goes into `ImagesLight` first, because the type of this object is taken from there. The paths
 * are written out in full since Metro resolves `require` while bundling and can't follow a
 * computed path.
 */
export const ImagesDark: typeof ImagesLight = {
  ...ImagesLight,
  noRecord: require('../images/no_content/no_record_dark.png'),
  noLayout: require('../images/no_content/no_layout_dark.png'),
  noLog: require('../images/no_content/no_log_dark.png'),
  noMember: require('../images/no_content/no_member_dark.png'),
  noRoom: require('../images/no_content/no_room_dark.png'),
  noMessage: require('../images/no_content/no_message_dark.png'),
  noController: require('../images/no_content/no_controller_dark.png'),
  error: require('../images/no_content/error_dark.png'),
  default: require('../images/default_dark.png'),
  appleLog: require('../images/login/apple_w.png'),
  reportCard: require('../images/homeBG/report_bg_dark.png'),
};

/**
 * The Home tab has the same active picture in both looks, so it is loaded into one constant. The
 * other tabs have a separate active picture for each look.
 */
const home = require('../images/bottom_tab/xiaoxiu.png');

/**
 * Read by tab, then look, then state: `tabImages.Room.dark.active` is `room_active_dark.png`.
 * Nothing falls back to the light look here, unlike in `ImagesDark`, so a new tab needs all four
 * entries, even where two of them are the same picture.
 */
export const tabImages = {
  Home: {
    light: { active: home, inactive: require('../images/bottom_tab/home_inactive.png') },
    dark: { active: home, inactive: require('../images/bottom_tab/home_inactive_dark.png') },
  },
  Room: {
    light: {
      active: require('../images/bottom_tab/room_active.png'),
      inactive: require('../images/bottom_tab/room_inactive.png'),
    },
    dark: {
      active: require('../images/bottom_tab/room_active_dark.png'),
      inactive: require('../images/bottom_tab/room_inactive_dark.png'),
    },
  },
  Smart: {
    light: {
      active: require('../images/bottom_tab/smart_active.png'),
      inactive: require('../images/bottom_tab/smart_inactive.png'),
    },
    dark: {
      active: require('../images/bottom_tab/smart_active_dark.png'),
      inactive: require('../images/bottom_tab/smart_inactive_dark.png'),
    },
  },
  User: {
    light: {
      active: require('../images/bottom_tab/user_active.png'),
      inactive: require('../images/bottom_tab/user_inactive.png'),
    },
    dark: {
      active: require('../images/bottom_tab/user_active_dark.png'),
      inactive: require('../images/bottom_tab/user_inactive_dark.png'),
    },
  },
};

/** The advertisements at start. */
export const splashImages = {
  splash_ad: require('../newImages/splash_ad/splash_ad.png'),
  splash_ad_20230618: require('../newImages/splash_ad/splash_ad_20230618.png'),
  splash_ad_20230622: require('../newImages/splash_ad/splash_ad_20230622.png'),
};
