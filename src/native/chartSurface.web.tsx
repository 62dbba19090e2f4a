import type { Ref } from 'react';

export { SVGRenderer } from 'echarts/renderers';

/**
 * The chart library fills this element by itself. A touch belongs to the element on which it began; as the library
 * replaces those it draws, none of them may take one.
 */
export function SvgChart({ ref }: { ref: Ref<HTMLDivElement> }) {
  return (
    <>
      <style>{'.chart svg { pointer-events: none }'}</style>
      <div ref={ref} className="chart" />
    </>
  );
}
