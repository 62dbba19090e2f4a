/*
 * Shows who is signed in and a menu that depends on the account. Three answers drawn from the
 * stored user data shape it: whether the account manages a house, whether it is after-sales staff,
 * and whether it lacks a phone. The page keeps no state of its own; pulling down or coming back
 * from the messages calls `updateUserInfo`, and the changed store renders the menu again.
 */
import { StyleSheet, View } from 'react-native';
import { Hills } from '../../components/art/Hills';
import { Icon, type IconName } from '../../components/art/Icon';
import { Avatar } from '../../components/Avatar';
import { Page } from '../../components/page/Page';
import { PullScroll } from '../../components/PullScroll';
import { Row, Rows } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { inkOf, space } from '../../config/look';
import { useTheme, useUserInfo } from '../../store/hooks';
import { isManager } from '../../store/role';
import { updateUserInfo } from '../../store/updateUserInfo';
import { badgeOf, isPhoneless, isStaff } from './roles';

/** The account, with links to everything that belongs to it rather than to one device. */
export default function User() {
  const { colors, isDark, tones } = useTheme();
  const { push } = useNavigation();
  const userData = useUserInfo();
  // These fields may be missing before the account is known. `houseId` falls back to empty text
  // for the wiring page, and an empty `username` gives way to the phone number in the heading.
  const { isHouseHolder, houseId = '', username, phone, photo, unreadMessage } = userData;
  const badge = badgeOf(userData);
  // Managing and serving are independent: an administrator who is on duty as staff gets the rows
  // for both.
  const manages = isManager(userData);
  const serves = isStaff(userData);
  // Used in two places: by the notice about the missing phone, and by the row for a debugging
  // request, which needs a phone and so leads an account without one here first.
  const bindPhone = () => push('BindPhone', { isChangePhone: true });

  // The icons in front of the menu rows share this size and colour, so a new row should take its
  // picture from here.
  const sign = (name: IconName) => <Icon name={name} size={20} color={colors.themeText} />;
  // Staff and customers differ in the last group. Staff get the feedback row, and their
  // after-sales row opens `AfterSaleHome`; others get the debugging request instead, and the same
  // after-sales row opens `AfterService` with their user data. The pull handler awaits the update,
  // so its promise settles when the update has ended.
  return (
    <Page
      transparent
      backdrop={<Hills isDark={isDark} at="top" />}
      showBackImg={false}
      buttonArrays={[
        {
          icon: 'notifications',
          label: '消息',
          dot: Number(unreadMessage) > 0,
          // The callback lets the message page have the account read again, which brings the dot
          // on the bell up to date. The count may be text or missing: `Number` turns a missing one
          // into NaN, which is not above 0, so no dot shows.
          onPress: () => push('Message', { callBack: () => void updateUserInfo() }),
        },
        { icon: 'settings', label: '设置', onPress: () => push('Setting') },
      ]}
    >
      <PullScroll onPull={async () => void (await updateUserInfo(undefined, { quiet: false }))}>
        <View style={styles.person}>
          <Touchable
            label="账号管理"
            onPress={() => push('UserSetting')}
            style={[styles.ring, { borderColor: isDark ? colors.themeInactive : colors.white }]}
          >
            <Avatar uri={photo} size={66} />
          </Touchable>
          <View style={styles.about}>
            <Text kind="dialog" bold numberOfLines={1}>
              {username || phone}
            </Text>
            {badge && (
              <View style={styles.role}>
                <Icon name={badge.icon} size={20} filled color={badge.color} />
                <Text kind="extra" bold color={inkOf(badge.color, isDark)}>
                  {badge.text}
                </Text>
              </View>
            )}
          </View>
        </View>
        {isPhoneless(userData) && (
          <Touchable onPress={bindPhone} style={[styles.notice, { backgroundColor: tones.notice }]}>
            <Text kind="caption" numberOfLines={2} color={tones.noticeText} style={styles.noticeText}>
              您的账号暂未绑定手机，为了方便下次登，去绑定。
            </Text>
            <Icon name="chevron_right" size={20} color={tones.noticeText} />
          </Touchable>
        )}
        <Rows>
          {manages && (
            <>
              <Row label="设备管理" picture={sign('home_iot_device')} onPress={() => push('DeviceManage')} />
              <Row
                label="成员管理"
                picture={sign('group')}
                onPress={() => push('Member', { isHouseHolder })}
              />
            </>
          )}
          <Row label="定时管理" picture={sign('schedule')} onPress={() => push('TimingManager')} />
          {manages && (
            <Row
              label="房屋布线"
              picture={sign('cable')}
              onPress={() => push('HouseLayout', { id: houseId })}
            />
          )}
        </Rows>
        <Rows>
          <Row label="实验室功能" picture={sign('science')} onPress={() => push('LaboratoryList')} />
          <Row label="TCP模式" picture={sign('lan')} onPress={() => push('TCPSetting')} />
        </Rows>
        <Rows>
          {serves && <Row label="问题反馈" picture={sign('feedback')} onPress={() => push('FeedBackHome')} />}
          <Row
            label="售后服务"
            picture={sign('support_agent')}
            onPress={() => (serves ? push('AfterSaleHome') : push('AfterService', { userData }))}
          />
          {!serves && (
            <Row
              label="调试申请"
              picture={sign('build')}
              onPress={() => (isPhoneless(userData) ? bindPhone() : push('ApplyforDebug', { userData }))}
            />
          )}
          <Row
            label="关于我们"
            picture={sign('info')}
            onPress={() => push('AboutUs', { userData, title: '关于我们' })}
          />
          <Row label="绑定公众号" picture={sign('forum')} onPress={() => push('WechatBind', { userData })} />
        </Rows>
      </PullScroll>
    </Page>
  );
}

/**
 * The avatar of 66 and a border of 3 on both sides make 72, so a radius of 36 keeps the ring a
 * circle. A change to the avatar's size has to be followed here. `about` takes the rest of the
 * row, which makes a long name end in an ellipsis instead of widening it.
 */
const styles = StyleSheet.create({
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: space.page,
    marginBottom: 4,
  },
  ring: { borderWidth: 3, borderRadius: 36 },
  about: { flex: 1, gap: 4 },
  role: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  notice: {
    minHeight: 40,
    marginTop: space.group,
    paddingHorizontal: space.page,
    flexDirection: 'row',
    alignItems: 'center',
  },
  noticeText: { flex: 1 },
});
