namespace Proj_pavik;

/// <summary>The player's side of a battle: the ship, its weapon level, and what the player has chosen for the battle.</summary>
public sealed partial class StageDataManager : Singleton<StageDataManager>
{
    public const int PlayerLevelMax = 10;

    /// <summary>The weapon level of ships with full power, and of ships that are only shown outside battles.</summary>
    public const int PlayerLevelSuper = 90010;

    // A text must be this far from the edge of the field, or it would be cut off: half the width of the longest text, plus how far a text drifts.
    private const float TextMargin = 26;

    private static readonly Vector3 OffscreenPosition = new(0, -500, 0);

    private Battle battle = new();

    /// <summary>The stars of the present ship.</summary>
    public static ref int ShipStar => ref Instance.battle.ShipStar;

    /// <summary>The number of the present ship, which does not depend on its stars.</summary>
    public static ref int SourceShipID => ref Instance.battle.SourceShipID;

    /// <summary>The present ship's row.</summary>
    public static ref int PlayerShipID => ref Instance.battle.PlayerShipID;

    /// <summary>The ship to go back to after a trial.</summary>
    public static ref int LastShipID => ref Instance.battle.LastShipID;

    /// <summary>Extra values for this battle from the code that has started it.</summary>
    public static ref string[] extraInfo => ref Instance.battle.extraInfo;

    /// <summary>-1 until the battle has ended, then 1 if it was won and 0 if not.</summary>
    public static ref int BattleResult => ref Instance.battle.BattleResult;

    public static ref int LastStageID => ref Instance.battle.LastStageID;

    public static ref int CurWave => ref Instance.battle.CurWave;

    /// <summary>Whether the player had never won the mission before this battle.</summary>
    public static ref bool IsNotPass => ref Instance.battle.IsNotPass;

    public static ref bool isTrialShip => ref Instance.battle.isTrialShip;

    /// <summary>The player's ship; null before the ship enters the battle, and after the battle.</summary>
    public static RunTimeShip_P? RuntimePlayer => Instance.battle.Player;

    /// <summary>The transform of the player's ship.</summary>
    public static Transform? PlayerTrans => Instance.battle.PlayerTrans;

    /// <summary>The conditions for the stars of this battle.</summary>
    public static ref List<EvaluateInfo> EvaluateInfos => ref Instance.battle.EvaluateInfos;

    /// <summary>The offered buffs that the player has taken.</summary>
    public static List<int> BattleBuffSelected => Instance.battle.BattleBuffSelected;

    /// <summary>The waves of the infinity mode that bring an offer of buffs.</summary>
    public static List<int> BattleBuffWaves => Instance.battle.BattleBuffWaves;

    /// <summary>Called when the player's ship enters the battle, and when it leaves.</summary>
    public static void SetRunTimeShip(RunTimeShip_P? ship)
    {
        Instance.battle.Player = ship;
        Instance.battle.PlayerTrans = ship?.GetShipView().Transform;
    }

    /// <summary>Returns the position of the player's ship, or a place far below the field when there is no living ship.</summary>
    public static Vector3 GetPlayerPos()
    {
        if (RuntimePlayer is not { } ship || ship.IsDie())
            return OffscreenPosition;
        return PlayerTrans.IsAlive() ? PlayerTrans.Position : ship.GetPos();
    }

    /// <summary>Shows a text that rises from the player's ship.</summary>
    /// <param name="scale">The size of the text; (-1, -1, -1) keeps that of the template.</param>
    public static void ShowSkillText(string text, Vector3 scale)
    {
        if (text.Length == 0)
            return;
        var position = GetPlayerPos();
        var room = Math.Max(0, GlobalConstData.MoveRectSize.X - TextMargin);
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
        public int MinWeaponLevel = 1;
    }
}
