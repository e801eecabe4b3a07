// The components that other features and the app may use.
export { ChooseOrgHint } from './screens/ChooseOrgHint';
export { NoOrgContainer } from './screens/NoOrgContainer';
export { OrgSelectionCustomComponent } from './switchSheet/OrgSelectionCustomComponent';
