// Keeps a failure where it happened: the screen offers to try again, and menu, dialogs and toasts stay.
import { Component, type ReactNode } from 'react';
import { useSafeNavigation } from '@/components/hooks/useSafeNavigation';
import { type HeaderNavigation, VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { RetryPage } from './RetryPage';

/** With the way out that every other screen has. */
export const FailedScreen = ({ onRetry }: { onRetry: () => void }) => {
  const navigation = useSafeNavigation();
  const isFirst = navigation?.getState().index === 0;
  const hasWayOut = navigation && (!isFirst || 'toggleDrawer' in navigation);
  return (
    <VTSafeAreaView>
      {hasWayOut ? <VTHeader navTitle="" isMenu={isFirst} navigation={navigation as HeaderNavigation} /> : null}
      <RetryPage onRetry={onRetry} />
    </VTSafeAreaView>
  );
};

interface SafeScreenProps {
  children: ReactNode;
  /** For what draws nothing, and has nothing to offer when it fails. */
  isUnseen?: boolean;
}

export class SafeScreen extends Component<SafeScreenProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override componentDidCatch(error: unknown) {
    VTBugsnag.notify('A screen could not be drawn', error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    if (this.props.isUnseen) return null;
    return <FailedScreen onRetry={() => this.setState({ hasFailed: false })} />;
  }
}
