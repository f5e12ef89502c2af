import { Component, type ReactNode } from 'react';

interface ErrorGuardProps {
  children: ReactNode;
  onError: (error: unknown) => void;
}

/** If something inside can't be drawn, it is left out, and the rest of the screen still works. */
export class ErrorGuard extends Component<ErrorGuardProps, { failed: boolean }> {
  override state = { failed: false };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  override componentDidCatch(error: unknown): void {
    this.props.onError(error);
  }

  override render() {
    return this.state.failed ? null : this.props.children;
  }
}
