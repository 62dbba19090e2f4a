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

/** A code, card or finger that opens a lock. */
export interface Pass {
  id: Id;
  name: string;
  /** Valid only for a limited time. */
  isTimed?: boolean;
}

/** Asks for the name of a new pass, or for a new name of an old one. */
export const askPassName = (title: string, value?: string) =>
  InputDialog.open({
    title,
    value,
    placeholder: '请输入最多10个字符',
    maxLength: 10,
    confirmText: '确认',
    // `maxLength` does not shorten a longer name that a code was given when it was made.
    check: (name) => (name.trim().length > 10 ? '名称最多不超过10个字符' : undefined),
  });

interface Props<Row extends Pass> {
  title?: string;
  /** What a pass is called here, such as "指纹". */
  noun: string;
  /** Title of the dialog that renames a pass. */
  nameTitle: string;
  list: List<Row>;
  /** Shown above the list. */
  top?: ReactNode;
  onView?: (pass: Row) => void;
  /** `rename` and `remove` answer whether it was done. */
  rename: (pass: Row, name: string) => Promise<boolean>;
  remove: (pass: Row) => Promise<boolean>;
  addText: string;
  onAdd: () => void;
}

/** The codes, cards or fingers of a lock; a tap on one offers what can be done with it. */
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
