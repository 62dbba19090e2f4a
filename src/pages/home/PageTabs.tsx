import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { TitleLine } from '../../components/header';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';

interface PageButton {
  icon: IconName;
  label: string;
  tintColor?: string;
  onPress: () => void;
}

interface Props {
  names: readonly string[];
  page: number;
  onChange: (page: number) => void;
  buttons: (PageButton | false)[];
}

/** The names of the pages, and at the right what can be done with the one that is shown. */
export function PageTabs({ names, page, onChange, buttons }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View style={styles.row}>
      <View role="tablist" style={styles.names}>
        {names.map((name, index) => {
          const chosen = index === page;
          return (
            <Touchable
              key={name}
              accessibilityRole="tab"
              aria-selected={chosen}
              onPress={() => onChange(index)}
              style={styles.tab}
            >
              <View>
                {chosen && <TitleLine />}
                <Text
                  bold={chosen}
                  color={chosen ? colors.themeText : tones.second}
                  style={chosen ? styles.chosen : styles.other}
                >
                  {name}
                </Text>
              </View>
            </Touchable>
          );
        })}
      </View>
      {buttons.map(
        (button) =>
          button && (
            <Touchable key={button.label} label={button.label} onPress={button.onPress} style={styles.button}>
              <Icon name={button.icon} size={22} color={button.tintColor ?? colors.themeText} />
            </Touchable>
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 45, flexDirection: 'row', paddingLeft: space.page - 10, paddingRight: 1 },
  names: { flex: 1, flexDirection: 'row' },
  tab: { justifyContent: 'center', paddingHorizontal: 10 },
  chosen: { fontSize: 20, lineHeight: 26 },
  other: { marginBottom: 2 },
  button: { width: 44, alignItems: 'center', justifyContent: 'center' },
});
