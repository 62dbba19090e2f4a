import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Badge } from '../../../../components/Badge';
import { FOOT_ROOM, FootButton } from '../../../../components/FootButton';
import { ItemSkeleton } from '../../../../components/cards/ItemCard';
import { Icon } from '../../../../components/art/Icon';
import { ListView } from '../../../../components/list/ListView';
import type { List } from '../../../../components/list/useCloudList';
import { ListNoContent } from '../../../../components/loading/listStates';
import { NameAndPlace } from '../../../../components/NameAndPlace';
import { Page } from '../../../../components/page/Page';
import { Touchable, type TouchableProps } from '../../../../components/Touchable';
import type { Id } from '../../../../contract/call';
import { useTheme } from '../../../../store/hooks';
import { ActionSheet, InputDialog, Toast } from '../../../../utils/overlays';

/** What opens a lock. */
export interface Pass {
  id: Id;
  name: string;
  /** Only for some hours. */
  isTimed?: boolean;
}

/** Asks what a pass is called, or is to be called. */
export const askPassName = (title: string, value?: string) =>
  InputDialog.open({
    title,
    value,
    placeholder: '请输入最多10个字符',
    maxLength: 10,
    confirmText: '确认',
    // A code may have been given a longer one when it was made.
    check: (name) => (name.trim().length > 10 ? '名称最多不超过10个字符' : undefined),
  });

interface Props<Row extends Pass> {
  title?: string;
  /** What they are. */
  noun: string;
  /** Above a new name for one. */
  nameTitle: string;
  list: List<Row>;
  /** Above them. */
  top?: ReactNode;
  onView?: (pass: Row) => void;
  /** These two answer whether it was done. */
  rename: (pass: Row, name: string) => Promise<boolean>;
  remove: (pass: Row) => Promise<boolean>;
  addText: string;
  onAdd: () => void;
}

/** Codes, cards or fingers: a tap leads to what can be done with one. */
export function PassList<Row extends Pass>({
  title,
  noun,
  nameTitle,
  list,
  top,
  onView,
  rename,
  remove,
  addText,
  onAdd,
}: Props<Row>) {
  const change = async (changed: Promise<boolean>) => {
    if (!(await changed)) return;
    Toast.show('操作成功');
    list.reload();
  };
  const askName = async (pass: Row) => {
    const name = await askPassName(nameTitle, pass.name);
    if (name) await change(rename(pass, name));
  };
  const choose = async (pass: Row) => {
    const actions = [
      ...(onView ? [{ text: `查看${noun}`, icon: 'visibility' as const, act: () => onView(pass) }] : []),
      { text: '重命名', icon: 'edit' as const, act: () => askName(pass) },
      { text: `删除${noun}`, icon: 'delete' as const, danger: true, act: () => change(remove(pass)) },
    ];
    const chosen = await ActionSheet.open({ title: pass.name, items: actions });
    if (chosen !== undefined) void actions[chosen].act();
  };
  return (
    <Page backTitle={title} hiddenBorder>
      <ListView
        list={list}
        top={top}
        joined={16}
        gap={0}
        row={(pass) => (
          <PassRow
            name={pass.name}
            badge={pass.isTimed && <Badge icon="timer" text="限时" color="#F7B500" />}
            onPress={() => void choose(pass)}
          />
        )}
        skeleton={<ItemSkeleton columns={1} height={60} picture={0} />}
        empty={<ListNoContent picture="noRecord" text="暂无数据" />}
        bottom={FOOT_ROOM}
      />
      <FootButton text={addText} onPress={onAdd} />
    </Page>
  );
}

interface PassRowProps extends Pick<TouchableProps, 'onPress'> {
  name: string;
  badge?: ReactNode;
}

export function PassRow({ name, badge, onPress }: PassRowProps) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={styles.row}>
      <NameAndPlace kind="row" name={name} badge={badge} />
      <Icon name="chevron_right" size={20} color={tones.quiet} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
});
