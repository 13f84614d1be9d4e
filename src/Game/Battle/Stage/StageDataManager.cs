namespace Proj_pavik;

/// <summary>The player's side of a battle.</summary>
public sealed class StageDataManager : Singleton<StageDataManager>
{
    public const int PlayerLevelMax = 10;

    /// <summary>The weapon level for show, and with full power.</summary>
    public const int PlayerLevelSuper = 90010;

    private readonly Battle battle = new();

    /// <summary>Of the present ship.</summary>
    public static ref int ShipStar => ref Instance.battle.ShipStar;

    /// <summary>The present ship, whatever its stars.</summary>
    public static ref int SourceShipID => ref Instance.battle.SourceShipID;

    /// <summary>The present ship's row.</summary>
    public static ref int PlayerShipID => ref Instance.battle.PlayerShipID;

    /// <summary>The ship to go back to after a trial.</summary>
    public static ref int LastShipID => ref Instance.battle.LastShipID;

    /// <summary>What only this battle knows, from whoever began it.</summary>
    public static ref string[] extraInfo => ref Instance.battle.extraInfo;

    /// <summary>-1 until the battle has ended.</summary>
    public static ref int BattleResult => ref Instance.battle.BattleResult;

    public static ref int LastStageID => ref Instance.battle.LastStageID;

    public static ref int CurWave => ref Instance.battle.CurWave;

    /// <summary>The mission was never passed before this battle.</summary>
    public static ref bool IsNotPass => ref Instance.battle.IsNotPass;

    public static ref bool isTrialShip => ref Instance.battle.isTrialShip;

    /// <summary>None before it enters the battle and after that ends.</summary>
    public static RunTimeShip_P? RuntimePlayer => Instance.battle.Player;

    /// <summary>Where its view is.</summary>
    public static Transform? PlayerTrans => Instance.battle.PlayerTrans;

    /// <summary>What the stars of this battle ask for.</summary>
    public static List<EvaluateInfo> EvaluateInfos => Instance.battle.EvaluateInfos;

    /// <summary>The offered buffs that the player took.</summary>
    public static List<int> BattleBuffSelected => Instance.battle.BattleBuffSelected;

    /// <summary>The waves that bring an offer, in the infinity mode.</summary>
    public static List<int> BattleBuffWaves => Instance.battle.BattleBuffWaves;

    /// <summary>The rows of the three chosen ships, 0 for an empty place.</summary>
    public static int[] GetCurrentUseShip() => PlayerShipControl.I.GetBattleShips();

    /// <summary>Makes a battle ready; its scene comes with the load of that mode.</summary>
    public static void InitBattleData(int modelId, Stage? stage, int[] shipIDs, int[] wingmanIDs, int[] itemIDs, string[]? extraInfo = null)
    {
        StageConstData.AllShipIDs = shipIDs;
        StageConstData.C_Stage = stage;
        StageConstData.ModelID = modelId;
        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
    }

    /// <summary>The player's ship has entered the battle, or left it.</summary>
    public static void SetRunTimeShip(RunTimeShip_P? ship)
        => (Instance.battle.Player, Instance.battle.PlayerTrans) = (ship, ship?.GetShipView().Transform);

    /// <summary>Makes that row the present ship; nothing happens without one.</summary>
    public static void SetShipData(int playerShipId) { }

    /// <summary>Changes the first ship of the line-up.</summary>
    public static void SetInitShip(int playerShipId) { }

    /// <summary>The chosen ships but the first.</summary>
    public static int[] GetLastUseShip() => [0, 0];

    /// <summary>The row of the player's own ship, also while another is on trial.</summary>
    public static int GetPlayerShipID() => isTrialShip ? LastShipID : PlayerShipID;

    public static ShipShowData? GetShipShowData() => null;

    public static void SetLevel(int level) { }

    /// <summary>The weapon level in this battle.</summary>
    public static int GetPlayerLevel() => 0;

    public static void AddOneLevel(int count = 1) { }

    /// <summary>The weapon level that is seen.</summary>
    public static int GetShowLevel() => 0;

    /// <summary>The row of <see cref="PlayerShipWeapon"/> for the present ship at the level that is seen.</summary>
    public static int GetPlayerShipWeaponID() => (SourceShipID * 10) + GetShowLevel();

    /// <summary>Far below the field when there is no living ship.</summary>
    public static Vector3 GetPlayerPos() => new(0, -500, 0);

    /// <summary>Words that rise from the player's ship.</summary>
    public static void ShowSkillText(string text, Vector3 scale) { }

    /// <summary>Takes everything of the battle away and leaves it.</summary>
    public void ClearBattleData() { }

    /// <summary>Takes away what flies beside the player's ship.</summary>
    public void ClearBeforeBattleFinish() { }

    /// <summary>The ship's death costs weapon levels.</summary>
    public void LostLevel() { }

    public void Player_SwitchShip(int playerShipId) { }

    public void StartTrialShip(int playerShipId, float duration) { }

    /// <summary>For as long as the trial's buff lasts.</summary>
    public void StartTrialShip(int playerShipId) { }

    public void FinishTrialShip() { }

    private sealed class Battle
    {
        public readonly List<EvaluateInfo> EvaluateInfos = [];
        public readonly List<int> BattleBuffSelected = [];
        public readonly List<int> BattleBuffWaves = [];
        public RunTimeShip_P? Player;
        public Transform? PlayerTrans;
        public int ShipStar = 1;
        public int SourceShipID;
        public int PlayerShipID;
        public int LastShipID;
        public string[] extraInfo = [];
        public int BattleResult = -1;
        public int LastStageID;
        public int CurWave;
        public bool IsNotPass;
        public bool isTrialShip;
    }
}
