/** Only browsers have to be told what Space does. */
export const pressBySpace = () => {};
