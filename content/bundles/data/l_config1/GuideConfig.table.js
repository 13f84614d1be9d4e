// The steps of the guides.

export const names = { nextID: "GuideConfig", deskey: "text", tipkey: "text" };

const ends = (step, rows, passed = []) => !step || !passed.includes(step) && ends(rows.find(row => row.id === step.nextID), rows, [...passed, step]);

export const demands = {
  nextID: (_, i, __, rows) => !ends(rows[i], rows) && "should lead to the guide's end, not back",
  MouseSize: (size = [], i, _, rows) => rows[i].mousePath && size.length !== 1 && size.length !== 2 && "should be a width, or a width and a height",
  MouseOffset: (offset = [], i, _, rows) => rows[i].mousePath && offset.length !== 2 && "should be 2 numbers",
};
