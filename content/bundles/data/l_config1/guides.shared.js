// The guides of the first days, each with the mission after which it comes.

const home = { NeedTopUIName: "3DSceneUICamera (SelectMissionView)" };
const onWindow = name => ({ NeedTopUIName: `Proj_pavik.UI.MainMenu.${name}` });
const part = (window, path) => ({ mousePath: `UICanvas/UIRoot/UIWindow/${window}/${path}` });
const mission = path => ({ mousePath: `3DSceneUICamera/MissionCamera/Panel/${path}` });

const guides = [
  { id: 2, after: 1001, CurMission: 1002, steps: [{ ...home, ...mission("Buttons/Confirm"), text: "next" }] },
  { id: 4, after: 1001, steps: [{ ...onWindow("FightPrepareUI"), ...part("FightPrepareUI", "Fight"), text: "prepare" }] },
];

// The first step of guide 7 is 701.
const stepId = (guide, step) => 100 * guide.id + step + 1;
