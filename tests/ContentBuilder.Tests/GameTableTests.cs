/*
 * Runs the content builder on JavaScript tables and checks which mistakes it prints. The scripts
 * come from GameTableScripts, which reads them from this assembly's resources; each test writes
 * the ones it needs into a temporary content folder, adds rows or chapters of its own, calls Build
 * and then compares the result or PrintedLines. The first test keeps a real table's script and
 * swaps only its rows, while the other two write a small EnemyTeam table that calls the functions
 * of shared.js.
 */
namespace Pavik.ContentBuilder.Tests;

/// <summary>Builds the game's own table scripts with rows that the tests make up.</summary>
public sealed class GameTableTests : IDisposable
{
    /// <summary>
    /// Each case of a theory gets its own instance and so its own folder; otherwise tables left by
    /// one case would be built again in the next.
    /// </summary>
    private readonly TemporaryContentFolder content = new();

    public void Dispose() => content.Dispose();

    /// <summary>
    /// Each case names a table, its rows as JavaScript, and the expected errors as "row id, column"
    /// in the order in which they are printed; with none given, the rows must pass. For example,
    /// LoginReward gives the ids 1 to 14 the series Math.ceil(id / 7), which makes two full series
    /// of seven. With the ids 1 to 8, row 8 is alone in series 2, so "8, seriesId" is reported. In
    /// FortuneWheelTop, two values in NeedCount go with four in Rewards, so row 2, which has only
    /// two, is wrong.
    /// </summary>
    [Theory]
    [InlineData("Achievement",
        "{ id: 1001, MainID: 1, level: 1, nextLvId: 1002 }, { id: 1002, MainID: 1, level: 2, nextLvId: -1 }, { id: 3001, MainID: 3, level: 1, nextLvId: -1 }")]
    [InlineData("Achievement",
        "{ id: 1001, MainID: 1, level: 1, nextLvId: 1002 }, { id: 2001, MainID: 2, level: 1, nextLvId: -1 }, { id: 1002, MainID: 1, level: 2, nextLvId: -1 }",
        "1002, MainID", "1002, level")]
    [InlineData("Achievement", "{ id: 1002, MainID: 1, level: 1, nextLvId: 1003 }", "1002, id", "1002, nextLvId")]
    [InlineData("ActivityMasterConfig",
        "{ id: 1, ActType: 100, ActParam: '1;2;Glow;Title;1-2;3' }, { id: 2, ActType: 101, ActParam: '101-102;5-6;1-2-3;1-2;7' }, "
        + "{ id: 3, ActType: 102, ActParam: '7' }")]
    [InlineData("ActivityMasterConfig",
        "{ id: 1, ActType: 100, ActParam: '1;2;Glow;1-2;3' }, { id: 2, ActType: 101, ActParam: '101;;1;1;7' }, { id: 3, ActType: 102 }",
        "1, ActParam", "2, ActParam", "3, ActParam")]
    [InlineData("ActivityMasterConfig",
        "{ id: 1, ActType: 102, ActParam: '7', ActTime: { Key: 73, values: ['1', '6'] } }, "
        + "{ id: 2, ActType: 102, ActParam: '7', ActTime: { Key: 62, values: ['1005'] } }",
        "1, ActTime")]
    [InlineData("ActivityLevel", "{ id: 1 }, { id: 2, boxKey: 1 }, { id: 3, boxKey: 2 }, { id: 4, boxKey: 3 }, { id: 5, boxKey: 3, LimitLevel: 1005 }")]
    [InlineData("ActivityLevel", "{ id: 1 }, { id: 2, boxKey: 1 }, { id: 3, boxKey: 3 }", "1, LimitLevel")]
    [InlineData("ActPiecePay",
        "{ id: 1 }, { id: 2, PurchaseType: 2, PurchaseParam: [1002, 5] }, { id: 3, PurchaseType: 2, PurchaseParam: [1002] }, { id: 4, PurchaseType: 3 }",
        "3, PurchaseParam", "4, PurchaseParam")]
    [InlineData("BoxRule", "{ id: 1, NormalReward: '1001-5-10;1002-3', RareReward: '1001', UltraReward: '1001-1-2-3' }", "1, RareReward", "1, UltraReward")]
    [InlineData("CallOfShipActPack",
        "{ id: 1, Type: [0] }, { id: 2, Type: [1, 1002, 200] }, { id: 3, Type: [2, 8] }, { id: 4, Type: [1, 1002] }, { id: 5, Type: [3] }",
        "4, Type", "5, Type")]
    [InlineData("OnlineReward",
        "{ id: 1, LimitMission: 1001, activity: 600 }, { id: 2, LimitMission: 1001, boxKey: 1, activity: 600 }, { id: 3, boxKey: 1, activity: 900 }",
        "2, activity", "3, LimitMission")]
    [InlineData("TimerReset", "{ id: 1 }, { id: 2, TimerCount: { TimerHour: 5 } }, { id: 3, TimerCount: { TimerHour: 24 } }, { id: 4, Type: 1 }",
        "3, TimerCount", "4, CompareKey")]
    [InlineData("DailyGoods",
        "{ id: 1, sTRItemID: 1001, purchaseType: 1002 }, { id: 2, sTRItemID: 1001, purchaseType: 1003, belongTo: 1, goodsType: 1 }, "
        + "{ id: 3, sTRItemID: 1001, purchaseType: 1004, belongTo: 1 }",
        "3, purchaseType", "3, goodsType")]
    [InlineData("DailyPack",
        "{ id: 1, packType: 2, NumKey: 1 }, { id: 2, packType: 1, NumKey: 2 }, { id: 3, packType: 2, NumKey: 1, MissionId: 1005 }, "
        + "{ id: 4, packType: 2, NumKey: 1, MissionId: 1002 }, { id: 5, NumKey: 2 }",
        "2, NumKey", "4, MissionId", "5, NumKey")]
    [InlineData("DailyQuest", "{ id: 1, key: 'A', JumpId: 6 }, { id: 2, key: 'A', JumpId: 6 }, { id: 3, JumpId: 6 }, { id: 4, key: 'B' }",
        "2, key", "3, key", "4, JumpId")]
    [InlineData("Fortunewheel", "{ id: 1, RId: 1001, RWeight: 1 }, { id: 2, RId: 1001 }, { id: 3, RId: 1001, RollGroup: 1 }", "3, RWeight")]
    [InlineData("FortuneWheelTop", "{ id: 1, NeedCount: [5, 10], Rewards: [1001, 5, 1002, 1] }, { id: 2, NeedCount: [5, 10], Rewards: [1001, 5] }, { id: 3 }",
        "2, Rewards", "3, NeedCount")]
    [InlineData("GuideConfig",
        "{ id: 1, nextID: 2, mousePath: 'UI', MouseSize: [9], MouseOffset: [0, 0] }, { id: 2 }, { id: 3, nextID: 4 }, { id: 4, nextID: 3 }, "
        + "{ id: 5, mousePath: 'UI' }",
        "3, nextID", "4, nextID", "5, MouseSize", "5, MouseOffset")]
    [InlineData("LoginReward", "...range(1, 14).map(id => ({ id, seriesId: Math.ceil(id / 7), rewards: [1001, 1] }))")]
    [InlineData("LoginReward", "...range(1, 8).map(id => ({ id, seriesId: Math.ceil(id / 7), rewards: [1001, 1] }))", "8, seriesId")]
    [InlineData("LTConditionReward",
        "{ id: 1, groupID: 1, ExtraInfo: [50001, 300001], MValues: [-1, 3005] }, { id: 2, groupID: 1, ExtraInfo: [50001], MValues: [1] }",
        "2, ExtraInfo", "2, MValues")]
    public void EachTableReportsTheRowsThatBreakItsDemands(string table, string rows, params string[] wrong)
    {
        // Keeps what stands before the export, which includes the table's demands, and drops the
        // game's own rows. This relies on "export default" starting a line.
        var script = GameTableScripts.Read($"l_config1/{table}.table.js").Split("\nexport default")[0];
        // The shared scripts go to bundles/data, one folder above the table, and the made-up rows
        // become the table's new export, each on a line of its own.
        content.AddFile("bundles/data/shared.js", GameTableScripts.Read("shared.js"))
            .AddFile("bundles/data/demands.shared.js", GameTableScripts.Read("demands.shared.js"))
            .AddFile($"bundles/data/l_config1/{table}.table.js", $"{script}\nexport default [\n{rows.Replace("}, {", "},\n{")}];");
        // The returned value isn't checked, because many cases are meant to have errors; the
        // printed lines decide.
        content.Build();
        // The rows name missions and items that this test's content doesn't have, so the errors about those are ignored.
        var errors = content.PrintedLines.Where(static line => !line.Contains("there is no"));
        // Takes the third part between ": " and cuts off "row ", so "row 1002, MainID" becomes
        // "1002, MainID". Any other printed line would be compared too, or would throw if it had
        // fewer parts, so a change to the message format has to be matched here.
        Assert.Equal(wrong, errors.Select(static line => line.Split(": ")[2]["row ".Length..]));
    }

    [Fact]
    public void EveryChapterCanDefineItsOwnFlightPlans()
    {
        // Six chapters, given out of order, each add two enemies and ten plans under names that
        // contain the chapter's id, such as mote3 with 3001 and plan3_1. The export then makes a
        // row for every pair of enemy and plan, so the ids from team must fit them all. The raw
        // string isn't interpolated by C#, so ${id} reaches the script as it stands.
        content.AddFile("bundles/data/shared.js", GameTableScripts.Read("shared.js")).AddFile("bundles/data/l_config1/EnemyTeam.table.js", """
            [3, 1, 2, 6, 5, 4].forEach(id => chapter({
              id,
              enemies: { [`mote${id}`]: 1000 * id + 1, [`kite${id}`]: 1000 * id + 2 },
              plans: Object.fromEntries(range(1, 10).map(i => [`plan${id}_${i}`, {}])),
            }));
            export default enemies().flatMap(who => Object.keys(planIds).map(how => ({ id: team(who, how) })));
            """);
        // The printed lines serve as the failure message, since the bare result wouldn't tell what
        // went wrong.
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));
    }

    /// <summary>
    /// The first case defines 'line' only once, so the clash is with a plan that shared.js already
    /// has. In the second, range(1, 11) includes both ends and gives 11 missions, one over the
    /// limit of 10.
    /// </summary>
    [Theory]
    [InlineData("plans: { line: {} }", "there is another plan 'line'")]
    [InlineData("name: 'reef', missions: range(1, 11)", "'reef' has more than 10 missions")]
    public void AnInvalidChapterIsReportedWithTheReason(string more, string mistake)
    {
        // The table exports no rows, so the error can come only from the call of chapter. The
        // doubled braces are literal braces in the interpolated string.
        content.AddFile("bundles/data/shared.js", GameTableScripts.Read("shared.js"))
            .AddFile("bundles/data/l_config1/EnemyTeam.table.js", $"chapter({{ id: 1, {more} }});\nexport default [];");
        Assert.False(content.Build());
        // The reason must be in the first printed line, not somewhere after other messages.
        Assert.Contains(mistake, content.PrintedLines[0]);
    }
}
