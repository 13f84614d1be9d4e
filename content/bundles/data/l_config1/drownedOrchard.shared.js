// The second chapter, flooded glasshouses and the machines that still tend them: what is sown grows, lingers and comes back.

chapter({
  id: 2,
  name: "drownedOrchard",
  maxLevel: 34,

  // Small, medium and large ones, then bosses
  enemies: {
  },

  missions: [
    {
      name: "brokenPane", place: "Glasshouse",
      finds: [[item.alloy, 40], [item.notes, 20], [item.manual, 6]],
      waves: [
        ["mote line", 2.5, "mote dive", 2, "mote dive"],
        ["mote left", 3, "mote right", 3, "mote line"],
        ["mote port", 2.5, "mote starboard", 2.5, "mote dive"],
        ["rivet line", 2.5, "mote snake", 3, "mote loop"],
        ["mote shower", 2, "mote shower", 2, "mote loop"],
        ["rivet port", 3, "rivet starboard", 2, "mote dive", 2.5, "mote left"],
        ["mote pool", 1.5, "mote loop", 3, "rivet vee", 3, "mote right"],
        ["lampeater flank", 2, "mote left", 2, "mote right", 2, "rivet block"],
      ],
    },
    ...["stillWater", "gardeners", "rootwork"].map(name => ({
      name, place: "Glasshouse",
      finds: [[item.alloy, 40], [item.notes, 20], [item.manual, 6]],
      waves: [["mote line"], ["mote dive"], ["mote left"], ["mote right"], ["rivet line"], ["tug guard"]],
    })),
    {
      name: "pruner", place: "Glasshouse",
      finds: [[item.core, 5], [item.core, 6], [item.core, 8]],
      waves: [["mote line"], ["mote dive"], ["mote left"], ["mote right"], ["foreman boss"]],
    },
    ...["pollen", "ripePods"].map(name => ({
      name, place: "Glasshouse",
      finds: [[item.alloy, 40], [item.notes, 20], [item.manual, 6]],
      waves: [["mote line"], ["mote dive"], ["mote left"], ["mote right"], ["rivet line"], ["tug guard"]],
    })),
    {
      name: "sluice", place: "Glasshouse",
      finds: [[item.core, 5], [item.core, 6], [item.core, 8]],
      waves: [["mote line"], ["mote dive"], ["mote left"], ["mote right"], ["dredger boss"]],
    },
    {
      name: "lateHarvest", place: "Glasshouse",
      finds: [[item.alloy, 40], [item.notes, 20], [item.manual, 6]],
      waves: [["mote line"], ["mote dive"], ["mote left"], ["mote right"], ["rivet line"], ["tug guard"]],
    },
    {
      name: "firstTree", place: "Glasshouse",
      finds: [[item.core, 5], [item.core, 6], [item.core, 8]],
      waves: [["mote line"], ["mote dive"], ["mote left"], ["mote right"], ["motherCrane boss"]],
    },
  ],

  kinds: () => [
  ],

  phases: () => [
  ],

  guns: () => [
  ],
});
