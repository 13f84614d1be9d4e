using CommonGameModule.Debugger;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ConsoleTests : IDisposable
{
    private const int Gold = 1001;

    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ADeveloperLooksEverywhereAndTakesGold()
    {
        GameStart.Begin();
        run.ComeHome();
        run.PressPanel("FPS");
        VisitTabs(DebuggerSystem.I!.DebuggerWindowRoot);

        var before = UserItemControl.I.GetItemNum(Gold);
        run.PressPanel("GM");
        run.TypeOnPanel($"{Gold} 500");
        run.PressPanel("按ID增加物品·ID·数量");
        Assert.Equal(before + 500, UserItemControl.I.GetItemNum(Gold));

        run.PressPanel("关闭");
        Assert.False(DebuggerSystem.I!.ShowFullWindow);
        Assert.Empty(run.Errors);
    }

    private void VisitTabs(IDebuggerWindowGroup group)
    {
        foreach (var name in group.GetDebuggerWindowNames())
        {
            run.PressPanel($"<b>{name}</b>");
            Assert.Same(group.GetDebuggerWindow(name), group.SelectedWindow);
            if (group.SelectedWindow is IDebuggerWindowGroup inner)
                VisitTabs(inner);
        }
    }
}
