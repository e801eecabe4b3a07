// The machines of the sample organisation, four levels deep, and as many more as the large world wants.
import { organisations, type Organisation } from '../organisation/data';
import type { Group } from './records';

/** `source` names the outside system that fills the group. */
type Plan = { name: string; source?: string; below?: Plan[] };

/**
 * Each key must be the slug of a sub-organisation of the organisation given to `acmeGroups`, which
 * reads the uuid of the match without a check.
 */
const plants: Record<string, Plan[]> = {
  plant_1: [
    {
      name: 'Rolling Mill',
      below: [
        {
          name: 'Finishing Stand',
          below: [{ name: 'Main Drive', below: [{ name: 'Gearbox' }] }, { name: 'Cooling Pumps' }],
        },
        { name: 'Reheat Furnace', below: [{ name: 'Combustion Fans', source: 'SCADA' }] },
      ],
    },
  ],
  plant_2: [
    {
      name: 'Water Works',
      below: [
        { name: 'Pump House', below: [{ name: 'Feed Pumps', below: [{ name: 'Feed Pump 3' }] }] },
        { name: 'Cooling Towers' },
      ],
    },
  ],
  _phantom: [{ name: 'Compressor Station', below: [{ name: 'Air Compressors' }] }, { name: 'Test Bench' }],
};

const lineParts = ['Drive', 'Gearbox', 'Conveyor', 'Pump', 'Fan', 'Mixer', 'Press', 'Cutter', 'Winder'];

/** A production line: one hall, three machines, each with two units: ten groups. */
const productionLine = (line: number): Plan => ({
  name: `Line ${line}`,
  below: [0, 1, 2].map(machine => {
    const name = lineParts[(line * 3 + machine) % lineParts.length]!;
    return {
      name: `${name} ${line}-${machine + 1}`,
      below: ['Motor', 'Bearing'].map(part => ({ name: `${part} ${line}-${machine + 1}` })),
    };
  }),
});

/**
 * The path ends in the group's own id, which `groupIdOf` relies on: id 7 under "3.5" becomes
 * "3.5.7", and at the top just "7".
 */
export function makeGroup(id: number, name: string, parent: string, suborgUuid: string): Group {
  return {
    id,
    name,
    fq_dg_path: parent === '' ? String(id) : `${parent}.${id}`,
    suborg_uuid: suborgUuid,
    is_powertrain: false,
    is_asset: false,
    asset_type: null,
  };
}

export function sampleGroups(firstId: number, plans: Plan[], suborgUuid: string): Group[] {
  const groups: Group[] = [];
  const add = (plan: Plan, parent: string) => {
    // The count of groups made so far gives the next id, so a group has to be pushed before the
    // groups below it are added. Otherwise its first child would get the same id. Parents thus
    // come before their children in the list.
    const made = makeGroup(firstId + groups.length, plan.name, parent, suborgUuid);
    const group = plan.source ? { ...made, ext_datasource: plan.source } : made;
    groups.push(group);
    for (const below of plan.below ?? []) add(below, group.fq_dg_path);
  };
  for (const plan of plans) add(plan, '');
  return groups;
}

/**
 * Ids start at 1 and run on without gaps across sub-organisations, since each batch starts after
 * the groups already there. `samplePowertrains` counts on from the length of such a list.
 */
export function acmeGroups(acme: Organisation, large: boolean): Group[] {
  const groups: Group[] = [];
  const add = (slug: string, plans: Plan[]) =>
    groups.push(...sampleGroups(groups.length + 1, plans, acme.suborgs.find(entry => entry.slug === slug)!.uuid));
  for (const [slug, plans] of Object.entries(plants)) add(slug, plans);
  // 15 groups stand already; lines of ten fill up to a thousand.
  if (large)
    for (let line = 1; line <= 98; line += 1)
      add(['plant_1', 'plant_2', '_phantom'][line % 3]!, [productionLine(line)]);
  // The lines bring the count to 15 + 98 × 10 = 995, and these five stores make it a thousand.
  if (large)
    add(
      '_phantom',
      ['North', 'South', 'East', 'West', 'Yard'].map(side => ({ name: `Store ${side}` })),
    );
  return groups;
}

export const organisationBySlug = (slug: string) => organisations().find(organisation => organisation.slug === slug)!;
