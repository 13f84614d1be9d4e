namespace Proj_pavik;

/// <summary>The game's constants, such as limits and prices, that belong to no other table.</summary>
/// <remarks>
/// Nothing reads GoldMax, DiamondMax, LifeMax, BoomMax, RingMax, LTGiftPackPOrB, ShakeRange, MapPointDis, gongxunzhang_xiao, gongxunzhang_zhong,
/// gongxunzhang_da, FirstBFId, ExBoxLevel1, ExBoxLevel2, VictoryWheelTime, GoldMoveSpeed, GoldAttractDis, GoldAttractAcc, GoldAttractSpeedMax, ShipLevelMax,
/// WingmanLevelMax, ATKTurnFactor, InfinityRateCut, Piece_MailDay, ContinueRechargeRewards, PassRewardPrivilege, PassRewardP0, PassRewardP1, PassRewardP2,
/// Pilot_MailDay, OpenGold_Time, OpenGold_Interval, OpenGold_Num_douyin, OpenGold_Num_fanqie, OpenGold_MoveX, OpenGold_MoveY, SkillGoldCost, RevivieGoldCost,
/// DailySurPvpShareReward, NYBattleCost, NYBattleInitFire, NYItemChange, NYChangeTitle, NYChangeDes, NewInfinityPower, Endlessmode_MailTitle,
/// Endlessmode_MailDes, Fortunewheel_reward, Fortunewheel_Cost and Fortunewheel_Drawtime.
/// </remarks>
public sealed class ConstSettingConfig : BaseConfig
{
    /// <summary>The energy of a new player. Energy recovers by itself up to this number.</summary>
    public int EnergyMax;

    public int BaseGold;
    public int BaseDiamond;
    public int GoldMax;
    public int DiamondMax;
    public int LifeMax;
    public int BoomMax;
    public int RingMax;

    /// <summary>The distance within which items in a battle fly to the player's ship.</summary>
    public int ItemAttractDis;

    public int ItemAttractSpeed;
    public int ItemMoveSpeed;
    public int ItemMoveUpSpeed;

    /// <summary>How much health counts for the player's power. The other fields whose names end with "_F" are the same for the other attributes.</summary>
    public double HP_F;

    public double Attack_F;
    public double Cure_F;
    public double WingmanAttack_F;
    public double Defense_F;
    public double AtkAdd_F;
    public double AtkAddPre_F;
    public double DefensePre_F;
    public double DodgePre_F;
    public double CritPre_F;
    public double CritPlus_F;
    public double EnemyEnerjyPlus_F;
    public double BossEnerjyPlus_F;
    public double GoldAddPlus_F;

    /// <summary>How many goods of each type the shop offers every day: lists with the type of the goods and the number.</summary>
    public List<ListArrayInt> GoodsSelectNum = [];

    public int FreeDiamond;
    public int FreeDiamondCount;

    /// <summary>How many times per day the player can exchange the shop's daily goods for others.</summary>
    public int RefreshGoodsCount;

    public int RefreshHonorGoodsCount;

    /// <summary>The number of hours from one free ultimate box to the next.</summary>
    public int UltimateBoxCD;

    /// <summary>The health that every player has, in addition to that of the ship.</summary>
    public int BaseHp;

    /// <summary>The attack that every player has, in addition to that of the ship.</summary>
    public int BaseAtk;

    public int[] LTWeightBase = [];
    public double LTWeightFactor;
    public int LTGiftPackMaxNum;
    public int LTGiftFreeNum;

    /// <summary>The contents of a surprise gift: pairs of a purchaseType of <see cref="LTRewardDetail"/> and the number of rewards of that type.</summary>
    public int[] LTGiftPart = [];

    public int LTGiftPackPOrB;

    /// <summary>How long the player can take a surprise gift, in seconds.</summary>
    public int LTGiftPackTime;

    public int ShakeRange;

    /// <summary>The items that appear in the battle when the player's ship is destroyed: pairs of a battle item and its chance in ten-thousandths.</summary>
    public int[] DeadDrop = [];

    /// <summary>How many seconds an item stays in the battle until it disappears.</summary>
    public int ballteDropTime;

    /// <summary>How many seconds before it disappears an item begins to fade.</summary>
    public int battleDropEnd;

    /// <summary>The seconds until the salvo can be used again.</summary>
    public int CoolDownTime;

    public int ShieldCoolDownTime;
    public int ObtainEnergy;

    /// <summary>How many times per day the player can get additional energy.</summary>
    public int ObtainEnergyCount;

    public int ObtainFuel;

    /// <summary>How many times per day the player can get additional fuel.</summary>
    public int ObtainFuelCount;

    /// <summary>A daily limit for battles against bosses, which the game doesn't use. The table <see cref="TimerReset"/> sets the real limit.</summary>
    public int BossChallengeTime;

    /// <summary>A daily limit for changing the boss, which the game doesn't use, because a new boss comes at fixed times.</summary>
    public int BossRefreshTime;

    /// <summary>A daily limit for battles in the endless lane, which the game doesn't use: <see cref="TimerReset"/> sets the real limit.</summary>
    public int EndlessLevelTime;

    public int RewardFactor;

    /// <summary>How many seconds after the player has lifted the finger the slow motion starts.</summary>
    public double SlowDownDelayTime;

    /// <summary>How many seconds the game takes to become slow.</summary>
    public double SlowDownDropTime;

    /// <summary>How many seconds the game takes to reach its normal speed again.</summary>
    public double SlowDownRestoreTime;

    public int DailySweepCount;

    /// <summary>Enemies with at least this degree of danger show their health.</summary>
    public int EShipHpShowRist;

    public int FuelMax;
    public double MapPointDis;
    public int EWeightLimit;

    /// <summary>How many times per day the player can get gold in the shop by watching a video.</summary>
    public int ShopGoldWatchTimes;

    public int gongxunzhang_xiao;
    public int gongxunzhang_zhong;
    public int gongxunzhang_da;
    public int FirstBFId;

    /// <summary>1 if the shop for diamonds is shown.</summary>
    public int DiamondShopSwitch;

    /// <summary>0 if packs that cost money are hidden.</summary>
    public int PayPackSwitch;

    /// <summary>2 if players get the paid rewards of the season pass for videos instead of buying them.</summary>
    public int BattlePassSwitch;

    /// <summary>2 if the player can get another turn of the wheel for daily tasks by watching a video.</summary>
    public int ActivityRollSwitch;

    /// <summary>1 if the window with the treasure boxes has a button that leads to packs with keys.</summary>
    public int ExShopBysideSwitch;

    public int BattlePassADEXP;
    public int BattleBuffTime;

    /// <summary>How many seconds are added to the time limit of a battle when the player continues it after a defeat.</summary>
    public int ReviveAddTime;

    public int ExBoxLevel1;
    public int ExBoxLevel2;
    public int[] FavourableMission = [];

    /// <summary>The progress in the first voyage, in percent, that the player needs to choose between voyages.</summary>
    public int ExSwitchProgress;

    /// <summary>How many levels of ships the player can get per day by watching videos.</summary>
    public int ShipAdUpgradeMax;

    /// <summary>How many levels of wingmen the player can get per day by watching videos.</summary>
    public int WingmanAdUpgradeMax;

    /// <summary>How many levels of equipment slots the player can get per day by watching videos.</summary>
    public int PartAdUpgradeMax;

    /// <summary>
    /// How many seconds after a collision the next one can damage the player's ship.
    /// <see cref="EnemyColliderInterval"/> and <see cref="BossColliderInterval"/> are the same for enemies and bosses.
    /// </summary>
    public double PlayerColliderInterval;

    public double EnemyColliderInterval;
    public double BossColliderInterval;

    /// <summary>
    /// The unit for the time that is left at the end of the maze, in percent of the time limit.
    /// For each unit, the player gets the variable part of the reward once.
    /// </summary>
    public int MazePreTime;

    /// <summary>By how much the health of enemies grows with each wave of the challenge for gold, in thousandths.</summary>
    public int GoldEnemyUpdateFactor;

    public double VictoryWheelTime;
    public int MazeShipScale;
    public int GoldMoveSpeed;
    public int GoldAttractDis;
    public int GoldAttractSpeed;
    public int GoldAttractAcc;
    public int GoldAttractSpeedMax;

    /// <summary>The last place of the leaderboard, where everybody begins.</summary>
    public int InitialRank;

    public int GachaPackge;
    public int NormalEnergy;
    public int HardEnergy;
    public int HellEnergy;

    /// <summary>The damage of a critical hit without any additions, in percent of a normal hit.</summary>
    public int BaseCirtDamage;

    public int ShipLevelMax;
    public int WingmanLevelMax;
    public int PartLevelMax;
    public int ChangeShipFireTime;
    public int ChangeShipCD;
    public int ATKTurnFactor;
    public int InfinityRateCut;
    public int InfinityBoxMax;
    public int PvpBaseHp;
    public int PvpK1;
    public int PvpK2;
    public int PvpMatchTime;
    public int PvpRoomWaitTime;

    /// <summary>The time between two updates that the game sends to the opponent in a match, in seconds.</summary>
    public float PvpUpdateInterval;

    /// <summary>The share of its full health that a robot loses with each hit.</summary>
    public float PvpLossHp;

    /// <summary>After this many defeats in a row, the next opponent of the player is a robot.</summary>
    public int PvpMatchRobotFailTimes;

    /// <summary>How long the opponent can send nothing until the game takes the connection as lost, as a multiple of <see cref="PvpUpdateInterval"/>.</summary>
    public int PvpDisconnectRoundCount;

    public int InfinityStartPower;
    public int PVPMatchUplimit;
    public int PVPMatchLowerlimit;
    public int PVPRankAdjust;

    /// <summary>
    /// How the search for an opponent accepts more scores with time: "seconds_lowest difference_highest difference" for each step, joined by ";".
    /// The differences are from the player's own score.
    /// </summary>
    public string PVPMatchInterval = "";

    public int PvpBattleDiamondCount;
    public int MultiKillEffCD;
    public int MultiKill_1;
    public int MultiKill_2;
    public int MultiKill_3;
    public int COSShopTokenId;
    public int COSBoxTokenId;

    /// <summary>The daily gift in the store for ship parts: pairs of item id and count. All rewards in this class have this form.</summary>
    public int[] Piece_DailyFreeReward = [];

    public int Piece_WeekCardId;
    public int[] Piece_WeekCardRewards = [];
    public string Piece_MailTitle = "";
    public string Piece_MailDes = "";
    public int Piece_MailDay;
    public string Mail_PCTitle = "";
    public string Mail_PCDes = "";
    public int[] ContinueRechargeRewards = [];
    public int PassRewardPrivilege;
    public int PassRewardP0;
    public int PassRewardP1;
    public int PassRewardP2;
    public int[] ReChargeReward = [];

    /// <summary>The mission that unlocks the pilots.</summary>
    public int ZLRewrad_Unlock;

    public int[] PilotDrawReward = [];
    public int[] Pilot_DailyFreeReward = [];
    public int Pilot_WeekCardId;
    public int[] Pilot_WeekCardRewards = [];
    public string Pilot_MailTitle = "";
    public string Pilot_MailDes = "";
    public int Pilot_MailDay;
    public int OpenGold_Time;
    public int OpenGold_Interval;
    public int OpenGold_Num_douyin;
    public int OpenGold_Num_fanqie;
    public int OpenGold_MoveX;
    public int OpenGold_MoveY;
    public int[] SkillGoldCost = [];
    public int[] RevivieGoldCost = [];
    public int PilotBoxDiamond;
    public int PilotBoxDiamondTen;

    /// <summary>How many milliseconds after a click the buttons for the autopilot and the speed ignore further clicks.</summary>
    public int AutoBattleCD;

    public int[] AutoBattlePos = [];
    public int AutoBattleRange;
    public int AutoBattleMove;

    /// <summary>The mission that unlocks the autopilot.</summary>
    public int AutoBattleUnlock;

    /// <summary>A harder mission that unlocks the autopilot as well. The home screen leads to it earlier, and either of the two missions is enough.</summary>
    public int AutoBattleUnlockSooner;

    /// <summary>The speed of the game after the player has speeded up a battle, in thousandths of the normal speed.</summary>
    public int AutoBattleTimeScale;

    /// <summary>How many milliseconds after a won level of the ladder the next level starts by itself.</summary>
    public int AutoNextLeftTime;

    public int DailySurPvpTime;
    public int DailySurPvpBoxTime;
    public int[] DailySurPvpShareReward = [];
    public int SurPvpHp;
    public string SurPvpBattleItemDrop = "";
    public int SurPvpInterpereDrop;

    /// <summary>The time in which the player must choose an interference in a survival match, in milliseconds.</summary>
    public int interfereSelectTime;

    /// <summary>The price of a survival match, when the free ones of the day are used up: item id and count.</summary>
    public int[] SurPvpDiamond = [];

    public int[] SurPvpShowReward = [];

    /// <summary>
    /// How likely a survival match offers each interference: "id-weight", joined by ";".
    /// The ids are rows of <see cref="InterpereBuffConfig"/>.
    /// </summary>
    public string SurPvpInterpereRandom = "";

    public string SurPvpMailTitle = "";
    public string SurPvpMailContent = "";
    public int NYBattleCost;
    public int NYBattleInitFire;
    public int[] NYItemChange = [];
    public string NYChangeTitle = "";
    public string NYChangeDes = "";
    public int DailyShopFreeCount;

    /// <summary>How many days the player can open the mail with the weekly reward of the ladder.</summary>
    public int NewInfinityRewardsTime;

    public int NewInfinityPower;

    /// <summary>The longest time for which the connection to the server pauses while the device reports no network, in seconds.</summary>
    public float WeakNetWaitTime;

    public string Endlessmode_MailTitle = "";
    public string Endlessmode_MailDes = "";

    /// <summary>How many times per day the player can turn the lucky wheel.</summary>
    public int Fortunewheel_Times;

    public string Fortunewheel_reward = "";
    public int Fortunewheel_Cost;
    public int Fortunewheel_Drawtime;
    public int Fortunewheel_CoolDown;
    public int LuckyDrawMulty_3;
    public int[] SevenDayLoginStage = [];
    public float ItemTextSize;

    public override object UniqueID => EnergyMax;
}
