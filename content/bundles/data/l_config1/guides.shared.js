// The guides of the first days, each with the mission after which it comes. A guide is left out if a counter of its "Done" is above 0, because the player has found the way without it.
// Steps name controls by their paths: if you move such a control in its template, change its path here.

const guides = (() => {
  const on = window => ({ NeedTopUIName: `Proj_pavik.UI.MainMenu.${window}` });
  const onMissions = { NeedTopUIName: "3DSceneUICamera (SelectMissionView)" };

  const layers = "UICanvas/UIRoot/";
  const windows = `${layers}UIWindow/`;
  const missions = "3DSceneUICamera/MissionCamera/Panel/";

  // Steps on the home screen while it shows the missions. They point to any control there, to a tab, or to a button at the sides.
  const atHome = (text, mousePath) => ({ ...onMissions, text, mousePath });
  const tab = (text, name) => atHome(text, `${windows}HomeMenuUI/TabBar/${name}`);
  const entry = (text, path) => atHome(text, `${windows}UserStateUI/Sides/${path}`);

  // A step on another window
  const step = (window, text, path, layer = "UIWindow") => ({ ...on(window), text, mousePath: `${layers}${layer}/${window}/${path}` });
  // A guide darkens the screen around its control. These parts stay bright, too, because the guide's text is about them.
  const lit = (step, ...paths) => ({ ...step, Lit: paths });

  const prepare = `${windows}FightPrepareUI/`;
  const takeOff = lit(step("FightPrepareUI", "prepare", "Fight"), `${prepare}Target/Place`, `${prepare}Goals`, `${prepare}Loot`);

  // The counters that show that the player has already taken the reward of a star, for the missions before the guide about stars
  const starsPaid = [1001, 1002, 1003, 1004].flatMap(mission => [1, 2, 3].map(star => `MissionFinishRwd_${mission}${star}`));

  // A player who has flown the second mission knows the way there.
  const flown = ["P_M_P_1002"];

  return [
    { id: 2, after: 1001, CurMission: 1002, Done: flown, steps: [lit(atHome("next", `${missions}Buttons/Confirm`), `${missions}View`)] },
    { id: 4, after: 1001, Done: flown, steps: [takeOff] },
    { id: 16, after: 1002, Done: ["A_Ship_Level_Count"], RedDot: RedDotType.Ship_UpLevel, steps: [tab("ship", "Ship"), step("ShipCustomUI", "raise", "Facts/Growth/Raise")] },
    {
      id: 5, after: 1003, Done: ["A_Equipment_Equip"], RedDot: RedDotType.EP_Check,
      steps: [tab("found", "Weapon"), step("EquipmentUI", "piece", "Main/Bag/Content/Piece/Piece"), lit(step("EquipDetalUI", "wear", "Buttons/Wear", "UITip"), `${layers}UITip/EquipDetalUI/Panel/View`)],
    },
    {
      id: 7, after: 1004, Done: starsPaid, RedDot: RedDotType.Model1_PassReward,
      steps: [entry("crew", "Left/People/Enter"), entry("stars", "Left/People/Panel/Entries/Stars"), step("PassRewardUI", "take", "Missions/Content/Mission/Buttons/Take")],
    },
    {
      id: 13, after: 1005, Done: ["P_BossChallenge_Play_Count"], RedDot: RedDotType.Boss_PlayTime,
      steps: [tab("boss", "Challenge"), step("ChallengeUI", "hunt", "Hunt"), step("BossMainUI", "fight", "Buttons/Fight")],
    },
    { id: 9, after: 1005, PreGroupID: 13, Done: ["A_DailyTaskObtain"], RedDot: RedDotType.Quest_Finish, steps: [entry("tasks", "Left/Tasks"), step("TasksUI", "done", "Buttons/TakeAll")] },
    {
      id: 11, after: 1006, Done: ["A_WingmanLevel_Count"], RedDot: RedDotType.Wingman_UPLevel,
      steps: [tab("wingman", "Ship"), step("ShipCustomUI", "others", "Right/Others"), step("WingmanCustomUI", "pull", "Facts/Growth/Raise")],
    },
    {
      id: 12, after: 1007, Done: ["A_Pilot_Level_Count"], RedDot: RedDotType.PilotLv,
      steps: [entry("cabin", "Left/People/Enter"), entry("pilots", "Left/People/Panel/Entries/Crew"), step("PilotMainUI", "teach", "Buttons/Level")],
    },
    {
      id: 14, after: 1008, Done: ["P_InfinityMission_Play_Count"], RedDot: RedDotType.Endless_PlayTime,
      steps: [tab("lane", "Challenge"), step("ChallengeUI", "buoys", "Lane"), step("EndlessModeMainUI", "burn", "Fly")],
    },
    {
      id: 6, after: 1009, Done: ["A_OpenSupply_Count"], RedDot: RedDotType.Shop_SupplyBoxFree, RedDotID: SupplyType.Ultimate,
      steps: [tab("box", "Shop"), step("ShopUI", "boxes", "Tabs/Boxes"), step("ShopUI", "open", "SupplyBoxes/Large/Ways/One")],
    },
    {
      id: 17, after: 1010, CurMission: 1101, Done: ["P_M_P_1101"],
      steps: [lit(atHome("hard", `${missions}Buttons/Confirm`), `${missions}Tracks/Hard`), takeOff],
    },
    {
      id: 15, after: 2001, Done: ["A_ExploreUseFuel"], RedDot: RedDotType.ExploreFuelEnough,
      steps: [tab("waters", "Challenge"), step("ChallengeUI", "lights", "Explore"), step("ExploreUI", "sail", "Options/Explore")],
    },
  ];
})();

// The first step of guide 7 is 701.
const guideStep = (guide, step) => 100 * guide.id + step + 1;
