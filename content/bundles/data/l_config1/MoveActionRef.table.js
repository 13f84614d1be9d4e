// The steps that teams fly. The battle area is 108 wide and about 192 high around the origin; EnemyTeam puts steps together.

const type = named({
  rows: 1, places: 2, turn: 51, wait: 101, goTo: 102, slideLocal: 104, along: 110, sway: 111, fly: 121, charge: 151, follow: 153, again: 201, leave: 202, weapons: 204,
});

const step = (id, kind, MoveTime, values, more) => ({ id: moves[id], moveActionType: type[kind], NeedWaitFinsih: true, MoveTime, values, ...more });
const path = (id, seconds, gap, ...points) => step(id, "along", seconds, [seconds, 1, 0, 1, gap], { Curve: points.flat().join("|") });
const mirrored = points => points.map(([x, y]) => [-x, y]);

const sweep = [[-70, 72], [-34, 52], [0, 22], [30, 40], [36, 66], [0, 78], [-70, 30]];
const zigzag = [[-30, 110], [-30, 70], [32, 40], [-32, 8], [32, -26], [-20, -64], [-20, -120]];

export default [
  // Formations, tight for small enemies and wide for large ones
  ...[13, 24, 40].flatMap((space, size) => [
    step(`line${size}`, "rows", 0, [space, space, 5]),
    step(`block${size}`, "rows", 0, [space, space, 3]),
    step(`column${size}`, "rows", 0, [0, space, -1]),
    step(`vee${size}`, "places", 0, [0, 0, -space, space * 0.7, space, space * 0.7, -2 * space, space * 1.4, 2 * space, space * 1.4]),
    step(`pair${size}`, "places", 0, [-34, 0, 34, 0, -34, space, 34, space]),
  ]),

  step("toFront", "goTo", 2.2, [0, 34, 0]),
  step("toMiddle", "goTo", 2, [0, 56, 0]),
  step("toBack", "goTo", 1.8, [0, 72, 0]),
  step("sway", "sway", 9.6, [12, 0, 1.6]),
  step("drift", "sway", 14, [20, 0, 3.5]),
  step("hold", "wait", 7, []),

  step("dive", "fly", 5, [0, -250, 0]),
  step("away", "fly", 3, [0, 110, 0]),
  path("left", 6, 0.35, ...sweep),
  path("right", 6, 0.35, ...mirrored(sweep)),
  path("snake", 8, 0.4, ...zigzag),
  step("hunt", "follow", 9, [12, 0.4, 12, 42]),
  step("leave", "leave", 0, []),

  // Bosses fly in a loop until the next phase.
  step("patrol", "along", 12, [12, 0, 1, -1, 0], { Curve: "0|58|26|50|0|42|-26|50|0|58" }),
  step("loom", "goTo", 3, [0, 40, 0]),
  step("restless", "sway", 600, [30, 0, 2.4]),
];
