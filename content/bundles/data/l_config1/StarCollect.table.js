// Bonuses for the total number of stars in missions. Each step adds one percent of damage, and the last one needs every star in the game.

export const names = { Des: "text" };

const steps = 9;

export default range(1, steps).map(id => ({ id, Des: `StarCollect_level${id}`, star: 30 * id, damageProve: id }));
