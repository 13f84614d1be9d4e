// The ladder that the stars of all missions climb.

export const names = { Des: "text" };

export default range(1, 15).map(id => ({ id, Des: "StarCollect_level", star: 6 * id, damageProve: id }));
