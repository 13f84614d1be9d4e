// The steps that teams fly. The battle area is 108 wide and about 192 high around the origin; EnemyTeam puts steps together.

const type = named({ rows: 1, places: 2, wait: 101, goTo: 102, swing: 103, loop: 105, along: 110, fly: 121, follow: 153, leave: 202 });

const step = (id, kind, MoveTime, values, more) => ({ id: moves[id], moveActionType: type[kind], NeedWaitFinsih: true, MoveTime, values, ...more });
const path = (id, seconds, gap, ...points) => step(id, "along", seconds, [seconds, 1, 0, 1, gap], { Curve: points.flat().join("|") });
const loop = (id, secondsEach, ...points) => step(id, "loop", 3600, points.flatMap(([x, y]) => [x, y, 0, secondsEach]));
const mirrored = points => points.map(([x, y]) => [-x, y]);

const sweep = [[-70, 72], [-34, 52], [0, 22], [30, 40], [36, 66], [0, 78], [-70, 30]];
const zigzag = [[-30, 110], [-30, 70], [32, 40], [-32, 8], [32, -26], [-20, -64], [-20, -120]];

export default [
  // Formations, tight for small enemies and wide for large ones
  ...[[13, 5], [24, 4], [40, 2]].flatMap(([space, inLine], size) => [
    step(`line${size}`, "rows", 0, [space, space, inLine]),
    step(`block${size}`, "rows", 0, [space, space, 3]),
    step(`column${size}`, "rows", 0, [0, space, -1]),
    step(`vee${size}`, "places", 0, [0, 0, -space, space * 0.7, space, space * 0.7, -2 * space, space * 1.4, 2 * space, space * 1.4]),
    step(`pair${size}`, "places", 0, [-30, 0, 30, 0, -30, space, 30, space]),
  ]),

  step("toFront", "goTo", 2.2, [0, 34, 0]),
  step("toMiddle", "goTo", 2, [0, 56, 0]),
  step("toBack", "goTo", 1.8, [0, 72, 0]),
  step("sway", "swing", 9.6, [12, 0, 1.6]),
  step("drift", "swing", 14, [20, 0, 3.5]),
  step("hold", "wait", 7, []),

  step("dive", "fly", 5, [0, -250, 0]),
  step("longDive", "fly", 6.6, [0, -330, 0]),
  step("away", "fly", 3, [0, 110, 0]),
  path("left", 6, 0.35, ...sweep),
  path("right", 6, 0.35, ...mirrored(sweep)),
  path("snake", 8, 0.4, ...zigzag),
  // A hunt never ends by itself: "hold" lasts as long.
  step("hunt", "follow", 7, [12, 0.4, 12, 42], { NeedWaitFinsih: false }),
  step("leave", "leave", 0, []),

  // Bosses go round in a loop until the next phase, and into the next loop from wherever they are.
  loop("patrol", 3, [0, 56], [26, 48], [0, 40], [-26, 48]),
  loop("weave", 4.5, [-28, 68], [28, 68]),
  loop("restless", 4, [-30, 42], [30, 42]),
];
