/** A phone has all of the app's code: a new start would bring nothing. Tells whether there is one. */
export const startAnew = async (_mayStart: () => Promise<boolean>): Promise<boolean> => false;
