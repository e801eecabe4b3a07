// What others may use of live mode.
export { builtInAllODREnabledProfile } from './builtInProfile';
