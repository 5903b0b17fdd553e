/** Choices offered when care is filtered and charted. */
export const CT_ASSIGNED_BY = [
  { id: 0, title: '-Select-' },
  { id: 1, title: 'Assigned to Me' },
  { id: 2, title: 'Assigned to My Role' },
  { id: 3, title: 'Assigned to Me or My Role' },
  { id: 6, title: 'Assigned To Other User/Roles' },
] as const;

export const listOfBMTypes = [
  { model: 'small', title: 'Small' },
  { model: 'medium', title: 'Medium' },
  { model: 'large', title: 'Large' },
  { model: 'extraLarge', title: 'Extra large' },
  { model: 'soft', title: 'Soft' },
  { model: 'hard', title: 'Hard' },
  { model: 'loose', title: 'Loose' },
  { model: 'diarrhea', title: 'Diarrhea' },
  { model: 'no_BM', title: 'No BM' },
  { model: 'unknownBM', title: 'BM Not Known' },
] as const;

export const bristolStoolTypes = [
  { id: 1, title: 'Separate hard lumps, like nuts (hard to pass)' },
  { id: 2, title: 'Sausage-shaped but lumpy' },
  { id: 3, title: 'Like a sausage but with cracks on its surface' },
  { id: 4, title: 'Like a sausage or snake, smooth and soft' },
  { id: 5, title: 'Soft blobs with clear-cut edges (passed easily)' },
  { id: 6, title: 'Fluffy pieces with ragged edges, a mushy stool' },
  { id: 7, title: 'Watery, no solid pieces, Entirely liquid' },
] as const;
