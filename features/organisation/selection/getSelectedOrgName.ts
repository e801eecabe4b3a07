/*
 * Turns the status of the selection into a label; the name counts under READY alone.
 */
import type { OrgSelectorStatus } from './reducer';

/** The text of the organisation button. */
export const getSelectedOrgName = (status: OrgSelectorStatus, name?: string): string => {
  switch (status) {
    case 'READY':
      return name ?? '';
    case 'SELECT':
    case 'UNKNOWN':
      return 'Select Org';
    case 'ERROR':
      console.error('In error condition in getSelectedOrgName');
      return 'Error';
    // UPDATING_SELECTION and NO_ORG_FOUND both end here.
    default:
      return 'Loading';
  }
};
