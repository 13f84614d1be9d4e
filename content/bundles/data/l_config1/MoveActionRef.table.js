// The steps that teams fly; EnemyTeam puts them together.

// A circle around the team's middle
const circle = (count, radius) => range(0, count - 1).flatMap(i => [Math.cos(2 * Math.PI * i / count), Math.sin(2 * Math.PI * i / count)].map(part => round(part * radius, 1)));

// The enemies fly in from the side one after another, and form a row.
const curve = points => [0, points.length, 2, 1, 0, 0, ...points.flatMap(([x, y]) => [x, y, 0]), 1, 1].join("|");
const curveIn = (id, space, count, points) => step(id, "curveIn", 0, [2.4, 1, 0, 1, 0.22, 0, 1, ...range(0, count - 1).flatMap(i => [space * (i - (count - 1) / 2), 0])], { Curve: curve(points) });
const swoop = [[-68, 34], [6, -26], [74, 40], [0, 62]];

const sweep = [[-66, 76], [-40, 50], [0, 26], [34, 34], [38, 62], [8, 76], [-28, 60], [-66, 36]];
const zigzag = [[-30, 108], [-30, 78], [32, 52], [-32, 20], [32, -14], [-20, -60], [-20, -108]];
const roundTrip = [[-44, 108], [-40, 60], [-10, 14], [26, 22], [30, 56], [0, 68], [-26, 44], [-4, 10], [40, 18], [66, 42]];
const turn = [[20, 108], [22, 60], [16, 20], [-8, 6], [-28, 26], [-32, 70], [-36, 108]];

export default [
  // Formations, tight for small enemies and wide for large ones
  ...[[15, 5, 5], [25, 4, 3], [46, 2, 2]].flatMap(([space, inLine, swooping], size) => [
    // Rows stand behind each other, so that none is in the field before its time.
    step(`line${size}`, "rows", 0, [space, -space, inLine]),
    step(`block${size}`, "rows", 0, [space, -space, 3]),
    step(`column${size}`, "rows", 0, [0, -space, 1]),
    step(`vee${size}`, "places", 0, [0, 0, -space, space * 0.7, space, space * 0.7, -2 * space, space * 1.4, 2 * space, space * 1.4]),
    step(`pair${size}`, "places", 0, [-32, 0, 32, 0, -32, space, 32, space]),
    step(`ring${size}`, "places", 0, circle([6, 4, 2][size], [20, 24, 25][size])),
    step(`open${size}`, "places", 1.2, circle([6, 4, 2][size], [20, 24, 25][size])),
    // An enemy turns to the player, shows a line, and charges along it. In a "charge" it leaves the field, and the next enemy may start before that. In a "raid" it comes back to its team.
    step(`charge${size}`, "charge", 1.1, [[96, 88, 78][size], 0.2, 0, 4 + size]),
    step(`raid${size}`, "raid", 0, [[96, 88, 78][size], 45, 0, 0, 4 + size]),
    curveIn(`port${size}`, space, swooping, swoop),
    curveIn(`starboard${size}`, space, swooping, mirrored(swoop)),
  ]),
  step("scatter", "anywhere", 0, [-46, 46, 0, 64]),

  step("toFront", "goTo", 2.2, [0, 38, 0]),
  step("toMiddle", "goTo", 2, [0, 56, 0]),
  step("toBack", "goTo", 1.8, [0, 70, 0]),
  step("sway", "swing", 6.4, [10, 0, 1.6]),
  step("drift", "swing", 9, [18, 0, 3]),
  // The enemy mirrors the player's movements to the sides, and never comes nearer.
  step("shadow", "mirror", 10, [-1, 0, 26]),

  // Enemies stop shooting before they leave.
  step("cease", "shoot", 0, [0]),
  step("dive", "fly", 4.4, [0, -250, 0]),
  step("longDive", "fly", 5.6, [0, -305, 0]),
  step("fall", "fly", 6.6, [0, -292, 0]),
  step("drop", "fly", 3.2, [0, -185, 0]),
  step("away", "fly", 1.6, [0, 70, 0]),
  step("leave", "leave", 0, []),

  path("left", 7.6, 0.34, ...sweep),
  path("right", 7.6, 0.34, ...mirrored(sweep)),
  path("snake", 8.6, 0.36, ...zigzag),
  path("loop", 8.2, 0.34, ...roundTrip),
  path("pool", 8.2, 0.34, ...mirrored(roundTrip)),
  path("hook", 6.2, 0.38, ...turn),
  // The step "hunt" never reports its end. So the next step does not wait for it, and takes over the enemies that are left.
  step("hunt", "follow", 6, [12, 0.4, 12, 42], { NeedWaitFinsih: false }),

  step("salvo", "shoot", 0, [2.4]),
  // The steps from the third on are played again.
  step("again", "again", 0, [2, 4]),
  step("onceMore", "again", 0, [2, 1]),

  // All enemies of the team turn to the player, each shows a line, and then they fly straight ahead.
  step("bearing", "act", 0, [action.bearing]),
  step("aim", "face", 1, [7, 75]),
  step("stoop", "ahead", 2.6, [0, -235, 0]),
  step("watch", "face", 6.4, [4, 70], { NeedWaitFinsih: false }),
  step("straighten", "turnTo", 0.5, [0, 0, 0]),
  step("swirl", "spin", 9, [40, 0, 1]),
  step("spin", "spin", 8, [90, 0]),

  step("tour", "lead", 0, [8, 1, 0, 1], { Curve: curve([[0, 125], [-36, 90], [-36, 14], [0, 14], [36, 14], [36, 90], [0, 140]]) }),
  // The path begins far outside the field: when the last enemy has finished its rounds, the first one has already begun another, which must not be seen.
  step("train", "curve", 0, [5, 1, 1, 3, 0.44], { Curve: curve([[-150, 70], [-50, 60], [10, -10], [75, 50]]) }),
  step("surge", "surge", 5.6, [0, -5, 0.7]),
  step("roam", "roam", 1.2, [0.4, 12, 18, 9, 1], { Curve: "65;115;245;295" }),
  step("gather", "gather", 1.2, [0, 0, 0]),
  ...forTracks(() => step("burst", "actInTurn", 0, [1, action.buoyBurst, 2, action.buoyBurst, 2, action.buoyBurst])),

  // A boss repeats its loop until the next phase, and then flies straight to the loop of that phase. Above a height of 52, the bar with its health would hide it.
  loop("patrol", 2.6, [0, 52], [24, 46], [0, 40], [-24, 46]),
  loop("weave", 3.6, [-26, 52], [26, 52]),
  loop("restless", 2.8, [-28, 42], [28, 42], [0, 52]),
  loop("pounce", 1.5, [0, 52, 1.6], [-26, 36, 0.8], [0, 52, 1.6], [26, 36, 0.8]),
  loop("hover", 2.4, [0, 52], [0, 44]),

  // A phase of a boss can begin with one of these steps, which changes how the boss looks. The boss's template must have this look.
  ...["secondLook", "thirdLook"].map(look => step(look, "act", 0, [action[look]])),

  ...forTracks(track => chapters.flatMap(({ steps }) => steps()).filter(({ id }) => track.id === 0 || id > ofTrack(0))),
];
