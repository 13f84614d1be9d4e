/*
 * Runs the effect module against a small scene built in the constructor: a tagged world canvas, a
 * camera, four bundled templates and an effect table with one row per case. Creating an effect
 * only starts a load, so each test runs frames before it reads gameObject. The tests follow
 * effects through placement and sorting, expiry and closing, requests that cannot succeed, flight
 * to a target, and stretching between two points. The static module lookup and the game run are
 * shared state, which Dispose releases after each test.
 */
namespace Pavik.Game.Tests;

public sealed class EffectTests : IDisposable
{
    private const int SparkEffectId = 1;
    private const int CometEffectId = 2;
    private const int BeamEffectId = 3;
    private const int NebulaEffectId = 4;
    private const int MissingEffectId = 5;

    private readonly GameRun game = new();
    private readonly EffectModule module = FerroxEntry.GetModule<EffectModule>();
    private readonly SceneObject canvas;

    public EffectTests()
    {
        TestBundle.WriteTemplate("ui/uiroot", """<Object Name="UIRoot" Rect="stretch"/>""");
        // The templates carry order 3 on the renderer and 2 on the nested canvas, numbers the
        // sorting cases build on. Each path is a folder for the effect type plus the lower-case
        // res name. MissingEffectId gets no template, so its load cannot deliver an object.
        foreach (var path in (string[])["effect/ui/spark", "effect/fly/comet", "effect/line/beam", "effect/scene/nebula"])
            TestBundle.WriteTemplate(path, """
                <Object>
                  <SpriteRenderer SortingOrder="3"/>
                  <Object Name="Label" Rect="center"> <Canvas OverridesSorting="true" SortingOrder="2"/> </Object>
                </Object>
                """);

        canvas = new SceneObject("canvas", hasRect: true) { Tag = "FXUICanvas" };
        var camera = new SceneObject("UICamera", canvas.Transform).AddComponent<Camera>();
        camera.OrthographicSize = 960;
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        canvas.AddComponent<Canvas>().Mode = CanvasMode.World;
        canvas.Transform.Position = Vector3.Zero;
        FerroxEntry.GetModule<UIModule>().Init([]);
        // Pumps the resource module on each update, so that loads finish while a test runs frames.
        UpdateManager.AddHandle(static () => FerroxEntry.GetModule<ResourcesModule>().Update(0, 0));
        game.RunFrames(3);
        module.Init([]);
        module.SetEffectData(new()
        {
            [SparkEffectId] = new EffectData { id = SparkEffectId, type = EffectType.UI, res = "Spark", duration = 0.5 },
            [CometEffectId] = new EffectData { id = CometEffectId, type = EffectType.Fly, res = "Comet", duration = 3 },
            [BeamEffectId] = new EffectData { id = BeamEffectId, type = EffectType.Line, res = "Beam" },
            [NebulaEffectId] = new EffectData { id = NebulaEffectId, type = EffectType.World, res = "Nebula" },
            [MissingEffectId] = new EffectData { id = MissingEffectId, type = (EffectType)9, res = "Missing" },
        });
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Order -1 goes one above the nearest overriding canvas: the window has 10, so the renderer
    /// gets 11, and the label adds its own 2 to make 13. An explicit 5 gives 5 and 7. With -9999
    /// the template's 3 and 2 stay as they are.
    /// </summary>
    [Theory]
    [InlineData(-1, -1, SortingLayers.Windows, 11, 13)]
    [InlineData(5, -1, SortingLayers.Top, 5, 7)]
    [InlineData(5, 0, SortingLayers.Default, 5, 7)]
    [InlineData(-9999, -1, SortingLayers.Default, 3, 2)]
    public void AnEffectUsesTheRequestedLayerAndSortingOrder(int order, int layerId, string layer, int rendererOrder, int canvasOrder)
    {
        var window = new SceneObject("window", canvas.Transform, hasRect: true).AddComponent<Canvas>();
        window.OverridesSorting = true;
        window.SortingLayer = SortingLayers.Windows;
        window.SortingOrder = 10;
        // The panel does not override sorting, so the effect has to look past it to the window for
        // layer and order.
        var panel = new SceneObject("panel", window.Transform, hasRect: true).AddComponent<Canvas>();

        var effect = module.CreateEffect<UIEffect>(SparkEffectId, new Vector3(1, 2, 3), Vector3.Zero, Vector3.Zero, 0, panel.Transform, layerId, order)!;
        game.RunFrames(5);
        var instance = effect.gameObject!;
        var (renderer, label) = (instance.GetComponent<SpriteRenderer>()!, instance.GetComponentInChildren<Canvas>()!);
        Assert.Equal((panel.Transform, new Vector3(1, 2, 3)), (instance.Transform.Parent, instance.Transform.LocalPosition));
        Assert.Equal((layer, layer, rendererOrder, canvasOrder), (renderer.SortingLayer, label.SortingLayer, renderer.SortingOrder, label.SortingOrder));
    }

    [Fact]
    public void AnEffectEndsAfterItsTimeOrWhenItIsClosed()
    {
        // Ids are handed out in sequence, which is why the second one must equal the first plus 1.
        var first = module.Show(SparkEffectId, null);
        var second = module.Show(NebulaEffectId, null);
        Assert.Equal((first + 1, 0.5), (second, module.GetEffectDuration(first)));
        game.RunFrames(5);
        var (spark, nebula) = (module.Get(first)!.gameObject!, module.Get(second)!.gameObject!);
        Assert.Equal(("_UIEffectRoot", "__WorldEffectRoot"), (spark.Transform.Parent?.Name, nebula.Transform.Parent?.Name));
        // These frames outlast the spark's 0.5 but leave the nebula alone, because its row has no
        // duration and it stays until closed.
        game.RunFrames(40);
        Assert.Equal((null, 0, false, true), (module.Get(first), module.GetEffectDuration(first), spark.IsAlive(), nebula.IsAlive()));

        module.Close(second);
        // Closes an effect before any frame has run, while its object is still loading. The root
        // must end up without children, so a late load may not leave an object behind.
        var late = module.Show(NebulaEffectId, null);
        module.Close(late);
        game.RunFrames(10);
        Assert.Equal((false, 0), (nebula.IsAlive(), Runtime.Current.Scenes.FindActiveObject("__WorldEffectRoot")!.Transform.ChildCount));
    }

    [Fact]
    public void EffectsThatCannotBeShownDoNoHarm()
    {
        // Both calls return 0, but only the unknown id 99 logs an error. A line effect is refused
        // by Show silently, so one error in total is expected.
        Assert.Equal((0, 0), (module.Show(99, null), module.Show(BeamEffectId, null)));
        Assert.EndsWith("未找到ID[99]为的特效", Assert.Single(game.Errors));
        // A failed load keeps its entry with a null gameObject until Shutdown removes it, as the
        // last assertion checks.
        var waiting = module.Show(MissingEffectId, null);
        game.RunFrames(5);
        Assert.Null(module.Get(waiting)!.gameObject);

        // The parent dies between request and load, so no nebula may appear in the scene.
        var parent = new SceneObject("short-lived");
        module.Show(NebulaEffectId, parent.Transform);
        parent.Destroy();
        game.RunFrames(5);
        Assert.Null(Runtime.Current.Scenes.FindActiveObject("nebula"));
        module.Shutdown();
        Assert.Null(module.Get(waiting));
    }

    [Fact]
    public void AFlyingEffectMovesToItsTargetAndEnds()
    {
        var target = new Vector3(300, 0, 0);
        var comet = module.CreateEffect<FlyEffect>(CometEffectId, Vector3.Zero, Vector3.Zero, target, 0.5f, null, -1, -1)!;
        var isOver = false;
        comet.onComplete = _ => isOver = true;
        game.RunFrames(20);
        // After 20 frames the comet must be under way, neither at the start nor at 300.
        Assert.InRange(comet.gameObject!.Transform.Position.X, 50, 299);
        // The up axis points along the flight, here straight along X.
        Assert.Equal(1, comet.gameObject.Transform.Up.X, 0.001);
        game.RunFrames(20);
        Assert.Equal((true, null), (isOver, comet.gameObject));
    }

    [Fact]
    public void ALineEffectStretchesBetweenTwoPoints()
    {
        var start = new SceneObject("start") { Transform = { Position = new Vector3(-100, 50, 0) } };
        var beam = module.CreateEffect<LineEffect>(BeamEffectId, Vector3.Zero, Vector3.Zero, new Vector3(-100, 562, 0), 0, start.Transform, -1, -1)!;
        game.RunFrames(5);
        var instance = beam.gameObject!;
        // The distance is 562 - 50 = 512 and the expected Y scale is 2, so one unit of scale
        // covers 256. The width stays at 1.
        Assert.Equal((start.Transform.Position, 1), (instance.Transform.Position, instance.Transform.LocalScale.X));
        Assert.Equal(2, instance.Transform.LocalScale.Y, 0.001);
        Assert.Equal((SortingLayers.Top, 101), (instance.GetComponent<SpriteRenderer>()!.SortingLayer, instance.GetComponent<SpriteRenderer>()!.SortingOrder));
    }
}
