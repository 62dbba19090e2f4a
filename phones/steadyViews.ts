import { componentsAround, type Drawn } from './drawing';

/** A component that only arranges others gets a native view only if it has one of these properties. */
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
 * When a property makes a native view appear or disappear, everything inside is briefly removed from the window: a
 * field loses its keyboard, a list the finger. Returns, after each drawing, where that has just happened.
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
