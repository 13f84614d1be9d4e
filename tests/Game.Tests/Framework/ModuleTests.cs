/*
 * Checks how FerroxEntry creates, starts, updates and shuts down modules according to their
 * priority. GetModule creates a module, Initialize runs its Init and reports back when it is
 * ready, and Start has to come before Update has any effect. The modules below write to one static
 * list, whose order the tests compare.
 */
using Pavik.Game.Tests;

// The registry accepts only modules from the framework's namespace, so the modules of this test are in it, too.
namespace Ferrox.Tests;

public sealed class ModuleTests : IDisposable
{
    /// <summary>
    /// Static because the registry creates the modules itself and can't be given a list. The
    /// constructor clears it, as it outlives a single test.
    /// </summary>
    private static readonly List<string> RecordedEvents = [];

    private readonly GameRun game = new();

    public ModuleTests() => RecordedEvents.Clear();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ModulesRunInTheOrderOfTheirPriority()
    {
        foreach (var module in (FerroxModule[])[FerroxEntry.GetModule<Middle>(), FerroxEntry.GetModule<First>(), FerroxEntry.GetModule<AlsoMiddle>()])
            FerroxEntry.Initialize(module, () => RecordedEvents.Add(module.GetType().Name + " ready"));
        // Last is created but not initialised. It still starts and updates, but Shutdown skips it
        // with a log line.
        FerroxEntry.GetModule<Last>();
        // Comes before Start and must leave no trace in the list.
        FerroxEntry.Update(1, 1);
        FerroxEntry.Start();
        FerroxEntry.Update(1, 1);
        // Higher priorities run first: 130, 60, 60, 0. Middle and AlsoMiddle tie and keep the
        // order in which they were requested.
        Assert.Equal(
            "Middle ready, First ready, AlsoMiddle ready, "
            + "First start, Middle start, AlsoMiddle start, Last start, First update, Middle update, AlsoMiddle update, Last update",
            string.Join(", ", RecordedEvents));

        RecordedEvents.Clear();
        FerroxEntry.ShutdownModule<AlsoMiddle>();
        FerroxEntry.Shutdown();
        // Shutdown runs in reverse, so Middle goes before First. AlsoMiddle was shut down on its
        // own and isn't called a second time.
        Assert.Equal("AlsoMiddle shutdown, Middle shutdown, First shutdown", string.Join(", ", RecordedEvents));
        Assert.Contains("Last模块没有初始化，不进行Shutdown操作", game.LogLines);
        Assert.Null(FerroxEntry.HaveModule<First>());
    }

    [Fact]
    public void AFailingModuleDoesNotStopOthersOrFillTheLog()
    {
        FerroxEntry.GetModule<Failing>();
        FerroxEntry.GetModule<Last>();
        FerroxEntry.Start();
        // Drops the "start" of Last, so that the list counts updates only.
        RecordedEvents.Clear();
        for (var i = 0; i < 100; i++)
            FerroxEntry.Update(1, 1);
        Assert.Equal(100, RecordedEvents.Count);
        // A hundred failures lead to between 1 and 10 error lines, so repeated errors are mostly
        // left out of the log.
        Assert.InRange(game.Errors.Count, 1, 10);
    }

    public abstract class RecordingModule(int priority) : FerroxModule
    {
        public override int Priority => priority;

        public override void Init(object[] args) => FinishInit();

        public override void Start() => Record("start");

        public override void Update(float elapsed, float realElapsed) => Record("update");

        public override void Shutdown() => Record("shutdown");

        private void Record(string what) => RecordedEvents.Add($"{GetType().Name} {what}");
    }

    public sealed class First() : RecordingModule(130);

    public sealed class Middle() : RecordingModule(60);

    public sealed class AlsoMiddle() : RecordingModule(60);

    /// <summary>
    /// Its priority puts it ahead of Last, so an exception that escaped would keep Last from being
    /// updated.
    /// </summary>
    public sealed class Failing() : RecordingModule(130)
    {
        public override void Update(float elapsed, float realElapsed) => throw new InvalidOperationException();
    }

    public sealed class Last() : RecordingModule(0);
}
