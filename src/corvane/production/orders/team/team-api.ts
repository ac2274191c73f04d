/*
 * Holds the paths and requests for reading, extending and reducing an order's team.
 */
import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { Id } from '@/corvane/kit/messaging/records';

import { selectTeam, teammates } from './order-team';

export const teamPath = (orderId: string) => path`admin/order/${orderId}/team`;

/** The path of the staff members who can be assigned to an order. */
export const candidatesPath = (orderId: string) => path`admin/get-admins-to-assign/${orderId}`;

export const addToTeam = (orderId: string, member_ids: number[]) =>
  carryOut(
    teamPath(orderId),
    () => api.post(teamPath(orderId), { member_ids }),
    (now) => {
      // Ids can come as strings, so both sides are compared as numbers: '203' matches 203.
      // Everyone in `member_ids` must be on the team, since a partial match doesn't prove that the
      // request went through.
      const team = teammates(selectTeam(now)).map(({ id }) => Number(id));
      return member_ids.every((id) => team.includes(id));
    },
  );

export const removeFromTeam = (orderId: string, person: Id) =>
  deleteRecord(path`admin/order/${orderId}/team/${person}`);
