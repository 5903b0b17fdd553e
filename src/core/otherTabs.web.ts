/** A tab opened from another one holds the same session, and has to learn that it is over. */
const CHANNEL = 'ended-sessions';

export const otherTabs = {
  tellEnd(session: string): void {
    const channel = new BroadcastChannel(CHANNEL);
    channel.postMessage(session);
    channel.close();
  },
  onEnd(listener: (session: string) => void) {
    const channel = new BroadcastChannel(CHANNEL);
    channel.onmessage = ({ data }) => listener(data as string);
    return () => channel.close();
  },
};
