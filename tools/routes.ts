// Lists the screens that are still to be built: `npm run routes`.
import { screens } from '../src/app/screens';
import { Stacks } from '../src/navigation/routes';

const names = new Set(Object.values(Stacks).flatMap(({ routes }) => [...routes]));
const missing = [...names].filter((name) => !(name in screens));
console.log(missing.join('\n'));
console.log(
  `${names.size - missing.length} of ${names.size} screens are built, ${missing.length} open a placeholder.`,
);
