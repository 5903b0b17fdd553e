/** A mouse doesn't swipe. */
export { RowWithMenu as SwipeRow } from './RowWithMenu';
