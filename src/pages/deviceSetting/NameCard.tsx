import { useRef, useState, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { TextInput } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space, type } from '../../config/look';
import { keepFocus } from '../../native/touch/keepFocus';
import { isBrowser, isIOS } from '../../native/platform';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

interface Props {
  name: string;
  editable: boolean;
  /** Resolves when the cloud has answered. */
  rename: (name: string) => Promise<void>;
}

/** The device's name, saved when its field is left. */
export function NameCard({ name, editable, rename }: Props) {
  const { tones } = useTheme();
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  const [typed, setTyped] = useState<string>();
  const text = typed ?? name;
  /** The rename under way, if any. The next one waits for it, so that the name typed last stays. */
  const renaming = useRef<Promise<void>>(undefined);

  const save = async () => {
    const typedName = text.trim();
    if (!typedName) Toast.show('设备名不能为空');
    // Leaving the field unchanged must not undo a new name that somebody else has given the device.
    else if (renaming.current || typedName !== name.trim()) {
      const last = Promise.resolve(renaming.current).then(() => rename(typedName));
      renaming.current = last;
      await last;
      if (renaming.current === last) renaming.current = undefined;
    }
    // Keeps what has been typed while the name was being saved.
    setTyped((now) => (now === text ? undefined : now));
  };
  const clear = () => {
    setTyped('');
    field.current?.focus();
  };
  return (
    <Card style={styles.card}>
      <TextInput
        ref={field}
        accessibilityLabel="设备名称"
        value={text}
        onChangeText={setTyped}
        onBlur={() => void save()}
        editable={editable}
        maxLength={16}
        returnKeyType="done"
        returnKeyLabel="确定"
        clearButtonMode="while-editing"
        style={styles.name}
      />
      {editable && text !== '' && (!isIOS || isBrowser) && (
        <View {...keepFocus}>
          <Touchable label="清空" onPress={clear} hitSlop={12}>
            <Icon name="cancel" size={18} color={tones.quiet} filled />
          </Touchable>
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 0,
    marginHorizontal: space.page,
    marginTop: space.group,
  },
  name: { ...type.dialog, lineHeight: undefined, flex: 1, height: '100%', minWidth: 0, fontWeight: '700' },
});
