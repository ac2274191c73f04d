/** Adds an item to a selection, or removes it if it is already selected. */
export const toggled = <One>(chosen: One[], one: One): One[] =>
  chosen.includes(one) ? chosen.filter((other) => other !== one) : [...chosen, one];
