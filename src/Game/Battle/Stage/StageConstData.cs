namespace Proj_pavik;

/// <summary>The battle that is being played or prepared. Loops over many bullets or ships should read these values once before the loop.</summary>
public static partial class StageConstData
{
    /// <summary>How far below the middle the player's ship begins.</summary>
    public const int startPosY = 60;

    private const int FirstStageId = 1001;

    /// <summary>The rules of the battle's mode.</summary>
    public static ref BattleModeRules Rules => ref CurrentBattle.Rules;

    /// <summary>The number of the battle's mode, which table rows use; 0 before the first battle.</summary>
    public static int ModelID => (int)Rules.Mode;

    /// <inheritdoc cref="BattleModeRules.IsPvpMatch"/>
    public static bool IsPvpMatch => Rules.IsPvpMatch;

    /// <summary>The stage of the battle; the first stage of all when none was chosen.</summary>
    public static Stage? C_Stage
    {
        get => CurrentBattle.Stage ??= StageDictionary.GetParam(FirstStageId);
        set => CurrentBattle.Stage = value;
    }

    public static float TimeScale
    {
        get => Time.Scale;
        set => Time.Scale = value;
    }

    /// <summary>Whether the battle runs faster than usual. The player can choose this while the ship plays by itself.</summary>
    public static bool DoubleSpeed
    {
        get => AutoBattle && SpeedUpOn;
        set => SpeedUpOn = value;
    }

    /// <summary>Whether offers of buffs are shown. In automatic play, they never are.</summary>
    public static bool ShowBF
    {
        get => CurrentBattle.ShowBF && !AutoBattle;
        set => CurrentBattle.ShowBF = value;
    }

    /// <summary>The name under which the statistics record the rewards of this battle.</summary>
    public static ItemWay RewardSource => RewardRate == 2 ? Rules.MultipliedRewardSource : Rules.RewardSource;

    /// <summary>How many lives the player has left, besides the present one.</summary>
    public static ref int Life => ref CurrentBattle.Life;

    /// <summary>How often the player can use the salvo, 3 times at most.</summary>
    public static ref int BigSkill => ref CurrentBattle.BigSkill;

    /// <summary>How often the player can use the shield, 2 times at most.</summary>
    public static ref int ShieldSkill => ref CurrentBattle.ShieldSkill;

    /// <summary>How often the player can still revive the ship for an advertisement or diamonds.</summary>
    public static ref int WatchAD => ref CurrentBattle.WatchAD;

    public static ref int BattleScore => ref CurrentBattle.BattleScore;

    /// <summary>How much gold the player has picked up.</summary>
    public static ref int BattleGoldNum => ref CurrentBattle.BattleGoldNum;

    public static ref int KillEnemyCount => ref CurrentBattle.KillEnemyCount;

    /// <summary>How many enemies the stage has. Enemies at which weapons cannot aim do not count.</summary>
    public static ref int NeedKillEnemyCount => ref CurrentBattle.NeedKillEnemyCount;

    /// <summary>How often the player's ship was hit.</summary>
    public static ref int BeAttackTime => ref CurrentBattle.BeAttackTime;

    /// <summary>The factor by which the rewards are multiplied.</summary>
    public static ref int RewardRate => ref CurrentBattle.RewardRate;

    /// <summary>Seconds since the battle began.</summary>
    public static ref float StartTime => ref CurrentBattle.StartTime;

    /// <summary>Seconds that are left, in battles with a time limit.</summary>
    public static ref float DeadTime => ref CurrentBattle.DeadTime;

    /// <summary>Whether the battle has a time limit and no time is left. A battle can end this way even if the ship is undamaged.</summary>
    public static bool IsTimeUp => ShowDead && DeadTime <= 0;

    public static ref float PlayerStartHP => ref CurrentBattle.PlayerStartHP;

    public static ref float PlayerStartATK => ref CurrentBattle.PlayerStartATK;

    public static ref bool PlayerCanShoot => ref CurrentBattle.PlayerCanShoot;

    public static ref bool EnemyCanShoot => ref CurrentBattle.EnemyCanShoot;

    /// <summary>How many enemies the player has killed in quick succession.</summary>
    public static ref int MultiKillCount => ref CurrentBattle.MultiKillCount;

    /// <summary>How many seconds the player has after the last kill to kill another enemy, before the streak ends.</summary>
    public static ref float MultiKillTime => ref CurrentBattle.MultiKillTime;

    /// <summary>How many seconds are left of <see cref="MultiKillTime"/>.</summary>
    public static ref float MultiKillTimer => ref CurrentBattle.MultiKillTimer;

    public static ref int MultiKillScore => ref CurrentBattle.MultiKillScore;

    /// <summary>From which distance pickups fly to the ship; 0 for the usual distance.</summary>
    public static ref int ItemAttractDis => ref CurrentBattle.ItemAttractDis;

    public static ref int InterpereItemDrop => ref CurrentBattle.InterpereItemDrop;

    public static ref int DefenseInterpere => ref CurrentBattle.DefenseInterpere;

    /// <summary>Whether the player may change to another ship.</summary>
    public static ref bool ShipSwitch => ref CurrentBattle.ShipSwitch;

    public static ref bool ShipAbleMove => ref CurrentBattle.ShipAbleMove;

    public static ref float watchADFactor => ref CurrentBattle.watchADFactor;

    /// <summary>The factor by which the gold is multiplied at the end of the battle.</summary>
    public static ref float pilotUpFactor => ref CurrentBattle.pilotUpFactor;

    /// <summary>How many seconds must pass before the player can change the ship again.</summary>
    public static ref float SwitchShipCD => ref CurrentBattle.SwitchShipCD;

    /// <summary>Whether an offer of buffs is waiting. Until the player has chosen, the next wave has to wait, too.</summary>
    public static ref bool BFStage => ref CurrentBattle.BFStage;

    /// <summary>Whether the battle has a time limit.</summary>
    public static ref bool ShowDead => ref CurrentBattle.ShowDead;

    public static ref bool ShowSkills => ref CurrentBattle.ShowSkills;

    public static ref string StageShowName => ref CurrentBattle.StageShowName;

    /// <summary>Whether the time limit of the battle has been reached.</summary>
    public static ref bool EndWave => ref CurrentBattle.EndWave;

    public static ref bool ShowMultiKill => ref CurrentBattle.ShowMultiKill;

    /// <summary>The rows of the player's ships.</summary>
    public static ref int[] AllShipIDs => ref CurrentBattle.AllShipIDs;

    /// <summary>The player's wingmen, as rows of <see cref="WingmanStarPro"/>.</summary>
    public static ref int[] AllWingmanIDs => ref CurrentBattle.AllWingmanIDs;

    public static ref int AllPilot => ref CurrentBattle.AllPilot;

    /// <summary>The support items that the player has taken along.</summary>
    public static ref int[] UsedItems => ref CurrentBattle.UsedItems;

    /// <summary>High actions that the player's ship starts with.</summary>
    public static ref int[] AllEffectIDs => ref CurrentBattle.AllEffectIDs;

    public static ref int[] ScoreLimit => ref CurrentBattle.ScoreLimit;

    /// <inheritdoc cref="BattleModeRules.ScalesEnemiesWithPlayer"/>
    public static ref bool UseDynamicProperties => ref CurrentBattle.UseDynamicProperties;

    /// <summary>Whether the player's ship drops something when it dies.</summary>
    public static ref bool HasDieItem => ref CurrentBattle.HasDieItem;

    public static ref int ADID_Dead => ref CurrentBattle.ADID_Dead;

    public static ref int ADID_Defeat => ref CurrentBattle.ADID_Defeat;

    public static ref int ADID_Win => ref CurrentBattle.ADID_Win;

    /// <summary>The number by which the strength of the player's ship is divided in missions for which the player has too little power.</summary>
    public static ref float MissionLimit => ref CurrentBattle.MissionLimit;

    /// <summary>What the statistics record about the mission.</summary>
    public static ref string[] MissionInfos => ref CurrentBattle.MissionInfos;

    /// <summary>Whether the player may let the ship play by itself.</summary>
    public static ref bool OpenAutoBattle => ref CurrentBattle.OpenAutoBattle;

    /// <summary>Whether the ship plays by itself now.</summary>
    public static ref bool AutoBattle => ref CurrentBattle.AutoBattle;

    /// <summary>Whether the player has chosen that the battle runs fast, see <see cref="DoubleSpeed"/>.</summary>
    public static ref bool SpeedUpOn => ref CurrentBattle.SpeedUpOn;

    /// <summary>Whether buffs may be offered.</summary>
    public static ref bool InitBF => ref CurrentBattle.InitBF;

    private static Battle CurrentBattle => PerGame<BattleHolder>.Instance.Battle;

    /// <summary>Sets one of the counters that battle actions, modes and effects keep by name.</summary>
    public static void SetStageData(string key, int value) => CurrentBattle.Counters.SetData(key, value);

    public static void AddStageData(string key, int amount) => CurrentBattle.Counters.AddData(key, amount);

    /// <summary>Returns the counter with this name, or 0 if it was never set.</summary>
    public static int GetStageData(string key) => CurrentBattle.Counters.GetValue(key, 0);

    /// <summary>Returns the percentage of enemies that the player has killed, rounded up.</summary>
    public static int GetKillPre()
        => NeedKillEnemyCount == 0 ? 0 : ((KillEnemyCount * 100) + NeedKillEnemyCount - 1) / NeedKillEnemyCount;

    public static bool CheckInsWingman() => Rules.HasWingman;

    public static bool CheckInsPlayerHP() => Rules.HasHealthBar;

    /// <summary>Returns whether the ship's death costs weapon levels.</summary>
    public static bool CheckPlayerDeadLoseLv() => Rules.LosesWeaponLevelsOnDeath;

    public static bool CheckPlayerAbleControl() => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && ShipAbleMove;

    private sealed class BattleHolder
    {
        public Battle Battle = new(BattleModes.None);
    }

    private sealed class Battle(BattleModeRules rules)
    {
        public readonly DataRegister Counters = new();
        public BattleModeRules Rules = rules;
        public Stage? Stage;
        public bool ShowBF = rules.ShowsBuffChoice;
        public int Life;
        public int BigSkill;
        public int ShieldSkill;
        public int WatchAD = rules.MaxPaidRevivals;
        public int BattleScore;
        public int BattleGoldNum;
        public int KillEnemyCount;
        public int NeedKillEnemyCount;
        public int BeAttackTime;
        public int RewardRate = 1;
        public float StartTime;
        public float DeadTime;
        public float PlayerStartHP = 1;
        public float PlayerStartATK = 1;
        public bool PlayerCanShoot = rules.PlayerCanShoot;
        public bool EnemyCanShoot = rules.EnemyCanShoot;
        public int MultiKillCount;
        public float MultiKillTime;
        public float MultiKillTimer;
        public int MultiKillScore;
        public int ItemAttractDis;
        public int InterpereItemDrop;
        public int DefenseInterpere;
        public bool ShipSwitch = rules.CanSwitchShip;
        public bool ShipAbleMove = true;
        public float watchADFactor = 1;
        public float pilotUpFactor = 1;
        public float SwitchShipCD;
        public bool BFStage;
        public bool ShowDead = rules.HasTimeLimit;
        public bool ShowSkills = rules.ShowsSkills;
        public string StageShowName = "";
        public bool EndWave;
        public bool ShowMultiKill = rules.ShowsMultiKills;
        public int[] AllShipIDs = [];
        public int[] AllWingmanIDs = [];
        public int AllPilot;
        public int[] UsedItems = [];
        public int[] AllEffectIDs = [];
        public int[] ScoreLimit = [];
        public bool UseDynamicProperties = rules.ScalesEnemiesWithPlayer;
        public bool HasDieItem = rules.PlayerDropsItemsOnDeath;
        public int ADID_Dead = rules.ReviveAdId;
        public int ADID_Defeat = rules.DefeatAdId;
        public int ADID_Win = rules.WinAdId;
        public float MissionLimit = 1;
        public string[] MissionInfos = [];
        public bool OpenAutoBattle;
        public bool AutoBattle;
        public bool SpeedUpOn;
        public bool InitBF = rules.CanHighActionsOfferBuffs;
    }
}
