import { View, type LayoutChangeEvent } from 'react-native';
import { Button } from '../../components/Button';
import { ListNoContent, type EmptyPicture } from '../../components/loading/listStates';
import { NotificationKeys } from '../../config/constants';
import type { ResultOf } from '../../contract';
import { updateUserInfo } from '../../store/updateUserInfo';
import { eventBus } from '../../utils/eventBus';

/** The cloud sends all favorites of a kind in one page. */
export const readFavourites = <Row,>(rows: ResultOf<'homeCustomerList'> = []) => ({
  rows: rows as Row[],
  pages: 1,
});

/** Pulling down a list also reloads the dashboard above it, and what the person may do there. */
export function refreshHouse(): void {
  eventBus.emit(NotificationKeys.kHouseInfoNotification, { isPulled: true });
  void updateUserInfo();
}

interface Props {
  picture: EmptyPicture;
  text: string;
  button: string;
  onPress: () => void;
  /** Called with the position of the button. */
  onLayout?: (event: LayoutChangeEvent) => void;
}

export function NoFavourites({ picture, text, button, onPress, onLayout }: Props) {
  return (
    <ListNoContent picture={picture} text={text}>
      <View onLayout={onLayout} style={{ marginTop: 26 }}>
        <Button text={button} onPress={onPress} style={{ paddingHorizontal: 36 }} />
      </View>
    </ListNoContent>
  );
}
