// The steps of the guides.

export const names = { nextID: "GuideConfig", deskey: "text", tipkey: "text" };

/**
 * Follows nextID until no row has that id, as with the 0 of a last step. Meeting a step that is
 * already in passed means a loop, and gives false.
 */
const ends = (step, rows, passed = []) => !step || !passed.includes(step) && ends(rows.find(row => row.id === step.nextID), rows, [...passed, step]);

export const demands = {
  nextID: (_, i, __, rows) => !ends(rows[i], rows) && "leads back to an earlier step, so the guide never ends",
  MouseSize: (size = [], i, _, rows) => rows[i].mousePath && size.length !== 1 && size.length !== 2 && "should be a width, or a width and a height",
  MouseOffset: (offset = [], i, _, rows) => rows[i].mousePath && offset.length !== 2 && "should be 2 numbers",
};

/**
 * The step's own fields come last, so they replace any default above them, even nextID.
 */
export default guides.flatMap(guide => guide.steps.map(({ text, ...step }, i) => ({
  id: guideStep(guide, i),
  nextID: i + 1 < guide.steps.length ? guideStep(guide, i + 1) : 0,
  MouseSize: [0],
  MouseOffset: [0, 0],
  Gtype: 2,
  DesPartHeight: -240,
  tipkey: `Guide_${text}`,
  deskey: `Guide_${text}_why`,
  isCanSkip: true,
  ...step,
})));
