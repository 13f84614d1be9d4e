/*
 * Checks that listeners are called in order, focus before the update of the same frame, and only
 * while they are registered.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ProgramStateTests : IDisposable
{
    private readonly GameRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ListenersHearOfFramesAndFocus()
    {
        var heard = new List<object>();
        var manager = EngineAgencyManager.Instance;
        // Registered twice, the listener is still called once: a single false is expected below.
        manager.AddEvent(UME.OnFocus, RecordFlag);
        manager.AddEvent(UME.OnFocus, RecordFlag);
        manager.AddEvent(UME.Update, RecordFrame);
        run.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: false));
        manager.RemoveEvent(UME.Update, RecordFrame);
        run.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: true));
        manager.RemoveEvent(UME.OnFocus, RecordFlag);
        // Removing a listener that was never added must be harmless.
        manager.RemoveEvent(UME.OnPause, RecordFlag);
        run.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: false));
        Assert.Equal([false, "frame", true], heard);

        void RecordFlag(bool flag) => heard.Add(flag);
        void RecordFrame() => heard.Add("frame");
    }
}
