import { ResultModal } from '../../core/ui';

interface Props {
  showLoaderOverall?: unknown;
  loaderMsg?: string | false | null;
  successMsg?: string | boolean | null;
  errorMsg?: unknown;
  /** The way on leads to signing what was uploaded. */
  uploadDocumentPerm?: boolean;
  closeLoader?: () => void;
  closeLoaderSuccess?: () => void;
}

/** Covers a report form while it is saved, and tells how that ended. */
export const Loadersaveircomponent = (props: Props) => (
  <ResultModal
    open={Boolean(props.showLoaderOverall)}
    working={props.loaderMsg}
    outcome={props.successMsg}
    failed={props.errorMsg}
    doneTitle={props.uploadDocumentPerm ? 'Sign Document' : 'Done'}
    onDone={props.closeLoaderSuccess}
    onClose={props.closeLoader}
  />
);
