/*
 * Runs a single component that lays out 100 rows of two labels and a button in a scroll view,
 * again on each call of OnGui. Both entry points build the same runtime and panel and return an
 * action that runs one frame. They differ only in the scroll speed, so comparing them shows what a
 * moving view costs.
 */
namespace Pavik.Bench;

/// <summary>Measures a window of immediate-mode controls: rows of texts and buttons in a scroll view, as in developers' tools.</summary>
internal static class ImmediateModeBenchmark
{
    private const int RowCount = 100;

    public static Action PrepareIdle() => Prepare(speed: 0);

    public static Action PrepareScrolling() => Prepare(speed: 40);

    private static Action Prepare(float speed)
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        new SceneObject("panel").AddComponent<Panel>().ScrollSpeed = speed;
        return () => runtime.RunFrame([]);
    }

    private sealed class Panel : Component
    {
        /// <summary>
        /// Made once, so that a measured frame formats no texts.
        /// </summary>
        private static readonly string[] RowTexts = [.. Enumerable.Range(0, RowCount).Select(static row => $"Number {row}")];

        private Vector2 scrollPosition;

        public float ScrollSpeed { get; set; }

        protected internal override void OnGui()
        {
            // At speed 40 the position wraps to 0 after 50 calls, unless the view changes it
            // through the reference.
            scrollPosition.Y = (scrollPosition.Y + ScrollSpeed) % 2000;
            using var window = Gui.BeginWindow(0, new Rect(0, 0, Screen.Width, Screen.Height), "Window");
            using var view = Gui.BeginScrollView(ref scrollPosition);
            foreach (var name in RowTexts)
            {
                using var row = Gui.BeginRow();
                Gui.Label(name, null, new GuiSize(260));
                Gui.Label("What there is to say about it, in one line");
                Gui.Button("Change", null, new GuiSize(200));
            }
        }
    }
}
