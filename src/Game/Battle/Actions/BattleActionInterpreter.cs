using Proj_pavik;

namespace CommonMobaBattleSystem;

/// <summary>Runs the actions that table rows name. All tables act on ships through this class.</summary>
public static class BattleActionInterpreter
{
    /// <summary>Runs a <see cref="HighAction"/> on a ship. If it is a buff, the ship gets a copy; any other row acts at once, if its condition holds.</summary>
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
        else if (data?.TryBeginNestedActions("high action", row.id) ?? true)
        {
            if (DetermineInterpreter.Interpreter(row.Determine, ship))
                InterpreterBaseActions(ship, row.BaseActions);
            data?.EndNestedActions();
        }
    }

    public static void InterpreterBaseActions(IRunTimeShip? ship, BaseAction[] actions)
    {
        foreach (var action in actions)
            InterpreterBaseAction(ship, action);
    }

    /// <summary>Runs one battle action. An unknown name does nothing. A mistake in the action is written to the log, and the battle goes on.</summary>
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
            Log.Exception(failure, $"The action {action.name}({string.Join(", ", action.values)}) on ship {ship?.GetShipID()} failed");
        }
    }
}
