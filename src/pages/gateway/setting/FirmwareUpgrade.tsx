import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { Button } from '../../../components/Button';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { airy, BottomSafeMargin, deviceHeight, deviceWidth } from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { isSet } from '../../../utils/json';

/** Starts the upgrade of a wall panel. The upgrade log tells how it ended. */
export default function FirmwareUpgrade() {
  const { getwayData = { id: '', name: '' }, callBack } = useParams<'FirmwareUpgrade'>();
  const { push } = useNavigation();
  const { tones } = useTheme();
  const { id } = getwayData;
  const { status, reason, result: info = {}, reload } = useAnswer('upgradePanelInfo', { id });
  const [isUpgrading, setUpgrading] = useState(false);
  const { img, name, currentVersion = '', newVersion = '' } = info;
  const hasNewer = isSet(info.hasNewVersion);
  // Runs `callBack` when this screen closes, since an upgrade may be over by then.
  useEffect(() => callBack, [callBack]);

  const upgrade = async () => {
    const versions = { currentVersion, newVersion };
    if ((await callCloud('upgradePanel', { id, ...versions }, { spinner: true })).ok) setUpgrading(true);
  };

  return (
    <Page
      title="固件升级"
      buttonArrays={[
        {
          icon: 'more_horiz',
          label: '升级日志',
          onPress: () => push('FirmwareUpgradeLog', { getwayData }),
        },
      ]}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <View style={styles.page}>
          <Text kind="title" bold center>
            {name}
          </Text>
          {img ? <ItemPicture uri={img} size={airy(deviceWidth * 0.4)} /> : null}
          {!hasNewer && (
            <View style={styles.state}>
              <Text kind="title">当前已是最新版本</Text>
              <Text color={tones.second}>当前版本：{currentVersion}</Text>
            </View>
          )}
          {hasNewer && !isUpgrading && (
            <View style={styles.state}>
              <Text kind="title">
                {'发现新版本: '}
                <Text kind="title" bold>
                  {newVersion}
                </Text>
              </Text>
              <Button large text="立即升级" onPress={() => void upgrade()} style={styles.button} />
            </View>
          )}
          {hasNewer && isUpgrading && (
            <View style={styles.state}>
              <Text kind="page" bold>
                升级中
              </Text>
              <Text color={tones.second}>请勿断开面板电源或网络</Text>
            </View>
          )}
          {hasNewer && (
            <Text color={tones.second} style={styles.current}>
              当前版本: {currentVersion}
            </Text>
          )}
        </View>
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 20, paddingTop: airy(48), paddingHorizontal: 24 },
  state: { alignItems: 'center', gap: 20, marginTop: 16 },
  button: { width: deviceWidth * 0.64 },
  current: { position: 'absolute', bottom: BottomSafeMargin + deviceHeight * 0.1 },
});
