namespace Pavik.Engine;

/// <summary>All shaders: which effect draws each, and which named value stands where in its four vectors.</summary>
internal static class ShaderTable
{
    /// <summary>Where a second texture's slot stands in every effect that has one.</summary>
    public const int SecondTextureSlotIndex = 15;

    /// <summary>Scale and offset that leave a texture as it is.</summary>
    public static readonly Vector4 WholeTexturePlacement = new(1, 1, 0, 0);

    private static readonly Vector4 White = Vector4.One;

    // While the game is paused, the frame's time stands still. Effects that move by themselves use this value as their time, unless it is 0.
    private static readonly ShaderParameter PauseTimeParameter = ShaderParameter.Number("_pauseTime", 14);

    private static readonly Dictionary<string, Shader> Shaders = MakeShaders().ToDictionary(static shader => shader.Name);

    public static Shader Plain { get; } = Shaders[ShaderNames.Plain];

    public static IEnumerable<Shader> All => Shaders.Values;

    public static Shader? Find(string name) => Shaders.GetValueOrDefault(name);

    private static IEnumerable<Shader> MakeShaders() =>
    [
        new(ShaderNames.Plain, ShaderEffect.Plain),
        new(ShaderNames.Additive, ShaderEffect.Plain) { Additive = 1 },

        MakeToneShader(ShaderNames.Grey, grey: 1),
        MakeToneShader(ShaderNames.MarkGrey, grey: 1, bright: 0.6f),
        MakeToneShader(ShaderNames.Bright, bright: 1.5f),
        MakeToneShader(ShaderNames.Flash, pulses: 1.5f),
        MakeToneShader(ShaderNames.Ship),
        MakeToneShader(ShaderNames.Skeleton, more: [ShaderParameter.Vector(ShaderValues.TintName, 0, White), ShaderParameter.Number("_CornersAreHits", 7, 1)]),

        new(ShaderNames.TextOutline, ShaderEffect.TextOutline,
            ShaderParameter.Vector("_OutlineColor", 4, White),
            ShaderParameter.Vector("_ShadowOutlineColor", 8, White)) { EngineInput = EngineShaderInput.Own },

        Bar(ShaderNames.ProgressBar, pieces: 0),
        Bar(ShaderNames.SegmentBar, pieces: 1),

        new(ShaderNames.HoleMask, ShaderEffect.Hole,
            ShaderParameter.Number("_GType", 4, 1),
            ShaderParameter.Number("_SilderX", 5),
            ShaderParameter.Number("_SilderY", 6),
            ShaderParameter.Vector("_Center", 8),
            ShaderParameter.Vector("_Lit", 12)) { EngineInput = EngineShaderInput.Place },

        new(ShaderNames.SpriteSheet, ShaderEffect.SpriteSheet,
            ShaderParameter.Number("_Rows", 4, 1),
            ShaderParameter.Number("_Cols", 5, 1),
            ShaderParameter.Number("_Speed", 6, 30),
            ShaderParameter.Number("_StartTime", 7),
            ShaderParameter.Number("_UseLoop", 8),
            PauseTimeParameter) { EngineInput = EngineShaderInput.TextureArea },

        new(ShaderNames.FogCircle, ShaderEffect.Fog,
            ShaderParameter.Number("_CenterX", 4),
            ShaderParameter.Number("_CenterY", 5),
            ShaderParameter.Number("_NotMaskDistance", 6)) { EngineInput = EngineShaderInput.Place },

        new(ShaderNames.Shine, ShaderEffect.Shine,
            ShaderParameter.Number("_Speed", 4, 0.5f),
            ShaderParameter.Number("_Width", 5, 0.15f),
            ShaderParameter.Number("_Slant", 6, 0.35f),
            // Game code sets the second texture under one of these two names.
            PauseTimeParameter) { EngineInput = EngineShaderInput.TextureArea, SecondTextureNames = ["_mask", "_make"], Additive = 1 },

        new(ShaderNames.Flow, ShaderEffect.Flow,
            ShaderParameter.Vector(ShaderValues.MainTextureName, 0, WholeTexturePlacement),
            ShaderParameter.Vector("_Noise", 4, WholeTexturePlacement),
            ShaderParameter.Vector("_Speeds", 8),
            ShaderParameter.Number("_NoiseStrength", 12, 1),
            PauseTimeParameter) { SecondTextureNames = ["_Noise"] },

        new(ShaderNames.Light, ShaderEffect.Light,
            ShaderParameter.Vector("_Sun", 4, new Vector4(-0.5f, 0.6f, -0.6f, 0)),
            ShaderParameter.Vector("_Rim", 8, new Vector4(0.4f, 0.7f, 1, 0.6f)),
            ShaderParameter.Number("_Night", 12, 0.15f)) { EngineInput = EngineShaderInput.Own },

        new(ShaderNames.Sky, ShaderEffect.Sky,
            ShaderParameter.Vector("_Top", 4, new Vector4(0.02f, 0.03f, 0.1f, 1)),
            ShaderParameter.Vector("_Bottom", 8, new Vector4(0.1f, 0.05f, 0.2f, 1))) { EngineInput = EngineShaderInput.Own },
    ];

    private static Shader MakeToneShader(string name, float grey = 0, float bright = 1, float pulses = 0, params ReadOnlySpan<ShaderParameter> more)
        => new(name, ShaderEffect.Tone,
        [
            ShaderParameter.Number("_FillPhase", 4, grey),
            ShaderParameter.Number("_Bright", 5, bright),
            ShaderParameter.Number("_Pulses", 6, pulses),
            ShaderParameter.Vector("_Black", 8),
            PauseTimeParameter,
            .. more,
        ]);

    private static Shader Bar(string name, float pieces) => new(name, ShaderEffect.Bar,
        ShaderParameter.Number("_Progress", 4, 1),
        ShaderParameter.Number("_BG_A", 5, 1),
        ShaderParameter.Number("_CutNum", 6),
        ShaderParameter.Number("_CountsPieces", 7, pieces)) { EngineInput = EngineShaderInput.TextureArea };
}
