// What ails the machine at each sensor. Its alarms and diagnoses name it, and its vibration shows it.
export type Fault = {
  anomaly: string;
  diagnosis: string;
  recommendation: string;
  unit: string;
  /** How many times stronger than usual the vibration is at which multiples of the running speed. */
  orders: Partial<Record<number, number>>;
};

const imbalance: Fault = {
  anomaly: 'Imbalance',
  diagnosis: 'Deposit on the impeller shows at the running speed',
  recommendation: 'Clean and balance the impeller',
  unit: 'inches/second',
  orders: { 1: 3 },
};
const misalignment: Fault = {
  anomaly: 'Misalignment',
  diagnosis: 'Coupling out of line shows at twice the running speed',
  recommendation: 'Align the coupling',
  unit: 'inches/second^2',
  orders: { 2: 3 },
};
const bearingWear: Fault = {
  anomaly: 'High vibration',
  diagnosis: 'Bearing wear on the outer race shows at 3.5 times the running speed',
  recommendation: 'Plan a bearing change within two weeks',
  unit: 'g',
  orders: { 3.5: 4, 7: 4 },
};

const faults = [imbalance, bearingWear, misalignment, bearingWear] as const;

export const faultOf = (sensorId: number): Fault => faults[sensorId % faults.length]!;
