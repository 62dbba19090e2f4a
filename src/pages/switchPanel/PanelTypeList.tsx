/*
 * Loads the tree of panel types and shows it as groups, whose children are the types to pick. A
 * tap carries the attribute types of both levels, the name and the gateway to PanelPreSetting,
 * which creates the panel.
 */
import { TypeCatalogue } from '../../components/gateway/TypeCatalogue';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';

/** Asks for the kind of a new panel on a gateway's bus. */
export default function PanelTypeList() {
  const { push } = useNavigation();
  // An entry without gateway data still passes on an object, with id and name but no serial
  // number.
  const { getwayData = { id: '', name: '' } } = useParams<'PanelTypeList'>();
  const answer = useAnswer('panelTree', { type: 1 });
  return (
    <TypeCatalogue
      answer={answer}
      groups={answer.result?.map(({ name: group, attributeType: firstAttributeType, childrens }) => ({
        name: group,
        types: childrens?.map(({ name, attributeType: secondAttributeType, backImage }) => ({
          name,
          picture: backImage,
          onPress: () =>
            push('PanelPreSetting', { getwayData, firstAttributeType, secondAttributeType, name }),
        })),
      }))}
    />
  );
}
