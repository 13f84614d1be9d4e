// The screens of the game as places to go, and the mission that opens each.

export const names = { LevelLimit: "Mission", Name: "text", Sprite: "sprite" };

// Buttons that lead to a screen from elsewhere, above all from an item that is missing
const buttons = {
  [UIEnum.SelectMissionUI]: ["Jump_missions", "mission_battle"],
  [UIEnum.PassRewards]: ["PassReward_Title", "icon_xingxing3"],
  [UIEnum.ShopUI]: ["Jump_shop", "item_gold"],
  [UIEnum.DiamondShopUI]: ["Jump_diamonds", "item_diamond"],
  [UIEnum.BossMainUI]: ["Jump_bosses", "mission_boss"],
  [UIEnum.SupplyBoxUI]: ["Jump_supplies", "item_parcel"],
  [UIEnum.EquipmentBoxUI]: ["Jump_cases", "item_caseKey"],
  [UIEnum.EnergyObtainUI]: ["Jump_energy", "item_energy"],
  [UIEnum.FuelObtain]: ["ObtainFuel", "item_fuel"],
  [UIEnum.HangupUI]: ["Jump_rest", "item_log"],
  [UIEnum.PilotDrawUI]: ["Jump_pilots", "item_letter"],
  [UIEnum.CallOfShipMainUI]: ["Event_call", "item_signal"],
  [UIEnum.LuckyDrawUI]: ["Wheel_Title", "WheelLantern"],
  [UIEnum.PvpMainUI]: ["Beta_Duels", "item_winBox2"],
  [UIEnum.ResourceChallengeUI]: ["Challenges_Salvage", "item_feats"],
  [UIEnum.ExploreUI]: ["Challenges_Explore", "item_renown"],
  [UIEnum.CarryStore]: ["Jump_store", "item_renown"],
  [UIEnum.NewInfinityUI]: ["Mission_ladder", "item_seal"],
};

const screens = Object.entries(UIEnum).map(([CName, screen]) => ({
  id: wayTo(screen),
  CName,
  EnumCount: screen,
  Name: buttons[screen]?.[0],
  Sprite: buttons[screen]?.[1],
  LevelLimit: Number(Object.keys(openedBy).find(mission => openedBy[mission].includes(screen)) ?? 0),
}));

// If a screen has two rows, it opens as soon as the player has won one of the two missions.
const sooner = Object.entries(openedSooner).flatMap(([mission, opened]) => opened.map(screen => ({ id: 100 + wayTo(screen), EnumCount: screen, LevelLimit: Number(mission) })));

export default [...screens, ...sooner];
