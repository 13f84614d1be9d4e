namespace Proj_pavik;

/// <summary>Tells the whole game how far the battle has come, and how large its field is.</summary>
public static class GlobalConstData
{
    private const int DefaultSensitivity = 100;
    private const int MinSensitivity = 50;
    private const int MaxSensitivity = 200;

    public static BattleEnum BattleStatus => Current.Status;

    /// <summary>The camera of the battle; null before the scene of the battle is loaded.</summary>
    public static Camera? BattleSceneCamera
    {
        get => Current.Camera;
        set => Current.Camera = value;
    }

    /// <summary>The canvas of all windows.</summary>
    public static Canvas? SceneCanvas
    {
        get => Current.Canvas;
        set => Current.Canvas = value;
    }

    public static bool IsPause
    {
        get => Current.IsPaused;
        set => Current.IsPaused = value;
    }

    /// <summary>Whether a tutorial has slowed the battle down, so that nothing else needs to pause it.</summary>
    public static bool battleGuideShowing
    {
        get => Current.IsGuideShowing;
        set => Current.IsGuideShowing = value;
    }

    public static SceneObject? SpriteFog
    {
        get => Current.Fog;
        set => Current.Fog = value;
    }

    /// <summary>Half the field's width and height in units; its middle is (0, 0).</summary>
    public static Vector2 MoveRectSize
    {
        get => Current.HalfFieldSize;
        set => Current.HalfFieldSize = value;
    }

    public static Vector3 TopCenter
    {
        get => Current.TopCenter;
        set => Current.TopCenter = value;
    }

    public static Vector3 BottomCenter
    {
        get => Current.BottomCenter;
        set => Current.BottomCenter = value;
    }

    /// <summary>Units for each pixel of the screen.</summary>
    public static Vector2 PrePixelOffset
    {
        get => Current.UnitsPerPixel;
        set => Current.UnitsPerPixel = value;
    }

    /// <summary>How far the ship moves when the finger moves, from 50 to 200 percent. The player chooses this in the settings.</summary>
    public static int lingmindu
    {
        get => PlayDataManager.Instance.GetData(nameof(lingmindu)) is not 0 and var chosen ? ClampSensitivity(chosen) : DefaultSensitivity;
        set => PlayDataManager.Instance.SetData(nameof(lingmindu), ClampSensitivity(value));
    }

    private static Progress Current => PerGame<Progress>.Instance;

    /// <summary>Changes the status of the battle if that is allowed from the present one, and returns whether it has changed.</summary>
    public static bool SetBattleStatus(BattleEnum status)
    {
        if (status == BattleStatus || !IsOpen(status))
            return false;
        Current.Status = status;
        if (status == BattleEnum.StartBattle)
            MsgDispatcher.SendMessage(MyGlobalEventType.OnModel_Start);
        return true;
    }

    public static void ForceSetBattleStatus(BattleEnum status) => Current.Status = status;

    public static bool CompairBattleStatus(BattleEnum status) => BattleStatus == status;

    public static bool BwtweenBattleStatus(BattleEnum from, BattleEnum to) => BattleStatus is var now && from <= now && now < to;

    public static bool PassBattleStatus(BattleEnum status) => BattleStatus >= status;

    // A battle passes these states one by one. Only Loading, Home and Settle are always allowed, because the player can leave at any time.
    private static bool IsOpen(BattleEnum status) => status switch
    {
        BattleEnum.Loading or BattleEnum.Home or BattleEnum.Settle => true,
        BattleEnum.ReadyBattle => BattleStatus == BattleEnum.Home,
        BattleEnum.StartBattle => BattleStatus == BattleEnum.ReadyBattle,
        BattleEnum.GameClear => BattleStatus == BattleEnum.StartBattle,
        BattleEnum.GameFinish => BattleStatus == BattleEnum.GameClear,
        _ => false,
    };

    private static int ClampSensitivity(int percent) => Math.Clamp(percent, MinSensitivity, MaxSensitivity);

    private sealed class Progress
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
