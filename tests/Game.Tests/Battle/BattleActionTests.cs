/*
 * Checks the interpreters for the texts in game tables: formulas, conditions and actions. Each
 * test sets up static stage data or table rows, passes a text or a condition to an interpreter
 * together with the player's ship, and compares the result. Bad input must never throw. It gives a
 * neutral result and is reported in game.Errors, which the tests read as well.
 */
using CommonMobaBattleSystem;
using Proj_pavik;
using static Pavik.Game.Tests.TestRows;

namespace Pavik.Game.Tests;

public sealed class BattleActionTests : IDisposable
{
    /// <summary>
    /// Fields are initialised in this order, so the game is running before the ship is made.
    /// </summary>
    private readonly GameRun game = new();
    private readonly RunTimeShip_P ship = PlayerShipFactory.Create();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Square brackets hold arithmetic and angle brackets a value to look up. Halves round away
    /// from zero: 10/4 gives 3 and -12.5 gives -13. The ship has lost 100 of 1000 points, hence 90
    /// percent. An unknown CA name counts as 0 and is reported.
    /// </summary>
    [Theory]
    [InlineData("[<CA_GetHPMax>*2]", 2000)]
    [InlineData("<CA_GetHPPer>", 90)]
    [InlineData("[10/4]", 3)]
    [InlineData("12.5", 13)]
    [InlineData("-12.5", -13)]
    [InlineData("", 0)]
    [InlineData("[<PA_IN-1001>+<PA_IN-1001>]", 14)]
    [InlineData("<DA_GetStageData-Boxes>", 3)]
    [InlineData("<CA_GetCritPer>", 25)]
    [InlineData("<EEA_H>", 0)]
    [InlineData("<CA_Nothing>", 0, "动态值参数错误:CA_Nothing")]
    public void FormulasInTableTextsAreEvaluated(string text, int expected, string? error = null)
    {
        AddRows(STRItemDictionary.Instance, """{"id":1001,"Type":2}""");
        1001.GiveToPlayer(7);
        StageConstData.SetStageData("Boxes", 3);
        ship.CritPer.AddBaseUp(255);
        ship.LoseHP(100);
        Assert.Equal(expected, AttributeInterPreter.ConvorStringToInt(text, ship));
        Assert.Equal(error is null ? [] : [error], game.Errors);
    }

    /// <summary>
    /// Greater also holds for equal values, Less does not, and Between includes both ends. The
    /// probabilities use 0 and 100 of 100, so that chance plays no part.
    /// </summary>
    [Theory]
    [InlineData(DetermineKey.Greater, true, "5", "5")]
    [InlineData(DetermineKey.Less, false, "5", "5")]
    [InlineData(DetermineKey.Less, true, "<CA_GetHPPer>", "101")]
    [InlineData(DetermineKey.Between, true, "5", "5", "5")]
    [InlineData(DetermineKey.Probability, true, "100", "100")]
    [InlineData(DetermineKey.Probability, false, "0", "100")]
    [InlineData(DetermineKey.RiskLevel, false, "9")]
    [InlineData(DetermineKey.NotHasBuff, true, "1")]
    [InlineData(DetermineKey.ShipUnFight, false, "2")]
    [InlineData(DetermineKey.Act_TimeCheck2, true, "2000-01-01 00:00:00", "2999-01-01 00:00:00")]
    [InlineData(DetermineKey.Act_TimeCheck4, true, "1", "32")]
    [InlineData((DetermineKey)40, true)]
    public void ConditionsAreEvaluatedAloneAndInLists(DetermineKey key, bool holds, params string[] values)
    {
        StageConstData.AllShipIDs = [101, 0, 102];
        // Less needs two values, so the second condition is invalid: it counts as false and is
        // reported.
        Determine condition = new() { Key = key, values = values }, wrong = new() { Key = DetermineKey.Less, values = ["5"] };
        Assert.Equal(holds, DetermineInterpreter.Interpreter(condition, ship));
        Assert.Empty(game.Errors);
        // The invalid condition comes first, to show that it does not stop the search for one that
        // holds.
        Assert.Equal(holds, DetermineInterpreter.Interpreter([wrong, condition], all: false, ship));
        Assert.False(DetermineInterpreter.Interpreter([condition, wrong], all: true, ship));
        Assert.StartsWith("判定配置错误:", game.Errors[0]);
    }

    [Fact]
    public void ActionsForThePlayersSideNeedNoShip()
    {
        StageConstData.Life = -2;
        StageConstData.SwitchShipCD = 5;
        foreach (var (name, values) in ((string, string[])[])
            [
                ("BA_AddLife", []), ("BA_AddShield", []), ("BA_AddShield", []), ("BA_AddShield", []), ("BA_MulADFactor", ["1500"]),
                ("PA_DecSwitchCD", ["3000"]), ("SA_AddData", ["Boxes", "4"]), ("XX_Nothing", []), ("", [])
            ])
            BattleActionInterpreter.InterpreterBaseAction(null, new BaseAction(name, values));
        // One BA_AddLife lifts Life from -2 to 0, not to -1, and three shields end at two. Table
        // values are in thousandths: 1500 is a factor of 1.5, and 3000 takes 3 from the 5 seconds.
        // Unknown and empty names are skipped without an error.
        Assert.Equal(
            (0, 2, 1.5f, 2f, 4),
            (StageConstData.Life, StageConstData.ShieldSkill, StageConstData.watchADFactor, StageConstData.SwitchShipCD, StageConstData.GetStageData("Boxes")));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void AnInvalidActionDoesNotStopTheOthers()
    {
        BattleActionInterpreter.InterpreterBaseActions(
            ship,
            [new("BA_AddHP", "much"), new("BA_Damage", "0,5"), new("SA_Freeze", "1"), new("CA_ATK"), new("BA_FixedDamage", "100"), new("CA_DodgeBase", "5")]);
        // The first four actions fail: two values are not numbers, as a decimal comma is not
        // accepted, and the other two are also rejected. The last two still work: 1000 - 100
        // leaves 900, and a dodge of 5 is stored as 50.
        Assert.Equal(4, game.Errors.Count);
        Assert.Equal((900, 50), (ship.GetHP(), ship.DodgePer.GetValueMax()));
        ship.OnKillSelf();
        // A dead ship takes no more actions, so the value stays at 50.
        BattleActionInterpreter.InterpreterBaseAction(ship, new BaseAction("CA_DodgeBase", "5"));
        Assert.Equal(50, ship.DodgePer.GetValueMax());
    }

    [Fact]
    public void AnActionCanGrantABuffWithADifferentDuration()
    {
        AddRows(HighActionDictionary.Instance, """{"id":1,"buffDurationType":2,"Duration":3}""");
        BattleActionInterpreter.InterpreterBaseAction(ship, new BaseAction("BA_AddBuff", "1", "8"));
        // The duration of 8 belongs to this ship's buff alone. The table row is shared by all
        // users of the buff and must keep its 3.
        Assert.Equal((8, 3), (ship.FixTimeBuffDic[1].Duration, HighActionDictionary.GetParam(1)!.Duration));
    }
}
