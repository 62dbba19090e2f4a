import { Page } from '../../components/page/Page';
import { Row, Rows } from '../../components/form/Rows';
import { useNavigation } from '../../navigation/useNavigation';

const fields = ['消息类型', '上报时间', '设备状态', '设备详情', '触发操作'];

/** Only the layout of a page about one message of a device, with sample texts. */
export default function MessageType() {
  const { push } = useNavigation();
  return (
    <Page title="消息类型" scroll>
      <Rows>
        <Row label="设备名称" value="房屋名称" />
        <Row label="3L 展厅" />
      </Rows>
      <Rows>
        {fields.map((label) => (
          <Row key={label} label={label} value="123" />
        ))}
      </Rows>
      <Rows>
        <Row label="设备消息日志" onPress={() => push('MessageDetailList', { type: 4 })} />
      </Rows>
    </Page>
  );
}
