/*
 * Loads programs, roles, users and request types when mounted, and hands whatever has come so far
 * to its `children` function, which draws the screen.
 */
import type { ReactNode } from 'react';
import type { ScreenProps } from '../../base/screenBase';
import { API } from '../API';
import type { Lists } from '../state';

interface Found {
  lists: Partial<Lists>;
  programs: ReturnType<API['programChoices']>;
}

/** What the filter screen offers to choose from. */
export class FilterLookUps extends API<ScreenProps & { children: (found: Found) => ReactNode }> {
  override componentDidMount() {
    void this.locationsApi(this.loginUserInfo.loginId);
    void this.getAssignedToRoleList();
    void this.getAssignedToUserList();
    void this.getRequestedTypeList();
  }
  override render() {
    // Before the first answer the lists are an empty object, so each single list can be undefined.
    return this.props.children({ lists: this.state.lists ?? {}, programs: this.programChoices() });
  }
}
