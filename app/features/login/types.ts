import type { UserRole } from '@/core/session/authTypes';

export interface RoadblockCourse {
  /** The course must be finished before the worker may log in. */
  isRoadBlock: boolean;
  completionPercentage: number;
  [further: string]: unknown;
}

/** What the send-OTP answer holds beside the usual members. */
export interface SendOtpFields {
  /** A token for this SMS. The check of its OTP sends the token back. */
  tid?: string | null;
  mavloCourseList?: RoadblockCourse[] | null;
}

export interface AuthenticatedOtp {
  tid?: string | null;
}

export interface UserRoles {
  primaryRole?: UserRole | null;
  secondaryRoles?: UserRole[] | null;
  name?: string | null;
}
