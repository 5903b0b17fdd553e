/** Where insulin is injected. The first row of each list takes the choice back. */
import type { Named } from './form';

const choice = (first: string, ...names: string[]): Named[] => [
  { Id: '', Name: first },
  ...names.map((name) => ({ Id: name, Name: name })),
];

/**
 * The position becomes the Id, so Arm is 2, and moving a row changes the ids. Index 0 turns into
 * '', which does not count as a chosen site.
 */
export const insulinInj_sites: Named[] = [
  '-Select-',
  'Abdomen',
  'Arm',
  'Back',
  'Buttocks',
  'Chest',
  'Deltoid',
  'Shoulder',
  'Hip',
  'Thigh',
  'Leg',
].map((Name, index) => ({ Id: index || '', Name }));

const quarters = ['Left Lower', 'Left Upper', 'Right Lower', 'Right Upper'];
const sides = ['Left', 'Right'];
/**
 * The keys must equal the names in insulinInj_sites, since the lookup goes by Name.
 */
const partsOfSite: Record<string, string[]> = {
  Abdomen: quarters.map((quarter) => `${quarter} Quadrant`),
  Arm: quarters,
  Back: quarters,
  Buttocks: sides,
  Chest: sides,
  Deltoid: sides,
  Shoulder: sides,
  Hip: sides,
  Thigh: ['Left Anterior', 'Left Lateral', 'Right Anterior', 'Right Lateral'],
  Leg: ['Left Lower', 'Right Lower'],
};

/**
 * Without a site, or with "-Select-", there are no parts and the list is empty.
 */
export function insulinInjSubSites(site: Named | undefined): Named[] {
  const parts = site && partsOfSite[site.Name];
  return parts ? choice('-Select Sub Category-', ...parts) : [];
}
