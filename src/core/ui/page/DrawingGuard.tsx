import { Component, type ReactNode } from 'react';

interface Props {
  draw: () => ReactNode;
  /** Stands in the place of what can't be drawn. */
  fallback?: ReactNode;
}

/** Records come in old and odd shapes. One that can't be drawn leaves its place empty; the rest stays usable. */
export class DrawingGuard extends Component<Props, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    return this.state.hasFailed ? this.props.fallback : <Drawing draw={this.props.draw} />;
  }
}

const Drawing = ({ draw }: { draw: () => ReactNode }) => draw();
