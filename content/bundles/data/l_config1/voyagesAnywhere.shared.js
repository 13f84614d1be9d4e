// What can come on every voyage, by chance. Half of all that a voyage draws from stands here, the rest in its own file.

addChances(40100, {
  lampRow: [40, {
    start: says("moth", { sit: paysRenown(6), light: opens("third") }),
    third: shows({ leave: paysRenown(10) }),
  }],
  keys: [40, says("tamsin", { quick: paysRenown(8), pretty: pays(item.glass, 1) })],
  stairs: [40, shows({ climb: paysRenown(8) })],

  // What collectors ask for, and what opens or fills a place for crates
  chewed: [30, finds("lampChild", [item.pencil, 1])],
  bothSides: [30, finds("tamsin", [item.sheet, 1])],
  soreThroat: [30, finds("fennel", [item.honey, 1])],
  propeller: [30, finds("tugCaptain", [item.button, 1])],
  noLock: [15, finds("moth", [item.masterKey, 1])],
  stray: [45, finds("bo", [[item.smallCrate, 1, 60], [item.crate, 1, 30], [item.largeCrate, 1, 10]])],

  towel: [34, trades("smuggler", "drifting", 4, -15, 20)],
  promise: [33, trades("smuggler", "fixed", 42, 125, 100)],
  numberThree: [33, trades("smuggler", "lively", -30, 30)],

  berthNine: [25, collects("berthMaster", [item.pencil, 1], [item.renown, 20])],
  leftKnee: [25, collects("chartMaker", [item.sheet, 1], [item.renown, 20])],
  krrk: [25, collects("singer", [item.honey, 1], [item.renown, 20])],
  fourHoles: [25, collects("collector", [item.button, 1], [item.renown, 20])],

  cushion: [25, {
    start: sends("tugCaptain", "8°4′E 40°1′N", "cat", [item.renown, 15]),
    cat: says("bo", { nap: opens("warm"), on: opens("clean") }),
    warm: arrives("singer", "8°4′E 40°1′N", [item.renown, 10], [item.honey, 1]),
    clean: arrives("singer", "8°4′E 40°1′N", [item.renown, 15]),
  }],
  letter: [25, {
    start: sends("collector", "52°6′E 3°9′N", "line", [item.renown, 15]),
    line: says("lampChild", { read: opens("known"), keep: opens("sealed") }),
    known: arrives("teaDrinker", "52°6′E 3°9′N", [item.renown, 10], [item.glass, 1]),
    sealed: arrives("teaDrinker", "52°6′E 3°9′N", [item.renown, 15]),
  }],
  feathers: [25, {
    start: searches("berthMaster", "smuggler", "nobody", [item.renown, 15]),
    nobody: says("smuggler", { go: opens("gone"), pay: opens("paid") }),
    gone: found("smuggler", "smuggler", [item.renown, 5], [item.fog, 1]),
    paid: found("berthMaster", "smuggler", [item.renown, 15]),
  }],
  giggle: [25, {
    start: searches("tamsin", "lampChild", "star", [item.renown, 15]),
    star: says("lampChild", { five: opens("later"), down: opens("home") }),
    later: found("lampChild", "lampChild", [item.renown, 10], [item.pencil, 1]),
    home: found("tamsin", "lampChild", [item.renown, 15]),
  }],

  tincture: [15, promises("fennel", [30, [item.renown, 15], [item.repairFoam, 1]], [60, [item.renown, 20], [item.primedGuns, 1]])],
  braid: [15, promises("collector", [60, [item.renown, 20], [item.button, 1]], [120, [item.smallCrate, 1], [item.renown, 10]])],
  net: [15, choice("bo", [item.renown, 20], [item.smallCrate, 1], [item.primedGuns, 2])],
  packed: [15, choice("teaDrinker", [item.renown, 20], [item.masterKey, 1], [item.spareCharge, 1])],
});
