import { carryOut, deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { Id } from '@/corvane/kit/messaging/records';

import { selectTeam, teammates } from './order-team';

export const teamPath = (orderId: string) => path`admin/order/${orderId}/team`;

/** Whom the server offers for an order. */
export const candidatesPath = (orderId: string) => path`admin/get-admins-to-assign/${orderId}`;

export const addToTeam = (orderId: string, member_ids: number[], workstation_id: number | null) =>
  carryOut(
    teamPath(orderId),
    () => api.post(teamPath(orderId), { member_ids, workstation_id }),
    (now) => {
      const team = teammates(selectTeam(now)).map(({ id }) => Number(id));
      return member_ids.every((id) => team.includes(id));
    },
    { workstation_id },
  );

export const removeFromTeam = (orderId: string, person: Id, workstation_id: number | null) =>
  deleteRecord(path`admin/order/${orderId}/team/${person}`, { workstation_id });
