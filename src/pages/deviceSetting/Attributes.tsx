/*
 * Lists a device's attributes with ticks and saves which are switched off. The loaded list stays
 * untouched: taps are kept apart in `ticked`, and `isInUse` combines the two for the rows, for
 * `toggle` and for `change`. `SavePage` gets `change` to build the body, and after saving, an
 * event is sent and the page closes.
 */
import { useState } from 'react';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Rows, TickRow } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import type { DeviceAttribute } from '../../contract/device/deviceSetting';
import { eventBus } from '../../utils/eventBus';
import { numberOf } from '../../utils/json';
import { Toast } from '../../utils/overlays';

/** Chooses which attributes of the device are in use. */
export default function Attributes() {
  const { deviceData } = useParams<'Setting_Attributes'>();
  const { pop } = useNavigation();
  const deviceId = deviceData?.id ?? '';
  const loaded = useAnswer('getAttribute', { deviceId }, { isEdited: true });
  const attributes = loaded.result?.list ?? [];
  // All attributes are saved together: one whose state is unknown would be switched off.
  const isWhole = attributes.every(({ type, state }) => type && numberOf(state) !== undefined);
  // Holds just the attributes that were tapped, by type, and these win over the loaded state.
  const [ticked, setTicked] = useState<Record<string, boolean>>({});
  // `??` lets a ticked `false` stand instead of falling back to the state. Untapped, state 0 is
  // off, while 1 and 2 are on.
  const isInUse = ({ type, state }: DeviceAttribute) => ticked[type] ?? Number(state) > 0;

  const toggle = (attribute: DeviceAttribute) => {
    // State 2 marks an attribute that must stay in use, so it never gets an entry in `ticked`.
    if (Number(attribute.state) === 2) return Toast.show('该属性不可被停用。');
    setTicked({ ...ticked, [attribute.type]: !isInUse(attribute) });
  };
  // Sends what is off, not what was changed: with a, b and c in states 1, 0 and 2, unticking a
  // gives `a,b`.
  const change = () => {
    const unused = attributes.filter((attribute) => !isInUse(attribute));
    return { deviceId, disabledAttributes: unused.map(({ type }) => type).join(',') };
  };
  return (
    <SavePage
      title="属性停启用"
      loaded={loaded}
      isEmpty={!attributes.length || !isWhole}
      saveTo="disableAttributes"
      change={change}
      onSaved={() => {
        // Sent before the page closes, to tell listeners that the attributes have changed.
        eventBus.emit(NotificationKeys.sensorAttributesUpdate);
        pop();
      }}
    >
      <Rows>
        {attributes.map((attribute) => (
          <TickRow
            key={attribute.type}
            picture={<ItemPicture uri={attribute.icon} size={40} />}
            label={attribute.name}
            on={isInUse(attribute)}
            fixed={Number(attribute.state) === 2}
            onPress={() => toggle(attribute)}
          />
        ))}
      </Rows>
    </SavePage>
  );
}
