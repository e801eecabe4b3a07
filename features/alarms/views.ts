// The parts of the alarms that other features draw.
export { AlarmCard, type AlarmCardProps } from './card/AlarmCard';
export { AlarmEventCountBox, AlarmEventCountBoxDivider } from './card/AlarmEventCountBox';
export { alarmTopCardHeight } from './card/cardSizes';
export { getAlarmCountMap } from './count/countMap';
export { SeverityIndicator } from './count/SeverityIndicator';
export { useFetchAlarmList } from './list/useFetchAlarmList';
export { type AlarmRedirectionHandle, AlarmRedirectionHandler } from './redirection/AlarmRedirectionHandler';
