import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, type ScrollViewInstance } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { AlarmListTopControlsTestIDs as Ids } from '../../testIds';
import { InputField } from './InputField';
import type { PrefilledDiagnosisData } from './prefill';

export type AnalystTexts = [
  diagnosis: string | undefined,
  recommendation: string | undefined,
  notes: string | undefined,
];

interface AnalystFieldsProps {
  prefill?: PrefilledDiagnosisData;
  /** Absent when there is nothing left to save. */
  onSave?: (...texts: AnalystTexts) => void;
  children?: ReactNode;
}

type Place = 0 | 1 | 2;

/** Leads from field to field and keeps the one in use in view. */
const useFieldOrder = () => {
  const scroll = useRef<ScrollViewInstance>(null);
  const fields = [useRef<VTTextInputRef>(null), useRef<VTTextInputRef>(null), useRef<VTTextInputRef>(null)] as const;
  const tops = useRef([0, 0, 0]);
  const goTo = (place: Place) => {
    fields[place].current?.textInput?.focus();
    scroll.current?.scrollTo({ y: tops.current[place], animated: true });
  };
  const note = (place: Place, { nativeEvent }: LayoutChangeEvent) => {
    tops.current[place] = nativeEvent.layout.y - 10;
  };
  return { scroll, fields, goTo, note };
};

export const AnalystFields = ({ prefill, onSave, children }: AnalystFieldsProps) => {
  const { scroll, fields, goTo, note } = useFieldOrder();
  const texts = useRef<AnalystTexts>([undefined, undefined, undefined]);
  const isLocked = !prefill?.isDiagnosisAndRecommendationEnabled;

  // When only the notes can be edited, the dialog scrolls to them as soon as their position is known.
  const [notesTop, setNotesTop] = useState<number>();
  const leadToNotes = useRef(() => goTo(2));
  useEffect(() => {
    if (isLocked && notesTop !== undefined) leadToNotes.current();
  }, [isLocked, notesTop]);

  const field = (place: Place) => ({
    currentTextInputRef: fields[place],
    onChangeText: (text: string | undefined) => {
      texts.current[place] = text;
    },
    onLayout: (event: LayoutChangeEvent) => {
      note(place, event);
      if (place === 2) setNotesTop(event.nativeEvent.layout.y);
    },
  });
  return (
    <VTScrollView scrollViewRef={scroll} style={styles.scroll}>
      <VTView style={styles.fields}>
        <InputField
          {...field(0)}
          label="Diagnosis / Possible Cause"
          prefilledText={prefill?.diagnosis}
          editNotAllowed={isLocked}
          autoFocus
          returnKeyType="next"
          onSubmitEditing={() => goTo(1)}
          testID={Ids.INPUT_DIAGNOSIS}
        />
        <InputField
          {...field(1)}
          label="Recommended Actions"
          prefilledText={prefill?.recommendation}
          editNotAllowed={isLocked}
          returnKeyType="next"
          onSubmitEditing={() => goTo(2)}
          testID={Ids.INPUT_RECOMMENDED_ACTIONS}
        />
        <InputField
          {...field(2)}
          label="Analyst Notes"
          prefilledText={prefill?.analystNotes}
          autoFocus={isLocked}
          returnKeyType="done"
          testID={Ids.INPUT_ANALYST_NOTES}
        />
        <VTButton
          onPress={() => onSave?.(...texts.current)}
          disabled={!onSave}
          style={styles.save}
          testID={Ids.BTN_NOTES_DIALOG_SAVE}
        >
          Save
        </VTButton>
        {children}
      </VTView>
    </VTScrollView>
  );
};

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  fields: { padding: 16, gap: 14 },
  save: { alignSelf: 'center' },
});
