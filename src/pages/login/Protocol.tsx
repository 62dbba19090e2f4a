/*
 * Fetches the text of one agreement by its type and wraps it in a small HTML page with the theme's
 * colors. The state runs the whole cycle: 'loading' sends the request, the answer leads to
 * 'loaded' or 'failed', and a press on the error goes back to 'loading', which asks again.
 */
import { useEffect, useState } from 'react';
import { ListError } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { useParams } from '../../navigation/useNavigation';
import { WebPage } from '../../components/page/WebPage';
import { callCloud } from '../../network/callCloud';
import { reasonOf } from '../../network/reasonOf';
import { useTheme } from '../../store/hooks';

const viewport = 'width=device-width, initial-scale=1, maximum-scale=1, minimum-scale=1, shrink-to-fit=no';

/** One of the agreements that the cloud keeps. */
export default function Protocol() {
  const { title, type = 1 } = useParams<'Protocol'>();
  const { colors } = useTheme();
  const [text, setText] = useState<string>();
  const [reason, setReason] = useState<string>();
  const [state, setState] = useState<'loading' | 'failed' | 'loaded'>('loading');

  useEffect(() => {
    // Setting 'loaded' or 'failed' runs this effect again, and without the check that run would
    // send another request.
    if (state !== 'loading') return;
    const options = { useToken: false, spinner: true, whenLeft: 'end' } as const;
    void callCloud('getProtocol', { type }, options).then((answer) => {
      // An answer without text still counts as loaded; '' keeps the word "undefined" out of the
      // HTML.
      if (answer.ok) setText(answer.result ?? '');
      setReason(reasonOf(answer));
      setState(answer.ok ? 'loaded' : 'failed');
    });
  }, [state, type]);

  const look = `body{margin:16px;color:${colors.themeText};background:${colors.themeBaseBg}}`;
  const head = `<meta charset="utf-8"><meta name="viewport" content="${viewport}"><style>${look}</style>`;
  return (
    <Page backTitle={title}>
      {state === 'failed' && <ListError text={reason} onPress={() => setState('loading')} />}
      {state === 'loaded' && (
        <WebPage
          title={title ?? ''}
          source={{
            html: `<!doctype html><html lang="zh-CN"><head>${head}</head><body>${text}</body></html>`,
          }}
        />
      )}
    </Page>
  );
}
