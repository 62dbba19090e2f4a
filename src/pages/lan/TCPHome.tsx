/*
 * Shows two tabs, the rooms by floor and the gateways, each filled from a list that the local
 * gateway answers. A tab's body is mounted when the tab is first chosen and then asks for its
 * list; later it is only hidden, so its rows and chosen floor are kept. A tapped room leads to its
 * scenes, a tapped gateway to its devices.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FloorTabs } from '../../components/page/FloorTabs';
import { HeaderBackground, HeaderLeft } from '../../components/page/header';
import { Page } from '../../components/page/Page';
import { Pager } from '../../components/Pager';
import { TabButtons } from '../../components/TabButtons';
import { Text } from '../../components/Text';
import { useNavigation } from '../../navigation/useNavigation';
import { StatusBarHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { ControllerPicture } from './controllers';
import { LanList, LostBanner } from './LanList';
import { useLanList } from './useLan';

/**
 * Floor '0' is the whole house: '0' gives 整屋, '3' gives 3楼.
 */
const floorName = (floor: string) => (floor === '0' ? '整屋' : `${floor}楼`);

function TCPRoomTab() {
  const { colors } = useTheme();
  const { navigate } = useNavigation();
  const { rows: floors, load } = useLanList('rlist');
  // Holds the floor's own value and not its position, so that the choice still fits when a reload
  // adds or drops floors.
  const [currentFloor, setCurrentFloor] = useState<string>();
  const list = { text: '暂无房间', emptyPicture: 'noRoom' as const, onRetry: load };
  // Rows not yet answered are passed on as undefined, an empty answer as `[]`, which keeps waiting
  // apart from having no rooms.
  if (!floors?.length) return <LanList entries={floors && []} {...list} />;

  // `findIndex` gives -1 before a choice, or when the chosen floor is gone from a new answer, and
  // `Math.max` turns that into the first page. With floors '0', '1', '2', a choice of '2' gives
  // page 2.
  const page = Math.max(
    0,
    floors.findIndex(({ floor }) => floor === currentFloor),
  );
  // The tabs and the pager both follow `page` and both set `currentFloor`, so a tap moves the
  // pager and a swipe moves the tab.
  return (
    <>
      <View style={[styles.floors, { backgroundColor: colors.themeBg }]}>
        <FloorTabs
          dot
          floors={floors.map(({ floor }) => ({ floor: Number(floor), floorText: floorName(floor) }))}
          currentIndex={page}
          onClick={(_, index) => setCurrentFloor(floors[index].floor)}
        />
      </View>
      <Pager page={page} onChange={(index) => setCurrentFloor(floors[index].floor)}>
        {floors.map(({ floor, rooms }) => (
          <LanList
            key={floor}
            entries={rooms.map(({ roomId, name }) => ({
              id: roomId,
              name,
              place: floor === '0' ? undefined : floorName(floor),
              onPress: () => navigate('TCPSceneList', { roomId }),
            }))}
            {...list}
          />
        ))}
      </Pager>
    </>
  );
}

function TCPGatewayTab() {
  const { navigate } = useNavigation();
  const { rows, load } = useLanList('wlist');
  return (
    <LanList
      entries={rows?.map(({ id, order, type, name }) => ({
        id,
        name,
        picture: <ControllerPicture type={type} />,
        // The device list asks by `gateId` alone; it hands `order` and `type` on to the panel that
        // it opens.
        onPress: () => navigate('TCPDeviceList', { gateId: id, order, type, gateName: name }),
      }))}
      text="暂无设备"
      emptyPicture="noDevice"
      onRetry={load}
    />
  );
}

/**
 * Positions in this array are what `current` and `seen` hold.
 */
const tabs = [
  { name: '房间', Body: TCPRoomTab },
  { name: '设备', Body: TCPGatewayTab },
];

/** The lists of the local gateway: rooms with their scenes, and gateways with their devices. */
export default function TCPHome() {
  const { colors, tones } = useTheme();
  const [current, setCurrent] = useState(0);
  // Only tabs in here are mounted, so the gateways are not asked for until their tab is opened.
  const [seen, setSeen] = useState([0]);
  const choose = (index: number) => {
    setCurrent(index);
    // The set drops repeats: choosing 0 again after [0, 1] leaves [0, 1].
    setSeen((pages) => [...new Set([...pages, index])]);
  };
  return (
    <Page header={false}>
      <HeaderBackground hiddenBorder>
        <View role="tablist" style={styles.tabs}>
          <TabButtons
            names={tabs.map(({ name }) => name)}
            chosen={current}
            onChoose={choose}
            style={() => styles.tab}
          >
            {(name, chosen) => (
              <>
                <Text
                  kind={chosen ? 'dialog' : 'row'}
                  bold={chosen}
                  color={chosen ? colors.themeText : tones.second}
                >
                  {name}
                </Text>
                {chosen && (
                  <LinearGradient
                    colors={['#25cad2', 'rgba(37,202,210,0.4)']}
                    start={{ x: 0, y: 0 }}
                    end={{ x: 1, y: 0 }}
                    style={styles.line}
                  />
                )}
              </>
            )}
          </TabButtons>
        </View>
        <HeaderLeft />
      </HeaderBackground>
      <LostBanner />
      {tabs.map(
        ({ name, Body }, index) =>
          seen.includes(index) && (
            <View key={name} style={index === current ? styles.page : styles.hidden}>
              <Body />
            </View>
          ),
      )}
    </Page>
  );
}

/**
 * `hidden` takes a tab out of the layout without unmounting it.
 */
const styles = StyleSheet.create({
  tabs: {
    position: 'absolute',
    top: StatusBarHeight,
    bottom: 0,
    left: 52,
    right: 52,
    flexDirection: 'row',
    justifyContent: 'center',
  },
  tab: { width: 72, alignItems: 'center', justifyContent: 'center' },
  line: { position: 'absolute', bottom: 3, width: 20, height: 4, borderRadius: 2 },
  floors: { height: 44 },
  page: { flex: 1 },
  hidden: { display: 'none' },
});
