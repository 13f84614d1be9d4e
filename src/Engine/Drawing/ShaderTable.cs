/*
 * Builds the fixed set of shaders once, when the class is first used, and afterwards only looks
 * them up by name. CreateShaders lists the shaders, with two helpers for families that share a
 * layout, and the static fields turn that list into a dictionary. Those fields run from top to
 * bottom, so whatever the list reads must stand above the dictionary, and whatever reads the
 * dictionary must stand below it.
 */
namespace Pavik.Engine;

/// <summary>All shaders: which effect draws each, and which named value stands where in its four vectors.</summary>
internal static class ShaderTable
{
    /// <summary>Where a second texture's slot stands in every effect that has one.</summary>
    public const int SecondTextureSlotIndex = 15;

    /// <summary>Scale and offset that leave a texture as it is.</summary>
    public static readonly Vector4 WholeTexturePlacement = new(1, 1, 0, 0);

    /// <summary>
    /// Must stay above Shaders: if it were still unset when the list is built, the default tint and
    /// outline colours would be (0, 0, 0, 0).
    /// </summary>
    private static readonly Vector4 White = Vector4.One;

    // While the game is paused, the frame's time stands still. Effects that move by themselves use this value as their time, unless it is 0.
    private static readonly ShaderParameter PauseTimeParameter = ShaderParameter.CreateNumber("_pauseTime", 14);

    /// <summary>
    /// ToDictionary throws on a repeated name, so two shaders with one name stop the whole class
    /// from loading.
    /// </summary>
    private static readonly Dictionary<string, Shader> Shaders = CreateShaders().ToDictionary(static shader => shader.Name);

    /// <summary>
    /// The indexer throws if the list has no shader of this name, so Plain is never null.
    /// </summary>
    public static Shader Plain { get; } = Shaders[ShaderNames.Plain];

    public static IEnumerable<Shader> All => Shaders.Values;

    /// <summary>
    /// Names must match exactly, including upper and lower case; an unknown name gives null, which
    /// the caller has to handle.
    /// </summary>
    public static Shader? Find(string name) => Shaders.GetValueOrDefault(name);

    /// <summary>
    /// Number n is component n % 4 of vector n / 4, so "_pauseTime" at 14 is the Z of the last
    /// vector. Values of one shader must not overlap, and a shader with a second texture must leave
    /// 15 free; "_Lit" may fill 12 to 15 because HoleMask has none. Only Skeleton declares the tint
    /// and only Flow the main texture's placement, so ReadsValue is false for these names
    /// elsewhere.
    /// </summary>
    private static IEnumerable<Shader> CreateShaders() =>
    [
        new(ShaderNames.Plain, ShaderEffect.Plain),
        new(ShaderNames.Additive, ShaderEffect.Plain) { AdditiveShare = 1 },

        CreateToneShader(ShaderNames.Grey, grey: 1),
        CreateToneShader(ShaderNames.MarkGrey, grey: 1, bright: 0.6f),
        CreateToneShader(ShaderNames.Bright, bright: 1.5f),
        CreateToneShader(ShaderNames.Flash, pulses: 1.5f),
        CreateToneShader(ShaderNames.Ship),
        CreateToneShader(ShaderNames.Skeleton, more:
        [
            ShaderParameter.CreateVector(ShaderValues.TintName, 0, White),
            ShaderParameter.CreateNumber("_CornersAreHits", 7, 1),
        ]),

        new(ShaderNames.TextOutline, ShaderEffect.TextOutline,
            ShaderParameter.CreateVector("_OutlineColor", 4, White),
            ShaderParameter.CreateVector("_ShadowOutlineColor", 8, White)) { EngineInput = EngineShaderInput.RendererValues },

        CreateBarShader(ShaderNames.ProgressBar, pieces: 0),
        CreateBarShader(ShaderNames.SegmentBar, pieces: 1),

        new(ShaderNames.HoleMask, ShaderEffect.Hole,
            ShaderParameter.CreateNumber("_GType", 4, 1),
            ShaderParameter.CreateNumber("_SilderX", 5),
            ShaderParameter.CreateNumber("_SilderY", 6),
            ShaderParameter.CreateVector("_Center", 8),
            ShaderParameter.CreateVector("_Lit", 12)) { EngineInput = EngineShaderInput.Position },

        new(ShaderNames.SpriteSheet, ShaderEffect.SpriteSheet,
            ShaderParameter.CreateNumber("_Rows", 4, 1),
            ShaderParameter.CreateNumber("_Cols", 5, 1),
            ShaderParameter.CreateNumber("_Speed", 6, 30),
            ShaderParameter.CreateNumber("_StartTime", 7),
            ShaderParameter.CreateNumber("_UseLoop", 8),
            PauseTimeParameter) { EngineInput = EngineShaderInput.TextureArea },

        new(ShaderNames.FogCircle, ShaderEffect.Fog,
            ShaderParameter.CreateNumber("_CenterX", 4),
            ShaderParameter.CreateNumber("_CenterY", 5),
            ShaderParameter.CreateNumber("_NotMaskDistance", 6)) { EngineInput = EngineShaderInput.Position },

        new(ShaderNames.Shine, ShaderEffect.Shine,
            ShaderParameter.CreateNumber("_Speed", 4, 0.5f),
            ShaderParameter.CreateNumber("_Width", 5, 0.15f),
            ShaderParameter.CreateNumber("_Slant", 6, 0.35f),
            // Game code sets the second texture under one of these two names.
            PauseTimeParameter) { EngineInput = EngineShaderInput.TextureArea, SecondTextureNames = ["_mask", "_make"], AdditiveShare = 1 },

        new(ShaderNames.Flow, ShaderEffect.Flow,
            ShaderParameter.CreateVector(ShaderValues.MainTextureName, 0, WholeTexturePlacement),
            ShaderParameter.CreateVector("_Noise", 4, WholeTexturePlacement),
            ShaderParameter.CreateVector("_Speeds", 8),
            ShaderParameter.CreateNumber("_NoiseStrength", 12, 1),
            PauseTimeParameter) { SecondTextureNames = ["_Noise"] },

        new(ShaderNames.Light, ShaderEffect.Light,
            ShaderParameter.CreateVector("_Sun", 4, new Vector4(-0.5f, 0.6f, -0.6f, 0)),
            ShaderParameter.CreateVector("_Rim", 8, new Vector4(0.4f, 0.7f, 1, 0.6f)),
            ShaderParameter.CreateNumber("_Night", 12, 0.15f)) { EngineInput = EngineShaderInput.RendererValues },

        new(ShaderNames.Sky, ShaderEffect.Sky,
            ShaderParameter.CreateVector("_Top", 4, new Vector4(0.02f, 0.03f, 0.1f, 1)),
            ShaderParameter.CreateVector("_Bottom", 8, new Vector4(0.1f, 0.05f, 0.2f, 1))) { EngineInput = EngineShaderInput.RendererValues },
    ];

    /// <summary>
    /// The arguments become defaults that a material can replace: MarkGrey starts with "_FillPhase"
    /// 1 and "_Bright" 0.6, Ship with 0 and 1. Numbers 4 to 6, 8 to 11 and 14 are taken here, so
    /// extra values must go elsewhere, as Skeleton's do at 0 to 3 and 7.
    /// </summary>
    private static Shader CreateToneShader(string name, float grey = 0, float bright = 1, float pulses = 0, params ReadOnlySpan<ShaderParameter> more)
        => new(name, ShaderEffect.Tone,
        [
            ShaderParameter.CreateNumber("_FillPhase", 4, grey),
            ShaderParameter.CreateNumber("_Bright", 5, bright),
            ShaderParameter.CreateNumber("_Pulses", 6, pulses),
            ShaderParameter.CreateVector("_Black", 8),
            PauseTimeParameter,
            .. more,
        ]);

    /// <summary>
    /// Both bars have the same effect and layout and differ only in the default at 7, which is 0
    /// for ProgressBar and 1 for SegmentBar. "_Progress" starts at 1 in both, though one takes it
    /// as a share and the other as a number of pieces.
    /// </summary>
    private static Shader CreateBarShader(string name, float pieces) => new(name, ShaderEffect.Bar,
        ShaderParameter.CreateNumber("_Progress", 4, 1),
        ShaderParameter.CreateNumber("_BG_A", 5, 1),
        ShaderParameter.CreateNumber("_CutNum", 6),
        ShaderParameter.CreateNumber("_CountsPieces", 7, pieces)) { EngineInput = EngineShaderInput.TextureArea };
}
