/** Answers of the assistant, as its service sends them. */
export const answerTable = {
  chartType: 'table',
  hideKeys: ['device_id'],
  data: [
    {
      asset: 'Pump 4',
      device_id: 100,
      anomaly: 'Bearing wear',
      severity: 'Critical',
      alarm_id: 4711,
      alarm_type: 'ASSET',
      report: '[Open report](https://reports.example.test/4711)',
    },
    {
      asset: 'Mill 2 gearbox',
      device_id: 101,
      anomaly: 'Misalignment',
      severity: 'High',
      alarm_id: 4712,
      alarm_type: 'ASSET',
      report: '[Open report](https://reports.example.test/4712)',
    },
    {
      asset: 'Crusher motor',
      device_id: 103,
      anomaly: 'Unbalance',
      severity: 'High',
      alarm_id: 4713,
      alarm_type: 'SENSOR',
      report: '[Open report](https://reports.example.test/4713)',
    },
  ],
};

/**
 * Unlike answerTable it hides no keys, so a field added to a row has nothing here that keeps it
 * back. The rows share the same three keys: a text that names the site and two numbers to plot. A
 * site without critical alarms keeps its 0 instead of dropping the key.
 */
export const answerChart = {
  chartType: 'column',
  settings: { yAxis: { title: 'Alarms' } },
  data: [
    { site: 'Plant North', critical: 4, high: 9 },
    { site: 'Plant South', critical: 1, high: 6 },
    { site: 'Harbour', critical: 0, high: 3 },
  ],
};
