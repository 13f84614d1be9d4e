using Proj_pavik;

namespace CommonMobaBattleSystem;

/// <summary>The one road by which the rows of all tables act on ships.</summary>
public static class BattleActionInterpreter
{
    /// <summary>Gives the ship a copy of a row that is a buff; any other acts at once if its condition holds.</summary>
    public static void InterpreterHighAction(IRunTimeShip? ship, HighAction? row)
    {
        if (row is null)
            return;
        var data = ship?.GetShipData();
        if (row.buffDurationType != BuffDurationType.NotBuff)
        {
            if (HighActionDictionary.GetNewParam(row.id) is { } copy)
                data?.AddBuff(copy);
        }
        else if (data?.BeginNested("high action", row.id) ?? true)
        {
            if (DetermineInterpreter.Interpreter(row.Determine, ship))
                InterpreterBaseActions(ship, row.BaseActions);
            data?.EndNested();
        }
    }

    public static void InterpreterBaseActions(IRunTimeShip? ship, BaseAction[] actions)
    {
        foreach (var action in actions)
            InterpreterBaseAction(ship, action);
    }

    /// <summary>Nothing happens for a name that nobody knows. A mistake in the action is one log line, and the battle goes on.</summary>
    public static void InterpreterBaseAction(IRunTimeShip? ship, BaseAction action)
    {
        try
        {
            switch (action.name.FirstOrDefault())
            {
                case 'B': Interpreter_BA.InterPreter(ship, action); break;
                case 'C': Interpreter_CA.InterPreter(ship, action); break;
                case 'E': Interpreter_EA.InterPreter(ship, action); break;
                case 'P': Interpreter_PA.InterPreter(ship, action); break;
                case 'S': Interpreter_SA.InterPreter(ship, action); break;
            }
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"the action {action.name}({string.Join(", ", action.values)}) on ship {ship?.GetShipID()}");
        }
    }
}
