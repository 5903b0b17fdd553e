/** The people served, their programs and the staff around them, as the servers give them. */

export interface ResidentRow {
  residentId: number;
  firstName: string;
  lastName: string;
  gender: number;
  dob: string;
  imagePath: string | null;
}

export interface ResidentProfile {
  id: number;
  firstName: string;
  lastName: string;
  middleName: string;
  imagePath: string | null;
  allergies: string;
  otherAllergies: string;
  dob: string;
  gender: number;
  note: string;
  status: string;
  locationId: number;
}

/** A row of the short pickers. */
export interface ShortRecord {
  id: number;
  text: string;
}

export interface ProgramNode {
  id: number;
  label: string;
  data: {
    currentId: number;
    programId: number;
    parentId: number;
    hasResidents: boolean;
    allowQrCodeAttendance: boolean;
    /** 4: no department. */
    typeId?: number;
  };
  children: ProgramNode[];
}

export interface ResidentPrograms {
  residentId: number;
  programs: number[];
}

export interface RoleRecord {
  id: number;
  text: string;
  isActive: boolean;
  isArchived: boolean;
}

export interface StaffShort {
  id: number;
  text: string;
  act: boolean;
  role: number;
  imagePath: string | null;
  isDeleted: boolean;
}

/** A row of the list that has inactive staff too. */
export interface StaffName {
  id: number;
  firstName: string;
  lastName: string;
  role_Id: number;
  isActive: boolean;
  /** Has a sign-in to this app. */
  isTlvUser: boolean;
}

export interface StaffGroup {
  groupId: number;
  groupName: string;
  staffList: number[];
  facilityId: number;
}
