/** Of maintenance requests, where the servers keep tasks and reviews of many kinds. */
export const REFERENCE_TYPE = 8;
