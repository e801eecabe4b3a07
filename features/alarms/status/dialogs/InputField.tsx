/*
 * Shows a labelled field for long text and keeps its parent informed of the content. Typed text
 * goes into local state, and an effect passes each new state on to `onChangeText`. The input gets
 * the prefill as its default value, and a prefill that changes later replaces the local text
 * during rendering.
 */
import { type Ref, useEffect, useState } from 'react';
import { type LayoutChangeEvent, type TextInputProps } from 'react-native';
import { VTTextInput, type VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useUnsavedText } from '@/components/hooks/useUnsavedText';
import { VTFieldLabelText } from '@/components/kit/VTBottomSheetField/VTFieldLabelText';
import { Colors } from '@/components/theme/Colors';
import { longTextProps, textBox } from './textBox';

interface InputFieldProps {
  prefilledText?: string;
  currentTextInputRef?: Ref<VTTextInputRef>;
  label: string;
  onSubmitEditing?: () => void;
  returnKeyType: TextInputProps['returnKeyType'];
  onLayout?: (event: LayoutChangeEvent) => void;
  autoFocus?: boolean;
  /**
   * Wins over `autoFocus`, and swaps the placeholder for one that tells why the field is locked.
   */
  editNotAllowed?: boolean;
  testID: string;
  /** Also told the text that the field begins with. */
  onChangeText: (text: string | undefined) => void;
}

const mostCharacters = 1000;

export const InputField = (props: InputFieldProps) => {
  const { prefilledText, editNotAllowed = false } = props;
  const [text, setText] = useState(prefilledText);
  // The prefill that was last adopted, kept so that a new one can be told from a mere rerender.
  const [taken, setTaken] = useState(prefilledText);
  // Setting state while rendering makes React render again at once. `taken` then equals the prop,
  // which ends the loop. Text typed on top of the old prefill is dropped.
  if (taken !== prefilledText) {
    setTaken(prefilledText);
    setText(prefilledText);
  }
  // Both sides are trimmed and a missing text counts as blank, so a prefill of ' Soon ' that
  // becomes 'Soon' on blur isn't taken for unsaved work.
  useUnsavedText((text ?? '').trim() !== (prefilledText ?? '').trim(), 'your notes');
  const report = useLatestRef(props.onChangeText);
  // Runs after mounting as well, which is how the parent learns of a prefill that nobody touches.
  // The callback is read through the ref, so a parent that passes a new function at each render
  // doesn't cause another report.
  useEffect(() => report.current(text), [report, text]);

  return (
    <VTView onLayout={props.onLayout}>
      <VTFieldLabelText label={props.label} />
      <VTTextInput
        {...longTextProps}
        ref={props.currentTextInputRef}
        defaultValue={prefilledText}
        onChangeText={setText}
        onBlur={() => setText(now => now?.trim())}
        onSubmitEditing={props.onSubmitEditing}
        maxLength={mostCharacters}
        autoFocus={props.autoFocus && !editNotAllowed}
        disabled={editNotAllowed}
        placeholder={
          editNotAllowed ? 'Since the text is not same for all the Asset \nAlarms, you can not edit' : 'Write here…'
        }
        placeholderTextColor={Colors.disabledText}
        returnKeyType={props.returnKeyType}
        submitBehavior="blurAndSubmit"
        styleModifier={textBox.field}
        testID={props.testID}
      />
    </VTView>
  );
};
