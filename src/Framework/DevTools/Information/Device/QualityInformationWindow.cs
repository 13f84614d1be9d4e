/*
 * Passes four sections of rows to the base window and adds two controls below the first one, the
 * quality level. Almost all rows are constants; just the antialiasing sample count and the VSync
 * count are read through delegates when their values are requested. The window keeps a reference
 * to the level section, so that DrawContent can recognize it among the sections it is called for.
 */
namespace CommonGameModule.Debugger;

/// <summary>The settings of the graphics quality. The engine has only one quality level.</summary>
public sealed class QualityInformationWindow : InformationWindow
{
    private const int LevelsPerLine = 3;
    /// <summary>
    /// Used both for the text of the level row and for the marked entry of the choice, so the two
    /// agree. It must be a valid index into LevelNames.
    /// </summary>
    private const int CurrentLevelIndex = 0;

    private static readonly string[] LevelNames = ["Standard"];

    /// <summary>
    /// Must stay below LevelNames: static fields are initialized in textual order, so above it the
    /// array would still be null here and initializing the type would fail.
    /// </summary>
    private static readonly InformationRow[] LevelRows = [.. InformationRow.CreateConstantRows(LevelNames[CurrentLevelIndex], "Current Quality Level")];

    private static readonly InformationRow[] RenderingRows =
    [
        .. InformationRow.CreateConstantRows("Gamma", "Active Color Space", "Desired Color Space"),
        .. InformationRow.CreateConstantRows(0, "Max Queued Frames", "Pixel Light Count", "Master Texture Limit"),
        .. InformationRow.CreateConstantRows("Disable", "Anisotropic Filtering"),
        new("Anti Aliasing", static () => Runtime.Current.Device.Graphics.AntialiasingSampleCount),
        .. InformationRow.CreateConstantRows(false, "Soft Particles", "Soft Vegetation", "Realtime Reflection Probes", "Billboards Face Camera Position"),
        .. InformationRow.CreateConstantRows(1, "Resolution Scaling Fixed DPI Factor"),
        .. InformationRow.CreateConstantRows(false, "Texture Streaming Enabled", "Texture Streaming Add All Cameras"),
        .. InformationRow.CreateConstantRows(0,
            "Texture Streaming Memory Budget", "Texture Streaming Renderers Per Frame",
            "Texture Streaming Max Level Reduction", "Texture Streaming Max File IO Requests"),
    ];

    private static readonly InformationRow[] ShadowRows =
    [
        .. InformationRow.CreateConstantRows("", "Shadowmask Mode"),
        .. InformationRow.CreateConstantRows("Disable", "Shadow Quality"),
        .. InformationRow.CreateConstantRows("", "Shadow Resolution", "Shadow Projection"),
        .. InformationRow.CreateConstantRows(0,
            "Shadow Distance", "Shadow Near Plane Offset", "Shadow Cascades", "Shadow Cascade 2 Split", "Shadow Cascade 4 Split"),
    ];

    private static readonly InformationRow[] OtherRows =
    [
        .. InformationRow.CreateConstantRows("", "Skin Weights"),
        new("VSync Count", static () => Screen.VerticalSyncCount),
        .. InformationRow.CreateConstantRows(1, "LOD Bias"),
        .. InformationRow.CreateConstantRows(0, "Maximum LOD Level", "Particle Raycast Budget"),
        .. InformationRow.CreateConstantRows("0 ms", "Async Upload Time Slice"),
        .. InformationRow.CreateConstantRows("0 MB", "Async Upload Buffer Size"),
        .. InformationRow.CreateConstantRows(false, "Async Upload Persistent Buffer"),
    ];

    /// <summary>
    /// The same object that the base class received, kept for the comparison in DrawContent.
    /// </summary>
    private readonly InformationSection levelSection;
    /// <summary>
    /// Keeps the toggle's state between draws, because the drawing call only returns the new state.
    /// </summary>
    private bool isExpensiveChangesToggleOn;

    /// <summary>
    /// Creates the level section before chaining, because the private constructor needs one object
    /// in two places: as an argument for the base class and as the value of levelSection. Creating
    /// it separately in each place would give two objects.
    /// </summary>
    public QualityInformationWindow() : this(new InformationSection("Quality Level", LevelRows)) { }

    private QualityInformationWindow(InformationSection level) : base(
        level,
        new InformationSection("Rendering Information", RenderingRows),
        new InformationSection("Shadows Information", ShadowRows),
        new InformationSection("Other Information", OtherRows))
        => levelSection = level;

    protected override void DrawContent(InformationSection section)
    {
        // The rows come first, so the controls appear beneath them.
        base.DrawContent(section);
        // Without this check the toggle and the choice would be repeated under each of the other
        // sections.
        if (section != levelSection)
            return;
        isExpensiveChangesToggleOn = Gui.Toggle(isExpensiveChangesToggleOn, "Apply expensive changes on quality level change.");
        // The result is not stored, so the marked entry stays at index 0, the only one that
        // LevelNames has. With more names, a click would need a stored index to have an effect.
        Gui.Choice(CurrentLevelIndex, LevelNames, LevelsPerLine, Gui.Skin.Toggle);
    }
}
