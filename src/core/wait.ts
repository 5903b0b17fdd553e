export const wait = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));

/** How long a screen waits for what decides about it, such as rights or settings. Then it goes on without. */
export const PATIENCE = 3000;
