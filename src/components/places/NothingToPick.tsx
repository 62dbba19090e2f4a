import { ListNoContent } from '../loading/listStates';

interface Props {
  thing: '设备' | '场景';
  /** It was looked for in a room at first: there may be some elsewhere. */
  isRoom: boolean;
}

export function NothingToPick({ thing, isRoom }: Props) {
  return (
    <ListNoContent
      picture={thing === '设备' ? 'noDevice' : 'noScene'}
      text={isRoom ? `该房间暂无${thing}\r\n您可以点击筛选来选择其他区域${thing}` : `暂无${thing}`}
    />
  );
}
