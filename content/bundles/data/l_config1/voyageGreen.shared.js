// The first voyage: somebody went out for ten minutes to see about a noise, thirty years ago. It still hums.

voyage({
  id: 1,
  name: "green",
  rank: 1,
  flights: 50,
  step: 10,
  discount: 10,
  progress: [[item.kestrelPlans, 1], [item.bobbinPieces, 1], [item.wickBadges, 1], [item.lamplighterPlans, 2]],

  // Prices are written as factors for the function price: "tideTable" asks price(0.8), and
  // "sleeve" names price(1) and price(0.6). They therefore move together when that function
  // changes, while the amounts of renown and the numbers of "ducklings" stay as written. In
  // "noise" the answer "drink" pays 10 renown at once, but "show" opens "hum", where the answer
  // pays 30. "anchor" lists the one button that "thread" asks for, so a change of the thing in one
  // of them concerns the other too.
  story: price => ({
    noise: {
      start: says("teaDrinker", { show: opens("hum"), drink: paysRenown(10) }),
      hum: shows({ write: paysRenown(30) }),
    },
    anchor: finds("tugCaptain", [item.button, 1], [item.glass, 4]),
    ducklings: trades("smuggler", "fixed", 30, 78, 62),
    pitch: {
      start: searches("singer", "lampChild", "lamp", [item.renown, 30]),
      lamp: says("lampChild", { knock: opens("out"), wait: opens("signed") }),
      out: found("lampChild", "lampChild", [item.renown, 30]),
      signed: found("lampChild", "lampChild", [item.renown, 20], [item.glass, 2]),
    },
    tideTable: sellsCheap("berthMaster", [item.primedGuns, 4], price(0.8)),
    thread: collects("collector", [item.button, 1], [item.renown, 60]),
    milk: {
      start: sends("bo", "31°2′E 12°7′N", "way", [item.renown, 30]),
      way: says("bo", { slow: opens("warm"), fast: opens("spilt") }),
      warm: arrives("teaDrinker", "31°2′E 12°7′N", [item.renown, 30]),
      spilt: arrives("teaDrinker", "31°2′E 12°7′N", [item.renown, 20], [item.repairFoam, 2]),
    },
    sleeve: bargains("chartMaker", [item.spareCharge, 2], price(1), 5000, price(0.6)),
    sack: sellsUnseen("smuggler", [[item.masterKey, 2, 30], [item.fog, 4, 40], [item.thunder, 2, 30]], price(0.8)),
    bandage: {
      start: says("fennel", { wait: opens("box"), now: opens("bag") }),
      box: promises("fennel", [30, [item.renown, 50], [item.repairFoam, 2]]),
      bag: choice("fennel", [item.renown, 40], [item.repairFoam, 4], [item.masterKey, 2]),
    },
    crane: fights({ boss: "motherCrane", place: "Deep", waves: [["petal bloom", 3, "drip flank", 2.5, "petal dive"], ["bellflower flank", 2, "drip line"]] }, 60, ["hitsAtMost", 3, 30]),
    kettle: says("teaDrinker", { sit: paysRenown(40), home: pays(item.smallCrate, 2) }),
  }),

  // In the waves of a battle, names and numbers take turns, and each inner list begins and ends
  // with a name: a group added to "dugUp" needs a number between it and its neighbour. Only
  // "newHands" also sets a track. The closing list holds a condition, its limit and an amount,
  // such as 3 hits or 80 seconds with 20. In "bargeLength" the short way pays 8 renown, and the
  // answer that opens "buoy" leads to 18, so reading on brings more.
  chances: price => ({
    bargeLength: [25, {
      start: says("bo", { wave: paysRenown(8), race: opens("buoy") }),
      buoy: says("bo", { again: paysRenown(18) }),
    }],
    signature: [25, says("lampChild", { small: paysRenown(12), large: pays(item.glass, 2) })],
    ferry: [25, shows({ ride: paysRenown(12) })],
    berthEight: [25, sellsCheap("berthMaster", [item.repairFoam, 4], price(0.8))],
    coast: [25, bargains("chartMaker", [item.spareCharge, 2], price(1), 5000, price(0.7))],
    pocket: [25, sellsUnseen("collector", [[item.renown, 50, 30], [item.fog, 2, 30], [item.masterKey, 2, 20], [item.smallCrate, 2, 20]], price(0.8))],
    newHands: [50, fights({ boss: "foreman", place: "Glasshouse", track: 1, waves: [["drip line", 2, "sower flank", 2, "petal bloom"], ["grafter line", 2, "lampbud flank", 2, "podder flank"]] }, 40, ["hitsAtMost", 3, 20])],
    dugUp: [50, fights({ boss: "dredger", place: "Reef", waves: [["wisp line", 2.5, "mote shower", 2, "wisp flank"], ["bubbler flank", 2, "wisp port"]] }, 40, ["secondsAtMost", 80, 20])],
  }),
});
