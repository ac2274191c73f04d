import { fullName } from '@/corvane/kit/format/names';

import type { MoneyRequest, WalletMember, WalletPerson } from './wallet-records';

/** The person whom a money request asks to pay. */
export const payerOf = (request: MoneyRequest) => request.fromPerson ?? request.from_person;

/** The person who made a money request and receives the money. */
export const payeeOf = (request: MoneyRequest) => request.toPerson ?? request.to_person;

export const memberName = ({ id, name, lastname }: WalletMember): string =>
  fullName(name, lastname, `Team member #${id}`);

export const requestPersonName = (person: WalletPerson | null | undefined): string =>
  person ? fullName(person.name, person.lastname, `Person #${person.id}`) : 'Someone';
