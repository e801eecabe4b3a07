// The models that components are chosen from, each with the places where sensors can sit.
type CatalogueModel = {
  /**
   * The part of the row's kind before the slash; subclass is the part after it.
   */
  class: string;
  subclass: string;
  manufacturer: string;
  model: string;
  mount_points: string[];
};

const ends = ['Drive End', 'Non-drive End'];
/**
 * The models that name this list share one array, as do those that name ends. Copy mount_points
 * before changing them, or the other models change too.
 */
const housed = [...ends, 'Inlet', 'Outlet'];

const rows: [kind: string, manufacturer: string, model: string, mountPoints: string[]][] = [
  ['Motor/Induction', 'Northwind', 'N100', [...ends, 'Inlet']],
  ['Motor/Induction', 'Northwind', 'N160', [...ends, 'Inlet', 'Foot']],
  ['Motor/Induction', 'Voltara', 'V4', ['Drive End', 'Fan End', 'Housing']],
  ['Motor/Servo', 'Voltara', 'S2', ['Drive End']],
  ['Gearbox/Helical', 'Northwind', 'G20', [...ends, 'Inlet']],
  ['Gearbox/Helical', 'Tandemo', 'H3', ['Input Shaft', 'Output Shaft', 'Drive End', 'Housing']],
  ['Gearbox/Planetary', 'Tandemo', 'P7', ['Input Shaft', 'Output Shaft']],
  ['Pump/Centrifugal', 'Aquaris', 'C50', housed],
  // Pumps and compressors both come as screws.
  ['Pump/Screw', 'Aquaris', 'SP1', housed],
  ['Compressor/Screw', 'Northwind', 'K8', housed],
  ['Compressor/Piston', 'Northwind', 'K2', ends],
  ['Roller/Table', 'Tandemo', 'R1', ends],
];

/**
 * 'Pump/Screw' becomes class 'Pump' and subclass 'Screw'. The empty defaults only satisfy the
 * type, as each row has both parts.
 */
export const catalogue: CatalogueModel[] = rows.map(([kind, manufacturer, model, mount_points]) => {
  const [group = '', subclass = ''] = kind.split('/');
  return { class: group, subclass, manufacturer, model, mount_points };
});

/**
 * Finds the first match, so model names must be unique across manufacturers. The name has to be in
 * the catalogue: the exclamation mark checks nothing when the code runs.
 */
export const modelNamed = (model: string): CatalogueModel => catalogue.find(entry => entry.model === model)!;
