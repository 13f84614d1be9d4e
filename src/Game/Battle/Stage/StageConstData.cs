namespace Proj_pavik;

/// <summary>The battle being played, or made ready. Whoever walks many bullets or ships reads what he needs of it once before.</summary>
public static partial class StageConstData
{
    /// <summary>How far below the middle the player's ship begins.</summary>
    public const int startPosY = 60;

    private const int FirstStage = 1001;

    /// <summary>What sets the battle's mode apart from others.</summary>
    public static ref BattleModeRules Rules => ref Current.Rules;

    /// <summary>The mode's number, as rows know it; 0 before the first battle.</summary>
    public static int ModelID => (int)Rules.Mode;

    /// <inheritdoc cref="BattleModeRules.IsMatch"/>
    public static bool IsMatch => Rules.IsMatch;

    /// <summary>The first stage of all when none was chosen.</summary>
    public static Stage? C_Stage
    {
        get => Current.Stage ??= StageDictionary.GetParam(FirstStage);
        set => Current.Stage = value;
    }

    public static float TimeScale
    {
        get => Time.Scale;
        set => Time.Scale = value;
    }

    /// <summary>Whether the battle runs fast: the player may choose that while the ship plays by itself.</summary>
    public static bool DoubleSpeed
    {
        get => AutoBattle && SpeedUpOn;
        set => SpeedUpOn = value;
    }

    /// <summary>Whether offers are shown; a ship that plays by itself gets none.</summary>
    public static bool ShowBF
    {
        get => Current.ShowBF && !AutoBattle;
        set => Current.ShowBF = value;
    }

    /// <summary>How the statistics know the rewards of this battle.</summary>
    public static ItemWay RewardWay => RewardRate == 2 ? Rules.MoreRewardWay : Rules.RewardWay;

    /// <summary>Lives left after this one.</summary>
    public static ref int Life => ref Current.Life;

    /// <summary>Uses of the big skill, 3 at most.</summary>
    public static ref int BigSkill => ref Current.BigSkill;

    /// <summary>Uses of the shield, 2 at most.</summary>
    public static ref int ShieldSkill => ref Current.ShieldSkill;

    /// <summary>How often the player may still come back for an advertisement or diamonds.</summary>
    public static ref int WatchAD => ref Current.WatchAD;

    public static ref int BattleScore => ref Current.BattleScore;

    /// <summary>Gold picked up.</summary>
    public static ref int BattleGoldNum => ref Current.BattleGoldNum;

    public static ref int KillEnemyCount => ref Current.KillEnemyCount;

    /// <summary>All enemies of the stage that count.</summary>
    public static ref int NeedKillEnemyCount => ref Current.NeedKillEnemyCount;

    /// <summary>Hits that the player's ship took.</summary>
    public static ref int BeAttackTime => ref Current.BeAttackTime;

    /// <summary>Times the rewards.</summary>
    public static ref int RewardRate => ref Current.RewardRate;

    /// <summary>Seconds since the battle began.</summary>
    public static ref float StartTime => ref Current.StartTime;

    /// <summary>Seconds that are left, in battles against time.</summary>
    public static ref float DeadTime => ref Current.DeadTime;

    /// <summary>None are left. The ship itself is whole.</summary>
    public static bool IsTimeUp => ShowDead && DeadTime <= 0;

    public static ref float PlayerStartHP => ref Current.PlayerStartHP;

    public static ref float PlayerStartATK => ref Current.PlayerStartATK;

    public static ref bool PlayerCanShoot => ref Current.PlayerCanShoot;

    public static ref bool EnemyCanShoot => ref Current.EnemyCanShoot;

    /// <summary>Kills that followed each other closely.</summary>
    public static ref int MultiKillCount => ref Current.MultiKillCount;

    /// <summary>Seconds that the last of them gave for the next.</summary>
    public static ref float MultiKillTime => ref Current.MultiKillTime;

    /// <summary>What is left of them.</summary>
    public static ref float MultiKillTimer => ref Current.MultiKillTimer;

    public static ref int MultiKillScore => ref Current.MultiKillScore;

    /// <summary>How near pickups must be to fly to the ship.</summary>
    public static ref int ItemAttractDis => ref Current.ItemAttractDis;

    public static ref int InterpereItemDrop => ref Current.InterpereItemDrop;

    public static ref int DefenseInterpere => ref Current.DefenseInterpere;

    /// <summary>The player may change to another ship.</summary>
    public static ref bool ShipSwitch => ref Current.ShipSwitch;

    public static ref bool ShipAbleMove => ref Current.ShipAbleMove;

    public static ref float watchADFactor => ref Current.watchADFactor;

    /// <summary>Times the gold at the end.</summary>
    public static ref float pilotUpFactor => ref Current.pilotUpFactor;

    /// <summary>Seconds between two changes of the ship.</summary>
    public static ref float SwitchShipCD => ref Current.SwitchShipCD;

    /// <summary>Buffs are waiting to be offered, and the next wave with them.</summary>
    public static ref bool BFStage => ref Current.BFStage;

    /// <summary>The battle is against time.</summary>
    public static ref bool ShowDead => ref Current.ShowDead;

    public static ref bool ShowSkills => ref Current.ShowSkills;

    public static ref string StageShowName => ref Current.StageShowName;

    /// <summary>The time is over.</summary>
    public static ref bool EndWave => ref Current.EndWave;

    public static ref bool ShowMultiKill => ref Current.ShowMultiKill;

    /// <summary>The rows of the player's ships.</summary>
    public static ref int[] AllShipIDs => ref Current.AllShipIDs;

    /// <summary>Rows by stars.</summary>
    public static ref int[] AllWingmanIDs => ref Current.AllWingmanIDs;

    public static ref int AllPilot => ref Current.AllPilot;

    /// <summary>What the player took along.</summary>
    public static ref int[] UsedItems => ref Current.UsedItems;

    /// <summary>High actions that the player's ship starts with.</summary>
    public static ref int[] AllEffectIDs => ref Current.AllEffectIDs;

    public static ref int[] ScoreLimit => ref Current.ScoreLimit;

    /// <summary>Enemies are as strong as the player.</summary>
    public static ref bool UseDynamicProperties => ref Current.UseDynamicProperties;

    /// <summary>The player's ship drops something when it dies.</summary>
    public static ref bool HasDieItem => ref Current.HasDieItem;

    public static ref int ADID_Dead => ref Current.ADID_Dead;

    public static ref int ADID_Defeat => ref Current.ADID_Defeat;

    public static ref int ADID_Win => ref Current.ADID_Win;

    /// <summary>Divides the ship's strength where the player is too strong.</summary>
    public static ref float MissionLimit => ref Current.MissionLimit;

    /// <summary>What the statistics hear of the mission.</summary>
    public static ref string[] MissionInfos => ref Current.MissionInfos;

    /// <summary>The player may let the ship play by itself.</summary>
    public static ref bool OpenAutoBattle => ref Current.OpenAutoBattle;

    /// <summary>It does.</summary>
    public static ref bool AutoBattle => ref Current.AutoBattle;

    /// <summary>The player's choice; see <see cref="DoubleSpeed"/>.</summary>
    public static ref bool SpeedUpOn => ref Current.SpeedUpOn;

    /// <summary>Buffs may be offered.</summary>
    public static ref bool InitBF => ref Current.InitBF;

    private static Battle Current => PerGame<Latest>.Instance.Battle;

    /// <summary>Sets one of the counters that battle actions, modes and effects keep by name.</summary>
    public static void SetStageData(string key, int value) => Current.Counters.SetData(key, value);

    public static void AddStageData(string key, int amount) => Current.Counters.AddData(key, amount);

    /// <summary>0 for a key that was never set.</summary>
    public static int GetStageData(string key) => Current.Counters.GetValue(key, 0);

    /// <summary>The percentage of enemies killed, rounded up.</summary>
    public static int GetKillPre()
        => NeedKillEnemyCount == 0 ? 0 : ((KillEnemyCount * 100) + NeedKillEnemyCount - 1) / NeedKillEnemyCount;

    public static bool CheckInsWingman() => Rules.HasWingman;

    public static bool CheckInsPlayerHP() => Rules.HasHealthBar;

    /// <summary>Whether the ship's death costs weapon levels.</summary>
    public static bool CheckPlayerDeadLoseLv() => Rules.LosesLevels;

    public static bool CheckPlayerAbleControl() => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle) && ShipAbleMove;

    private sealed class Latest
    {
        public Battle Battle = new(BattleModes.None);
    }

    private sealed class Battle(BattleModeRules rules)
    {
        public readonly DataRegister Counters = new();
        public BattleModeRules Rules = rules;
        public Stage? Stage;
        public bool ShowBF = rules.ShowBF;
        public int Life;
        public int BigSkill;
        public int ShieldSkill;
        public int WatchAD = rules.WatchAD;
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
        public bool ShipSwitch = rules.ShipSwitch;
        public bool ShipAbleMove = true;
        public float watchADFactor = 1;
        public float pilotUpFactor = 1;
        public float SwitchShipCD;
        public bool BFStage;
        public bool ShowDead = rules.ShowDead;
        public bool ShowSkills = rules.ShowSkills;
        public string StageShowName = "";
        public bool EndWave;
        public bool ShowMultiKill = rules.ShowMultiKill;
        public int[] AllShipIDs = [];
        public int[] AllWingmanIDs = [];
        public int AllPilot;
        public int[] UsedItems = [];
        public int[] AllEffectIDs = [];
        public int[] ScoreLimit = [];
        public bool UseDynamicProperties = rules.UseDynamicProperties;
        public bool HasDieItem = rules.HasDieItem;
        public int ADID_Dead = rules.DeadAD;
        public int ADID_Defeat = rules.DefeatAD;
        public int ADID_Win = rules.WinAD;
        public float MissionLimit = 1;
        public string[] MissionInfos = [];
        public bool OpenAutoBattle;
        public bool AutoBattle;
        public bool SpeedUpOn;
        public bool InitBF = rules.InitBF;
    }
}
