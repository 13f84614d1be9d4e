// Settings of the game that fit in no other table. Settings that no code reads are left out.

export const names = {
  DeadDrop: countsOf("BattleItem"),
  FavourableMission: "Mission",
  AutoBattleUnlock: "Mission",
  AutoBattleUnlockSooner: "Mission",
  GachaPackge: "LTConditionReward",
  COSBoxTokenId: "STRItem",
  COSShopTokenId: "STRItem",
  SurPvpShowReward: "STRItem",
  ZLRewrad_Unlock: "Mission",
  SevenDayLoginStage: "Mission",
  SurPvpBattleItemDrop: "BattleItem",
  SurPvpInterpereRandom: "InterpereBuffConfig",
  ...Object.fromEntries([
    "Piece_DailyFreeReward", "Piece_WeekCardRewards", "ReChargeReward", "PilotDrawReward", "Pilot_DailyFreeReward", "Pilot_WeekCardRewards",
    "DailySurPvpShareReward", "SurPvpDiamond",
  ].map(column => [column, countsOf("STRItem")])),
  ...Object.fromEntries([
    "Piece_MailTitle", "Piece_MailDes", "Mail_PCTitle", "Mail_PCDes", "Pilot_MailTitle", "Pilot_MailDes", "SurPvpMailTitle", "SurPvpMailContent",
  ].map(column => [column, "text"])),
};

export default {
  // A new player
  EnergyMax: 60, NormalEnergy: 5, HardEnergy: 6, HellEnergy: 8, BaseGold: 2000, BaseDiamond: 100, InitialRank: 10000,
  BaseHp: healthOf(share.hull), BaseAtk: attackOf(share.hull),

  // How much one point of each attribute adds to the power that players see
  HP_F: weight.health, Attack_F: weight.attack, Cure_F: 0.5, Defense_F: 1, AtkAdd_F: 1,
  WingmanAttack_F: 0.4, AtkAddPre_F: 1, EnemyEnerjyPlus_F: 0.7, BossEnerjyPlus_F: 0.3,
  DefensePre_F: 1, DodgePre_F: 1, CritPre_F: 0.5, CritPlus_F: 0.1, GoldAddPlus_F: 1,

  // Hits and collisions
  BaseCirtDamage: 150, PlayerColliderInterval: 0.8, EnemyColliderInterval: 0.5, BossColliderInterval: 0.8, EShipHpShowRist: 4,

  // Pickups fly to a ship that comes near, and fade if no ship does.
  ItemAttractDis: 26, ItemAttractSpeed: 70, ItemMoveSpeed: 14, ItemMoveUpSpeed: 10, ballteDropTime: 14, battleDropEnd: 3, ItemTextSize: 1,
  GoldMoveSpeed: 16, GoldAttractDis: 34, GoldAttractSpeed: 90, GoldAttractAcc: 160, GoldAttractSpeedMax: 180,
  DeadDrop: [pickup.power, 10000, pickup.power, 5000, pickup.repair, 3000],

  // Waiting times for skills and for the change to the second ship, and the time that a revival adds
  CoolDownTime: 8, ShieldCoolDownTime: 12, ChangeShipCD: 15, ChangeShipFireTime: 3, ReviveAddTime: 30,

  // The battle slows down while the player's finger is off the screen.
  SlowDownDelayTime: 0.15, SlowDownDropTime: 0.25, SlowDownRestoreTime: 0.2,

  // The autopilot
  AutoBattleUnlock: 2010, AutoBattleUnlockSooner: autopilotSooner, AutoBattlePos: [0, -52], AutoBattleRange: 120, AutoBattleMove: 90, AutoBattleCD: 1000, AutoBattleTimeScale: 2000, AutoNextLeftTime: 5000,

  // Kill streaks: the points that each of the three effects needs (PvpMonsterConfig gives the points), and the pause after a streak
  MultiKill_1: 12, MultiKill_2: 30, MultiKill_3: 60, MultiKillEffCD: 4000,

  // Daily limits
  ObtainEnergy: 30, ObtainEnergyCount: 5, ObtainFuel: 4, ObtainFuelCount: 2, FuelMax: 10, DailySweepCount: 5,
  BossChallengeTime: 3, BossRefreshTime: 2, EndlessLevelTime: 5, RewardFactor: 1, BattleBuffTime: 3, EWeightLimit: 10,
  ShipAdUpgradeMax: 1, WingmanAdUpgradeMax: 3, PartAdUpgradeMax: 1, PartLevelMax: 100,

  // The shop: kinds of goods and how many of each a day shows
  GoodsSelectNum: [{ datas: [3, 1] }, { datas: [1, 3] }, { datas: [2, 2] }],
  RefreshGoodsCount: 0, RefreshHonorGoodsCount: 3, FreeDiamond: 6, FreeDiamondCount: 5, ShopGoldWatchTimes: 3, DailyShopFreeCount: 1, UltimateBoxCD: 22,
  DiamondShopSwitch: 1, PayPackSwitch: 1,
  Fortunewheel_Times: 3, Fortunewheel_Cost: 60, Fortunewheel_Drawtime: 5, Fortunewheel_CoolDown: 10, LuckyDrawMulty_3: 2000,

  // Offers for a limited time
  LTWeightBase: [1, 100, 2, 100, 3, 100, 4, 100, 5, 100], LTWeightFactor: 1.2, LTGiftPackMaxNum: 2, LTGiftFreeNum: 1, LTGiftPart: [1, 1, 2, 1, 3, 1], LTGiftPackTime: 7200, GachaPackge: 8,

  // Passes and activities
  BattlePassSwitch: 1, BattlePassADEXP: 50, ActivityRollSwitch: 2, ExShopBysideSwitch: 0,
  FavourableMission: [1005], SevenDayLoginStage: [], ZLRewrad_Unlock: 1003, ExSwitchProgress: 10,
  ReChargeReward: [item.diamond, 10],
  COSBoxTokenId: item.signal, COSShopTokenId: item.echo,
  Piece_DailyFreeReward: [item.kestrelPlans, 1], Piece_WeekCardId: pieceStore.cardProduct, Piece_WeekCardRewards: pieceStore.cardRewards,
  Piece_MailTitle: "Mail_leftBehind", Piece_MailDes: "Mail_leftBehind_Text",
  Mail_PCTitle: "Mail_leftBehind", Mail_PCDes: "Mail_leftBehind_Text",

  // Pilots
  PilotDrawReward: [item.letter, 1, item.solBadges, 5], PilotBoxDiamond: badgesOfCall * crewPartPrice, PilotBoxDiamondTen: 9 * badgesOfCall * crewPartPrice,
  Pilot_DailyFreeReward: [item.wickBadges, 1], Pilot_WeekCardId: pilotStore.cardProduct, Pilot_WeekCardRewards: pilotStore.cardRewards,
  Pilot_MailTitle: "Mail_leftBehind", Pilot_MailDes: "Mail_leftBehind_Text",

  // The open-ended modes
  InfinityStartPower: 3, InfinityBoxMax: boxesOfDay, NewInfinityRewardsTime: 7,
  GoldEnemyUpdateFactor: 100, MazePreTime: 100, MazeShipScale: 1,

  // Matches against other players
  PvpBaseHp: 30000, PvpK1: 32, PvpK2: 24, PvpMatchTime: 20, PvpRoomWaitTime: 15, PvpUpdateInterval: 0.5, PvpLossHp: 0.1,
  PvpMatchRobotFailTimes: 2, PvpDisconnectRoundCount: 20, PvpBattleDiamondCount: 20, WeakNetWaitTime: 3,
  PVPMatchUplimit: 100, PVPMatchLowerlimit: -100, PVPRankAdjust: 25, PVPMatchInterval: "5_-200_200;10_-400_400;15_-1000_1000",
  SurPvpHp: 30000, DailySurPvpTime: 3, DailySurPvpBoxTime: 3, SurPvpInterpereDrop: 800, interfereSelectTime: 5000,
  SurPvpBattleItemDrop: `${pickup.power}-1-2500;${pickup.repair}-1-400`,
  SurPvpDiamond: [item.diamond, 20], SurPvpShowReward: [item.lightBox], DailySurPvpShareReward: [item.diamond, 10],
  SurPvpMailTitle: "Mail_leftBehind", SurPvpMailContent: "Mail_lightWeek_Text",
  // The tricks of survival matches, each as "id-weight". The worst ones have the lowest weights, so they are offered least often.
  SurPvpInterpereRandom: "1-20;2-10;3-20;4-20;5-10;6-20;7-20;8-10",
};
