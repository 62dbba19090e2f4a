/*
 * Serves a sign-in form and takes what it sends at the same path. The script adds the `ticket`
 * from the page's own address to the two fields, and the server passes it on to `grant` with the
 * cloud's accounts and time. A refusal or a network error shows a message and enables the button
 * again for another try.
 */
import type { FastifyInstance } from 'fastify';
import { grant } from '../accounts/maker';
import type { State } from '../accounts/state';
import { page } from './page';

/** The page on which people let this cloud use their account at the maker of their air conditioners. */
export const makerPath = '/maker/authorise';

/**
 * Nothing checks the body against this type, so the fields are optional and the handler has to
 * cope with what is missing.
 */
interface Login {
  ticket?: string;
  userName?: string;
  password?: string;
}

const content = `<style>
main { max-width: 440px; margin: auto; padding: 40px 32px; }
h1 { font-size: 24px; line-height: 32px; }
p { margin: 8px 0 28px; color: var(--text-light); }
input { width: 100%; height: 52px; margin-bottom: 12px; padding: 0 16px; border: 0; border-radius: 12px; background: var(--well); color: inherit; font-size: 16px; }
button { width: 100%; height: 52px; margin-top: 12px; border-radius: 26px; background: var(--button); color: #fff; font-size: 16px; font-weight: 700; }
button:disabled { opacity: .4; }
output { display: block; min-height: 20px; margin-top: 16px; text-align: center; }
</style>
<main>
  <h1>登录并授权</h1>
  <p>同意小岫管家查看和控制该账号下的设备。这是演示页面：任意账号和密码均可，请勿填写真实的密码。</p>
  <form>
    <input name="userName" aria-label="账号" placeholder="账号" maxlength="30" autocomplete="off" required>
    <input name="password" type="password" aria-label="密码" placeholder="密码" autocomplete="off" required>
    <button>同意并授权</button>
  </form>
  <output></output>
</main>
<script>
const form = document.querySelector('form');
const say = (text) => (document.querySelector('output').textContent = text);
form.onsubmit = async (event) => {
  event.preventDefault();
  const button = form.querySelector('button');
  button.disabled = true;
  const ticket = new URLSearchParams(location.search).get('ticket');
  try {
    const answer = await fetch(location.pathname, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ ticket, ...Object.fromEntries(new FormData(form)) }),
    });
    // The app closes the page when it turns blank.
    if (answer.ok) return location.replace('about:blank');
    say('页面已失效，请返回后重新授权');
  } catch {
    say('网络错误，请稍后重试');
  }
  button.disabled = false;
};
</script>`;

export function makerPage(app: FastifyInstance, state: State) {
  app.get(makerPath, (_, reply) => reply.type('text/html').send(page('登录并授权', content)));
  app.post<{ Body: Login }>(makerPath, ({ body }, reply) => {
    // A number becomes text and a missing name an empty one, so a name of nothing but spaces is
    // refused below.
    const userName = String(body.userName ?? '').trim();
    // `grant` runs only when both fields are filled in. It isn't given the password, whose content
    // makes no difference here.
    const isGranted = userName && body.password && grant(state.accounts, body.ticket, userName, state.now());
    // The page looks only at `answer.ok`: 204 counts as success and needs no body, 403 brings up
    // the message to authorise again.
    return reply.code(isGranted ? 204 : 403).send();
  });
}
