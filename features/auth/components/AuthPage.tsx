import type { ReactNode, Ref } from 'react';
import { type ScrollView, View } from 'react-native';
import { VTLogo } from '@/components/kit/VTLogo/VTLogo';
import { VTKeyboardAvoidingScrollView, VTSafeAreaView } from '@/components/core';
import { authCommonStyles } from './authCommonStyles';
import { AuthHeader } from './AuthHeader';

interface AuthPageProps {
  /** Makes the content a card under this title. */
  title?: string;
  scrollRef?: Ref<ScrollView>;
  children: ReactNode;
}

/** The page of everybody who isn't signed in yet: the product's logo over one card. */
export const AuthPage = ({ title, scrollRef, children }: AuthPageProps) => (
  <VTSafeAreaView statusBarMode="light" style={authCommonStyles.screen}>
    <VTKeyboardAvoidingScrollView scrollViewRef={scrollRef} contentContainerStyle={authCommonStyles.content} keyboardShouldPersistTaps="handled">
      <VTLogo />
      {title ? (
        <View style={authCommonStyles.card}>
          <AuthHeader title={title} />
          {children}
        </View>
      ) : (
        children
      )}
    </VTKeyboardAvoidingScrollView>
  </VTSafeAreaView>
);
