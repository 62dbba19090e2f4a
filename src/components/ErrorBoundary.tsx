import { Component, type ReactNode } from 'react';

interface Props {
  /** Shown in place of the failed part; `retry` renders that part again. */
  fallback?: (retry: () => void) => ReactNode;
  onError?: () => void;
  children: ReactNode;
}

/** Limits a rendering error to the part in which it happened. */
export class ErrorBoundary extends Component<Props, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  componentDidCatch() {
    this.props.onError?.();
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return this.props.fallback?.(() => this.setState({ hasFailed: false }));
  }
}
