import { RequiredNote } from '../../core/ui';

/** Under a field that a save has found empty. */
export const RequiredMark = ({ isMissing }: { isMissing: boolean }) => isMissing && <RequiredNote />;
