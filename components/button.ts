// The kit's buttons and text inputs.
export * from './kit/VTButton/VTButton';
export * from './kit/VTTextInput/VTTextInput';
export * from './kit/VTIconButton/VTIconButton';
export * from './kit/VTForm/VTForm';
export * from './kit/VTErrorText/VTErrorText';
