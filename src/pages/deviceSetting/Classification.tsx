import { useAnswer } from '../../components/useAnswer';
import { useParams } from '../../components/useNavigation';
import { ChoicePage } from './ChoicePage';
import { useSaveDevice } from './useSaveDevice';

const classes = {
  1: { list: 'naturalClassList', field: 'naturalClassification' },
  2: { list: 'subAttributeTypeList', field: 'subAttributeTypeName' },
} as const;

/** What the device counts as. */
export default function Classification() {
  const { classType = 1, title, currentV, ...opened } = useParams<'Setting_Classification'>();
  const { list, field } = classes[classType];
  const loaded = useAnswer(list, { deviceId: opened.deviceData?.id ?? '' });
  const save = useSaveDevice(opened);
  const entries: { name: string; nameEn?: string }[] = loaded.result ?? [];
  return (
    <ChoicePage
      title={title}
      loaded={loaded}
      choices={entries.map(({ name, nameEn = name }) => ({ text: name, value: nameEn }))}
      chosen={currentV}
      onChoose={(value) => void save({ [field]: value })}
    />
  );
}
