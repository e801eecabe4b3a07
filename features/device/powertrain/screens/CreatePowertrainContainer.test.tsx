import { act } from '@testing-library/react-native';
import { useState } from 'react';
import { SlugContext } from '@/core/contexts';
import { renderInApp } from '@/test/render';
import { PowertrainActions } from '../form/actions';
import { savedPowertrain } from '../testing/savedPowertrain';
import { CreatePowertrainContainer } from './CreatePowertrainContainer';

test('a saved powertrain is not offered to another organisation that a link has opened', () => {
  const steps: string[] = [];
  const navigation = { popTo: () => void steps.push('to the editor'), goBack: () => void steps.push('back') };
  const route = { params: { ...savedPowertrain, mode: 'edit' } };
  const screenProps = { navigation, route } as never as Parameters<typeof CreatePowertrainContainer>[0];
  let switchTo = (_slug: string) => {};
  const Editor = () => {
    const [slug, setSlug] = useState('acme');
    switchTo = setSlug;
    return (
      <SlugContext value={{ slug }}>
        <CreatePowertrainContainer {...screenProps} />
      </SlugContext>
    );
  };
  renderInApp(<Editor />, { before: [PowertrainActions.setCurrentPowertrain(savedPowertrain, 'edit')] });
  expect(steps).toEqual([]);
  act(() => switchTo('beta'));
  expect(steps).toEqual(['to the editor', 'back']);
});
