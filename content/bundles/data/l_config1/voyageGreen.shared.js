// The first voyage: somebody went out for ten minutes to see about a noise, thirty years ago. It still hums.

voyage({
  id: 1,
  name: "green",
  rank: 1,
  flights: 100,
  step: 10,
  discount: 10,
  progress: [[item.kestrelPlans, 1], [item.bobbinPieces, 1], [item.wickBadges, 1], [item.lamplighterPlans, 2]],

  story: price => ({
    noise: {
      start: says("teaDrinker", { show: opens("hum"), drink: paysRenown(5) }),
      hum: shows({ write: paysRenown(15) }),
    },
    anchor: finds("tugCaptain", [item.button, 1], [item.glass, 2]),
    ducklings: trades("smuggler", "fixed", 30, 78, 62),
    pitch: {
      start: searches("singer", "lampChild", "lamp", [item.renown, 15]),
      lamp: says("lampChild", { knock: opens("out"), wait: opens("signed") }),
      out: found("lampChild", "lampChild", [item.renown, 15]),
      signed: found("lampChild", "lampChild", [item.renown, 10], [item.glass, 1]),
    },
    tideTable: sellsCheap("berthMaster", [item.primedGuns, 2], price(0.6), price(0.4)),
    thread: collects("collector", [item.button, 1], [item.renown, 30]),
    milk: {
      start: sends("bo", "31°2′E 12°7′N", "way", [item.renown, 15]),
      way: says("bo", { slow: opens("warm"), fast: opens("spilt") }),
      warm: arrives("teaDrinker", "31°2′E 12°7′N", [item.renown, 15]),
      spilt: arrives("teaDrinker", "31°2′E 12°7′N", [item.renown, 10], [item.repairFoam, 1]),
    },
    sleeve: bargains("chartMaker", [item.spareCharge, 1], price(0.5), 5000, price(0.3)),
    sack: sellsUnseen("smuggler", [[item.masterKey, 1, 30], [item.fog, 2, 40], [item.thunder, 1, 30]], price(0.4)),
    bandage: {
      start: says("fennel", { wait: opens("box"), now: opens("bag") }),
      box: promises("fennel", [30, [item.renown, 25], [item.repairFoam, 1]]),
      bag: choice("fennel", [item.renown, 20], [item.repairFoam, 2], [item.masterKey, 1]),
    },
    crane: fights({ boss: "motherCrane", place: "Deep", waves: [["petal bloom", 3, "drip flank", 2.5, "petal dive"], ["bellflower flank", 2, "drip line"]] }, 30, ["hitsAtMost", 3, 15]),
    kettle: says("teaDrinker", { sit: paysRenown(20), home: pays(item.smallCrate, 1) }),
  }),

  chances: price => ({
    bargeLength: [40, {
      start: says("bo", { wave: paysRenown(4), race: opens("buoy") }),
      buoy: says("bo", { again: paysRenown(9) }),
    }],
    signature: [40, says("lampChild", { small: paysRenown(6), large: pays(item.glass, 1) })],
    ferry: [40, shows({ ride: paysRenown(6) })],
    berthEight: [40, sellsCheap("berthMaster", [item.repairFoam, 2], price(0.6), price(0.4))],
    coast: [40, bargains("chartMaker", [item.spareCharge, 1], price(0.5), 5000, price(0.35))],
    pocket: [40, sellsUnseen("collector", [[item.renown, 25, 30], [item.fog, 1, 30], [item.masterKey, 1, 20], [item.smallCrate, 1, 20]], price(0.4))],
    newHands: [50, fights({ boss: "foreman", place: "Glasshouse", track: 1, waves: [["drip line", 2, "sower flank", 2, "petal bloom"], ["grafter line", 2, "lampbud flank", 2, "podder flank"]] }, 20, ["hitsAtMost", 3, 10])],
    dugUp: [50, fights({ boss: "dredger", place: "Reef", waves: [["wisp line", 2.5, "mote shower", 2, "wisp flank"], ["bubbler flank", 2, "wisp port"]] }, 20, ["secondsAtMost", 80, 10])],
  }),
});
