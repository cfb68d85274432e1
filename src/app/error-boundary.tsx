import { Component, type ReactNode } from 'react';

interface ErrorBoundaryProps {
  /** What is drawn in place of the children once one of them has failed. */
  fallback: (reason: string) => ReactNode;
  children: ReactNode;
}

/** Without one, an error while a component is drawn leaves an empty page. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { reason: string | null }> {
  override state = { reason: null };

  static getDerivedStateFromError(error: unknown) {
    return { reason: String(error) };
  }

  override render(): ReactNode {
    const { reason } = this.state;
    return reason === null ? this.props.children : this.props.fallback(reason);
  }
}
