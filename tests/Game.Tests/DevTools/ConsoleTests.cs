using CommonGameModule.Debugger;
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ConsoleTests : IDisposable
{
    private readonly GameRun run = GameRun.CreateWithContent();

    public void Dispose() => run.Dispose();

    [Fact]
    public void TheConsoleShowsAllTabsAddsGoldAndSavesTheLog()
    {
        GameStart.Begin();
        run.RunUntilHome();
        Log.Warning("fuel is low");
        run.PressPanelButton("FPS");
        run.TypeOnPanel("FUEL");
        run.PressPanelButton("fuel is low");
        Assert.Contains(ConsoleActions.ReadPanelTexts(), static text => text.Contains(nameof(TheConsoleShowsAllTabsAddsGoldAndSavesTheLog)));
        run.PressPanelButton("Save logs to device");
        Assert.Contains("Warning\nfuel is low\n", File.ReadAllText(Path.Combine(run.DataFolder, "logs.txt")));
        VisitTabs(DebuggerSystem.I!.DebuggerWindowRoot);

        var before = UserItemControl.I.GetItemNum(Gold);
        run.PressPanelButton("GM");
        run.TypeOnPanel($"{Gold} 500");
        run.PressPanelButton("按ID增加物品·ID·数量");
        Assert.Equal(before + 500, UserItemControl.I.GetItemNum(Gold));

        run.PressPanelButton("关闭");
        Assert.False(DebuggerSystem.I!.ShowFullWindow);
        Assert.Empty(run.Errors);
    }

    [Fact]
    public void TheConsoleSurvivesARestartAndListsTheNewGamesFunctions()
    {
        GameStart.Begin();
        run.RunUntilHome();
        var (console, functions) = (DebuggerSystem.I, ReadFunctions());
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        run.RunUntil(static () => !GameBoot.EnterGame);
        run.RunUntil(static () => GameBoot.EnterGame);
        run.RunUntilHome();
        Assert.Same(console, DebuggerSystem.I);
        Assert.Equal(functions, ReadFunctions());
        Assert.Single(run.LogLines, "场景里面有多个日志系统，删除后创建的一个");
        Assert.Empty(run.Errors);
    }

    private List<string> ReadFunctions()
    {
        run.PressPanelButton("FPS");
        run.PressPanelButton("GM");
        var functions = run.ReadPanelButtons();
        run.PressPanelButton("关闭");
        return functions;
    }

    private void VisitTabs(IDebuggerWindowGroup group)
    {
        foreach (var name in group.GetDebuggerWindowNames())
        {
            run.PressPanelButton($"<b>{name}</b>");
            Assert.Same(group.GetDebuggerWindow(name), group.SelectedWindow);
            if (group.SelectedWindow is IDebuggerWindowGroup inner)
                VisitTabs(inner);
        }
    }
}
