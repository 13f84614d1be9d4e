using CommonGameModule.Debugger;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class ConsoleTests : IDisposable
{
    private const int Gold = 1001;

    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ADeveloperLooksEverywhereTakesGoldAndSavesAWarning()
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

        Log.Warning("The harbour is closed");
        run.PressPanel("游戏日志");
        run.TypeOnPanel("harbour");
        run.PressPanel("The harbour is closed");
        run.PressPanel("Save logs");
        Assert.Contains("Warning\nThe harbour is closed\nPavik.Game.Tests.", File.ReadAllText(Path.Combine(run.DataFolder, "logs.txt")));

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
