/** The suggestions of a note field: colleagues first, then roles, then groups. */
import type { RoleRecord, StaffGroup, StaffShort } from './types/people';

export interface MentionItem {
  id: number;
  name: string;
  /** Written behind the "@". */
  text: string;
  type: 'staff' | 'role' | 'group';
  role?: number;
  imagePath?: string;
  isDeleted?: boolean;
  staffList?: StaffGroup['staffList'];
  facilityId?: number;
}

/** The lists are what the requests gave: one that failed is no list and suggests nobody. */
const listed = <T>(answer: unknown): T[] => (Array.isArray(answer) ? (answer as T[]) : []);

export function buildMentionItems(
  staff: unknown = [],
  roles: unknown = [],
  groups: unknown = [],
  withRolesAndGroups = false,
): MentionItem[] {
  const colleagues = listed<StaffShort>(staff)
    .filter(({ act }) => act !== false)
    .map(({ id, text, role, imagePath, isDeleted }): MentionItem => ({
      id,
      name: text,
      text,
      type: 'staff',
      role,
      imagePath: imagePath || '',
      isDeleted: isDeleted === true,
    }));
  if (withRolesAndGroups !== true) return colleagues;
  return [
    ...colleagues,
    ...listed<RoleRecord>(roles)
      .filter(({ isActive, isArchived }) => isActive === true && isArchived !== true)
      .map(({ id, text }): MentionItem => ({ id, name: text, text, type: 'role' })),
    ...listed<StaffGroup>(groups).map(({ groupId, groupName, staffList, facilityId }): MentionItem => ({
      id: groupId,
      name: groupName,
      text: groupName,
      type: 'group',
      staffList,
      facilityId,
    })),
  ];
}
