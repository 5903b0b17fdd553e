/** What shows files of other kinds than pictures, as one part: its packages would otherwise be loaded with the app. */
export { PdfPages } from './PdfPages';
export { Video } from './Video';
