// For a user of several organisations who never chose one: without it the first screen would be blank.
import { VTNoRecords } from '@/components/component';
import { useSlugContext } from '@/core/contexts';
import { useAppSelector } from '@/core/store';
import { entryToSelect } from '../selection/entryToSelect';
import { selectOrgList } from '../selectors';

export const ChooseOrgHint = () => {
  const { slug } = useSlugContext();
  const mustChoose = useAppSelector(state => {
    const { status, orgList } = selectOrgList(state);
    return status === 'SUCCESS' && orgList.length > 0 && !entryToSelect(orgList);
  });
  return mustChoose && !slug ? <VTNoRecords customMessage="Select an organization from the menu" /> : null;
};
