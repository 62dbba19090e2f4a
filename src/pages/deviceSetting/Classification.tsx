/*
 * Offers the classes that the cloud knows for a device and saves the tapped one. `classType` picks
 * a row of `classes`, which settles the list to ask for, the property to save and the field to
 * save it in.
 */
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { ChoicePage } from './ChoicePage';
import { useSaveDevice } from './useSaveDevice';

/**
 * `as const` keeps the names as literal types, so `list` is accepted as the name of a call and
 * `key` as a property of an entry.
 */
const classes = {
  1: { list: 'naturalClassList', key: 'nameEn', field: 'naturalClassification' },
  2: { list: 'subAttributeTypeList', key: 'name', field: 'subAttributeTypeName' },
} as const;

/** Chooses the class of a device: `classType` 1 is its natural class, 2 its subtype. */
export default function Classification() {
  const { classType = 1, title, currentV, ...opened } = useParams<'Setting_Classification'>();
  const { list, key, field } = classes[classType];
  const loaded = useAnswer(list, { deviceId: opened.deviceData?.id ?? '' });
  const save = useSaveDevice(opened);
  const entries: { name: string; nameEn?: string }[] = loaded.result ?? [];
  return (
    <ChoicePage
      title={title}
      loaded={loaded}
      choices={entries.flatMap((entry) => {
        const value = entry[key];
        // An entry without the value is left out, since it could not be saved. For class 1 the row
        // shows `name` but saves `nameEn`.
        return value ? { text: entry.name, value } : [];
      })}
      chosen={currentV}
      onChoose={(value) => void save({ [field]: value })}
    />
  );
}
