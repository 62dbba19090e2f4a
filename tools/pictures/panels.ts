// Glass wall panels with their keys: 320 x 320.
import { blend, line, moved, path, picture, rect, symbolPath, type Look } from './draw';

/** The symbols of each panel's keys. Four keys are in rows of two. */
export const panels: Record<string, string[]> = {
  'switch-4': ['table_lamp', 'curtains', 'menu_book', 'power_settings_new'],
  'switch-2': ['light', 'curtains'],
  'climate-3': ['ac_unit', 'mode_fan', 'heat'],
  'climate-1': ['ac_unit'],
  'led-8': ['wb_incandescent', 'palette', 'flare', 'lightstrip', 'movie', 'home', 'bedtime', 'menu_book'],
};

/**
 * `off` colours the line under a key that is not lit; `ink` is for the symbols.
 */
const looks = {
  day: { glass: ['#FFFFFF', '#EDF1F8'], edge: '#DCE3F0', ink: '#2B3A5C', off: '#C9D2E4' },
  night: { glass: ['#2C2F36', '#17191E'], edge: '#3A3E47', ink: '#DDE3F0', off: '#4B515E' },
};

export function panelPicture(name: string, look: Look) {
  // Any look but `night`, such as `both`, gets the colours of the day.
  const { glass, edge, ink, off } = looks[look === 'night' ? look : 'day'];
  const symbols = panels[name];
  // Four keys make 2 columns instead of 3 and a lone one; eight make 4 columns in 2 rows.
  const columns = symbols.length > 4 ? 4 : Math.min(symbols.length, symbols.length === 4 ? 2 : 3);
  const rows = Math.ceil(symbols.length / columns);
  const size = columns > 2 ? 38 : 48;
  const keys = symbols.map((symbol, index) => {
    // The middle of the key's cell, with 20 left free on both sides: two columns give 90 and 230.
    const x = ((index % columns) + 0.5) * (280 / columns) + 20;
    // The offset is 14 instead of 20, which lifts the symbols by 6 to make room for the lines
    // below them.
    const y = (Math.floor(index / columns) + 0.5) * (280 / rows) + 14;
    // Symbols are drawn upwards from their baseline in units of 960, so they are moved to the
    // lower edge of their place, `y + size / 2`, and not to the upper one. Only the first key,
    // with index 0, has a lit line.
    return (
      moved(
        `translate(${x - size / 2} ${y + size / 2}) scale(${size / 960})`,
        path(symbolPath(symbol, 300), ink),
      ) + line(`M${x - 11} ${y + size / 2 + 16}h22`, index ? off : '#25CAD2', 3)
    );
  });
  return picture(
    320,
    320,
    blend('glass', glass, 'x2="0.6" y2="1"') +
      rect(0, 0, 320, 320, 28, edge) +
      rect(1, 1, 318, 318, 27, 'url(#glass)') +
      keys.join(''),
  );
}
