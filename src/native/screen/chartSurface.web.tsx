import type { Ref } from 'react';

export { SVGRenderer } from 'echarts/renderers';

/**
 * The element that the chart library draws into. The library replaces its SVG elements while a finger is down, and a
 * touch ends with the element on which it began, so only this one takes touches. Moving a finger up or down scrolls the
 * page. The pointer is captured, because a mouse button may be released beside the chart.
 */
export function SvgChart({ ref }: { ref: Ref<HTMLDivElement> }) {
  return (
    <>
      <style>{'.chart { touch-action: pan-y } .chart svg { pointer-events: none }'}</style>
      <div
        ref={ref}
        className="chart"
        onPointerDown={({ target, pointerId }) => (target as Element).setPointerCapture(pointerId)}
      />
    </>
  );
}
