/*
 * Drives DebuggerManager with fake windows and compares the calls they receive. RegisterWindows
 * registers a Window under each path, and each Window gets that path back through Initialize. All
 * windows write to the same recordedEvents list, so one comparison checks both which windows were
 * called and in what order.
 */
namespace Pavik.Game.Tests;

public sealed class DebuggerTests
{
    private readonly DebuggerManager manager = new();
    private readonly List<string> recordedEvents = [];

    [Fact]
    public void OnlyTheSelectedWindowIsUpdatedEvenAfterOthersAreRemoved()
    {
        RegisterWindows("Information/System", "Information/Input/Touch", "Information/Screen", "Log/");
        // The three paths that share the first part form one group, so the root lists
        // "Information" once.
        Assert.Equal(["Information", "Log/"], manager.DebuggerWindowRoot.GetDebuggerWindowNames());
        Assert.True(manager.SelectDebuggerWindow("Information/Screen"));
        Assert.False(manager.SelectDebuggerWindow("Information/Sound"));
        manager.Update(1, 1);
        manager.ActiveWindow = true;
        manager.Update(1, 1);
        // One entry for two updates: the first ran before ActiveWindow was set and must reach
        // nobody. The failed selection must leave the earlier one in place.
        Assert.Equal(["update Information/Screen"], recordedEvents);

        Assert.True(manager.UnregisterDebuggerWindow("Information/System"));
        Assert.Null(manager.GetDebuggerWindow("Information/System"));
        recordedEvents.Clear();
        manager.Update(1, 1);
        // Removing a group shuts down the windows still in it, in order of registration. The entry
        // for "Information/System" was cleared above, and "Log/" is left for Shutdown.
        Assert.True(manager.UnregisterDebuggerWindow("Information"));
        manager.Shutdown();
        Assert.Equal(["update Information/Screen", "shutdown Information/Input/Touch", "shutdown Information/Screen", "shutdown Log/"], recordedEvents);
    }

    [Theory]
    [InlineData("", "Path is invalid.")]
    [InlineData("Log", "Debugger window has been registered.")]
    [InlineData("Log/Errors", "Debugger window has been registered, can not create debugger window group.")]
    public void InvalidAndTakenWindowPathsAreRefused(string path, string complaint)
    {
        RegisterWindows("Log");
        Assert.Equal(complaint, Assert.Throws<FerroxException>(() => RegisterWindows(path)).Message);
    }

    private void RegisterWindows(params string[] paths)
    {
        foreach (var path in paths)
            manager.RegisterDebuggerWindow(path, new Window(recordedEvents), path);
    }

    private sealed class Window(List<string> told) : IDebuggerWindow
    {
        private object? path;

        public void Initialize(object[] args) => path = args[0];

        public void Shutdown() => told.Add($"shutdown {path}");

        public void OnEnter() { }

        public void OnLeave() { }

        public void OnUpdate(float elapsed, float realElapsed) => told.Add($"update {path}");

        public void OnDraw() { }
    }
}
