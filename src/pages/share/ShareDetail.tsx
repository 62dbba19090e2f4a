/*
 * Starts a form from the route's parameters and keeps the edits in local state until the button
 * hands them to `save`, together with the share's id. When the saving hook calls back, the opening
 * screen's `callBack` runs before this screen closes.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { DateRows, type DateRange } from '../../components/form/DateRows';
import { FieldRow, Rows } from '../../components/form/Rows';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { space } from '../../config/look';

/** Sets the name of a share, and its first and last day. */
export default function ShareDetail() {
  // `share` keeps the parameters that only give the fields their first values. Without a
  // `callBack`, saving just closes the screen.
  const { id = '', callBack, ...share } = useParams<'ShareDetail'>();
  const { pop } = useNavigation();
  const [name, setName] = useState(share.name ?? '');
  const [dates, setDates] = useState<DateRange>({ begin: share.beginDate, end: share.endDate });
  const save = useSave('shareSetting', () => {
    callBack?.();
    pop();
  });
  // The rows speak of `begin` and `end`, the request of `startDate` and `endDate`. A day that
  // isn't set is sent as ''.
  const { begin: startDate = '', end: endDate = '' } = dates;
  return (
    <Page title="分享设置" scroll>
      <Rows>
        <FieldRow label="名称" value={name} onChangeText={setName} placeholder="请输入名称" />
      </Rows>
      <Rows>
        <DateRows {...dates} word="生效" onChange={setDates} />
      </Rows>
      <Button
        large
        text="保存"
        onPress={() => void save({ id, name, startDate, endDate })}
        style={styles.save}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ save: { marginHorizontal: space.page, marginTop: 32 } });
