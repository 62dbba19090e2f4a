/*
 * Asks for consent, opens the camera and sends a code it reads down one of four ways: joining a
 * house, an after-sales visit, the terms for a camera, or the check of a serial number.
 * `barcodeReceived` disarms the scanner before it starts any of them, and `fail` and `closeDialog`
 * arm it again through `arm`. `isArmed` and `last` are refs because the next read may come before
 * a render and must already see the change.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { askConsent } from '../../components/ask/askConsent';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useStatusBar } from '../../components/page/useStatusBar';
import { useWayBack } from '../../navigation/useWayBack';
import { NetParams } from '../../config/environment';
import { Colors } from '../../config/palettes';
import { QrCamera, type CameraState } from '../../native/pictures/qrCamera';
import { deviceHeight } from '../../native/screen/screen';
import { callCloud } from '../../network/callCloud';
import type { BodyOf } from '../../contract';
import { parseJson } from '../../utils/json';
import { Alert } from '../../utils/overlays';
import { CameraAgreementDialog } from './CameraAgreementDialog';
import { ScanFrame } from './ScanFrame';
import { useSerialCheck } from './serialCheck';

const purpose = [
  '此操作会调取您的摄像头，现需要征求您的同意',
  '1.目的: 用于添加智能家居设备和萤石云第三方设备',
  '2.方式: 打开您的手机摄像头然后扫码添加',
  '3.范围: 获取摄像头权限',
  '',
].join(' \r\n');

/** Milliseconds until an open camera without a picture counts as in use by another app. */
const PATIENCE = 5000;

/** Milliseconds before the same code is read again: else a code that stays in view brings its message back at once. */
const PAUSE = 1500;

const troubles: Partial<Record<CameraState | 'blank', string>> = {
  refused: '您已关闭App相机权限，若要开启，请前往设置页面打开App的相机权限',
  missing: '未找到可用的相机',
  blank: '相机没有画面，请关闭其他正在使用相机的应用',
};

/** Scans the codes of new devices and cameras, of invitations to a house, and of after-sales visits. */
export default function AddDeviceQRCode() {
  const { title = '扫码添加设备', isOnlyQr, roomId, callBack } = useParams<'AddDeviceQRCode'>();
  const { pop, push, replace, isOpen } = useNavigation();
  const check = useSerialCheck({ roomId, callBack });
  const [isAllowed, setAllowed] = useState(false);
  const [camera, setCamera] = useState<CameraState | 'blank'>();
  /** A code is in view for many reads, of which only the first counts. */
  const isArmed = useRef(true);
  // Used as the key of `ScanFrame`: a new number mounts a fresh frame, while a change of the
  // `isArmed` ref alone wouldn't render anything.
  const [armings, setArmings] = useState(0);
  // With `armedAt` at 0, a first read without text gets past the check for repeats, although it
  // equals the initial undefined `text`.
  const last = useRef<{ text?: string; armedAt: number }>({ armedAt: 0 });
  /** The code of a camera, until its terms are agreed to. */
  const [cameraCode, setCameraCode] = useState<string>();
  useStatusBar('light');

  // `QrCamera` is mounted only once `isAllowed` is true, so the camera isn't started before
  // consent; without consent the screen closes.
  const start = useEffectEvent(async () => {
    if (await askConsent('kAppQRCodePermission', purpose)) setAllowed(true);
    else pop();
  });
  // `void` drops the promise, since React takes what an effect returns for its cleanup.
  useEffect(() => void start(), []);
  // Any change of state clears the timer, so a camera that leaves 'opening' within 5 seconds isn't
  // reported as blank. A state that the camera sends later replaces 'blank' again.
  useEffect(() => {
    if (camera !== 'opening') return;
    const timer = setTimeout(() => setCamera('blank'), PATIENCE);
    return () => clearTimeout(timer);
  }, [camera]);

  const arm = () => {
    isArmed.current = true;
    last.current.armedAt = Date.now();
    setArmings((before) => before + 1);
  };
  const fail = async (message: string) => {
    if (!isOpen()) return;
    // The scanner stays disarmed until this is answered, so further reads can't stack up alerts.
    // `arm` then starts the pause from the moment the alert closes.
    await Alert.open({ title: '提示', message, buttons: [{ text: '确定' }], mustAnswer: true });
    arm();
  };

  const checkSerialNo = async (seriaNo: string) => {
    const refused = await check(seriaNo);
    if (!refused) return;
    // A refusal with a `guide` goes on to the Wi-Fi guide; one without is shown as a message,
    // after which scanning resumes.
    if (!refused.guide) await fail(refused.msg);
    else if (isOpen()) replace('WiFiGuide', refused.guide);
  };
  const requestAfterService = async (text: string) => {
    const code = parseJson<BodyOf<'abutmentService'> | undefined>(text, undefined);
    // A text that isn't JSON ends up here through the undefined fallback.
    if (!code) return fail('二维码解析错误，请确认后重试');
    const { orderCode, serviceCode } = code;
    const options = { spinner: true, quiet: true };
    const answer = await callCloud('abutmentService', { orderCode, serviceCode }, options);
    if (!answer.ok) return answer.code === NetParams.networkBreak ? undefined : fail(answer.msg);
    if (isOpen()) replace('IssueDetail', { orderCode, isAfterSale: true });
  };

  const barcodeReceived = (text: string | undefined) => {
    if (!isArmed.current || !isOpen()) return;
    // If the scanner was armed at 10000, the same text is ignored at 11000 and accepted from 11500
    // on. A different text is accepted at once.
    if (text === last.current.text && Date.now() - last.current.armedAt < PAUSE) return;
    // Must happen before the branches, as they run asynchronously and the next read of the same
    // code would start them a second time.
    isArmed.current = false;
    last.current.text = text;
    if (!text) void fail('扫描失败，请将手机对准二维码重新尝试');
    else if (text.includes('ScanCodeJoinHouse')) replace('JoinHouse', { qrCode: text });
    else if (text.includes('afterSaleScanCodeDebug')) void requestAfterService(text);
    else if (text.includes('ys')) setCameraCode(text);
    else void checkSerialNo(text);
  };

  const closeDialog = () => {
    setCameraCode(undefined);
    arm();
  };
  // A handler is passed only while the terms are shown; it closes them and arms the scanner again.
  useWayBack(cameraCode === undefined ? undefined : closeDialog);

  const trouble = camera && troubles[camera];
  return (
    <>
      <Page
        transparent
        hiddenBorder
        tint={Colors.white}
        background={Colors.black}
        backTitle={title}
        buttonArrays={[
          !isOnlyQr && { text: '手动添加', onPress: () => replace('AddDevice', { roomId, callBack }) },
        ]}
        backdrop={
          isAllowed && (
            <>
              <QrCamera onRead={barcodeReceived} onState={setCamera} />
              {!trouble && <ScanFrame key={armings} isArmed={isArmed} />}
            </>
          )
        }
      >
        {trouble && (
          <Text center color={Colors.white} style={styles.trouble}>
            {trouble}
          </Text>
        )}
      </Page>
      {cameraCode !== undefined && (
        <CameraAgreementDialog
          close={closeDialog}
          serviceAgreement={() => push('Protocol', { title: '岫川科技摄像头服务协议', type: 3 })}
          privacyPolicy={() => push('Protocol', { title: '岫川科技摄像头隐私政策', type: 4 })}
          agree={() => {
            // Doesn't use `closeDialog`, which would arm the scanner while the check is still
            // running. If the check is refused with a message, `fail` does the arming.
            setCameraCode(undefined);
            void checkSerialNo(cameraCode);
          }}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  trouble: { marginTop: deviceHeight * 0.3, marginHorizontal: 48 },
});
