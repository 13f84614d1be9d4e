// What can come on every voyage, by chance. Half of all that a voyage draws from stands here, the rest in its own file.

addChances(40100, {
  lampRow: [40, {
    start: says("moth", { sit: paysRenown(4), light: opens("third") }),
    third: shows({ leave: paysRenown(9) }),
  }],
  keys: [40, says("tamsin", { quick: paysRenown(5), pretty: paysRenown(8) })],
  stairs: [40, shows({ climb: paysRenown(6) })],

  // What collectors ask for, and what opens or fills a place for crates
  chewed: [30, finds("lampChild", [item.pencil, 1])],
  bothSides: [30, finds("tamsin", [item.sheet, 1])],
  soreThroat: [30, finds("fennel", [item.honey, 1])],
  propeller: [30, finds("tugCaptain", [item.button, 1])],
  noLock: [15, finds("moth", [item.masterKey, 1])],
  stray: [45, finds("bo", [[item.smallCrate, 1, 60], [item.crate, 1, 30], [item.largeCrate, 1, 10]])],

  towel: [34, trades("smuggler", "drifting", 4, -10, 15)],
  promise: [33, trades("smuggler", "fixed", 32, 64, 100)],
  numberThree: [33, trades("smuggler", "lively", -18, 18)],

  berthNine: [25, collects("berthMaster", [item.pencil, 1], [item.renown, 15])],
  leftKnee: [25, collects("chartMaker", [item.sheet, 1], [item.renown, 15])],
  krrk: [25, collects("singer", [item.honey, 1], [item.renown, 15])],
  fourHoles: [25, collects("collector", [item.button, 1], [item.renown, 15])],

  cushion: [25, {
    start: sends("tugCaptain", "8°4′E 40°1′N", "cat", [item.renown, 12]),
    cat: says("bo", { nap: opens("warm"), on: opens("clean") }),
    warm: arrives("singer", "8°4′E 40°1′N", [item.renown, 8], [item.honey, 1]),
    clean: arrives("singer", "8°4′E 40°1′N", [item.renown, 12]),
  }],
  letter: [25, {
    start: sends("collector", "52°6′E 3°9′N", "line", [item.renown, 12]),
    line: says("lampChild", { read: opens("known"), keep: opens("sealed") }),
    known: arrives("teaDrinker", "52°6′E 3°9′N", [item.renown, 8], [item.glass, 1]),
    sealed: arrives("teaDrinker", "52°6′E 3°9′N", [item.renown, 12]),
  }],
  feathers: [25, {
    start: searches("berthMaster", "smuggler", "nobody", [item.renown, 12]),
    nobody: says("smuggler", { go: opens("gone"), pay: opens("paid") }),
    gone: found("smuggler", "smuggler", [item.renown, 5], [item.fog, 1]),
    paid: found("berthMaster", "smuggler", [item.renown, 12]),
  }],
  giggle: [25, {
    start: searches("tamsin", "lampChild", "star", [item.renown, 12]),
    star: says("lampChild", { five: opens("later"), down: opens("home") }),
    later: found("lampChild", "lampChild", [item.renown, 8], [item.pencil, 1]),
    home: found("tamsin", "lampChild", [item.renown, 12]),
  }],

  tincture: [15, promises("fennel", [30, [item.renown, 15], [item.repairFoam, 1]], [60, [item.renown, 20], [item.primedGuns, 1]])],
  braid: [15, promises("collector", [60, [item.renown, 20], [item.button, 1]], [120, [item.smallCrate, 1], [item.renown, 10]])],
  net: [15, choice("bo", [item.renown, 25], [item.fog, 1], [item.primedGuns, 2])],
  packed: [15, choice("teaDrinker", [item.renown, 25], [item.masterKey, 1], [item.spareCharge, 1])],
});
