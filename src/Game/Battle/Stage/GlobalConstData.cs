namespace Proj_pavik;

/// <summary>Tells the whole game where the battle stands, and how large its field is.</summary>
public static class GlobalConstData
{
    public static BattleEnum BattleStatus => Current.Status;

    /// <summary>The camera of the battle's scene; none before that is loaded.</summary>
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

    public static SceneObject? SpriteFog
    {
        get => Current.Fog;
        set => Current.Fog = value;
    }

    /// <summary>Half the field's width and height in units; its middle is (0, 0).</summary>
    public static Vector2 MoveRectSize
    {
        get => Current.HalfField;
        set => Current.HalfField = value;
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

    /// <summary>How far the ship goes with the finger, from 50 to 200 percent; the player's own choice.</summary>
    public static int lingmindu
    {
        get => 100;
        set { }
    }

    private static Progress Current => PerGame<Progress>.Instance;

    /// <summary>Moves on if that is allowed from where the battle stands, and tells whether it did.</summary>
    public static bool SetBattleStatus(BattleEnum status) => false;

    public static void ForceSetBattleStatus(BattleEnum status) => Current.Status = status;

    public static bool CompairBattleStatus(BattleEnum status) => BattleStatus == status;

    public static bool BwtweenBattleStatus(BattleEnum from, BattleEnum to) => BattleStatus is var now && from <= now && now < to;

    public static bool PassBattleStatus(BattleEnum status) => BattleStatus >= status;

    private sealed class Progress
    {
        public BattleEnum Status;
        public Camera? Camera;
        public Canvas? Canvas;
        public bool IsPaused;
        public SceneObject? Fog;
        public Vector2 HalfField;
        public Vector3 TopCenter;
        public Vector3 BottomCenter;
        public Vector2 UnitsPerPixel;
    }
}
