import { deleteRecord } from '@/core/api/carry-out';
import { api } from '@/core/api/client';
import { path } from '@/core/api/path';
import type { Id } from '@/corvane/kit/messaging/records';

export const teamPath = (orderId: string) => path`admin/order/${orderId}/team`;

/** Whom the server offers for an order. */
export const candidatesPath = (orderId: string) => path`admin/get-admins-to-assign/${orderId}`;

export const addToTeam = (orderId: string, member_ids: number[]) =>
  api.post(teamPath(orderId), { member_ids });

export const removeFromTeam = (orderId: string, person: Id) =>
  deleteRecord(path`admin/order/${orderId}/team/${person}`);
