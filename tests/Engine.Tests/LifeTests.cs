using System.Collections;

namespace Pavik.Engine.Tests;

public sealed class LifeTests : IDisposable
{
    private static readonly List<string> Told = [];
    private readonly TestRun run = new();

    public LifeTests() => Told.Clear();

    public void Dispose() => run.Dispose();

    [Fact]
    public void LifecycleMethodsAreCalledInOrder()
    {
        var teller = new SceneObject("a").AddComponent<Teller>();
        Assert.Equal("created enabled", Heard());
        run.Frame(2);
        Assert.Equal("started frame late frame late", Heard());
        teller.SceneObject.SetActive(false);
        run.Frame();
        Assert.Equal("disabled", Heard());
        teller.SceneObject.SetActive(true);
        run.Frame();
        Assert.Equal("enabled frame late", Heard());
        teller.SceneObject.Destroy();
        Assert.False(teller.IsAlive());
        Assert.Null(Runtime.Current.Scenes.Find("a"));
        Assert.Equal("", Heard());
        run.Frame();
        Assert.Equal("disabled destroyed", Heard());
    }

    [Fact]
    public void TemplatesNeverRunAndInactiveClonesWaitForActivation()
    {
        var template = SceneObject.NewTemplate("template");
        template.AddComponent<Teller>();
        template.SetActive(false);
        var clone = template.Clone();
        run.Frame();
        Assert.Equal("", Heard());
        Assert.Equal("template", clone.Name);
        clone.SetActive(true);
        Assert.Equal("created enabled", Heard());
    }

    [Fact]
    public void ANewRunEndsThePreviousRun()
    {
        var left = new SceneObject("left");
        using var next = new TestRun();
        Assert.False(left.IsAlive());
    }

    [Fact]
    public void AnExceptionInAComponentDoesNotStopTheOthers()
    {
        new SceneObject("bad").AddComponent<Thrower>();
        new SceneObject("good").AddComponent<Teller>();
        run.Frame();
        Assert.Equal("created enabled started frame late", Heard());
        Assert.Contains(run.Logged, line => line.Contains("bad (Thrower)"));
    }

    [Fact]
    public void DestroyedObjectsStayReadableUntilTheFrameEnds()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent);
        child.Destroy();
        child.Destroy();
        Assert.False(child.IsAlive());
        Assert.Equal("child", child.Name);
        Assert.Equal(1, parent.ChildCount);
        Assert.Null(parent.Find("child"));
        run.Frame();
        Assert.Equal(0, parent.ChildCount);

        var now = new SceneObject("now", parent);
        now.DestroyNow();
        Assert.Equal(0, parent.ChildCount);

        var later = new SceneObject("later");
        later.Destroy(0.05f);
        run.Frame(2);
        Assert.True(later.IsAlive());
        run.Frame(2);
        Assert.False(later.IsAlive());
    }

    [Fact]
    public void OpeningASceneDestroysTheOldSceneAtOnce()
    {
        var old = new SceneObject("old").AddComponent<Teller>();
        var kept = new SceneObject("kept").AddComponent<Teller>();
        Runtime.Current.Scenes.KeepAlive(kept.SceneObject);
        Told.Clear();
        Runtime.Current.Scenes.Open("next");
        Assert.Equal("disabled destroyed", Heard());
        Assert.Equal((false, true), (old.IsAlive(), kept.IsAlive()));
    }

    [Fact]
    public void ObjectsOfAnEndedRunAreGoneWithoutFurtherCalls()
    {
        var owner = new SceneObject("service");
        Runtime.Current.Scenes.KeepAlive(owner);
        var service = owner.AddComponent<Teller>();
        run.Dispose();
        Assert.False(service.IsAlive());
        Assert.Equal("created enabled", Heard());
    }

    [Fact]
    public void RoutinesRunToTheirFirstWaitAtOnceAndEndWithTheirHost()
    {
        var host = new SceneObject("host").AddComponent<Teller>();
        Told.Clear();
        var routine = host.StartRoutine(Steps());
        Assert.Equal("first", Heard());
        run.Frame();
        Assert.Contains("second", Heard());
        run.Frame(7);
        Assert.Contains("third", Heard());
        Assert.True(routine.IsDone);
        routine.Stop();

        host.StartRoutine(Steps());
        host.SceneObject.SetActive(false);
        Told.Clear();
        run.Frame(5);
        Assert.Equal("", Heard());

        host.SceneObject.SetActive(true);
        var last = host.StartRoutine(Steps());
        host.SceneObject.Destroy();
        Assert.True(last.IsDone);

        static IEnumerator Steps()
        {
            Told.Add("first");
            yield return null;
            Told.Add("second");
            yield return Wait.Seconds(0.1f);
            yield return Wait.EndOfFrame;
            Told.Add("third");
        }
    }

    [Fact]
    public void ARoutineStartedInAFrameResumesInTheNextFrame()
    {
        var starter = new SceneObject("starter").AddComponent<Starter>();
        run.Frame();
        Assert.Equal([1], starter.Frames);
        run.Frame();
        Assert.Equal([1, 2], starter.Frames);
    }

    [Fact]
    public void ARepeatedWaitBeginsAnewEachTime()
    {
        var frames = new List<int>();
        new SceneObject("host").AddComponent<Starter>().StartRoutine(Steps());
        run.Frame(10);
        Assert.Equal([3, 6, 9], frames);

        IEnumerator Steps()
        {
            var wait = Wait.EveryRealSeconds(0.05f);
            while (true)
            {
                yield return wait;
                frames.Add(Time.Frame);
            }
        }
    }

    [Fact]
    public void AwaitResumesOnTheMainThread()
    {
        var thread = 0;
        _ = Work();
        run.Frame(2);
        SpinWait.SpinUntil(() => thread != 0 || run.Frame() is null, 30_000);
        Assert.Equal(Environment.CurrentManagedThreadId, thread);

        async Task Work()
        {
            await Task.Run(() => { });
            thread = Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void WaitsCanBeAwaitedWithoutAHostComponent()
    {
        var isReady = false;
        _ = Work();
        run.Frame(3);
        Assert.Equal("", Heard());
        isReady = true;
        run.Frame(9);
        Assert.Equal("ready 4 ended 4 later 7 loaded 8", Heard());

        async Task Work()
        {
            await Wait.Until(() => isReady);
            Told.Add($"ready {Time.Frame}");
            await Wait.EndOfFrame;
            Told.Add($"ended {Time.Frame}");
            await Wait.Seconds(0.05f);
            Told.Add($"later {Time.Frame}");
            Told.Add($"{await Runtime.Current.Background.Run("work", () => "loaded")} {Time.Frame}");
        }
    }

    [Fact]
    public void EndingARunWaitsForItsBackgroundWork()
    {
        var hadRun = false;
        using var begun = new ManualResetEventSlim();
        Runtime.Current.Background.Run("work", () =>
        {
            begun.Set();
            Thread.Sleep(50);
            hadRun = Runtime.HasCurrent;
            return "";
        });
        begun.Wait(TestContext.Current.CancellationToken);
        Runtime.Current.Dispose();
        Assert.True(hadRun);
    }

    [Fact]
    public void OnlyActiveObjectsAreFound()
    {
        var scenes = Runtime.Current.Scenes;
        var (hidden, shown) = (new SceneObject("window"), new SceneObject("window"));
        _ = new SceneObject("button", new SceneObject("panel", hidden.Transform).Transform);
        var button = new SceneObject("button", new SceneObject("panel", shown.Transform).Transform);
        hidden.SetActive(false);
        Assert.Same(button, scenes.Find("window/panel/button"));
        Assert.Same(button, scenes.Find("button"));
        Assert.Null(scenes.Find("panel/button"));
        button.SetActive(false);
        Assert.Null(scenes.Find("window/panel/button"));
    }

    private static string Heard()
    {
        var heard = string.Join(' ', Told);
        Told.Clear();
        return heard;
    }

    private sealed class Teller : Component
    {
        protected override void OnCreated() => Told.Add("created");

        protected override void OnEnabled() => Told.Add("enabled");

        protected override void OnStarted() => Told.Add("started");

        protected override void OnFrame() => Told.Add("frame");

        protected override void OnLateFrame() => Told.Add("late");

        protected override void OnDisabled() => Told.Add("disabled");

        protected override void OnDestroyed() => Told.Add("destroyed");
    }

    private sealed class Starter : Component
    {
        public readonly List<int> Frames = [];

        protected override void OnFrame()
        {
            if (Frames.Count == 0)
                StartRoutine(Steps());
        }

        private IEnumerator Steps()
        {
            Frames.Add(Time.Frame);
            yield return null;
            Frames.Add(Time.Frame);
        }
    }

    private sealed class Thrower : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("broken");
    }
}
