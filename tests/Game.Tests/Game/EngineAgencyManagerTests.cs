/*
 * Checks that EngineAgencyManager passes frames and focus changes to its listeners until they are
 * removed.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class EngineAgencyManagerTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ListenersHearOfFramesAndFocus()
    {
        var heard = new List<object>();
        var manager = EngineAgencyManager.Instance;
        manager.AddEvent(UME.OnFocus, RecordFlag);
        // Adding the same listener twice must not double its calls: each focus change is heard
        // once.
        manager.AddEvent(UME.OnFocus, RecordFlag);
        manager.AddEvent(UME.Update, RecordFrame);
        game.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: false));
        manager.RemoveEvent(UME.Update, RecordFrame);
        game.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: true));
        manager.RemoveEvent(UME.OnFocus, RecordFlag);
        // Was never added for OnPause, so this removal must do nothing. The last frame is then
        // silent.
        manager.RemoveEvent(UME.OnPause, RecordFlag);
        game.RunFrames(1, new InputEvent(InputKind.Focus, IsOn: false));
        Assert.Equal([false, "frame", true], heard);

        void RecordFlag(bool flag) => heard.Add(flag);
        void RecordFrame() => heard.Add("frame");
    }
}
