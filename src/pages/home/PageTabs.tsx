/*
 * Draws one row with the tabs at the left and icon buttons after them. It keeps no state: the
 * caller passes the shown page and learns of a tap through `onChange`.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { Tabs } from '../../components/Tabs';
import { Touchable } from '../../components/Touchable';
import { useTheme } from '../../store/hooks';

/**
 * The label is both the spoken name and the React key, so two buttons of one row need different
 * labels.
 */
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
  /**
   * False entries draw nothing, which lets a caller write `condition && button` in place.
   */
  buttons: (PageButton | false)[];
}

/** The names of the pages, and at the right what can be done with the one that is shown. */
export function PageTabs({ names, page, onChange, buttons }: Props) {
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <Tabs large names={names} chosen={page} onChoose={onChange} />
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

/**
 * The buttons have no height of their own: the row stretches them to its 45.
 */
const styles = StyleSheet.create({
  row: { height: 45, flexDirection: 'row', paddingRight: 1 },
  button: { width: 44, alignItems: 'center', justifyContent: 'center' },
});
