/*
 * Edits the command of one key as a draft, which reaches the caller only through `onSave`. The
 * form reports partial changes that are merged into the draft, so fields it does not mention keep
 * their values. Neither saving nor a refusal closes the sheet here; that is left to the owner.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { FieldRow, Rows } from '../../../components/form/Rows';
import { SheetFrame } from '../../../components/SheetFrame';
import { space } from '../../../config/look';
import type { BodyOf } from '../../../contract';
import type { Id } from '../../../contract/call';
import type { ProtocolButtonRecord, SerialCommand } from '../../../contract/protocoler/keys';
import { belowField } from '../../../native/touch/belowField';
import { BottomSafeMargin, deviceHeight } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';
import { ProtocolCommandForm } from './ProtocolCommandForm';

interface Props {
  /**
   * Missing for a key that the cloud has no record of; the form then starts with empty fields.
   */
  record?: ProtocolButtonRecord;
  /** A key that people have added, so it can be renamed. */
  isCustom: boolean;
  bauds: Id[];
  /**
   * Completed below with the ids of the key before it goes to the form.
   */
  target: BodyOf<'testSendCmd'>;
  onSave: (changes: SerialCommand & { name?: string }) => Promise<void>;
  onClose: () => void;
}

/** Sets the command that a key of a controller sends. */
export function CommandSheet({ record, isCustom, bauds, target, onSave, onClose }: Props) {
  const { colors } = useTheme();
  const { hard, baud, parity, stop, cmdType, cmd, buttonId, instructionProtocolStyleButtonId } = record ?? {};
  // Read from the record only when the sheet mounts. A record that changes later does not reach
  // the draft, so another key needs a newly mounted sheet.
  const [command, setCommand] = useState<SerialCommand>({ hard, baud, parity, stop, cmdType, cmd });
  const [name, setName] = useState(String(record?.name ?? ''));
  const save = () => {
    // Only keys that people added need a name, because only they show the name field.
    if (isCustom && !name) return Toast.show('按钮名不能为空');
    // The whole command goes out, not just what was changed. A key that cannot be renamed hands
    // back the name it had, so saving leaves that as it was.
    void onSave({ ...command, name: isCustom ? name : record?.name });
  };
  return (
    <SheetFrame style={[styles.sheet, { backgroundColor: colors.themeBaseBg }]}>
      <ScrollView contentContainerStyle={styles.content} {...belowField} automaticallyAdjustKeyboardInsets>
        {isCustom && (
          <Rows>
            <FieldRow
              label="按键名称"
              value={name}
              onChangeText={setName}
              placeholder="修改名称"
              maxLength={4}
              returnKeyType="done"
            />
          </Rows>
        )}
        <ProtocolCommandForm
          command={command}
          onChange={(changes) => setCommand((now) => ({ ...now, ...changes }))}
          bauds={bauds}
          target={{ ...target, buttonId, instructionProtocolStyleButtonId }}
        />
      </ScrollView>
      <View style={[styles.foot, { backgroundColor: colors.themeBg }]}>
        <Button text="返回" quiet onPress={onClose} style={styles.half} />
        <Button text="保存" onPress={save} style={styles.half} />
      </View>
    </SheetFrame>
  );
}

/**
 * The sheet takes 70% of the screen height, and the buttons stand below the scrolled form so that
 * they stay in view. The safe margin is added to their padding to keep them clear of the bottom
 * edge.
 */
const styles = StyleSheet.create({
  sheet: {
    height: deviceHeight * 0.7,
    // Above the keyboard there may be less room.
    flexShrink: 1,
  },
  content: { paddingTop: 8, paddingBottom: 24 },
  foot: {
    flexDirection: 'row',
    gap: 12,
    paddingTop: 12,
    paddingHorizontal: space.page,
    paddingBottom: BottomSafeMargin + 12,
  },
  half: { flex: 1 },
});
