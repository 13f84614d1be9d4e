namespace CommonGameModule.Debugger;

/// <summary>The settings of the graphics quality. The engine has only one quality level.</summary>
public sealed class QualityInformationWindow : InformationWindow
{
    private const int LevelsPerLine = 3;
    private const int CurrentLevel = 0;

    private static readonly string[] Levels = ["Standard"];

    private static readonly InformationRow[] Level = [.. InformationRow.Always(Levels[CurrentLevel], "Current Quality Level")];

    private static readonly InformationRow[] Rendering =
    [
        .. InformationRow.Always("Gamma", "Active Color Space", "Desired Color Space"),
        .. InformationRow.Always(0, "Max Queued Frames", "Pixel Light Count", "Master Texture Limit"),
        .. InformationRow.Always("Disable", "Anisotropic Filtering"),
        new("Anti Aliasing", static () => Runtime.Current.Device.Graphics.Samples),
        .. InformationRow.Always(false, "Soft Particles", "Soft Vegetation", "Realtime Reflection Probes", "Billboards Face Camera Position"),
        .. InformationRow.Always(1, "Resolution Scaling Fixed DPI Factor"),
        .. InformationRow.Always(false, "Texture Streaming Enabled", "Texture Streaming Add All Cameras"),
        .. InformationRow.Always(0,
            "Texture Streaming Memory Budget", "Texture Streaming Renderers Per Frame",
            "Texture Streaming Max Level Reduction", "Texture Streaming Max File IO Requests"),
    ];

    private static readonly InformationRow[] Shadows =
    [
        .. InformationRow.Always("", "Shadowmask Mode"),
        .. InformationRow.Always("Disable", "Shadow Quality"),
        .. InformationRow.Always("", "Shadow Resolution", "Shadow Projection"),
        .. InformationRow.Always(0, "Shadow Distance", "Shadow Near Plane Offset", "Shadow Cascades", "Shadow Cascade 2 Split", "Shadow Cascade 4 Split"),
    ];

    private static readonly InformationRow[] Others =
    [
        .. InformationRow.Always("", "Skin Weights"),
        new("VSync Count", static () => Screen.VerticalSyncCount),
        .. InformationRow.Always(1, "LOD Bias"),
        .. InformationRow.Always(0, "Maximum LOD Level", "Particle Raycast Budget"),
        .. InformationRow.Always("0 ms", "Async Upload Time Slice"),
        .. InformationRow.Always("0 MB", "Async Upload Buffer Size"),
        .. InformationRow.Always(false, "Async Upload Persistent Buffer"),
    ];

    private readonly InformationSection level;
    private bool appliesExpensiveChanges;

    public QualityInformationWindow() : this(new InformationSection("Quality Level", Level)) { }

    private QualityInformationWindow(InformationSection level) : base(
        level,
        new InformationSection("Rendering Information", Rendering),
        new InformationSection("Shadows Information", Shadows),
        new InformationSection("Other Information", Others))
        => this.level = level;

    protected override void DrawContent(InformationSection section)
    {
        base.DrawContent(section);
        if (section != level)
            return;
        appliesExpensiveChanges = Gui.Toggle(appliesExpensiveChanges, "Apply expensive changes on quality level change.");
        Gui.Choice(CurrentLevel, Levels, LevelsPerLine, Gui.Skin.Toggle);
    }
}
