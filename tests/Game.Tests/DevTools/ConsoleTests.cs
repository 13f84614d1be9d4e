using CommonGameModule.Debugger;
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ConsoleTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheConsoleShowsAllTabsAddsGoldAndSavesTheLog()
    {
        GameStart.Begin();
        run.ComeHome();
        Log.Warning("fuel is low");
        run.PressPanel("FPS");
        run.TypeOnPanel("FUEL");
        run.PressPanel("fuel is low");
        Assert.Contains(ConsoleHands.ReadPanel(), static text => text.Contains(nameof(TheConsoleShowsAllTabsAddsGoldAndSavesTheLog)));
        run.PressPanel("Save logs to device");
        Assert.Contains("Warning\nfuel is low\n", File.ReadAllText(Path.Combine(run.DataFolder, "logs.txt")));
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

    [Fact]
    public void TheConsoleSurvivesARestartAndListsTheNewGamesFunctions()
    {
        GameStart.Begin();
        run.ComeHome();
        var (console, functions) = (DebuggerSystem.I, ReadFunctions());
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        run.FrameUntil(static () => !GameBoot.EnterGame);
        run.FrameUntil(static () => GameBoot.EnterGame);
        run.ComeHome();
        Assert.Same(console, DebuggerSystem.I);
        Assert.Equal(functions, ReadFunctions());
        Assert.Single(run.Logged, "场景里面有多个日志系统，删除后创建的一个");
        Assert.Empty(run.Errors);
    }

    private List<string> ReadFunctions()
    {
        run.PressPanel("FPS");
        run.PressPanel("GM");
        var functions = run.ReadPanelButtons();
        run.PressPanel("关闭");
        return functions;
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
