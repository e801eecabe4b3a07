/** @jsxImportSource preact */
import { Component, type ComponentChildren } from 'preact';
import { Message } from './states';

interface SafeProps {
  /** What is drawn: with another one it is tried again. */
  subject?: unknown;
  children: ComponentChildren;
}

/** Data that can't be drawn cost their own place only, not the whole page. */
export class Safe extends Component<SafeProps, { failed: unknown; hasFailed: boolean }> {
  override state = { failed: undefined, hasFailed: false };

  override componentDidCatch(error: unknown): void {
    console.error('A chart could not be drawn', error);
    this.setState({ failed: this.props.subject, hasFailed: true });
  }

  override render({ subject, children }: SafeProps) {
    const { hasFailed, failed } = this.state;
    return hasFailed && failed === subject ? (
      <Message text="Something went wrong while displaying the chart" isError />
    ) : (
      children
    );
  }
}
