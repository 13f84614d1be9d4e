// The guides of the first days, each with the mission after which it comes. Whoever moves a control that a step points at finds its path here.

const guides = (() => {
  const on = window => ({ NeedTopUIName: `Proj_pavik.UI.MainMenu.${window}` });
  const onMissions = { NeedTopUIName: "3DSceneUICamera (SelectMissionView)" };

  const layers = "UICanvas/UIRoot/";
  const windows = `${layers}UIWindow/`;
  const missions = "3DSceneUICamera/MissionCamera/Panel/";

  // A step on the missions of home: a control there, one of the tabs, or an entry at the sides
  const atHome = (text, mousePath) => ({ ...onMissions, text, mousePath });
  const tab = (text, name) => atHome(text, `${windows}HomeMenuUI/TabBar/${name}`);
  const entry = (text, path) => atHome(text, `${windows}UserStateUI/Sides/${path}`);

  // A step on another window
  const step = (window, text, path, layer = "UIWindow") => ({ ...on(window), text, mousePath: `${layers}${layer}/${window}/${path}` });
  const takeOff = step("FightPrepareUI", "prepare", "Fight");

  return [
    { id: 2, after: 1001, CurMission: 1002, steps: [atHome("next", `${missions}Buttons/Confirm`)] },
    { id: 4, after: 1001, steps: [takeOff] },
    { id: 16, after: 1002, RedDot: RedDotType.Ship_UpLevel, steps: [tab("ship", "Ship"), step("ShipCustomUI", "raise", "Facts/Growth/Raise")] },
    {
      id: 5, after: 1003, RedDot: RedDotType.EP_Check,
      steps: [tab("found", "Weapon"), step("EquipmentUI", "piece", "Main/Bag/Content/Piece/Piece"), step("EquipDetalUI", "wear", "Buttons/Wear", "UITip")],
    },
    {
      id: 7, after: 1004, RedDot: RedDotType.Model1_PassReward,
      steps: [entry("crew", "Left/People/Enter"), entry("stars", "Left/People/Panel/Entries/Stars"), step("PassRewardUI", "take", "Missions/Content/Mission/Buttons/Take")],
    },
    {
      id: 13, after: 1005, RedDot: RedDotType.Boss_PlayTime,
      steps: [tab("boss", "Challenge"), step("ChallengeUI", "hunt", "Hunt"), step("BossMainUI", "fight", "Buttons/Fight")],
    },
    { id: 9, after: 1005, PreGroupID: 13, RedDot: RedDotType.Quest_Finish, steps: [entry("tasks", "Left/Tasks"), step("TasksUI", "done", "Buttons/TakeAll")] },
    {
      id: 11, after: 1006, RedDot: RedDotType.Wingman_UPLevel,
      steps: [tab("wingman", "Ship"), step("ShipCustomUI", "others", "Right/Others"), step("WingmanCustomUI", "pull", "Facts/Growth/Raise")],
    },
    {
      id: 12, after: 1007, RedDot: RedDotType.PilotLv,
      steps: [entry("cabin", "Left/People/Enter"), entry("pilots", "Left/People/Panel/Entries/Crew"), step("PilotMainUI", "teach", "Buttons/Level")],
    },
    {
      id: 14, after: 1008, RedDot: RedDotType.Endless_PlayTime,
      steps: [tab("lane", "Challenge"), step("ChallengeUI", "buoys", "Lane"), step("EndlessModeMainUI", "burn", "Fly"), takeOff],
    },
    {
      id: 6, after: 1009, RedDot: RedDotType.Shop_SupplyBoxFree, RedDotID: SupplyType.Ultimate,
      steps: [tab("box", "Shop"), step("ShopUI", "boxes", "Tabs/Boxes"), step("ShopUI", "open", "SupplyBoxes/Large/Ways/One")],
    },
    {
      id: 17, after: 1010,
      steps: [atHome("back", "3DSceneUICamera/PlanetCamera/Planets/Back"), atHome("hard", `${missions}Tracks/Hard`), atHome("again", `${missions}Buttons/Confirm`), takeOff],
    },
    {
      id: 15, after: 2001, RedDot: RedDotType.ExploreFuelEnough,
      steps: [tab("waters", "Challenge"), step("ChallengeUI", "lights", "Explore"), step("ExploreUI", "sail", "Options/Explore")],
    },
  ];
})();

// The first step of guide 7 is 701.
const guideStep = (guide, step) => 100 * guide.id + step + 1;
