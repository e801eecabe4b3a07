// The components that other features and the app may use.
export { NoOrgContainer } from './screens/NoOrgContainer';
export { OrgSelectionCustomComponent } from './switchSheet/OrgSelectionCustomComponent';
