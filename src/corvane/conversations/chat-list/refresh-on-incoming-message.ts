type Refetch = (silent?: boolean) => unknown;

type Refetches = {
  groupsRefetch: Refetch;
  usersRefetch: Refetch;
  ordersRefetch: Refetch;
  commsRefetch: Refetch;
};

/** Orders change too seldom to be read each time somebody writes. */
export function refreshOnIncomingMessage(refetches: Refetches): void {
  const { groupsRefetch, usersRefetch, commsRefetch } = refetches;
  for (const refetch of [groupsRefetch, usersRefetch, commsRefetch]) void refetch(true);
}
