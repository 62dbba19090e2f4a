/*
 * Builds a condition from a kind of weather and one of the ranges the cloud offers for it. The
 * house is loaded first, and without a city the user is sent to the address form instead. That
 * check runs when the house arrives and again on each pick, since the question can be answered
 * without filling in the address.
 */
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import type { ResultOf } from '../../../contract';
import { Alert, Toast } from '../../../utils/overlays';
import { chooseCondition, weatherKinds } from './chooseCondition';
import { KindMenu } from '../KindMenu';

type House = NonNullable<ResultOf<'houseAddress'>>;

/**
 * The city may be a single value or a list: both 'A' and ['', 'A'] count as a city, while
 * undefined, '' and [] do not.
 */
const lacksCity = ({ city }: House) => ![city].flat().some(Boolean);

/** Picks a condition about the weather, which the cloud only knows for a house that has a city. */
export default function SmartOutdoorWeather() {
  const { isOpen, pop, push } = useNavigation();
  const { callBack } = useParams<'SmartOutdoorWeather'>();
  const house = useAnswer(
    'houseAddress',
    {},
    { isEdited: true, onAnswer: (stored) => void (stored?.id && lacksCity(stored) && askForCity(stored)) },
  );

  // Answer 0 gives up and leaves this screen, 1 opens the address form. The form gets `reload` as
  // its callback, so a new answer for the house is checked for a city again.
  const askForCity = async ({ id, name, address, longitudeLatitude, remark }: House) => {
    const answer = await Alert.open({
      title: '提示',
      message: '请填写您的家庭地址，以便我们为您提供更精准的智能服务。',
      buttons: [{ text: '下次再说' }, { text: '去设置' }],
      mustAnswer: true,
    });
    if (answer === 0) return pop();
    // The form takes the coordinates under the name `location`.
    const stored = { id, name, address, location: longitudeLatitude, remark };
    if (answer === 1) push('AddHouse', { title: '房屋设置', ...stored, callBack: house.reload });
  };

  const pick = async ({ conditionType, name, picture }: (typeof weatherKinds)[number]) => {
    // Until a house with an id is there, a pick only shows the message; after a failure it also
    // starts the request again.
    if (!house.result?.id) {
      if (house.status === 'failed') house.reload();
      return Toast.show('数据加载中，请稍后。');
    }
    if (lacksCity(house.result)) return askForCity(house.result);
    const { ok, result } = await callCloud(
      'environmentRange',
      { type: conditionType },
      { spinner: true, whenLeft: 'end' },
    );
    // Checked after the request and again after the choice, so that nothing is handed over or
    // popped once the user has left.
    if (!ok || !isOpen()) return;
    if (!result?.length) return Toast.show('暂无天气选项');
    const chosen = await chooseCondition(name, result);
    if (!chosen || !isOpen()) return;
    callBack?.({
      conditionType,
      name,
      ...chosen,
      weatherDayIcon: picture,
      weatherNightIcon: `${picture}_dark`,
    });
    // Closes this screen and the menu that opened it.
    pop(2);
  };
  return (
    <KindMenu
      title="室外天气"
      kinds={weatherKinds.map((kind) => ({
        icon: kind.icon,
        text: kind.name,
        onPress: () => void pick(kind),
      }))}
    />
  );
}
