import { Component, type ReactNode } from 'react';

/** Records come in old and odd shapes. One that can't be drawn leaves its place empty; the header stays usable. */
export class DrawingGuard extends Component<{ draw: () => ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  render() {
    return this.state.hasFailed ? null : <Drawing draw={this.props.draw} />;
  }
}

const Drawing = ({ draw }: { draw: () => ReactNode }) => draw();
