import { getDateTodayFull } from '../datetime/times';
import { onAppFront } from '../device/appFront';
import { onReturn } from './onReturn';

interface Screen {
  isFocused(): boolean;
  addListener(event: 'blur' | 'focus', listener: () => void): () => void;
}

const WATCH = 60_000;

/** Calls back when the phone's day has changed under an open screen, once it is in front. Gives the way to stop. */
export function onNewDay(screen: Screen, action: () => void): () => void {
  let day = getDateTodayFull();
  const look = () => {
    const today = getDateTodayFull();
    if (today === day || !screen.isFocused()) return;
    day = today;
    action();
  };
  const watch = setInterval(look, WATCH);
  const stops = [() => clearInterval(watch), onAppFront(look), onReturn(screen, look)];
  return () => stops.forEach((stop) => stop());
}
