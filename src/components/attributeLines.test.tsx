/*
 * Drives `AttributeLines` through an editor that holds the actions and prints them as text, so
 * that each step can be checked both on the lines and in the written result.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { readActions, writeActions } from '../utils/actions';
import { AttributeLines } from './AttributeLines';
import { open } from './panel/testPanel';
import { Text } from './Text';

const options = (...texts: string[]) => texts.map((text, id) => ({ id, text }));

function Editor() {
  // The key `gone` belongs to no attribute here, and must survive the edits. In "1,0" the value's
  // id comes first, then the delay's.
  const [actions, setActions] = useState(readActions('{"status":"1,0","gone":"1,0"}'));
  const attributes = [
    { text: '开关', executeKey: 'status', value: options('关闭', '打开') },
    { text: '亮度', executeKey: 'light', value: options('10%', '60%') },
  ];
  return (
    <>
      <AttributeLines
        attributes={attributes}
        delays={options('立即', '延迟5秒')}
        value={actions}
        onChange={setActions}
      />
      <Text>{writeActions(actions)}</Text>
    </>
  );
}

// 亮度 starts empty, so the printed text follows it directly. Clearing 开关 removes `status`
// altogether.
test('a line is chosen with its delay, and cleared', async () => {
  const text = await open(Editor, {});
  expect(text()).toContain('开关立即打开亮度{');
  for (const each of ['亮度', '延迟5秒', '60%', '确定']) {
    await act(async () => void fireEvent.click(screen.getByText(each)));
  }
  expect(text()).toContain('亮度延迟5秒60%');
  fireEvent.contextMenu(screen.getByText('开关'));
  await act(async () => void fireEvent.click(await screen.findByText('清空')));
  expect(text()).toContain('{"gone":"1,0","light":"1,1"}');
});
