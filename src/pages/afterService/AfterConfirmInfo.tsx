import { ResultPage } from '../../components/page/ResultPage';
import { useNavigation } from '../../navigation/useNavigation';
import { refreshAllInfos } from '../../utils/refreshAllInfos';

/** Follows an accepted service number: the house of the household that told it is the current one now. */
export default function AfterConfirmInfo() {
  const { startAnew } = useNavigation();
  const begin = () => {
    startAnew();
    refreshAllInfos();
  };
  return (
    <ResultPage backTitle="提交详情" isDone result="提交成功" first={{ text: '开始调试', onPress: begin }} />
  );
}
