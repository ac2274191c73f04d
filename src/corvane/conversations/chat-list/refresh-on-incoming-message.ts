type Refetch = (silent?: boolean) => unknown;

type Refetches = {
  groupsRefetch: Refetch;
  usersRefetch: Refetch;
  ordersRefetch: Refetch;
  commsRefetch: Refetch;
};

/** Refetches the chat lists, but not the orders: those change too rarely. */
export function refreshOnIncomingMessage(refetches: Refetches): void {
  const { groupsRefetch, usersRefetch, commsRefetch } = refetches;
  for (const refetch of [groupsRefetch, usersRefetch, commsRefetch]) void refetch(true);
}
