/*
 * Serves a few fixed HTML pages about the service, and a QR code that leads to the first of them.
 * The contents are put together once, when the module loads, from the texts below; each request
 * then wraps its content with the shared style and colours through `page`.
 */
import type { FastifyInstance } from 'fastify';
import { drawnMark } from '../../tools/pictures/mark';
import { qrCode } from './qrCode';
import { page } from './page';

export const officialAccountPath = '/admin/officialAccount.png';

const style = `<style>
body { background: var(--base); }
main { max-width: 480px; margin: auto; padding: 12px 16px 48px; }
.mark { padding: 36px 0 28px; text-align: center; }
.mark svg { width: 80px; margin: auto; }
h1 { margin-top: 16px; font-size: 24px; line-height: 32px; }
p { color: var(--text-light); font-size: 15px; line-height: 24px; }
.card { margin-bottom: 12px; padding: 0 16px; border-radius: 12px; background: var(--surface); }
.card > * + * { border-top: 1px solid var(--line); }
a, summary { display: flex; align-items: center; min-height: 52px; color: inherit; font-size: 16px; line-height: 22px; text-decoration: none; cursor: pointer; }
a::after, summary::after { content: ''; width: 7px; height: 7px; margin: 0 4px 0 auto; border: solid var(--text-light); border-width: 2px 2px 0 0; transform: rotate(45deg); flex-shrink: 0; }
summary::-webkit-details-marker { display: none; }
summary::after { transform: rotate(135deg); }
details[open] summary::after { transform: rotate(-45deg); }
b { color: var(--text); }
details p, .card > p { padding: 14px 0; }
details p { padding-top: 0; }
</style>`;

const colours: Parameters<typeof page>[2] = { base: ['#f6f6f6', '#111'], line: ['#eee', '#e5e5e533'] };

/**
 * The keys are shown as the questions, in this order. The question mark is added when the page is
 * built, so leave it out here. Keys and texts go into the HTML unescaped and must be valid there.
 */
const questions = {
  设备显示离线怎么办: '请先确认设备已通电，再查看家中的网关和路由器是否正常。恢复后，设备会自动上线。',
  没有网络时还能控制设备吗: '可以。手机连接家中的无线网络后，在“我的”页面打开TCP模式，即可直接连接网关。',
  怎样让家人一起使用: '户主和管理员可以在“成员管理”中邀请家人，并决定每位成员能使用哪些房间和设备。',
  手机丢失了怎么办: '请户主或管理员在“成员管理”中打开您的登录设备，将丢失的手机踢出下线，然后尽快修改密码。',
};

const features = {
  灯光随一天变化: '清晨明亮，入夜温暖。设定一次，灯光每天自己调节。',
  一键场景: '回家、观影、晚安，一次点按，全屋就绪。',
  看得见的用电和空气: '每天用了多少电，每个房间的空气如何，一目了然。',
};

/**
 * Each row should be a single element, because the style draws the dividing line between the
 * direct children of a card.
 */
const card = (...rows: string[]) => `<div class="card">${rows.join('')}</div>`;

/** Title and content, by address. */
const pages: Record<string, [title: string, content: string]> = {
  '/admin/aboutUs': [
    '关于我们',
    `<div class="mark"><svg viewBox="0 0 80 74">${drawnMark}</svg><h1>小岫管家</h1><p>让家懂得照顾人</p></div>` +
      card(
        '<a href="/admin/aboutUs/features">功能介绍</a>',
        '<a href="/admin/api/question">常见问题</a>',
        '<p>客服热线 400-000-0000</p>',
      ),
  ],
  '/admin/aboutUs/features': [
    '功能介绍',
    Object.entries(features)
      .map(([name, text]) => card(`<p><b>${name}</b><br>${text}</p>`))
      .join(''),
  ],
  '/admin/api/question': [
    '常见问题',
    card(
      ...Object.entries(questions).map(
        ([question, text]) => `<details><summary>${question}？</summary><p>${text}</p></details>`,
      ),
    ),
  ],
};

/** The pages about the service, such as its functions and frequent questions. */
export function aboutPages(app: FastifyInstance) {
  // An entry in `pages` is enough to add a page, as its key becomes the route.
  for (const [path, [title, content]] of Object.entries(pages)) {
    app.get(path, (_, reply) =>
      reply.type('text/html').send(page(title, `${style}<main>${content}</main>`, colours)),
    );
  }
  app.get(officialAccountPath, ({ protocol, host }, reply) =>
    reply.type('image/png').send(qrCode(`${protocol}://${host}/admin/aboutUs`)),
  );
}
