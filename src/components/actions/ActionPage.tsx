import { useState } from 'react';
import type { ActionOption, ExecuteAttribute } from '../../contract/smart/actions';
import type { Id } from '../../contract/call';
import { readActions, writeActions, type ExecuteActionMap } from '../../utils/actions';
import { Toast } from '../../utils/overlays';
import { FootButton } from '../FootButton';
import { ListNoContent } from '../loading/listStates';
import { Page } from '../page/Page';
import { useWithoutVoiceButton } from '../voice/voiceButton';
import { AttributeLines, keyOf, wordsOf } from './AttributeLines';

/** The chosen value and delay of one attribute: `position` as ids, `data` as texts. */
export interface AttributeChoice {
  /** The position of the attribute in the device's list; `parttern` is its key. */
  index: number;
  parttern: string;
  position: [value: Id, delay: Id | undefined];
  data: [delay: string, value: string];
}

interface Props {
  title?: string;
  list?: ExecuteAttribute[];
  timeList?: ActionOption[];
  /** The actions set so far, as JSON. */
  executeJson?: string;
  readOnly?: boolean;
  /** Called only if at least one attribute has a value. */
  onDone: (executeJson: string, choices: AttributeChoice[]) => void;
}

/** The stored actions whose attributes the device still has, in the order of the attributes. */
function actionsOf(attributes: ExecuteAttribute[], executeJson?: string): ExecuteActionMap {
  const stored = readActions(executeJson);
  const keys = attributes.map(keyOf).filter((key) => key in stored);
  return Object.fromEntries(keys.map((key) => [key, stored[key]]));
}

/** Sets what a device with several attributes does, and when. Nothing is saved before "确定". */
export function ActionPage({ title, list = [], timeList = [], executeJson, readOnly, onDone }: Props) {
  const [actions, setActions] = useState(() => actionsOf(list, executeJson));
  useWithoutVoiceButton();

  const finish = () => {
    const choices = Object.entries(actions).map(([key, action]): AttributeChoice => {
      const index = list.findIndex((attribute) => keyOf(attribute) === key);
      const { delay, value } = wordsOf(list[index], action, timeList);
      return {
        index,
        parttern: key,
        position: [action.value, action.delay],
        data: [delay, value],
      };
    });
    if (!choices.length) return Toast.show('请选择至少一条执行条件');
    onDone(writeActions(actions), choices);
  };

  return (
    <Page
      backTitle={title}
      hiddenBorder
      scroll={list.length > 0}
      footer={!readOnly && <FootButton isFooter text="确定" onPress={finish} />}
    >
      {list.length ? (
        <AttributeLines
          attributes={list}
          delays={timeList}
          value={actions}
          onChange={readOnly ? undefined : setActions}
        />
      ) : (
        <ListNoContent picture="noDevice" text="暂无设备" />
      )}
    </Page>
  );
}
