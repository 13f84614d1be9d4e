/*
 * Records the name of each lifecycle override in one list as it runs, so that a test can compare
 * the order of the whole sequence. The template has to be written before a window can be built
 * from it.
 */
namespace Pavik.Game.Tests;

/// <summary>A window for tests that remembers all calls and messages that it gets.</summary>
internal class SampleUI : BaseUI
{
    public List<string> Calls { get; } = [];

    /// <summary>Writes the template of a sample window with this name.</summary>
    public static void WriteTemplate(string name) => TestBundle.WriteTemplate("ui/tests/" + name.ToLowerInvariant(), """
        <Object Name="Window" Rect="stretch" Layer="UI">
          <Image Sprite="Common/Panel" Kind="Sliced"/>
          <Object Name="Title" Outlet="title" Rect="top size=600x80"> <Text Content="Title" FontSize="50"/> </Object>
        </Object>
        """);

    public SampleUI SetAnimations(EUIAnim open, EUIAnim close)
    {
        (OpenAnim, CloseAnim) = (open, close);
        return this;
    }

    public override void Refresh() => Calls.Add(nameof(Refresh));

    public override void Dispose()
    {
        base.Dispose();
        // Added after the base call, so entries made during that call come first.
        Calls.Add(nameof(Dispose));
    }

    protected override void Initialize() => Calls.Add(nameof(Initialize));

    protected override void InitializeSkin() => Calls.Add(nameof(InitializeSkin));

    protected override void Awake() => Calls.Add(nameof(Awake));

    /// <summary>
    /// Looks up the outlet "title" and adds the name of what it finds, so with the template above
    /// the entry reads "InitializeComponent Title".
    /// </summary>
    protected override void InitializeComponent() => Calls.Add(nameof(InitializeComponent) + " " + Get<Text>("title").Name);

    protected override void CloseBefore() => Calls.Add(nameof(CloseBefore));

    protected override void OpenLater() => Calls.Add(nameof(OpenLater));
}
