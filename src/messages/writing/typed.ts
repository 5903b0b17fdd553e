import { escaped } from '../../core/markup';

/** What somebody typed, with all that readers of HTML would take for markup. */
export const typed = (text: string): string => escaped(text, '&<>"');
