import { ListNoContent } from '../loading/listStates';

interface Props {
  thing: '设备' | '场景';
  /** The search started in one room, so other rooms may have some. */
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
