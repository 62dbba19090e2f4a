import type { Ref } from 'react';

export { SVGRenderer } from 'echarts/renderers';

/**
 * The chart library fills this element by itself. A touch belongs to the element on which it began; as the library
 * replaces those it draws, none of them may take one. A finger that moves up or down scrolls the page, and a mouse
 * button may also be released beside the chart.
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
