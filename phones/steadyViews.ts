import { componentsAround, type Drawn } from './drawing';

/** Phones make no view for what only arranges others, unless it has one of these. */
const marks = [
  ...['backgroundColor', 'borderWidth', 'borderTopWidth', 'borderBottomWidth', 'boxShadow', 'elevation'],
  ...['accessible', 'accessibilityElementsHidden', 'accessibilityViewIsModal', 'focusable'],
  ...['transform', 'nativeID', 'testID'],
];

const hasView = ({ name, props }: Drawn) =>
  name !== 'RCTView' ||
  props.collapsable === false ||
  props.overflow === 'hidden' ||
  (props.opacity ?? 1) !== 1 ||
  (props.importantForAccessibility ?? 'auto') !== 'auto' ||
  ['none', 'box-only'].includes(props.pointerEvents as string) ||
  marks.some((mark) => props[mark]);

/**
 * A view that comes or goes with a property takes all that lies in it out of the window for a moment: a field loses its
 * keyboard, a list the finger. Answers, for each drawing, where that has just happened.
 */
export function watchViews() {
  let before = new Map<number, boolean>();
  return (nodes: Drawn[]) => {
    const now = new Map<number, boolean>();
    const faults: string[] = [];
    const canBeDisturbed = (node: Drawn): boolean => {
      const has = hasView(node);
      now.set(node.tag, has);
      const holds = node.children.map(canBeDisturbed).includes(true);
      if (holds && has !== (before.get(node.tag) ?? has))
        faults.push(`A view comes and goes around a field or a list: it needs collapsable={false}.
${componentsAround(node).slice(0, 5).join(' in ')}`);
      return holds || /TextInput|ScrollView/.test(node.name);
    };
    nodes.forEach(canBeDisturbed);
    before = now;
    return faults;
  };
}
