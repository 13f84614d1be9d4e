namespace Pavik.Engine.Tests;

public sealed class GuiTests : IDisposable
{
    private readonly TestRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void APanelAnswersInThePassInWhichItIsDrawn()
    {
        var panel = new SceneObject("panel").AddComponent<Panel>();
        run.Frame();
        Click(150, 120);
        Assert.Equal(1, panel.Clicks);
        // The label stands over the button and lets pointers through, the box does not.
        Click(150, 160);
        Assert.Equal(2, panel.Clicks);
        Click(250, 120);
        Assert.Equal(2, panel.Clicks);
        // Released elsewhere.
        run.Frame(1, At(InputKind.Down, 150, 120));
        run.Frame(1, At(InputKind.Move, 150, 400));
        run.Frame(1, At(InputKind.Up, 0, 0));
        Assert.Equal(2, panel.Clicks);
    }

    [Fact]
    public void PanelsKeepPointersFromTheInterface()
    {
        var events = new SceneObject("events").AddComponent<EventSystem>();
        var canvas = new SceneObject("canvas", hasRect: true);
        canvas.AddComponent<Canvas>();
        canvas.AddComponent<Image>();
        var clicks = 0;
        canvas.AddComponent<Button>().Clicked.Add(() => clicks++);
        var panel = new SceneObject("panel").AddComponent<Panel>();
        run.Frame();
        Click(150, 120);
        Assert.Equal((1, 0), (panel.Clicks, clicks));
        Assert.True(events.IsOverInterface(new Vector2(150, Screen.Height - 120)));
        Click(900, 900);
        Assert.Equal((1, 1), (panel.Clicks, clicks));
    }

    [Fact]
    public void UnchangedPanelsMakeNoGarbage()
    {
        _ = new SceneObject("panel").AddComponent<Panel>();
        var frame = run.Frame(5);
        Assert.True(frame.VertexCount > 3 * 4);

        // The runtime itself allocates now and then while it recompiles, but not in every frame.
        Assert.Contains(0, Enumerable.Range(0, 20).Select(_ => BytesOfOneFrame()).ToList());
    }

    private long BytesOfOneFrame()
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        run.Frame();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    private static InputEvent At(InputKind kind, float x, float y) => new(kind, new Vector2(x, y));

    private void Click(float x, float y)
    {
        run.Frame(1, At(InputKind.Down, x, y));
        run.Frame(1, At(InputKind.Up, 0, 0));
    }

    private sealed class Panel : Component
    {
        public int Clicks { get; private set; }

        protected override void OnGui()
        {
            if (Gui.Button(new Rect(100, 100, 200, 100), "Play"))
                Clicks++;
            Gui.Label(new Rect(100, 150, 100, 40), "<b>now</b>");
            Gui.Box(new Rect(200, 100, 100, 100));
        }
    }
}
