/** The photo-post feed's answers, as the servers give them. */

export interface FeedImage {
  url: string;
  thumbnail: string;
  size: number;
  type: string;
  /** Above 0 when the server holds the image. */
  sourceId: number;
}

export interface FeedTag {
  id: number;
  individualId: number;
  individualName: string;
  individualImage: string | null;
}

export interface FeedPost {
  id: number;
  createdBy: number;
  createdByUserName: string;
  imagePath: string | null;
  createdOn: string;
  address: string;
  postContent: string;
  tags: FeedTag[];
  images: FeedImage[];
  totalLikes: number;
  totalComments: number;
  isLikedByMe: boolean;
  /** 1 waits for review, 2 approved, 3 denied. */
  status: number;
}

export interface FeedComment {
  id: number;
  staffId: number;
  staffImagePath: string | null;
  postStaffName: string;
  comment: string;
  createdOn: string;
}

export interface StaffPopupInfo {
  loginId: number;
  firstName: string;
  lastName: string;
  email: string;
  cellPhone: string;
  designation: string;
  imagePath: string | null;
}
