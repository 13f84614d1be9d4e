/*
 * Drives small scenes frame by frame through a TestRun and checks when lifecycle calls,
 * destruction, routines, awaits, background work and object lookup take effect. Helper components
 * append words to one static list, and TakeRecordedEvents joins and empties it, so an assertion
 * sees only what happened since the last take or clear. Objects belong to the run that is current,
 * which is why the run field is built before a test body creates anything. Waits are given in
 * seconds but checked in frames, 0.05 seconds covering three.
 */
using System.Collections;

namespace Pavik.Engine.Tests;

public sealed class LifeTests : IDisposable
{
    /// <summary>
    /// Static because AddComponent builds the recorder itself and leaves no place to hand it a
    /// list; the constructor must therefore empty it for the next test.
    /// </summary>
    private static readonly List<string> RecordedEvents = [];
    private readonly TestRun run = new();

    public LifeTests() => RecordedEvents.Clear();

    public void Dispose() => run.Dispose();

    [Fact]
    public void LifecycleMethodsAreCalledInOrder()
    {
        var teller = new SceneObject("a").AddComponent<EventRecorder>();
        Assert.Equal("created enabled", TakeRecordedEvents());
        // Started comes once, just before the first frame call, so two frames give five words and
        // not six.
        run.RunFrames(2);
        Assert.Equal("started frame late frame late", TakeRecordedEvents());
        teller.SceneObject.SetActive(false);
        run.RunFrames();
        Assert.Equal("disabled", TakeRecordedEvents());
        teller.SceneObject.SetActive(true);
        run.RunFrames();
        Assert.Equal("enabled frame late", TakeRecordedEvents());
        teller.SceneObject.Destroy();
        // Destroy hides the object at once, but the disabled and destroyed calls wait for the next
        // frame, which in turn brings no frame or late call.
        Assert.False(teller.IsAlive());
        Assert.Null(Runtime.Current.Scenes.FindActiveObject("a"));
        Assert.Equal("", TakeRecordedEvents());
        run.RunFrames();
        Assert.Equal("disabled destroyed", TakeRecordedEvents());
    }

    [Fact]
    public void TemplatesNeverRunAndInactiveClonesWaitForActivation()
    {
        var template = SceneObject.CreateTemplate("template");
        template.AddComponent<EventRecorder>();
        // The clone copies this inactive state, so its created call is held back until
        // SetActive(true), with no frame needed.
        template.SetActive(false);
        var clone = template.Clone();
        run.RunFrames();
        Assert.Equal("", TakeRecordedEvents());
        Assert.Equal("template", clone.Name);
        clone.SetActive(true);
        Assert.Equal("created enabled", TakeRecordedEvents());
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
        new SceneObject("good").AddComponent<EventRecorder>();
        run.RunFrames();
        Assert.Equal("created enabled started frame late", TakeRecordedEvents());
        Assert.Contains(run.LoggedTexts, line => line.Contains("bad (Thrower)"));
    }

    [Fact]
    public void DestroyedObjectsStayReadableUntilTheFrameEnds()
    {
        var parent = new SceneObject("parent").Transform;
        var child = new SceneObject("child", parent);
        child.Destroy();
        // A repeated Destroy must be harmless. The parent still counts the child until the frame
        // ends, while Find already skips it.
        child.Destroy();
        Assert.False(child.IsAlive());
        Assert.Equal("child", child.Name);
        Assert.Equal(1, parent.ChildCount);
        Assert.Null(parent.Find("child"));
        run.RunFrames();
        Assert.Equal(0, parent.ChildCount);

        var now = new SceneObject("now", parent);
        now.DestroyNow();
        Assert.Equal(0, parent.ChildCount);

        var later = new SceneObject("later");
        // The delay must outlast two frames and be over by the fourth.
        later.Destroy(0.05f);
        run.RunFrames(2);
        Assert.True(later.IsAlive());
        run.RunFrames(2);
        Assert.False(later.IsAlive());
    }

    [Fact]
    public void OpeningASceneDestroysTheOldSceneAtOnce()
    {
        var old = new SceneObject("old").AddComponent<EventRecorder>();
        var kept = new SceneObject("kept").AddComponent<EventRecorder>();
        Runtime.Current.Scenes.KeepAlive(kept.SceneObject);
        RecordedEvents.Clear();
        Runtime.Current.Scenes.OpenEmptyScene("next");
        // No frame has run, so the single pair of words shows that only the old object was torn
        // down, and immediately.
        Assert.Equal("disabled destroyed", TakeRecordedEvents());
        Assert.Equal((false, true), (old.IsAlive(), kept.IsAlive()));
    }

    [Fact]
    public void ObjectsOfAnEndedRunAreGoneWithoutFurtherCalls()
    {
        var owner = new SceneObject("service");
        Runtime.Current.Scenes.KeepAlive(owner);
        var service = owner.AddComponent<EventRecorder>();
        run.Dispose();
        Assert.False(service.IsAlive());
        // Ending the run marks even a kept object as gone, but sends it no disabled or destroyed
        // call.
        Assert.Equal("created enabled", TakeRecordedEvents());
    }

    [Fact]
    public void RoutinesRunToTheirFirstWaitAtOnceAndEndWithTheirHost()
    {
        var host = new SceneObject("host").AddComponent<EventRecorder>();
        RecordedEvents.Clear();
        var routine = host.StartRoutine(Steps());
        Assert.Equal("first", TakeRecordedEvents());
        run.RunFrames();
        Assert.Contains("second", TakeRecordedEvents());
        // The wait of 0.1 seconds takes six frames and the end-of-frame wait follows, so seven
        // leave enough room.
        run.RunFrames(7);
        Assert.Contains("third", TakeRecordedEvents());
        Assert.True(routine.IsDone);
        routine.Stop();

        host.StartRoutine(Steps());
        host.SceneObject.SetActive(false);
        // Cleared after the deactivation, so the empty result shows that the routine does not
        // reach its second step in five frames.
        RecordedEvents.Clear();
        run.RunFrames(5);
        Assert.Equal("", TakeRecordedEvents());

        host.SceneObject.SetActive(true);
        var last = host.StartRoutine(Steps());
        host.SceneObject.Destroy();
        Assert.True(last.IsDone);

        static IEnumerator Steps()
        {
            RecordedEvents.Add("first");
            yield return null;
            RecordedEvents.Add("second");
            yield return Wait.Seconds(0.1f);
            yield return Wait.EndOfFrame;
            RecordedEvents.Add("third");
        }
    }

    [Fact]
    public void ARoutineStartedInAFrameResumesInTheNextFrame()
    {
        var starter = new SceneObject("starter").AddComponent<RoutineStarter>();
        run.RunFrames();
        Assert.Equal([1], starter.FrameNumbers);
        run.RunFrames();
        Assert.Equal([1, 2], starter.FrameNumbers);
    }

    [Fact]
    public void ARepeatedWaitBeginsAnewEachTime()
    {
        var frames = new List<int>();
        new SceneObject("host").AddComponent<RoutineStarter>().StartRoutine(Steps());
        run.RunFrames(10);
        Assert.Equal([3, 6, 9], frames);

        IEnumerator Steps()
        {
            // One wait object is yielded again and again, so its countdown must restart. If it
            // stayed expired, the frames would be 3, 4, 5 and not 3, 6, 9.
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
        run.RunFrames(2);
        // RunFrames returns a frame and not null, so the right side is false and serves to run
        // another frame at each poll. If nothing resumes within 30 seconds, thread stays 0 and the
        // assertion fails.
        SpinWait.SpinUntil(() => thread != 0 || run.RunFrames() is null, 30_000);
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
        run.RunFrames(3);
        Assert.Equal("", TakeRecordedEvents());
        isReady = true;
        run.RunFrames(9);
        // The condition turns true before frame 4, the end of that frame follows within it, three
        // frames of waiting lead to 7, and the background result arrives in 8.
        Assert.Equal("ready 4 ended 4 later 7 loaded 8", TakeRecordedEvents());

        async Task Work()
        {
            await Wait.Until(() => isReady);
            RecordedEvents.Add($"ready {Time.Frame}");
            await Wait.EndOfFrame;
            RecordedEvents.Add($"ended {Time.Frame}");
            await Wait.Seconds(0.05f);
            RecordedEvents.Add($"later {Time.Frame}");
            RecordedEvents.Add($"{await Runtime.Current.BackgroundWork.Run("work", () => "loaded")} {Time.Frame}");
        }
    }

    [Fact]
    public void EndingARunWaitsForItsBackgroundWork()
    {
        var hadRun = false;
        using var begun = new ManualResetEventSlim();
        Runtime.Current.BackgroundWork.Run("work", () =>
        {
            begun.Set();
            Thread.Sleep(50);
            hadRun = Runtime.HasCurrent;
            return "";
        });
        // Without this wait, Dispose could come before the work has begun. The sleep keeps the
        // work busy while Dispose is called, so hadRun is true only if Dispose waits and the
        // runtime stays current meanwhile.
        begun.Wait(TestContext.Current.CancellationToken);
        Runtime.Current.Dispose();
        Assert.True(hadRun);
    }

    [Fact]
    public void OnlyActiveObjectsAreFound()
    {
        var scenes = Runtime.Current.Scenes;
        // The hidden window is created first and holds the same path, so a search that ignored
        // activity could return the wrong button.
        var (hidden, shown) = (new SceneObject("window"), new SceneObject("window"));
        _ = new SceneObject("button", new SceneObject("panel", hidden.Transform).Transform);
        var button = new SceneObject("button", new SceneObject("panel", shown.Transform).Transform);
        hidden.SetActive(false);
        Assert.Same(button, scenes.FindActiveObject("window/panel/button"));
        Assert.Same(button, scenes.FindActiveObject("button"));
        // A bare name matches at any depth, but a path has to start at a root object.
        Assert.Null(scenes.FindActiveObject("panel/button"));
        button.SetActive(false);
        Assert.Null(scenes.FindActiveObject("window/panel/button"));
    }

    private static string TakeRecordedEvents()
    {
        var heard = string.Join(' ', RecordedEvents);
        RecordedEvents.Clear();
        return heard;
    }

    private sealed class EventRecorder : Component
    {
        protected override void OnCreated() => RecordedEvents.Add("created");

        protected override void OnEnabled() => RecordedEvents.Add("enabled");

        protected override void OnStarted() => RecordedEvents.Add("started");

        protected override void OnFrame() => RecordedEvents.Add("frame");

        protected override void OnLateFrame() => RecordedEvents.Add("late");

        protected override void OnDisabled() => RecordedEvents.Add("disabled");

        protected override void OnDestroyed() => RecordedEvents.Add("destroyed");
    }

    private sealed class RoutineStarter : Component
    {
        public readonly List<int> FrameNumbers = [];

        protected override void OnFrame()
        {
            // StartRoutine runs Steps up to its first yield, which adds a number, so the next
            // frame finds the list filled and starts no second routine.
            if (FrameNumbers.Count == 0)
                StartRoutine(Steps());
        }

        private IEnumerator Steps()
        {
            FrameNumbers.Add(Time.Frame);
            yield return null;
            FrameNumbers.Add(Time.Frame);
        }
    }

    private sealed class Thrower : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("broken");
    }
}
