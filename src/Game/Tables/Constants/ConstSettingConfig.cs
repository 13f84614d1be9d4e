namespace Proj_pavik;

/// <summary>The numbers of the game that belong to no table.</summary>
/// <remarks>
/// Nothing reads GoldMax, DiamondMax, LifeMax, BoomMax, RingMax, LTGiftPackPOrB, ShakeRange, MapPointDis, gongxunzhang_xiao, gongxunzhang_zhong, gongxunzhang_da, FirstBFId, ExBoxLevel1,
/// ExBoxLevel2, VictoryWheelTime, GoldMoveSpeed, GoldAttractDis, GoldAttractAcc, GoldAttractSpeedMax, ShipLevelMax, WingmanLevelMax, ATKTurnFactor, InfinityRateCut, Piece_MailDay, Mail_PCTitle,
/// Mail_PCDes, ContinueRechargeRewards, PassRewardPrivilege, PassRewardP0, PassRewardP1, PassRewardP2, Pilot_MailDay, OpenGold_Time, OpenGold_Interval, OpenGold_Num_douyin, OpenGold_Num_fanqie,
/// OpenGold_MoveX, OpenGold_MoveY, SkillGoldCost, RevivieGoldCost, DailySurPvpShareReward, NYBattleCost, NYBattleInitFire, NYItemChange, NYChangeTitle, NYChangeDes, NewInfinityPower,
/// Endlessmode_MailTitle, Endlessmode_MailDes, Fortunewheel_reward, Fortunewheel_Cost and Fortunewheel_Drawtime.
/// </remarks>
public sealed class ConstSettingConfig : BaseConfig
{
    /// <summary>What a new player starts with, and how much recovers by itself.</summary>
    public int EnergyMax;

    public int BaseGold;
    public int BaseDiamond;
    public int GoldMax;
    public int DiamondMax;
    public int LifeMax;
    public int BoomMax;
    public int RingMax;

    /// <summary>Pickups nearer than this fly to the ship.</summary>
    public int ItemAttractDis;

    public int ItemAttractSpeed;
    public int ItemMoveSpeed;
    public int ItemMoveUpSpeed;

    /// <summary>What one point of each attribute is worth in a player's power.</summary>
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

    /// <summary>One list for each group of goods in the shop.</summary>
    public List<ListArrayInt> GoodsSelectNum = [];

    public int FreeDiamond;
    public int FreeDiamondCount;

    /// <summary>How many a day.</summary>
    public int RefreshGoodsCount;

    public int RefreshHonorGoodsCount;

    /// <summary>Hours.</summary>
    public int UltimateBoxCD;

    /// <summary>The player's own, whatever the ship.</summary>
    public int BaseHp;

    /// <summary>The player's own, whatever the ship.</summary>
    public int BaseAtk;

    public int[] LTWeightBase = [];
    public double LTWeightFactor;
    public int LTGiftPackMaxNum;
    public int LTGiftFreeNum;

    /// <summary>Key and value, in turn.</summary>
    public int[] LTGiftPart = [];

    public int LTGiftPackPOrB;

    /// <summary>Seconds.</summary>
    public int LTGiftPackTime;

    public int ShakeRange;

    /// <summary>What the player's wreck drops: battle item and chance of 10000, in turn.</summary>
    public int[] DeadDrop = [];

    /// <summary>Seconds that a pickup stays.</summary>
    public int ballteDropTime;

    /// <summary>Seconds before that at which it begins to fade.</summary>
    public int battleDropEnd;

    /// <summary>Of the big skill.</summary>
    public int CoolDownTime;

    public int ShieldCoolDownTime;
    public int ObtainEnergy;

    /// <summary>How many a day.</summary>
    public int ObtainEnergyCount;

    public int ObtainFuel;

    /// <summary>How many a day.</summary>
    public int ObtainFuelCount;

    /// <summary>Battles a day.</summary>
    public int BossChallengeTime;

    /// <summary>Changes of the boss a day.</summary>
    public int BossRefreshTime;

    /// <summary>Battles a day.</summary>
    public int EndlessLevelTime;

    public int RewardFactor;

    /// <summary>Seconds of the slow motion's three parts.</summary>
    public double SlowDownDelayTime;

    public double SlowDownDropTime;
    public double SlowDownRestoreTime;
    public int DailySweepCount;

    /// <summary>Enemies of this danger and above show their health.</summary>
    public int EShipHpShowRist;

    public int FuelMax;
    public double MapPointDis;
    public int EWeightLimit;

    /// <summary>How many a day.</summary>
    public int ShopGoldWatchTimes;

    public int gongxunzhang_xiao;
    public int gongxunzhang_zhong;
    public int gongxunzhang_da;
    public int FirstBFId;

    /// <summary>1 shows the shop for diamonds.</summary>
    public int DiamondShopSwitch;

    /// <summary>0 hides the packs that cost money.</summary>
    public int PayPackSwitch;

    /// <summary>Which of two passes is on.</summary>
    public int BattlePassSwitch;

    /// <summary>Which of two wheels is shown.</summary>
    public int ActivityRollSwitch;

    /// <summary>1 shows the exploration's shop beside its boxes.</summary>
    public int ExShopBysideSwitch;

    public int BattlePassADEXP;
    public int BattleBuffTime;

    /// <summary>Seconds added to a battle's limit.</summary>
    public int ReviveAddTime;

    public int ExBoxLevel1;
    public int ExBoxLevel2;
    public int[] FavourableMission = [];

    /// <summary>The progress in the campaign that opens the exploration.</summary>
    public int ExSwitchProgress;

    /// <summary>How many a day.</summary>
    public int ShipAdUpgradeMax;

    /// <summary>How many a day.</summary>
    public int WingmanAdUpgradeMax;

    /// <summary>How many a day.</summary>
    public int PartAdUpgradeMax;

    /// <summary>Seconds between two hits by ramming.</summary>
    public double PlayerColliderInterval;

    public double EnemyColliderInterval;
    public double BossColliderInterval;

    /// <summary>Percent of the mission's time.</summary>
    public int MazePreTime;

    /// <summary>Thousandths.</summary>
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

    /// <summary>Percent.</summary>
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

    /// <summary>Seconds.</summary>
    public float PvpUpdateInterval;

    /// <summary>The share of the health that a robot loses at once.</summary>
    public float PvpLossHp;

    /// <summary>Searches in vain until a robot steps in.</summary>
    public int PvpMatchRobotFailTimes;

    /// <summary>Updates without a word until the opponent counts as gone.</summary>
    public int PvpDisconnectRoundCount;

    public int InfinityStartPower;
    public int PVPMatchUplimit;
    public int PVPMatchLowerlimit;
    public int PVPRankAdjust;

    /// <summary>Joined by ";".</summary>
    public string PVPMatchInterval = "";

    public int PvpBattleDiamondCount;
    public int MultiKillEffCD;
    public int MultiKill_1;
    public int MultiKill_2;
    public int MultiKill_3;
    public int COSShopTokenId;
    public int COSBoxTokenId;

    /// <summary>Item and count, in turn, as in all rewards here.</summary>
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

    /// <summary>A mission.</summary>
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

    /// <summary>Milliseconds.</summary>
    public int AutoBattleCD;

    public int[] AutoBattlePos = [];
    public int AutoBattleRange;
    public int AutoBattleMove;

    /// <summary>A mission.</summary>
    public int AutoBattleUnlock;

    /// <summary>A harder one, which home leads to before. Either is enough.</summary>
    public int AutoBattleUnlockSooner;

    /// <summary>Thousandths.</summary>
    public int AutoBattleTimeScale;

    /// <summary>Milliseconds.</summary>
    public int AutoNextLeftTime;

    public int DailySurPvpTime;
    public int DailySurPvpBoxTime;
    public int[] DailySurPvpShareReward = [];
    public int SurPvpHp;
    public string SurPvpBattleItemDrop = "";
    public int SurPvpInterpereDrop;

    /// <summary>Milliseconds.</summary>
    public int interfereSelectTime;

    /// <summary>Item and count.</summary>
    public int[] SurPvpDiamond = [];

    public int[] SurPvpShowReward = [];

    /// <summary>Joined by ";".</summary>
    public string SurPvpInterpereRandom = "";

    public string SurPvpMailTitle = "";
    public string SurPvpMailContent = "";
    public int NYBattleCost;
    public int NYBattleInitFire;
    public int[] NYItemChange = [];
    public string NYChangeTitle = "";
    public string NYChangeDes = "";
    public int DailyShopFreeCount;

    /// <summary>Days until the mail with the week's reward expires.</summary>
    public int NewInfinityRewardsTime;

    public int NewInfinityPower;

    /// <summary>Seconds.</summary>
    public float WeakNetWaitTime;

    public string Endlessmode_MailTitle = "";
    public string Endlessmode_MailDes = "";

    /// <summary>How many a day.</summary>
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
