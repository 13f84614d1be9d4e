/*
 * Checks the engine's frame contract: in which order component callbacks arrive, what a destroyed
 * object still answers, when routines and awaited waits resume, and what ending a run does. A test
 * builds SceneObjects in the current run, advances it with RunFrames and compares the words that
 * its components left in RecordedEvents. TakeRecordedEvents empties that static list as it reads,
 * so the order of takes and frames is part of what is checked. The constructor clears leftovers,
 * and Dispose ends the run.
 */
using System.Collections;

namespace Pavik.Engine.Tests;

public sealed class LifecycleTests : IDisposable
{
    private static readonly List<string> RecordedEvents = [];
    /// <summary>
    /// Built by a field initializer, hence before the constructor body and the test. Objects
    /// created earlier would belong to a run that this one ends.
    /// </summary>
    private readonly TestRun testRun = new();

    public LifecycleTests() => RecordedEvents.Clear();

    public void Dispose() => testRun.Dispose();

    [Fact]
    public void LifecycleMethodsAreCalledInOrder()
    {
        var teller = new SceneObject("a").AddComponent<EventRecorder>();
        Assert.Equal("created enabled", TakeRecordedEvents());
        testRun.RunFrames(2);
        Assert.Equal("started frame late frame late", TakeRecordedEvents());
        teller.SceneObject.SetActive(false);
        testRun.RunFrames();
        Assert.Equal("disabled", TakeRecordedEvents());
        teller.SceneObject.SetActive(true);
        testRun.RunFrames();
        // Enabled comes again after reactivation, but created and started do not, as the component
        // has already had them.
        Assert.Equal("enabled frame late", TakeRecordedEvents());
        teller.SceneObject.Destroy();
        Assert.False(teller.IsAlive());
        Assert.Null(Runtime.Current.Scenes.FindActiveObject("a"));
        // Still empty: Destroy changes IsAlive and lookup at once, while the callbacks are left to
        // the next frame.
        Assert.Equal("", TakeRecordedEvents());
        testRun.RunFrames();
        Assert.Equal("disabled destroyed", TakeRecordedEvents());
    }

    [Fact]
    public void TemplatesNeverRunAndInactiveClonesWaitForActivation()
    {
        var template = SceneObject.CreateTemplate("template");
        template.AddComponent<EventRecorder>();
        template.SetActive(false);
        var clone = template.Clone();
        testRun.RunFrames();
        // Covers two things: adding a component to a template records nothing, and neither does a
        // frame with the inactive clone.
        Assert.Equal("", TakeRecordedEvents());
        Assert.Equal("template", clone.Name);
        clone.SetActive(true);
        Assert.Equal("created enabled", TakeRecordedEvents());
    }

    [Fact]
    public void ANewRunEndsThePreviousRun()
    {
        var left = new SceneObject("left");
        // Both runs are disposed in the end, this one by using and the earlier one by Dispose, so
        // disposing an already ended run has to work.
        using var next = new TestRun();
        Assert.False(left.IsAlive());
    }

    [Fact]
    public void AnExceptionInAComponentDoesNotStopTheOthers()
    {
        new SceneObject("bad").AddComponent<Thrower>();
        new SceneObject("good").AddComponent<EventRecorder>();
        testRun.RunFrames();
        Assert.Equal("created enabled started frame late", TakeRecordedEvents());
        Assert.Contains(testRun.LoggedTexts, line => line.Contains("bad (Thrower)"));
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
        // The destroyed child leaves the parent's count only when the frame ends, though Find
        // stops returning it straight away.
        Assert.Equal(1, parent.ChildCount);
        Assert.Null(parent.Find("child"));
        testRun.RunFrames();
        Assert.Equal(0, parent.ChildCount);

        var now = new SceneObject("now", parent);
        now.DestroyNow();
        Assert.Equal(0, parent.ChildCount);

        var later = new SceneObject("later");
        // At 60 frames a second, two frames are 0.033 and four are 0.067 seconds, on either side
        // of this delay.
        later.Destroy(0.05f);
        testRun.RunFrames(2);
        Assert.True(later.IsAlive());
        testRun.RunFrames(2);
        Assert.False(later.IsAlive());
    }

    [Fact]
    public void OpeningASceneDestroysTheOldSceneAtOnce()
    {
        var old = new SceneObject("old").AddComponent<EventRecorder>();
        var kept = new SceneObject("kept").AddComponent<EventRecorder>();
        Runtime.Current.Scenes.KeepAlive(kept.SceneObject);
        // Drops the created and enabled words of both objects, so that the pair checked below can
        // come only from the scene change.
        RecordedEvents.Clear();
        Runtime.Current.Scenes.OpenEmptyScene("next");
        Assert.Equal("disabled destroyed", TakeRecordedEvents());
        Assert.Equal((false, true), (old.IsAlive(), kept.IsAlive()));
    }

    [Fact]
    public void ObjectsOfAnEndedRunAreGoneWithoutFurtherCalls()
    {
        var owner = new SceneObject("service");
        Runtime.Current.Scenes.KeepAlive(owner);
        var service = owner.AddComponent<EventRecorder>();
        testRun.Dispose();
        Assert.False(service.IsAlive());
        Assert.Equal("created enabled", TakeRecordedEvents());
    }

    [Fact]
    public void RoutinesRunToTheirFirstWaitAtOnceAndEndWithTheirHost()
    {
        var host = new SceneObject("host").AddComponent<EventRecorder>();
        RecordedEvents.Clear();
        var routine = host.StartRoutine(RecordAndWait());
        Assert.Equal("first", TakeRecordedEvents());
        testRun.RunFrames();
        // Contains is used because the host records its own started, frame and late words around
        // the routine's.
        Assert.Contains("second", TakeRecordedEvents());
        testRun.RunFrames(7);
        Assert.Contains("third", TakeRecordedEvents());
        Assert.True(routine.IsDone);
        routine.Stop();

        host.StartRoutine(RecordAndWait());
        host.SceneObject.SetActive(false);
        RecordedEvents.Clear();
        testRun.RunFrames(5);
        Assert.Equal("", TakeRecordedEvents());

        host.SceneObject.SetActive(true);
        var last = host.StartRoutine(RecordAndWait());
        host.SceneObject.Destroy();
        // The routine is done as soon as Destroy returns, before the frame that sends the
        // destroyed call.
        Assert.True(last.IsDone);

        static IEnumerator RecordAndWait()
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
        testRun.RunFrames();
        // Frame numbers start at 1. The routine records 1 inside OnFrame and is not resumed later
        // in that same frame.
        Assert.Equal([1], starter.FrameNumbers);
        testRun.RunFrames();
        Assert.Equal([1, 2], starter.FrameNumbers);
    }

    [Fact]
    public void ARepeatedWaitBeginsAnewEachTime()
    {
        var frames = new List<int>();
        new SceneObject("host").AddComponent<RoutineStarter>().StartRoutine(RecordRepeatedWaits());
        testRun.RunFrames(10);
        Assert.Equal([3, 6, 9], frames);

        IEnumerator RecordRepeatedWaits()
        {
            // Shared by all rounds of the loop, so yielding it must start a new countdown of three
            // frames. Ten frames hold three rounds; a fourth would end in frame 12.
            var wait = Wait.EveryRealSeconds(0.05f);
            while (true)
            {
                yield return wait;
                frames.Add(Time.FrameNumber);
            }
        }
    }

    [Fact]
    public void AwaitResumesOnTheMainThread()
    {
        var thread = 0;
        _ = AwaitAndRecordThread();
        testRun.RunFrames(2);
        // The second operand is there for its side effect: it runs a frame on this thread, which
        // lets the awaiting method resume here, and its result is not null, so polling goes on
        // until thread is set or time runs out.
        SpinWait.SpinUntil(() => thread != 0 || testRun.RunFrames() is null, 30_000);
        Assert.Equal(Environment.CurrentManagedThreadId, thread);

        async Task AwaitAndRecordThread()
        {
            await Task.Run(() => { });
            thread = Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void WaitsCanBeAwaitedWithoutAHostComponent()
    {
        var isReady = false;
        _ = AwaitAndRecordFrames();
        testRun.RunFrames(3);
        Assert.Equal("", TakeRecordedEvents());
        isReady = true;
        testRun.RunFrames(9);
        // Until is met in frame 4 and EndOfFrame ends in the same frame. Three frames for 0.05
        // seconds give 7, and the background result is handed over one frame later.
        Assert.Equal("ready 4 ended 4 later 7 loaded 8", TakeRecordedEvents());

        async Task AwaitAndRecordFrames()
        {
            await Wait.Until(() => isReady);
            RecordedEvents.Add($"ready {Time.FrameNumber}");
            await Wait.EndOfFrame;
            RecordedEvents.Add($"ended {Time.FrameNumber}");
            await Wait.Seconds(0.05f);
            RecordedEvents.Add($"later {Time.FrameNumber}");
            // The await in the first hole finishes before the second is evaluated, so the number
            // is that of the frame in which the result arrived.
            RecordedEvents.Add($"{await Runtime.Current.BackgroundWork.Run("work", () => "loaded")} {Time.FrameNumber}");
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
            // Keeps the work running while Dispose is called. The flag is read only after the
            // sleep, so a Dispose that did not wait would return with hadRun still false.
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
        Assert.Same(button, scenes.FindActiveObject("window/panel/button"));
        Assert.Same(button, scenes.FindActiveObject("button"));
        // Panel is not a root object, so this path fails although the bare name button is found at
        // any depth.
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
            // The routine adds its first number before StartRoutine returns, so this holds in the
            // first frame only.
            if (FrameNumbers.Count == 0)
                StartRoutine(RecordTwoFrames());
        }

        private IEnumerator RecordTwoFrames()
        {
            FrameNumbers.Add(Time.FrameNumber);
            yield return null;
            FrameNumbers.Add(Time.FrameNumber);
        }
    }

    private sealed class Thrower : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("broken");
    }
}
