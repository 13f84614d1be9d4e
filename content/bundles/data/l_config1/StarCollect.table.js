// The ladder that the stars of all missions climb: one percent of damage for each step, and the last with every star there is.

export const names = { Des: "text" };

const steps = 9;

export default range(1, steps).map(id => ({ id, Des: `StarCollect_level${id}`, star: 30 * id, damageProve: id }));
