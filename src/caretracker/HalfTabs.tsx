import { TabBar } from '../core/ui';

const halves = [
  { key: 'reading', title: 'Readings' },
  { key: 'prompts', title: 'Prompts' },
] as const;
export type Half = (typeof halves)[number]['key'];

/** What was provided with a service has readings and prompts; its sheet shows one of them at a time. */
export const HalfTabs = ({ shown, onPick }: { shown: Half; onPick: (half: Half) => void }) => (
  <TabBar<Half> tabs={halves} shown={shown} onPick={onPick} />
);
