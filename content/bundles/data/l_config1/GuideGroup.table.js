// The guides for new players and what starts them.

export const names = { GuideIDs: "GuideConfig", startID: "GuideConfig", PreGroupID: "GuideGroup", MissionID: "Mission", CurMission: "Mission" };

export const demands = { startID: must.given };
