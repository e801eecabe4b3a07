// The components that other features and the app may use.
export { NoOrgContainer } from './screens/NoOrgContainer';
export { RightsPending } from './screens/RightsPending';
export { OrgSelectionCustomComponent } from './switchSheet/OrgSelectionCustomComponent';
