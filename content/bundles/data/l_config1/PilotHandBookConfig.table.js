// The pages of the pilots' handbook: two rows of two.

export const names = { Collection: "text", PilotGroup: "PilotShowConfig" };

const places = [at(-250, 300), at(250, 300), at(-250, -300), at(250, -300)];
const page = (id, name, ...crew) => ({
  id, Collection: `Crew_${name}`, PilotGroup: crew.map(who => pilot[who]), PilotPos: places, NamePos: places.map(() => at(0, -230)),
});

export default [
  page(1, "harbour", "wick", "bo", "oda", "sol"),
  page(2, "open", "tamsin", "fennel", "isolde", "moth"),
];
