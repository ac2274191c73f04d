/** How far away somebody is, as the directory writes it. The unit never starts a line of its own. */
export const distancia = (km: number): string => `${km < 1 ? '<1' : km.toFixed(1)}\u00a0km`;
