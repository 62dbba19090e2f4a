/*
 * Draws the control panel of a music box and turns presses into commands. What is shown comes from
 * the state of `usePanel`; commands go out through `send`, while `set` adjusts the state where the
 * page itself knows more, as when a new song starts or the present one ends. The song and the song
 * list are decoded from that state before they are drawn. Two sheets from the bottom choose a song
 * or a source, and each closes before its command is sent.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { ListNoContent } from '../../../components/loading/listStates';
import { useView } from '../../../components/overlays/useView';
import { levelOf } from '../../../components/panel/LevelControl';
import { Panel } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel } from '../../../components/panel/usePanel';
import { Slider } from '../../../components/Slider';
import { Figure, Text } from '../../../components/Text';
import { Tick } from '../../../components/Tick';
import { Touchable } from '../../../components/Touchable';
import { space, type } from '../../../config/look';
import { useLowerEdge } from '../../../native/screen/lowerEdge';
import { deviceWidth, px2DP } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';
import { modes, musicBox, songOf, songsOf, sources, whileOff, type Song } from './musicBox';
import { MusicSheet } from './MusicSheet';
import { PlayKeys } from './PlayKeys';
import { Record } from './Record';
import { SongProgress } from './SongProgress';

/** Background music for the whole house, from the net or from what is plugged in. */
export default function VXMusicBox() {
  const panel = usePanel(musicBox);
  const { state, send, set } = panel;
  const { tones } = useTheme();
  const edge = useLowerEdge();
  // Exists only while the box is off. Both sliders get it, and it explains to the user why they
  // don't move.
  const refuse = state.on ? undefined : () => Toast.show(whileOff);
  const song = songOf(state.song);
  // An estimate that takes each character to be as wide as the font size, which suits Chinese.
  // With a font size of 24, a screen of 375 and a margin of 16 there is room for 343, so 14
  // characters (336) fit and 15 (360) count as long. Long names get the `row` kind and a second
  // line.
  const isLong = (song.name ?? '').length * type.page.fontSize > deviceWidth - 2 * space.page;
  const volume = levelOf(panel, 'volume');
  // This is -1 for a mode that isn't in the list. The button then shows the entry at index 3, and
  // a press sends the first mode, as -1 + 1 is 0. From the last mode the remainder also leads back
  // to the first.
  const modeNow = modes.findIndex(({ mode }) => mode === state.mode);
  // Undefined for an unknown source: the button then falls back to a plain note without text, and
  // no row of the sheet is marked.
  const source = sources.find((each) => each.source === state.source);

  // Sends the name and singer as JSON text together with the place of the song in the list,
  // counted from 0.
  const play = async ({ name, singer }: Song, playSongByIndex: number) => {
    const isPlayed = await send({ song: JSON.stringify({ name, singer }), playSongByIndex });
    // Only an accepted song starts at 0. `SongProgress` compares the progress by identity, so a
    // new object resets its clock even if the last report also said 0 seconds.
    if (isPlayed) set({ progress: { seconds: 0 } });
  };
  // Rows are compared by name and singer, so a song that is listed twice is marked twice. The
  // number drawn starts at 1, but the index sent starts at 0: the row numbered 3 is sent as 2.
  const openSongs = useView({
    from: 'bottom',
    render: (close) => (
      <MusicSheet
        title="歌曲列表"
        rows={songsOf(state.songs)}
        isChosen={({ name, singer }) => name === song.name && singer === song.singer}
        draw={(row, index, isChosen) => <SongRow song={row} number={index + 1} isPlaying={isChosen} />}
        onChoose={(row, index) => {
          // The sheet closes at once and does not wait for the answer of the box.
          close();
          void play(row, index);
        }}
        empty={<ListNoContent text="暂无歌曲" />}
      />
    ),
  });
  // Here the rows can be compared by identity, because `source` was itself found in `sources`.
  const openSources = useView({
    from: 'bottom',
    render: (close) => (
      <MusicSheet
        title="音源"
        rows={sources}
        isChosen={(each) => each === source}
        draw={({ text, icon }, _, isChosen) => (
          <>
            <Icon name={icon} size={22} color={tones.quiet} />
            <Text kind="row" bold={isChosen} style={styles.fill}>
              {text}
            </Text>
            <Tick on={isChosen} />
          </>
        )}
        onChoose={(each) => {
          close();
          void send({ source: each.source });
        }}
      />
    ),
  });

  // The box's own name serves as title if the panel has none. The space for the progress is also
  // kept before the panel is loaded, although `SongProgress` draws nothing for a duration of 0;
  // this way the keys don't jump when the first song arrives. At the end of a song `plays` becomes
  // false, which stops both the record and the clock.
  return (
    <Panel panel={{ ...panel, title: panel.title || state.boxName }} surface="header">
      <ScrollArea contentContainerStyle={[styles.page, { paddingBottom: edge + 12 }]}>
        <Reported style={styles.song}>
          <Text kind={isLong ? 'row' : 'page'} bold center numberOfLines={isLong ? 2 : 1}>
            {song.name}
          </Text>
          <Text kind="extra" center numberOfLines={1} color={tones.second}>
            {song.singer}
          </Text>
        </Reported>
        <Reported>
          <Record size={px2DP(178)} turns={state.plays} />
        </Reported>
        <Card style={styles.player}>
          {(state.duration > 0 || !panel.isLoaded) && (
            <View style={styles.progress}>
              <SongProgress
                progress={state.progress}
                duration={state.duration}
                plays={state.plays}
                refuse={refuse}
                onSeek={(seekTo) => send({ seekTo })}
                onEnd={() => set({ plays: false })}
              />
            </View>
          )}
          <View style={styles.keys}>
            <PlayKeys
              plays={state.plays}
              onPlay={() => void send({ plays: !state.plays })}
              onStep={(by) => void send({ action: by < 0 ? 'prev' : 'next' })}
            />
          </View>
        </Card>
        <Card style={styles.volume}>
          <Icon name="volume_mute" size={22} color={tones.quiet} />
          <Slider
            label="音量"
            value={volume.value}
            off={!state.on}
            refuse={refuse}
            onValueChange={volume.onSlide}
            onSlidingComplete={volume.onRelease}
            onCancel={volume.onCancel}
            style={styles.fill}
          />
          <Icon name="volume_up" size={22} color={tones.quiet} />
        </Card>
        <Card style={styles.items}>
          <Item
            icon="power_settings_new"
            text={state.on ? '设备开' : '设备关'}
            isOn={state.on}
            onPress={() => void send({ on: !state.on })}
          />
          <Item icon={source?.icon ?? 'music_note'} label="音源" text={source?.text} onPress={openSources} />
          <Item
            {...(modes[modeNow] ?? modes[3])}
            onPress={() => void send({ mode: modes[(modeNow + 1) % modes.length].mode })}
          />
          <Item icon="queue_music" text="播放歌单" onPress={openSongs} />
        </Card>
      </ScrollArea>
    </Panel>
  );
}

/**
 * A round button with a text below it.
 */
interface ItemProps {
  icon: IconName;
  /** What the button sets, where `text` only shows the current value. */
  label?: string;
  text?: string;
  /**
   * Given only by the power button; the others leave it out and are drawn as not lit.
   */
  isOn?: boolean;
  onPress: () => void;
}

/**
 * With a `label` the spoken name joins what the button sets and its value; without one,
 * `Touchable` gets no label.
 */
function Item({ icon, label, text = '', isOn, onPress }: ItemProps) {
  const { colors, tones } = useTheme();
  return (
    <Touchable label={label && `${label} ${text}`} onPress={onPress} style={styles.item}>
      <View style={[styles.disc, { backgroundColor: isOn ? colors.themeButton : tones.well }]}>
        <Icon name={icon} size={24} color={isOn ? colors.white : colors.themeText} />
      </View>
      <Text kind="extra" numberOfLines={1}>
        {text}
      </Text>
    </Touchable>
  );
}

function SongRow({ song, number, isPlaying }: { song: Song; number: number; isPlaying: boolean }) {
  const { colors, tones, isDark } = useTheme();
  const blue = isDark ? tones.link : colors.newBtnBlueBg2;
  // Undefined leaves the name in the default colour of `Text`, while the singer falls back to the
  // second tone.
  const color = isPlaying ? blue : undefined;
  return (
    <>
      <View style={styles.number}>
        {isPlaying ? (
          <Icon name="graphic_eq" size={22} color={blue} />
        ) : (
          <Figure size={16} color={tones.second}>
            {number}
          </Figure>
        )}
      </View>
      <Text kind="row" bold={isPlaying} numberOfLines={1} color={color} style={styles.fill}>
        {song.name}
      </Text>
      <Text kind="extra" numberOfLines={1} color={color ?? tones.second} style={styles.singer}>
        {song.singer}
      </Text>
    </>
  );
}

/**
 * The disc is a circle because its radius is half of its side, 24 of 48; the two must change
 * together.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 12, paddingTop: 10, paddingHorizontal: space.page },
  song: { alignSelf: 'stretch', height: 66, justifyContent: 'center' },
  // Keeps its height while there is no progress to show.
  player: { alignSelf: 'stretch', height: 152, justifyContent: 'center', marginTop: 6, paddingVertical: 0 },
  progress: { height: 68 },
  keys: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 36 },
  volume: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 6 },
  fill: { flex: 1 },
  items: { alignSelf: 'stretch', flexDirection: 'row', paddingHorizontal: 4 },
  item: { flex: 1, alignItems: 'center', gap: 8 },
  disc: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  number: { width: 24 },
  singer: { maxWidth: '35%' },
});
