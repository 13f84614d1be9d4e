// The third chapter, a station that measured the stars and now measures intruders: lines are announced, then cut, and everything keeps time.

chapter({
  id: 3,
  name: "brassObservatory",
  maxLevel: 72,

  // Small, medium and large ones, then bosses
  enemies: {
  },

  missions: [
    {
      name: "firstTick", place: "Dial",
      finds: [[item.kestrelPlans, 40], [item.core, 8], [item.lamplighterPlans, 40]],
      waves: [
        ["rivet line", 2, "skiff column", 2, "mote loop"],
        ["kite left", 2, "kite right", 2, "rivet block"],
        ["needler guard", 2, "mote snake", 2, "skiff dive"],
        ["peddler snake", 1, "rivet port", 2, "rivet starboard"],
        ["winch guard", 2.5, "kite hook", 2, "mote shower"],
        ["needler flank", 2, "skiff loop", 2, "mote pool"],
        ["weaver guard", 2, "kite loop", 2, "mote dive"],
        ["tug guard", 3, "mote left", 2, "mote right"],
      ],
    },
    {
      name: "plumbLines", place: "Dial",
      finds: [[item.wickBadges, 30], [item.core, 8], [item.thistlePlans, 40]],
      waves: [
        ["skiff column", 2, "skiff column", 2, "mote shower"],
        ["needler flank", 2, "kite left", 2, "kite right"],
        ["rivet block", 2, "skiff dive", 2, "mote pool"],
        ["peddler loop", 1, "needler line", 2, "mote snake"],
        ["winch guard", 2.5, "rivet port", 2, "rivet starboard"],
        ["weaver flank", 2, "kite hook", 2, "mote dive"],
        ["lampeater line", 2, "skiff loop", 2, "mote left"],
        ["barge guard", 3, "kite left", 2, "kite right"],
      ],
    },
    {
      name: "sawteeth", place: "Dial",
      finds: [[item.bobbinPieces, 40], [item.core, 8], [item.boBadges, 30]],
      waves: [
        ["mote snake", 2, "kite dive", 2, "skiff column"],
        ["buoy dive", 2, "rivet line", 2, "mote loop"],
        ["needler guard", 2, "kite loop", 2, "mote shower"],
        ["peddler hook", 1, "weaver guard", 2, "skiff dive"],
        ["tug guard", 2.5, "mote left", 1, "mote right"],
        ["lampeater flank", 2, "rivet block", 2, "kite pool"],
        ["needler line", 2, "buoy column", 2, "mote dive"],
        ["winch flank", 3, "skiff left", 2, "skiff right"],
      ],
    },
    {
      name: "pendulumHall", place: "Dial",
      finds: [[item.kestrelPlans, 50], [item.core, 8], [item.glimPieces, 40]],
      waves: [
        ["kite left", 1, "kite right", 2, "mote shower"],
        ["weaver guard", 2, "mote left", 2, "mote right"],
        ["needler flank", 2, "skiff snake", 2, "rivet line"],
        ["peddler snake", 1, "lampeater port", 2, "lampeater starboard"],
        ["barge guard", 2.5, "kite hook", 2, "mote loop"],
        ["beacon guard", 2, "rivet port", 2, "rivet starboard"],
        ["needler shadow", 2, "skiff loop", 2, "mote pool"],
        ["winch guard", 3, "buoy dive", 2, "mote snake"],
      ],
    },
    {
      name: "fiveStrikes", place: "Dial",
      finds: [[item.core, 10], [item.core, 12], [item.core, 14]],
      waves: [
        ["rivet line", 1.5, "skiff column", 1.5, "mote loop"],
        ["needler flank", 2, "kite left", 2, "kite right"],
        ["peddler snake", 1, "lampeater flank", 2, "mote shower"],
        ["weaver guard", 2, "rivet block", 2, "kite pool"],
        ["winch guard", 2, "lampeater port", 2, "skiff dive"],
        ["foreman boss"],
      ],
    },
    {
      name: "lensGallery", place: "Dial",
      finds: [[item.odaBadges, 30], [item.core, 10], [item.anvilPlans, 40]],
      waves: [
        ["needler guard", 2, "mote left", 2, "mote right"],
        ["beacon guard", 2, "skiff column", 2, "mote shower"],
        ["needler flank", 2, "kite snake", 2, "mote dive"],
        ["peddler pool", 1, "rivet port", 2, "rivet starboard"],
        ["beacon flank", 2.5, "mote hook", 2, "skiff loop"],
        ["weaver port", 2, "weaver starboard", 2.5, "buoy dive"],
        ["lampeater line", 2, "kite left", 2, "kite right"],
        ["tug guard", 2.5, "beacon guard", 3, "mote pool"],
      ],
    },
    {
      name: "measuredEclipse", place: "Dial",
      finds: [[item.spratPieces, 40], [item.core, 10], [item.tamsinBadges, 30]],
      waves: [
        ["skiff left", 0.5, "skiff right", 2, "mote port"],
        ["needler shadow", 1.5, "mote loop", 0.5, "mote pool"],
        ["kite left", 0.5, "kite right", 3, "buoy flank"],
        ["peddler hook", 1, "rivet port", 0.5, "rivet starboard"],
        ["weaver shadow", 1.5, "lampeater left", 1, "lampeater right"],
        ["winch guard", 2.5, "mote left", 0.5, "mote right"],
        ["needler flank", 1.5, "kite loop", 0.5, "kite pool"],
        ["winch flank", 3, "mote shower", 2, "beacon shadow"],
      ],
    },
    {
      name: "eightStrikes", place: "Dial",
      finds: [[item.core, 12], [item.core, 14], [item.core, 16]],
      waves: [
        ["mote snake", 1.5, "skiff column", 1.5, "mote snake"],
        ["needler flank", 2, "buoy snake", 2, "kite dive"],
        ["peddler left", 1, "rivet block", 2, "kite right"],
        ["beacon guard", 2, "weaver flank", 2.5, "mote shower"],
        ["winch guard", 2.5, "lampeater port", 2, "skiff loop"],
        ["dredger boss"],
      ],
    },
    {
      name: "brassPlanets", place: "Dial",
      finds: [[item.oldBellPieces, 40], [item.core, 12], [item.solBadges, 30]],
      waves: [
        ["buoy line", 2, "mote hook", 2, "mote dive"],
        ["tug guard", 2.5, "kite left", 2, "kite right"],
        ["needler line", 2, "skiff snake", 2, "buoy dive"],
        ["peddler right", 1, "beacon flank", 2.5, "mote loop"],
        ["barge guard", 2.5, "kite hook", 2, "rivet flank"],
        ["weaver line", 2.5, "mote shower", 2, "lampeater left"],
        ["winch guard", 2, "needler shadow", 3, "kite pool"],
        ["tug flank", 3, "buoy dive", 2.5, "mote left"],
      ],
    },
    {
      name: "midnight", place: "Dial",
      finds: [[item.core, 14], [item.core, 16], [item.core, 20]],
      waves: [
        ["skiff column", 1, "skiff column", 1, "kite loop"],
        ["winch guard", 2, "needler flank", 2, "mote shower"],
        ["peddler snake", 1, "weaver port", 2.5, "buoy dive"],
        ["barge guard", 2.5, "lampeater flank", 2, "kite left"],
        ["beacon flank", 2, "rivet block", 2, "skiff hook"],
        ["motherCrane boss"],
      ],
    },
  ],

  kinds: () => [
  ],

  phases: () => [
  ],

  guns: () => [
  ],
});
