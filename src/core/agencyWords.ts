/** Agencies have their own words for the people they serve and for parts of the app. They come with the profile. */
import { useContext, useMemo } from 'react';
import { type UserInfo, UserInfoContext } from './userInfo';

/** The records whose words an agency may choose. */
const LABELLED = [5, 7, 16, 18, 19, 107, 108, 113, 78, 39, 122, 123, 55, 23, 96, 25, 9, 11, 43, 12, 136, 137];

/** On the main API. */
export const LABELS_PATH = `/api/facilitysettings/get-all-label-list?${LABELLED.map((id) => `referenceTypeIds=${id}`).join('&')}`;

export function customLabel(profile: UserInfo | undefined, keyword: string, usual: string): string {
  const labels = profile?.customLabel;
  // Every screen asks for words: a gap in the list must not take them all down.
  const own = Array.isArray(labels) ? labels.find((label) => label?.keyword === keyword)?.valueString : undefined;
  return typeof own === 'string' && own ? own : usual;
}

/** Kind 0 is the plural. */
export const residentWord = (profile: UserInfo | never[] | undefined, kind: number): string => {
  const { individualLabelPlural, individualLabel } = (profile ?? {}) as UserInfo;
  return kind === 0 ? individualLabelPlural || 'Residents' : individualLabel || 'Resident';
};

/** For function components; class screens have the same as operations. */
export function useCustomLabel() {
  const { loginUserInfo } = useContext(UserInfoContext);
  return useMemo(
    () => ({
      getCustomLabel: (keyword: string, usual: string) => customLabel(loginUserInfo, keyword, usual),
      resLabel: (kind = 0) => residentWord(loginUserInfo, kind),
    }),
    [loginUserInfo],
  );
}
