using Proj_pavik;

namespace CommonMobaBattleSystem;

/// <summary>The one road by which the rows of all tables act on ships.</summary>
public static class BattleActionInterpreter
{
    /// <summary>Gives the ship a copy of a row that is a buff; any other acts at once if its condition holds.</summary>
    public static void InterpreterHighAction(IRunTimeShip? ship, HighAction? row) { }

    public static void InterpreterBaseActions(IRunTimeShip? ship, BaseAction[] actions) { }

    public static void InterpreterBaseAction(IRunTimeShip? ship, BaseAction action) { }
}
