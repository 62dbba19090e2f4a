/*
 * Asks for a device type in a sheet from the bottom. The tapped option stays in the sheet's own
 * state until 完成 passes it to onDone, which is the close function of openView.
 */
import { useState } from 'react';
import { TickRow } from '../../components/form/Rows';
import { Sheet } from '../../components/Sheet';
import type { DeviceTypeOption } from '../../contract/gateway/gatewayDevices';
import { openView } from '../../utils/overlays';

interface Props {
  options: DeviceTypeOption[];
  /** The present type of the device. */
  current?: string;
  /** Without an option when none was tapped. */
  onDone: (chosen?: DeviceTypeOption) => void;
}

function TypeSheet({ options, current, onDone }: Props) {
  const [chosen, setChosen] = useState<DeviceTypeOption>();
  // The tick falls back on the present type, but onDone gets the tapped option alone: finishing
  // without a tap gives undefined, although a row may be ticked.
  const type = chosen?.attributeTypeName ?? current;
  return (
    <Sheet title="请选择设备类型" done="完成" onDone={() => onDone(chosen)}>
      {options.map((option) => (
        <TickRow
          key={option.attributeTypeName}
          label={option.categoryName}
          on={option.attributeTypeName === type}
          onPress={() => setChosen(option)}
        />
      ))}
    </Sheet>
  );
}

export const chooseDeviceType = (options: DeviceTypeOption[], current?: string) =>
  openView<DeviceTypeOption>({
    from: 'bottom',
    render: (close) => <TypeSheet options={options} current={current} onDone={close} />,
  });
