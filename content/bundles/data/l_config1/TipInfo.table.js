// The tips of the loading screen.

export const names = { tipText: "text" };

export default range(1, 16).map(id => ({ id, tipText: `Tip_${id}` }));
