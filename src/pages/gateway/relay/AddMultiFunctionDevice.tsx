/*
 * Lets a person search for devices, tick some, write remarks and save the choice to one gateway.
 * Typing changes one state and submitting copies it to another, which is the one the cloud is
 * asked with. Ticks and remarks are held by device id, apart from the results, and a save joins
 * the two. A remark is typed in a sheet that hands its text back through a promise, and the row
 * passes it up to the page.
 */
import { useState } from 'react';
import { FlatList, Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { Field } from '../../../components/form/Field';
import { ListError, ListLoading, ListNoContent } from '../../../components/loading/listStates';
import { Page } from '../../../components/page/Page';
import { Rows, RowView, TickRow } from '../../../components/form/Rows';
import { SearchField } from '../../../components/form/SearchField';
import { SheetFrame } from '../../../components/SheetFrame';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useSave } from '../../../components/loading/useSave';
import { space } from '../../../config/look';
import { isIOS } from '../../../native/platform';
import { BottomSafeMargin } from '../../../native/screen/screen';
import type { Id } from '../../../contract/call';
import type { MultiFunctionCandidate } from '../../../contract/gateway/relayGateway';
import { belowField } from '../../../native/touch/belowField';
import { useTheme } from '../../../store/hooks';
import { hasId, toggleId } from '../../../utils/ids';
import { openView, Toast } from '../../../utils/overlays';
import { placeText } from '../../../utils/placeText';

/** Adds devices to a relay gateway. Chosen devices and their remarks are kept while a search shows others. */
export default function AddMultiFunctionDevice() {
  const { colors, tones } = useTheme();
  const { pop } = useNavigation();
  // Without a maxCount the limit is 0, so nothing can be ticked.
  const { title, type = 0, getwayData, maxCount = 0, callBack } = useParams<'AddMultiFunctionDevice'>();
  const [text, setText] = useState('');
  // What was last searched for, undefined until then. Submitting the same text again changes no
  // state and so would ask nothing, which is why that case calls reload instead. An empty text
  // submitted first differs from undefined and does set it.
  const [remark, setRemark] = useState<string>();
  const [chosen, setChosen] = useState<Id[]>([]);
  // Kept apart from chosen, so a remark can be written before its device is ticked and outlasts
  // unticking. A save reads just those of chosen devices.
  const [remarks, setRemarks] = useState<Record<Id, string>>({});
  // The results of the last search stay until the next ones have loaded.
  const { status, reason, result, reload } = useAnswer('multiFunctionList', { type, remark });
  // Tells three cases apart: undefined means loading or failed, an empty array means that there is
  // nothing to add, and otherwise there are rows. An answer that is ready but has no result counts
  // as empty.
  const found = result ?? (status === 'ready' ? [] : undefined);
  // Goes down with the ticks: a maxCount of 3 with 2 chosen leaves 1. Ticked devices that the
  // present search does not show count too.
  const left = maxCount - chosen.length;

  const save = useSave('addMultiFunction', () => {
    callBack?.();
    pop();
  });
  const submit = () => {
    Keyboard.dismiss();
    if (!chosen.length) return Toast.show(found?.length ? '请至少添加一个设备。' : '设备加载中');
    // Follows chosen and not the rows on screen, so devices ticked in an earlier search are sent
    // as well. A device without a remark gets undefined.
    const list = chosen.map((deviceId) => ({ deviceId, remark: remarks[deviceId] }));
    void save({ gatewayId: getwayData?.id ?? '', list });
  };
  // At the limit a further device is refused, but one already chosen can still be taken off, or a
  // full choice could not be changed.
  const choose = (id: Id) =>
    left <= 0 && !hasId(chosen, id) ? Toast.show('添加设备已达最大值。') : setChosen(toggleId(chosen, id));

  return (
    <Page
      backTitle={title}
      hiddenBorder
      buttonArrays={[{ text: '保存', tintColor: tones.link, onPress: submit }]}
    >
      <View style={{ backgroundColor: colors.themeBg }}>
        <SearchField
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => (text === remark ? reload() : setRemark(text))}
          style={styles.search}
        />
      </View>
      <View style={styles.tips}>
        <Text kind="extra" color={tones.second}>
          您还可以添加
        </Text>
        <Figure size={18} color={tones.link}>
          {left}
        </Figure>
        <Text kind="extra" color={tones.second}>
          路设备
        </Text>
      </View>
      {!found &&
        (status === 'loading' ? (
          <ListLoading text="加载中..." />
        ) : (
          <ListError text={reason ?? '网络错误，请稍后重试'} onPress={reload} />
        ))}
      {found?.length === 0 && <ListNoContent picture="noDevice" text="暂无可添加设备" />}
      {found && found.length > 0 && (
        <FlatList
          data={found}
          keyExtractor={({ id }) => String(id)}
          {...belowField}
          contentContainerStyle={styles.list}
          renderItem={({ item: device }) => (
            <Candidate
              device={device}
              remark={remarks[device.id]}
              isChosen={hasId(chosen, device.id)}
              onChoose={() => choose(device.id)}
              onNote={(noted) => setRemarks((others) => ({ ...others, [device.id]: noted }))}
            />
          )}
        />
      )}
    </Page>
  );
}

interface CandidateProps {
  device: MultiFunctionCandidate;
  remark?: string;
  isChosen: boolean;
  onChoose: () => void;
  onNote: (remark: string) => void;
}

/** A device that can be added, with a remark about it. */
function Candidate({ device, remark, isChosen, onChoose, onNote }: CandidateProps) {
  const { colors, tones } = useTheme();
  const { name = '', dayIcon, nightIcon, floorText, roomName } = device;
  // Closing the sheet without finishing gives undefined and leaves the remark alone. An empty
  // string is an answer of its own and clears the remark, hence the comparison with undefined
  // instead of a check for truth.
  const note = async () => {
    const noted = await openView<string>({
      from: 'bottom',
      ignoresBack: true,
      render: (close) => <RemarkPanel name={name} remark={remark} onDone={close} />,
    });
    if (noted !== undefined) onNote(noted);
  };
  return (
    <Rows>
      <TickRow
        label={name}
        picture={<ItemPicture uri={[dayIcon, nightIcon]} size={40} />}
        second={roomName && placeText(floorText, roomName)}
        on={isChosen}
        onPress={onChoose}
      />
      <RowView style={styles.remark}>
        <Text kind="extra" color={tones.second}>
          备注
        </Text>
        <Touchable
          label={`${name}备注`}
          onPress={() => void note()}
          hitSlop={6}
          style={[styles.button, { borderColor: colors.split }]}
        >
          <Text kind="extra" numberOfLines={1} color={remark ? undefined : tones.second}>
            {remark || '点击添加备注'}
          </Text>
        </Touchable>
      </RowView>
    </Rows>
  );
}

interface PanelProps {
  name: string;
  remark?: string;
  onDone: (remark: string) => void;
}

/** A sheet right above the keyboard. A tap outside closes it without changing the remark. */
function RemarkPanel({ name, remark = '', onDone }: PanelProps) {
  const { tones } = useTheme();
  // A draft that starts from the present remark. It reaches the row through onDone when the text
  // is submitted from the keyboard, and is dropped with the sheet otherwise.
  const [text, setText] = useState(remark);
  const title = `${name} 添加备注:`;
  return (
    <KeyboardAvoidingView behavior={isIOS ? 'padding' : undefined}>
      <SheetFrame label={title} style={styles.panel}>
        <Text kind="row" bold>
          {title}
        </Text>
        <Field
          autoFocus
          value={text}
          onChangeText={setText}
          maxLength={16}
          returnKeyType="done"
          returnKeyLabel="完成"
          onSubmitEditing={() => onDone(text)}
          accessibilityLabel={title}
          style={{ backgroundColor: tones.well }}
        />
      </SheetFrame>
    </KeyboardAvoidingView>
  );
}

/**
 * The safe margin is added to the bottom padding of the list and the sheet, so their last content
 * stays clear of the screen edge.
 */
const styles = StyleSheet.create({
  search: { marginHorizontal: space.page, marginBottom: 12 },
  tips: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: space.page, paddingBottom: 0 },
  list: { paddingBottom: BottomSafeMargin + 24 },
  remark: { justifyContent: 'space-between', gap: 16 },
  button: {
    flexShrink: 1,
    height: 32,
    justifyContent: 'center',
    borderRadius: 16,
    borderWidth: 1,
    paddingHorizontal: 14,
  },
  panel: { gap: 12, padding: 20, paddingBottom: BottomSafeMargin + 20 },
});
