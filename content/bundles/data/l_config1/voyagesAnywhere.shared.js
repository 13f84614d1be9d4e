// The random events that every voyage can have. They are three quarters of a voyage's random events, and the others are in the file of the voyage.
// Equal weights keep the longest time between two visits of the same event. Only battles, which are played and not read, and crates come more often.

addChances(40100, {
  lampRow: [25, {
    start: says("moth", { sit: paysRenown(8), light: opens("third") }),
    third: shows({ leave: paysRenown(18) }),
  }],
  keys: [25, says("tamsin", { quick: paysRenown(10), pretty: paysRenown(16) })],
  stairs: [25, shows({ climb: paysRenown(12) })],

  // Events that give the things for which collectors ask, a key for one more crate, or a crate
  chewed: [25, finds("lampChild", [item.pencil, 1])],
  bothSides: [25, finds("tamsin", [item.sheet, 1])],
  soreThroat: [25, finds("fennel", [item.honey, 1])],
  propeller: [25, finds("tugCaptain", [item.button, 1])],
  noLock: [25, finds("moth", [item.masterKey, 1])],
  stray: [40, finds("bo", [[item.smallCrate, 2, 60], [item.crate, 2, 30], [item.largeCrate, 2, 10]])],

  towel: [25, trades("smuggler", "drifting", 10, -25, 40)],
  promise: [25, trades("smuggler", "fixed", 32, 64, 100)],
  numberThree: [25, trades("smuggler", "lively", -30, 30)],

  berthNine: [25, collects("berthMaster", [item.pencil, 1], [item.renown, 30])],
  leftKnee: [25, collects("chartMaker", [item.sheet, 1], [item.renown, 30])],
  krrk: [25, collects("singer", [item.honey, 1], [item.renown, 30])],
  fourHoles: [25, collects("collector", [item.button, 1], [item.renown, 30])],

  cushion: [25, {
    start: sends("tugCaptain", "8°4′E 40°1′N", "cat", [item.renown, 24]),
    cat: says("bo", { nap: opens("warm"), on: opens("clean") }),
    warm: arrives("singer", "8°4′E 40°1′N", [item.renown, 16], [item.honey, 1]),
    clean: arrives("singer", "8°4′E 40°1′N", [item.renown, 24]),
  }],
  letter: [25, {
    start: sends("collector", "52°6′E 3°9′N", "line", [item.renown, 24]),
    line: says("lampChild", { read: opens("known"), keep: opens("sealed") }),
    known: arrives("teaDrinker", "52°6′E 3°9′N", [item.renown, 16], [item.glass, 2]),
    sealed: arrives("teaDrinker", "52°6′E 3°9′N", [item.renown, 24]),
  }],
  feathers: [25, {
    start: searches("berthMaster", "smuggler", "nobody", [item.renown, 24]),
    nobody: says("smuggler", { go: opens("gone"), pay: opens("paid") }),
    gone: found("smuggler", "smuggler", [item.renown, 10], [item.fog, 2]),
    paid: found("berthMaster", "smuggler", [item.renown, 24]),
  }],
  giggle: [25, {
    start: searches("tamsin", "lampChild", "star", [item.renown, 24]),
    star: says("lampChild", { five: opens("later"), down: opens("home") }),
    later: found("lampChild", "lampChild", [item.renown, 16], [item.pencil, 1]),
    home: found("tamsin", "lampChild", [item.renown, 24]),
  }],

  tincture: [25, promises("fennel", [30, [item.renown, 25], [item.repairFoam, 2]], [60, [item.renown, 30], [item.primedGuns, 2]])],
  braid: [25, promises("collector", [60, [item.renown, 30], [item.button, 1]], [120, [item.smallCrate, 1], [item.renown, 20]])],
  net: [25, choice("bo", [item.renown, 40], [item.fog, 1], [item.primedGuns, 4])],
  packed: [25, choice("teaDrinker", [item.renown, 40], [item.masterKey, 1], [item.spareCharge, 2])],

  // Changes prices as the event "towel" does, but in the opposite direction.
  clothesline: [25, trades("collector", "drifting", -10, 25, -40)],
});
