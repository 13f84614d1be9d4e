/*
 * Operates the developer console in the running game as a user would, by pressing buttons and
 * typing on the panel. Both tests start the game and wait for the home screen before they touch
 * the console. Pressing "FPS" opens the full window and "关闭" closes it again, so each sequence
 * must begin and end that way. VisitTabs and ReadFunctionNames hold the steps that walk through
 * the tabs and list the functions.
 */
using CommonGameModule.Debugger;
using Proj_pavik;
using static Proj_pavik.Currency;

namespace Pavik.Game.Tests;

public sealed class ConsoleTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheConsoleShowsAllTabsAddsGoldAndSavesTheLog()
    {
        GameStart.Begin();
        game.RunUntilHome();
        Log.Warning("fuel is low");
        game.PressPanelButton("FPS");
        // Typed in capitals on purpose: the line "fuel is low" must still be there to be pressed.
        game.TypeOnPanel("FUEL");
        game.PressPanelButton("fuel is low");
        // The details of a log line include its call stack, which must name this method as the
        // caller of Log.Warning.
        Assert.Contains(ConsoleActions.ReadPanelTexts(), static text => text.Contains(nameof(TheConsoleShowsAllTabsAddsGoldAndSavesTheLog)));
        game.PressPanelButton("Save logs to device");
        Assert.Contains("Warning\nfuel is low\n", File.ReadAllText(Path.Combine(game.DataFolder, "logs.txt")));
        VisitTabs(DebuggerSystem.I!.DebuggerWindowRoot);

        // The gold is compared with the amount held before, since the game may already have given
        // some.
        var before = UserItemControl.I.GetItemNum(Gold);
        game.PressPanelButton("GM");
        // The button reads its input as an ID and an amount, separated by a space.
        game.TypeOnPanel($"{Gold} 500");
        game.PressPanelButton("按ID增加物品·ID·数量");
        Assert.Equal(before + 500, UserItemControl.I.GetItemNum(Gold));

        game.PressPanelButton("关闭");
        Assert.False(DebuggerSystem.I!.ShowFullWindow);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void TheConsoleSurvivesARestartAndListsTheNewGamesFunctions()
    {
        GameStart.Begin();
        game.RunUntilHome();
        var (console, functions) = (DebuggerSystem.I, ReadFunctionNames());
        FerroxEntry.StartGame(AppSetting.MineGameName, "");
        // The flag is still set from the first game, so waiting for true alone would end before
        // the restart had begun.
        game.RunUntil(static () => !GameBoot.EnterGame);
        game.RunUntil(static () => GameBoot.EnterGame);
        game.RunUntilHome();
        Assert.Same(console, DebuggerSystem.I);
        Assert.Equal(functions, ReadFunctionNames());
        // The restart creates a second console, which must remove itself once and leave the first
        // in place.
        Assert.Single(game.LogLines, "场景里面有多个日志系统，删除后创建的一个");
        Assert.Empty(game.Errors);
    }

    /// <summary>
    /// Opens the window first and closes it last, so that it can be called again in the next game.
    /// </summary>
    private List<string> ReadFunctionNames()
    {
        game.PressPanelButton("FPS");
        game.PressPanelButton("GM");
        var functions = game.ReadPanelButtonTexts();
        game.PressPanelButton("关闭");
        return functions;
    }

    /// <summary>
    /// Tabs may be groups with tabs of their own, which are visited in turn. Each press must select
    /// the very window that the group returns for that name.
    /// </summary>
    private void VisitTabs(IDebuggerWindowGroup group)
    {
        foreach (var name in group.GetDebuggerWindowNames())
        {
            game.PressPanelButton($"<b>{name}</b>");
            Assert.Same(group.GetDebuggerWindow(name), group.SelectedWindow);
            if (group.SelectedWindow is IDebuggerWindowGroup inner)
                VisitTabs(inner);
        }
    }
}
