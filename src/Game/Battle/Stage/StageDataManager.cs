namespace Proj_pavik;

/// <summary>The player's side of a battle.</summary>
public sealed partial class StageDataManager : Singleton<StageDataManager>
{
    public const int PlayerLevelMax = 10;

    /// <summary>The weapon level for show, and with full power.</summary>
    public const int PlayerLevelSuper = 90010;

    // Half of the longest words, and how far they stray: nearer to the edge they would be cut off.
    private const float ReachOfWords = 26;

    private static readonly Vector3 Nowhere = new(0, -500, 0);

    private Battle battle = new();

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

    /// <summary>-1 until the battle has ended, then 1 if it was won and 0 if not.</summary>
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
    public static ref List<EvaluateInfo> EvaluateInfos => ref Instance.battle.EvaluateInfos;

    /// <summary>The offered buffs that the player took.</summary>
    public static List<int> BattleBuffSelected => Instance.battle.BattleBuffSelected;

    /// <summary>The waves that bring an offer, in the infinity mode.</summary>
    public static List<int> BattleBuffWaves => Instance.battle.BattleBuffWaves;

    /// <summary>The player's ship has entered the battle, or left it.</summary>
    public static void SetRunTimeShip(RunTimeShip_P? ship)
        => (Instance.battle.Player, Instance.battle.PlayerTrans) = (ship, ship?.GetShipView().Transform);

    /// <summary>Far below the field when there is no living ship.</summary>
    public static Vector3 GetPlayerPos() => RuntimePlayer is { } ship && !ship.IsDie() ? PlayerTrans.IsAlive() ? PlayerTrans.Position : ship.GetPos() : Nowhere;

    /// <summary>Words that rise from the player's ship.</summary>
    /// <param name="scale">(-1, -1, -1) keeps the template's.</param>
    public static void ShowSkillText(string text, Vector3 scale)
    {
        if (text.Length == 0)
            return;
        var position = GetPlayerPos();
        var room = Math.Max(0, GlobalConstData.MoveRectSize.X - ReachOfWords);
        position.X = Math.Clamp(position.X, -room, room);
        AssetLoader.Instance.AsyncLoadPrefab("Item/Pick_Player", template =>
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject(template, position, scale, null)?.GetComponent<ShipPickCtr>()?.ShowMsg(text));
    }

    private sealed class Battle
    {
        public readonly List<int> BattleBuffSelected = [];
        public readonly List<int> BattleBuffWaves = [];
        public List<EvaluateInfo> EvaluateInfos = [];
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
        public int Level;
        public int LeastLevel = 1;
    }
}
