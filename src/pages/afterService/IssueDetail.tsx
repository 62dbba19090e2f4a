/*
 * Loads one order and lets `issueView` turn it, with the route's options, into what the page
 * shows: status, access codes, blocks of text and the possible actions. The actions either call
 * the cloud here or open a form that gets a callback. Both ways end in `onChanged` or `onHandled`,
 * which load the order again and tell the screen that opened this one. The components below only
 * draw the parts of that view.
 */
import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { showPictures } from '../../components/ask/pictureViewer';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { FootButton } from '../../components/FootButton';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { useAnswer } from '../../components/loading/useAnswer';
import { Page } from '../../components/page/Page';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { inkOf, space } from '../../config/look';
import type { WorkOrderDetail, WorkOrderVisit } from '../../contract/afterService/afterService';
import { copyText } from '../../native/clipboard';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { InputDialog, Toast } from '../../utils/overlays';
import { issueView } from './issueView';
import { OrderTexts } from './OrderTexts';
import { Photos } from './Photos';
import { useStaff } from './StaffPicker';

/**
 * Taken from what `issueView` returns, so `StatusHead` and `Block` follow its shape without types
 * of their own.
 */
type Shown = ReturnType<typeof issueView>;

/** One order, for the customer and the staff: its state, and what its reader can do about it. */
export default function IssueDetail() {
  const { orderCode = '', isAfterSale, cb, ...opener } = useParams<'IssueDetail'>();
  const { push } = useNavigation();
  // A copy in the state, because the order can stop waiting while this page is open. The route's
  // value only sets the start; `onHandled` turns it off.
  const [tobeHandle, setTobeHandle] = useState(opener.tobeHandle);
  // Undefined until the first answer with a detail. Later loads add to it, so the order stays on
  // screen while it is loaded again.
  const [known, setKnown] = useState<WorkOrderDetail>();
  const { status, reason, reload } = useAnswer(
    'feedbackDetail',
    { orderCode },
    {
      // Keeps the fields that a later answer leaves out.
      onAnswer: (detail) => setKnown((before) => (detail ? { ...before, ...detail } : before)),
    },
  );
  const view = issueView(known, { orderCode, tobeHandle, isAfterSale });

  // `cb` refreshes the list that opened this order, where there is one, so its card does not keep
  // the old status.
  const onChanged = () => {
    reload();
    cb?.();
  };
  // For the three ways to deal with a waiting order: appointing staff, requesting a visit and
  // settling it at once. Beginning or ending a visit uses `onChanged` alone and leaves
  // `tobeHandle` as it is.
  const onHandled = () => {
    setTobeHandle(false);
    onChanged();
  };

  const chooseStaff = useStaff(1, '请选择委派人员');
  const appoint = async () => {
    const chosen = await chooseStaff();
    if (!chosen) return;
    const appointed = { orderCode, appointAccountId: chosen.accountId };
    const answer = await callCloud('feedbackAppoint', appointed, { spinner: true });
    // After a failure the order still counts as waiting, so the staff can try again.
    if (!answer.ok) return;
    Toast.show('委派成功');
    onHandled();
  };
  const requestVisit = () => {
    // Before the order has loaded all of these are undefined. `houseAddress` changes its name here
    // because the form reads `addressText`, as the first value of its address field.
    const { applyUserName, applyUserPhone, houseName, houseAddress: addressText } = known?.apply ?? {};
    const customer = { applyUserName, applyUserPhone, houseName, addressText };
    // `onHandled` runs only once the form has been sent; going back without sending changes
    // nothing here.
    push('RequestForDebug', { ...customer, orderCode, cb: onHandled });
  };
  const beginVisit = async () => {
    const title = '请输入服务号';
    const serviceCode = await InputDialog.open({ title, placeholder: title, maxLength: 25 });
    // Undefined ends it without a call to the cloud.
    if (serviceCode === undefined) return;
    const answer = await callCloud('abutmentService', { orderCode, serviceCode }, { spinner: true });
    if (!answer.ok) return;
    Toast.show('请开始调试');
    onChanged();
  };
  // The keys are the values that `view.visit` can have. Without one the page has no footer, so at
  // most one of the two buttons shows.
  const visit = {
    begin: { text: '立即调试', onPress: () => void beginVisit() },
    end: { text: '结束调试', onPress: () => push('CompleteAfterSale', { orderCode, cb: onChanged }) },
  };

  // Each of `view.others` is keyed by the label of its first line, so a block needs at least one
  // line, and a first label that no other block there shares.
  return (
    <Page backTitle="问题详情" scroll footer={view.visit && <FootButton isFooter {...visit[view.visit]} />}>
      {view.status && <StatusHead {...view.status} />}
      {view.access && <Access {...view.access} onRetry={reload} />}
      <Block {...view.application}>
        {view.canHandle && (
          <View style={styles.buttons}>
            <Button quiet text="委派售后" onPress={() => void appoint()} style={styles.button} />
            <Button quiet text="申请调试" onPress={requestVisit} style={styles.button} />
            <Button
              quiet
              text="立即处理"
              onPress={() => push('HandleIssues', { orderCode, cb: onHandled })}
              style={styles.button}
            />
          </View>
        )}
      </Block>
      {view.others.map((block) => (
        <Block key={block.lines[0][0]} {...block} />
      ))}
      <AnswerArea status={status} reason={reason} isEmpty={!known} onRetry={reload} />
    </Page>
  );
}

/**
 * `disc` falls back to `color`, which must therefore stand before it in the pattern. A status that
 * gives only a color gets a white icon on a disc of that color.
 */
function StatusHead({ name, icon, color, disc = color, sign = '#FFFFFF' }: NonNullable<Shown['status']>) {
  return (
    <View style={styles.head}>
      <View style={[styles.disc, { backgroundColor: disc }]}>
        <Icon name={icon} filled size={26} color={sign} />
      </View>
      <Text role="heading" kind="page" bold>
        {name}
      </Text>
    </View>
  );
}

/** What lets the staff into the house: a QR code that they scan, or a service number that they are told. */
function Access({ qrUrl, serviceCode, onRetry }: WorkOrderVisit & { onRetry: () => void }) {
  const { tones, isDark } = useTheme();
  // The URL that failed, not just a flag: when a reload brings another URL, the two differ and the
  // new picture is shown without any reset.
  const [broken, setBroken] = useState<string>();
  const retry = () => {
    // Needed when the reload brings the same URL again, which would otherwise still count as
    // broken.
    setBroken(undefined);
    onRetry();
  };
  return (
    <Card style={[styles.card, styles.access]}>
      {qrUrl && (
        <AnswerArea status={qrUrl === broken ? 'failed' : 'ready'} height={codeSize} onRetry={retry}>
          <Image
            accessibilityLabel="服务二维码"
            source={{ uri: qrUrl }}
            onError={() => setBroken(qrUrl)}
            style={styles.code}
          />
        </AnswerArea>
      )}
      {serviceCode && (
        <>
          <Touchable
            label={`复制服务号${serviceCode}`}
            onPress={() => void copyText(String(serviceCode), '服务号已复制')}
            style={styles.number}
          >
            <Text kind="row" style={styles.label}>
              服务号
            </Text>
            <Figure size={20} color={inkOf('#E02020', isDark)} style={styles.figure}>
              {serviceCode}
            </Figure>
            <Icon name="content_copy" size={18} color={tones.quiet} />
          </Touchable>
          <Text kind="extra" color={tones.second}>
            服务号用于授权调试人员该房屋的调试权限，交付调试权限给调试人员后，调试员才有权限调试房屋。
          </Text>
        </>
      )}
    </Card>
  );
}

/** `children` stand between the values and the description. */
function Block({ lines, description, children }: Shown['application'] & { children?: ReactNode }) {
  const { tones } = useTheme();
  const { title, text, pictures = [] } = description ?? {};
  // A block without a description title or any value draws no card, as with an order whose fields
  // are still unknown. Its `children` go with it, so the action buttons never stand in an empty
  // card.
  if (!title && !lines.some(([, value]) => value)) return null;
  return (
    <Card style={styles.card}>
      <OrderTexts lines={lines} />
      {children}
      {title && (
        <View style={[styles.description, { borderColor: tones.line }]}>
          <Text bold>{title}</Text>
          {text && (
            <Text selectable style={styles.text}>
              {text}
            </Text>
          )}
          {pictures.length > 0 && (
            <Photos pictures={pictures} onPress={(index) => void showPictures(pictures, index)} />
          )}
        </View>
      )}
    </Card>
  );
}

/**
 * Shared by the picture and the area around it, so that a failed code is given the same height as
 * a loaded one.
 */
const codeSize = 180;

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingTop: 20,
    paddingBottom: 8,
  },
  disc: { width: 48, height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  card: { marginHorizontal: space.page, marginTop: space.group },
  access: { alignItems: 'center' },
  code: { width: codeSize, height: codeSize, borderRadius: 12 },
  number: { maxWidth: '100%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10 },
  label: { flexShrink: 0 },
  figure: { flexShrink: 1, minWidth: 0, letterSpacing: 1 },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 8 },
  button: { flex: 1, paddingHorizontal: 4 },
  description: { borderTopWidth: 1, marginTop: 12, paddingTop: 12, gap: 8 },
  text: { lineHeight: 24 },
});
