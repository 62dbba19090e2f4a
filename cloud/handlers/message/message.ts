/*
 * Answers the inbox of an account: an overview by device, the messages of a category by day, and
 * the marks for reading and deleting. Each request takes the messages afresh from inbox, and the
 * requests that change something write only to the account's marks, so other accounts keep their
 * own view. The messages are expected newest first, since the first of a group is taken as its
 * latest.
 */
import type { DeviceMessageSummary, MessageApi, MessageDay } from '../../../src/contract/message/message';
import { handlers } from '../handler';
import { inbox, marksOf, subjectOf, unread, unreadCount, type Received } from '../../accounts/inbox';
import { pageOf } from '../../world/lists';
import type { Message } from '../../world/messages';
import { dayFrom } from '../../world/time/periods';
import { drawnAs, picture, place } from '../../world/records';

/**
 * A Map keeps keys in the order of their first row, and rows keep their order within a group, so
 * sorted input stays sorted. Objects as keys match only if they are the same object.
 */
function groupBy<Row, Key>(rows: Row[], keyOf: (row: Row) => Key) {
  const groups = new Map<Key, Row[]>();
  for (const row of rows) {
    const key = keyOf(row);
    groups.set(key, [...(groups.get(key) ?? []), row]);
  }
  return [...groups];
}

function summaries(messages: Received[], origin: string): DeviceMessageSummary[] {
  // Messages without a device form one group under undefined, which flatMap then drops.
  return groupBy(messages, ({ message }) => message.device)
    .flatMap(([device, all]) => (device ? { device, all, latest: all[0].message } : []))
    .sort((a, b) => b.latest.at - a.latest.at)
    .map(({ device, all, latest }) => {
      const { floorText, roomName } = place(device.room);
      return {
        deviceId: device.id,
        deviceName: device.name,
        houseName: all[0].house.name,
        floorText,
        roomName,
        msgCount: unread(all).length,
        latestTime: latest.at,
        remark: latest.content,
        dayIcon: picture(origin, drawnAs(device), 'day'),
        nightIcon: picture(origin, drawnAs(device), 'night'),
      };
    });
}

/**
 * The createTime of a group is the start of its day, while that inside `data` is the moment of the
 * message. Messages at 18:00 and 9:00 on 3 May share one group.
 */
const days = (messages: Message[]): MessageDay[] =>
  groupBy(messages, ({ at }) => dayFrom(at)).map(([createTime, all]) => ({
    createTime,
    data: all.map(({ id, at, title, content, isMonthEnergy }) => {
      return { id, createTime: at, title, content, isMonthEnergy };
    }),
  }));

export const messageHandlers = handlers<MessageApi>({
  '/message/list_v4': {
    needs: ['page'],
    answer({ body: { page, houseId }, cloud, account, origin }) {
      const all = inbox(cloud, account);
      // The house narrows only the list of devices; the system and management counts below span
      // all houses. A houseId of null or 0 means no filter.
      const ofDevices = all.filter(({ house }) => !Number(houseId) || house.id === Number(houseId));
      const { list, totalPageNum, curPage } = pageOf(summaries(ofDevices, origin), page, 10);
      const [system, manage] = [6, 7].map((type) =>
        unread(all.filter(({ message }) => message.type === type)),
      );
      // Gets unread messages only, so the placeholder also shows when there are messages but all
      // were read.
      const remark = ([latest]: Received[]) => latest?.message.content ?? '最近7天无通知';
      return {
        curPage,
        totalPageNum,
        newdeviceList: list,
        systemMsgTitle: '系统通知',
        systemMsgCount: system.length,
        systemMsgRemark: remark(system),
        manageMsgTitle: '管理通知',
        manageMsgCount: manage.length,
        manageMsgRemark: remark(manage),
      };
    },
  },
  '/message/readMessage': {
    needs: ['type'],
    answer({ body: { id, type }, cloud, account }) {
      // Stores the time of reading for the whole subject, not a flag for each message. The count
      // below must come after it to leave these messages out.
      marksOf(account).read.set(subjectOf(type, id), cloud.now());
      return { totalUnRead: unreadCount(cloud, account) };
    },
  },
  '/message/readAllMessage': {
    needs: ['type'],
    answer({ body, cloud, account }) {
      const { read } = marksOf(account);
      // Device messages are marked by device, so a category may need several marks. Several
      // messages of one subject only set the same key again.
      for (const { message } of inbox(cloud, account))
        if (message.type === Number(body.type))
          read.set(subjectOf(message.type, message.device?.id), cloud.now());
      return { totalUnRead: unreadCount(cloud, account) };
    },
  },
  '/message/listLevel_v3': {
    needs: ['page', 'type'],
    answer({ body, cloud, account }) {
      const { type, deviceId } = body;
      const asked = inbox(cloud, account)
        .map(({ message }) => message)
        .filter((each) => each.type === Number(type) && (!deviceId || each.device?.id === Number(deviceId)));
      const { list = [], totalPageNum } = pageOf(asked, body.page, 20);
      // Days are formed after the paging, so a day with many messages can end on one page and go
      // on at the top of the next.
      return { list: days(list), totalPageNum };
    },
  },
  '/message/deleteMessage': {
    needs: ['messageId'],
    answer({ body, account }) {
      // Only the account's marks grow; the messages themselves stay for the other members.
      for (const id of body.messageId.split(',')) marksOf(account).deleted.add(id);
    },
  },
});
