namespace Proj_pavik;

/// <summary>Tells the whole game how far the battle has come, and how large its field is.</summary>
public static class GlobalConstData
{
    private const int DefaultSensitivity = 100;
    private const int MinSensitivity = 50;
    private const int MaxSensitivity = 200;

    public static BattleEnum BattleStatus => CurrentBattleState.Status;

    /// <summary>The camera of the battle; null before the scene of the battle is loaded.</summary>
    public static Camera? BattleSceneCamera
    {
        get => CurrentBattleState.Camera;
        set => CurrentBattleState.Camera = value;
    }

    /// <summary>The canvas of all windows.</summary>
    public static Canvas? SceneCanvas
    {
        get => CurrentBattleState.Canvas;
        set => CurrentBattleState.Canvas = value;
    }

    public static bool IsPause
    {
        get => CurrentBattleState.IsPaused;
        set => CurrentBattleState.IsPaused = value;
    }

    /// <summary>Whether a tutorial has slowed the battle down, so that nothing else needs to pause it.</summary>
    public static bool battleGuideShowing
    {
        get => CurrentBattleState.IsGuideShowing;
        set => CurrentBattleState.IsGuideShowing = value;
    }

    public static SceneObject? SpriteFog
    {
        get => CurrentBattleState.Fog;
        set => CurrentBattleState.Fog = value;
    }

    /// <summary>Half the field's width and height in units; its middle is (0, 0).</summary>
    public static Vector2 MoveRectSize
    {
        get => CurrentBattleState.HalfFieldSize;
        set => CurrentBattleState.HalfFieldSize = value;
    }

    public static Vector3 TopCenter
    {
        get => CurrentBattleState.TopCenter;
        set => CurrentBattleState.TopCenter = value;
    }

    public static Vector3 BottomCenter
    {
        get => CurrentBattleState.BottomCenter;
        set => CurrentBattleState.BottomCenter = value;
    }

    /// <summary>Units for each pixel of the screen.</summary>
    public static Vector2 PrePixelOffset
    {
        get => CurrentBattleState.UnitsPerPixel;
        set => CurrentBattleState.UnitsPerPixel = value;
    }

    /// <summary>How far the ship moves when the finger moves, from 50 to 200 percent. The player chooses this in the settings.</summary>
    public static int lingmindu
    {
        get => PlayDataManager.Instance.GetData(nameof(lingmindu)) is not 0 and var chosen ? ClampSensitivity(chosen) : DefaultSensitivity;
        set => PlayDataManager.Instance.SetData(nameof(lingmindu), ClampSensitivity(value));
    }

    private static BattleState CurrentBattleState => PerGame<BattleState>.Instance;

    /// <summary>Changes the status of the battle if that is allowed from the present one, and returns whether it has changed.</summary>
    public static bool SetBattleStatus(BattleEnum status)
    {
        if (status == BattleStatus || !CanEnterStatus(status))
            return false;
        CurrentBattleState.Status = status;
        if (status == BattleEnum.StartBattle)
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Start);
        return true;
    }

    public static void ForceSetBattleStatus(BattleEnum status) => CurrentBattleState.Status = status;

    public static bool CompairBattleStatus(BattleEnum status) => BattleStatus == status;

    public static bool BwtweenBattleStatus(BattleEnum from, BattleEnum to) => BattleStatus is var now && from <= now && now < to;

    public static bool PassBattleStatus(BattleEnum status) => BattleStatus >= status;

    // A battle passes these states one by one. Only Loading, Home and Settle are always allowed, because the player can leave at any time.
    private static bool CanEnterStatus(BattleEnum status) => status switch
    {
        BattleEnum.Loading or BattleEnum.Home or BattleEnum.Settle => true,
        BattleEnum.ReadyBattle => BattleStatus == BattleEnum.Home,
        BattleEnum.StartBattle => BattleStatus == BattleEnum.ReadyBattle,
        BattleEnum.GameClear => BattleStatus == BattleEnum.StartBattle,
        BattleEnum.GameFinish => BattleStatus == BattleEnum.GameClear,
        _ => false,
    };

    private static int ClampSensitivity(int percent) => Math.Clamp(percent, MinSensitivity, MaxSensitivity);

    private sealed class BattleState
    {
        public BattleEnum Status;
        public Camera? Camera;
        public Canvas? Canvas;
        public bool IsPaused;
        public bool IsGuideShowing;
        public SceneObject? Fog;
        public Vector2 HalfFieldSize;
        public Vector3 TopCenter;
        public Vector3 BottomCenter;
        public Vector2 UnitsPerPixel;
    }
}
