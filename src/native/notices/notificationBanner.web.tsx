/*
 * Shows notifications as banners over the played phone's screen. `showNotification` puts them into
 * a small store outside React, which the mounted `NotificationBanner` reads through
 * `useSyncExternalStore`. The state passes from shown to sliding out to undefined, and one shared
 * timer drives both steps. Without a mounted `NotificationBanner` the state still changes, but
 * nothing is visible.
 */
import { useSyncExternalStore } from 'react';
import { Image, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { motion } from '../../config/look';
import type { MovingStyle } from '../screen/motion';
import { Animated } from '../screen/motion.web';
import { systemFont } from '../platform';
import { screen } from '../screen/screen';
import { statusBar } from '../screen/statusBar.web';

interface Notification {
  title: string;
  content: string;
  /** Runs when the notification is tapped. */
  open: () => void;
}

const icon = require('../../../assets/favicon.png');
/** Points above the screen from which banners slide in. */
const above = -260;
/** Milliseconds for which banners stay. */
const stay = 5000;
/** Banners at a time, so that they don't hide the page. */
const most = 2;

let current: { notifications: Notification[]; isShown: boolean } | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
const watchers = new Set<() => void>();

/**
 * Needs a new object for each change: `useSyncExternalStore` compares snapshots by identity, so a
 * mutated `current` would not be drawn again.
 */
function change(next: typeof current) {
  current = next;
  watchers.forEach((watcher) => watcher());
}

function later(time: number, run: () => void) {
  // There is a single timer, so a new notification also cancels a removal that is under way;
  // otherwise the old removal would take the new banner with it.
  clearTimeout(timer);
  timer = setTimeout(run, time);
}

function hide() {
  // The notifications stay in the state while they slide out, and are removed only after
  // `motion.enter`, when the movement has ended.
  change(current && { ...current, isShown: false });
  later(motion.enter, () => change(undefined));
}

export function showNotification(notification: Notification) {
  // Banners that are already sliding out are dropped instead of being brought back.
  const before = current?.isShown ? current.notifications : [];
  // With A and B on screen, C leaves B and C. The views are keyed by index, so they are reused
  // with new texts and don't slide in again.
  change({ notifications: [...before, notification].slice(-most), isShown: true });
  // Restarts the time for all banners, so older ones stay longer than `stay`.
  later(stay, hide);
}

const watch = (watcher: () => void) => {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
};

/** Banners that slide in over the played phone's screen. All of them leave together. */
export function NotificationBanner() {
  const shown = useSyncExternalStore(watch, () => current);
  // Light status bar content means that the page beneath is dark.
  const isDark = useSyncExternalStore(statusBar.watch, statusBar.get) === 'light';
  if (!shown) return null;
  const color = isDark ? '#FFFFFF' : '#1E1E1E';
  return (
    <View pointerEvents={shown.isShown ? 'box-none' : 'none'} style={styles.place}>
      {shown.notifications.map(({ title, content, open }, index) => (
        <Animated.View
          key={index}
          style={[
            styles.banner,
            sliding,
            { backgroundColor: isDark ? '#3A3A3A' : '#FFFFFF' },
            { transform: [{ translateY: shown.isShown ? 0 : above }] },
          ]}
        >
          <TouchableOpacity
            accessibilityRole="button"
            activeOpacity={0.7}
            onPress={() => {
              hide();
              open();
            }}
            style={styles.body}
          >
            <Image source={icon} style={styles.icon} />
            <View style={styles.texts}>
              <Text numberOfLines={1} style={[styles.title, { color }]}>
                {title}
              </Text>
              <Text numberOfLines={2} style={[styles.content, { color }]}>
                {content}
              </Text>
            </View>
          </TouchableOpacity>
        </Animated.View>
      ))}
    </View>
  );
}

/**
 * The animation plays when a banner mounts, the transition when `translateY` changes to `above` on
 * hiding.
 */
const sliding: MovingStyle = {
  animationName: { from: { transform: [{ translateY: above }] }, to: { transform: [{ translateY: 0 }] } },
  animationDuration: motion.enter,
  transitionProperty: 'transform',
  transitionDuration: motion.enter,
};

const styles = StyleSheet.create({
  place: { position: 'absolute', top: screen.StatusBarHeight, left: 8, right: 8, gap: 8 },
  banner: { borderRadius: 20, boxShadow: '0 8px 24px rgba(24,39,75,.18)' },
  body: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  icon: { width: 36, height: 36, borderRadius: 9 },
  texts: { flex: 1 },
  title: { fontFamily: systemFont, fontSize: 15, lineHeight: 20, fontWeight: '700' },
  content: { fontFamily: systemFont, fontSize: 14, lineHeight: 20 },
});
