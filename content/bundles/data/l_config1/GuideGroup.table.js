// The guides for new players and what starts them.

export const names = { GuideIDs: "GuideConfig", startID: "GuideConfig", PreGroupID: "GuideGroup", MissionID: "Mission", CurMission: "Mission" };

export const demands = { startID: must.given };

export default guides.map(({ after, steps, ...guide }) => ({
  GuideIDs: steps.map((_, i) => guideStep(guide, i)),
  startID: guideStep(guide, 0),
  MissionID: after,
  MissionState: MissionFinishState.Pass,
  ...guide,
}));
