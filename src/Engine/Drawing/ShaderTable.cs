namespace Pavik.Engine;

/// <summary>All shaders: which effect draws each, and which named value stands where in its four vectors.</summary>
internal static class ShaderTable
{
    /// <summary>Where a second texture's slot stands in every effect that has one.</summary>
    public const int SecondTexturePlace = 15;

    /// <summary>Scale and offset that leave a texture as it is.</summary>
    public static readonly Vector4 WholeTexture = new(1, 1, 0, 0);

    private static readonly Vector4 White = Vector4.One;

    // While the game is paused, the frame's time stands still. Effects that move by themselves use this value as their time, unless it is 0.
    private static readonly ShaderPlace PauseTime = ShaderPlace.Number("_pauseTime", 14);

    private static readonly Dictionary<string, Shader> Shaders = Make().ToDictionary(static shader => shader.Name);

    public static Shader Plain { get; } = Shaders[ShaderNames.Plain];

    public static IEnumerable<Shader> All => Shaders.Values;

    public static Shader? Find(string name) => Shaders.GetValueOrDefault(name);

    private static IEnumerable<Shader> Make() =>
    [
        new(ShaderNames.Plain, ShaderEffect.Plain),
        new(ShaderNames.Additive, ShaderEffect.Plain) { Additive = 1 },

        Tone(ShaderNames.Grey, grey: 1),
        Tone(ShaderNames.MarkGrey, grey: 1, bright: 0.6f),
        Tone(ShaderNames.Bright, bright: 1.5f),
        Tone(ShaderNames.Flash, pulses: 1.5f),
        Tone(ShaderNames.Ship),
        Tone(ShaderNames.Skeleton, more: [ShaderPlace.Vector(ShaderValues.Tint, 0, White), ShaderPlace.Number("_CornersAreHits", 7, 1)]),

        new(ShaderNames.TextOutline, ShaderEffect.TextOutline,
            ShaderPlace.Vector("_OutlineColor", 4, White),
            ShaderPlace.Vector("_ShadowOutlineColor", 8, White)) { CornerData = CornerData.Own },

        Bar(ShaderNames.ProgressBar, pieces: 0),
        Bar(ShaderNames.SegmentBar, pieces: 1),

        new(ShaderNames.HoleMask, ShaderEffect.Hole,
            ShaderPlace.Number("_GType", 4, 1),
            ShaderPlace.Number("_SilderX", 5),
            ShaderPlace.Number("_SilderY", 6),
            ShaderPlace.Vector("_Center", 8),
            ShaderPlace.Vector("_Lit", 12)) { CornerData = CornerData.Place },

        new(ShaderNames.SpriteSheet, ShaderEffect.SpriteSheet,
            ShaderPlace.Number("_Rows", 4, 1),
            ShaderPlace.Number("_Cols", 5, 1),
            ShaderPlace.Number("_Speed", 6, 30),
            ShaderPlace.Number("_StartTime", 7),
            ShaderPlace.Number("_UseLoop", 8),
            PauseTime) { CornerData = CornerData.TextureArea },

        new(ShaderNames.FogCircle, ShaderEffect.Fog,
            ShaderPlace.Number("_CenterX", 4),
            ShaderPlace.Number("_CenterY", 5),
            ShaderPlace.Number("_NotMaskDistance", 6)) { CornerData = CornerData.Place },

        new(ShaderNames.Shine, ShaderEffect.Shine,
            ShaderPlace.Number("_Speed", 4, 0.5f),
            ShaderPlace.Number("_Width", 5, 0.15f),
            ShaderPlace.Number("_Slant", 6, 0.35f),
            // Game code sets the second texture under one of these two names.
            PauseTime) { CornerData = CornerData.TextureArea, SecondTexture = ["_mask", "_make"], Additive = 1 },

        new(ShaderNames.Flow, ShaderEffect.Flow,
            ShaderPlace.Vector(ShaderValues.MainTexture, 0, WholeTexture),
            ShaderPlace.Vector("_Noise", 4, WholeTexture),
            ShaderPlace.Vector("_Speeds", 8),
            ShaderPlace.Number("_NoiseStrength", 12, 1),
            PauseTime) { SecondTexture = ["_Noise"] },

        new(ShaderNames.Light, ShaderEffect.Light,
            ShaderPlace.Vector("_Sun", 4, new Vector4(-0.5f, 0.6f, -0.6f, 0)),
            ShaderPlace.Vector("_Rim", 8, new Vector4(0.4f, 0.7f, 1, 0.6f)),
            ShaderPlace.Number("_Night", 12, 0.15f)) { CornerData = CornerData.Own },

        new(ShaderNames.Sky, ShaderEffect.Sky,
            ShaderPlace.Vector("_Top", 4, new Vector4(0.02f, 0.03f, 0.1f, 1)),
            ShaderPlace.Vector("_Bottom", 8, new Vector4(0.1f, 0.05f, 0.2f, 1))) { CornerData = CornerData.Own },
    ];

    private static Shader Tone(string name, float grey = 0, float bright = 1, float pulses = 0, params ReadOnlySpan<ShaderPlace> more)
        => new(name, ShaderEffect.Tone,
        [
            ShaderPlace.Number("_FillPhase", 4, grey),
            ShaderPlace.Number("_Bright", 5, bright),
            ShaderPlace.Number("_Pulses", 6, pulses),
            ShaderPlace.Vector("_Black", 8),
            PauseTime,
            .. more,
        ]);

    private static Shader Bar(string name, float pieces) => new(name, ShaderEffect.Bar,
        ShaderPlace.Number("_Progress", 4, 1),
        ShaderPlace.Number("_BG_A", 5, 1),
        ShaderPlace.Number("_CutNum", 6),
        ShaderPlace.Number("_CountsPieces", 7, pieces)) { CornerData = CornerData.TextureArea };
}
