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
        manager.AddEvent(UME.OnFocus, Hear);
        manager.AddEvent(UME.OnFocus, Hear);
        manager.AddEvent(UME.Update, Count);
        run.Frame(1, new InputEvent(InputKind.Focus, IsOn: false));
        manager.RemoveEvent(UME.Update, Count);
        run.Frame(1, new InputEvent(InputKind.Focus, IsOn: true));
        manager.RemoveEvent(UME.OnFocus, Hear);
        manager.RemoveEvent(UME.OnPause, Hear);
        run.Frame(1, new InputEvent(InputKind.Focus, IsOn: false));
        Assert.Equal([false, "frame", true], heard);

        void Hear(bool flag) => heard.Add(flag);
        void Count() => heard.Add("frame");
    }
}
