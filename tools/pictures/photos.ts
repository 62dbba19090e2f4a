// Photos as customers take them for the after-sales service: 320 x 320.
import { blend, circle, line, path, picture, rect } from './draw';

/**
 * The upper row comes first, so index 2, the dark key of the panel below, is at the lower left: x
 * 92, y 164. Keys of 64 leave a gap of 8 between them and a margin of 22 to the panel's edge.
 */
const keys = [92, 164].flatMap((y) => [92, 164].map((x) => [x, y]));

/**
 * Finished strings, put together once when the module loads. Each drawing defines the gradients
 * that it uses. Among the breakers, index 3 is the one that is off: at x 182, its lever starts at
 * 134 instead of 108, and is red.
 */
const drawings = {
  /** A lamp in a dim ceiling, and its light. */
  lamp:
    blend('air', ['#D9DEE8', '#7E8CA6']) +
    blend('light', ['#FFF3D0', '#FFF3D000']) +
    rect(0, 0, 320, 320, 0, 'url(#air)') +
    path('M0 0H320V70L0 128Z', '#CBD2DF') +
    path('M118 92H202L282 320H38Z', 'url(#light)', 'opacity=".55"') +
    '<ellipse cx="160" cy="92" rx="62" ry="20" fill="#FFE9B0"/><ellipse cx="160" cy="90" rx="42" ry="12" fill="#FFFFFF"/>' +
    path('M0 276H320V320H0Z', '#5E6B84', 'opacity=".6"'),
  /** A wall panel; one of its keys stays dark. */
  panel:
    blend('wall', ['#CDBFA8', '#A3927A'], 'x2="1" y2="1"') +
    rect(0, 0, 320, 320, 0, 'url(#wall)') +
    path('M0 320L320 180V320Z', '#00000012') +
    rect(70, 76, 180, 180, 20, '#00000022') +
    rect(70, 70, 180, 180, 20, '#FAF8F4') +
    keys
      .map(
        ([x, y], index) =>
          rect(x, y, 64, 64, 10, index === 2 ? '#8B7E6B' : '#E9E3D8') +
          (index === 2 ? '' : circle(x + 32, y + 32, 4, '#25CAD2')),
      )
      .join(''),
  /** Breakers, one of them off. */
  breakers:
    blend('box', ['#8A93A8', '#5F6880']) +
    rect(0, 0, 320, 320, 0, 'url(#box)') +
    rect(48, 70, 224, 180, 14, '#DCE4F0') +
    [62, 102, 142, 182, 222]
      .map(
        (x, index) =>
          rect(x, 96, 34, 72, 5, '#FFFFFF') +
          rect(x + 10, index === 3 ? 134 : 108, 14, 22, 3, index === 3 ? '#E02020' : '#33405C'),
      )
      .join('') +
    line('M79 168C79 210 96 214 92 250M119 168C119 220 104 220 112 250', '#F08A00', 6) +
    line('M199 168V250M239 168C239 204 222 210 226 250', '#2650D7', 6),
};

/**
 * The same object under a wide type, so the names that served.ts checks are the ones that `photo`
 * can draw.
 */
export const photos: object = drawings;

/**
 * The cast checks nothing, so an unknown name would pass `undefined` on as the content.
 * `servedPicture` looks the name up in `photos` before it calls this.
 */
export const photo = (name: string) => picture(320, 320, drawings[name as keyof typeof drawings]);
