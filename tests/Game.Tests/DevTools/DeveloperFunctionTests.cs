/*
 * Presses the buttons of the developers' panel in a running game and checks what each function
 * reports. The constructor brings the game home and opens the panel, "FPS" before "GM". Each press
 * goes through PressFunction, which clears the errors first and turns a logged failure into its
 * bare message, so an empty string means success. One test covers the functions at home, the other
 * those that need a battle.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class DeveloperFunctionTests : IDisposable
{
    private const string FailurePrefix = "The developers' function";
    private const string NoBattleMessage = "There is no ship in battle.";
    private const string InvalidInput = "x";

    // What to type for functions that need a certain text; for all others a number will do.
    private static readonly Dictionary<string, string> InputTexts = new()
    {
        ["解锁指定关卡·ID"] = "1001", ["锁定指定关卡"] = "1002", ["设置当前无尽关卡"] = "200001", ["添加敌人组"] = "90112", ["重置单个新手引导"] = "16",
        ["按ID增加物品·ID·数量"] = "1001 5", ["增加限时礼包"] = "0", ["清空限时礼包"] = "0",
    };

    private static readonly string[] BattleFunctions = ["升级", "增加无敌护盾", "增加大招", "增加环形护盾", "攻击力翻倍"];

    /// <summary>
    /// Must stay below InputTexts, whose keys it copies, because static fields are initialised in
    /// textual order.
    /// </summary>
    private static readonly string[] FunctionsWithCheckedInput =
    [
        .. InputTexts.Keys, "进入试玩模式", "设置服务器天数偏移", "设置服务器小时偏移", "增加燃油", "增加荣誉币", "设置Boss挑战次数", "设置资源挑战次数", "增加所有物品·ID",
        "完成今日所有任务", "添加幸运转盘次数", "设置Pvp分数", "设置pvp次数", "设置奖励次数",
    ];

    // The functions that are called last, because they leave or hide the list of functions.
    private static readonly string[] FunctionsThatCloseTheList = ["进入试玩模式，输入试玩的飞机id,关卡id", "隐藏DebugSystem"];

    private readonly GameRun game = GameRun.CreateWithContent();

    public DeveloperFunctionTests()
    {
        GameStart.Begin();
        game.RunUntilHome();
        game.PressPanelButton("FPS");
        game.PressPanelButton("GM");
        // This id comes from the game's own table, so it can be read only after the start above.
        // The dictionary is static and is overwritten for each test.
        InputTexts["增加限时礼包"] = InputTexts["清空限时礼包"] = $"{LTConditionRewardDictionary.GetParamList()[0].id}";
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void DeveloperFunctionsWorkAtHomeAndReportInvalidInput()
    {
        var names = game.ReadPanelButtonTexts().Where(static name => !name.StartsWith('<')).Except(FunctionsThatCloseTheList).ToList();
        // Without this check an empty list of names would let the loop below pass.
        Assert.InRange(names.Count, 50, 100);
        foreach (var name in names)
        {
            var message = BattleFunctions.Contains(name) ? NoBattleMessage : "";
            // The name stands on both sides only so that a failed comparison tells which function
            // it was.
            Assert.Equal($"{name}: {message}", $"{name}: {PressFunction(name, InputTexts.GetValueOrDefault(name, "1"))}");
        }

        foreach (var name in FunctionsWithCheckedInput)
            Assert.NotEqual($"{name}: ", $"{name}: {PressFunction(name, InvalidInput)}");
        PressFunction(FunctionsThatCloseTheList[1], "1");
        Assert.Empty(Runtime.Current.GuiSystem.VisibleNodes);
    }

    [Fact]
    public void DeveloperFunctionsForBattlesStrengthenTheShip()
    {
        Assert.Equal("", PressFunction(FunctionsThatCloseTheList[0], "50102, 1001"));
        // The ship's values exist only in a battle, so they are read after it has started.
        game.RunUntil(static () => GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle));
        var (level, skills, attack) = (StageDataManager.GetPlayerLevel(), StageConstData.BigSkill, StageDataManager.RuntimePlayer!.ATK.GetValueMax());
        Assert.All(BattleFunctions, name => Assert.Equal("", PressFunction(name, "1")));
        Assert.Equal(
            (level + 1, skills + 1, 2 * attack),
            (StageDataManager.GetPlayerLevel(), StageConstData.BigSkill, StageDataManager.RuntimePlayer!.ATK.GetValueMax()));
        PressFunction("加快运行速度", "1");
        Assert.Equal(5, Time.Scale);
        // Clearing the stage comes last, because it ends the battle that the other functions need.
        PressFunction("通关关卡", "1");
        Assert.True(GlobalConstData.PassBattleStatus(BattleEnum.GameClear));
    }

    /// <returns>Why the function failed, from its one line in the log; empty if it worked.</returns>
    private string PressFunction(string name, string text)
    {
        game.TypeOnPanel(text);
        game.Errors.Clear();
        game.PressPanelButton(name);
        game.RunFrames(5);
        // Some functions log their answer as an error, too.
        Assert.InRange(game.Errors.Count, 0, 1);
        // Keeps what follows the last "Exception: ". If that text is missing, LastIndexOf gives -1
        // and the cut falls at 10, inside the prefix of 24 characters, so a failure still never
        // reads as success.
        return game.Errors is [var line] && line.StartsWith(FailurePrefix)
            ? line[(line.LastIndexOf("Exception: ", StringComparison.Ordinal) + "Exception: ".Length)..]
            : "";
    }
}
