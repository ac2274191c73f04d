/** What is chosen of many after a tap on one: it joins them, or leaves them if it was there. */
export const toggled = <One>(chosen: One[], one: One): One[] =>
  chosen.includes(one) ? chosen.filter((other) => other !== one) : [...chosen, one];
