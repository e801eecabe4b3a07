import type { ReactNode, Ref } from 'react';
import { View, type ScrollViewInstance } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VTLogo } from '@/components/kit/VTLogo/VTLogo';
import { VTKeyboardAvoidingScrollView } from '@/components/kit/VTKeyboardAvoidingScrollView/VTKeyboardAvoidingScrollView';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { authCommonStyles } from './authCommonStyles';
import { AuthHeader } from './AuthHeader';

interface AuthPageProps {
  /** Makes the content a card under this title. */
  title?: string;
  scrollRef?: Ref<ScrollViewInstance>;
  children: ReactNode;
}

// Distance between the phone's status bar and the logo. The bar is higher on phones with a camera in it.
const logoDistance = 12;

const useContentStyle = () => {
  const { top, bottom } = useSafeAreaInsets();
  const { paddingTop, paddingBottom } = authCommonStyles.content;
  return [
    authCommonStyles.content,
    { paddingTop: Math.max(paddingTop, top + logoDistance), paddingBottom: paddingBottom + bottom },
  ];
};

/** The page of everybody who isn't signed in yet: the product's logo over one card. */
export const AuthPage = ({ title, scrollRef, children }: AuthPageProps) => {
  const contentStyle = useContentStyle();
  return (
    <VTSafeAreaView statusBarMode="light" style={authCommonStyles.screen}>
      <VTKeyboardAvoidingScrollView scrollViewRef={scrollRef} contentContainerStyle={contentStyle}>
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
};
