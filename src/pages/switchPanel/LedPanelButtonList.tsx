/*
 * Shows the keys that the opening page passed along and lets each be bound or unbound. Nothing is
 * loaded here: the list starts from the page's parameters, and `useKeyBinding` reports a changed
 * key, which is replaced here and handed to the opener.
 */
import { useState } from 'react';
import { Rows } from '../../components/form/Rows';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useParams } from '../../navigation/useNavigation';
import { sameId } from '../../utils/ids';
import { PressRow } from './PressRow';
import { bindingText, useKeyBinding } from './useKeyBinding';

/** The keys of one group of an LED panel, each with what it does. */
export default function LedPanelButtonList() {
  const { title, deviceData, buttonList = [], callBack } = useParams<'LedPanelButtonList'>();
  // The parameter only fills the first state; from then on this copy is what the page shows.
  const [buttons, setButtons] = useState(buttonList);
  const { choose, unbind } = useKeyBinding(deviceData?.deviceId ?? '', (button) => {
    // Swaps the one key by its id, which keeps the order of the rows.
    setButtons((now) => now.map((each) => (sameId(each.buttonId, button.buttonId) ? button : each)));
    callBack?.(button);
  });
  return (
    <Page backTitle={title} scroll>
      <Rows>
        {buttons.map((button) => {
          // These keys have one way of pressing, so the first binding is the one shown and the
          // press type is fixed at 1.
          const binding = button.bindList?.[0];
          const press = { button, pressType: 1, binding };
          return (
            <PressRow
              key={button.buttonId}
              label={button.name}
              value={binding ? bindingText(binding) : '去绑定'}
              onPress={() => choose(press)}
              onUnbind={() => void unbind(press)}
            />
          );
        })}
      </Rows>
      {!buttons.length && <ListNoContent picture="noDevice" text="暂无按键" />}
    </Page>
  );
}
