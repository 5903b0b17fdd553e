/** A browser has none of its own that an app could use. */
export { drawAlert as showAlert, drawMenu as showMenu, drawToast as showToast } from './drawnDialogs';
