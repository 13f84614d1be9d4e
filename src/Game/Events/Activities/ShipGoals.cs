namespace Proj_pavik;

/// <summary>How far the player is with goals for his ships, each of which pays once. Their states are kept as play data, under a key for each.</summary>
public static class ShipGoals
{
    public const int Open = 0;
    public const int Reached = 1;
    public const int Claimed = 3;

    private static PlayDataControl Progress => PlayDataControl.I;

    /// <summary>Whether the ship is that far; a goal that was open counts as reached from then on.</summary>
    public static bool Check(ShipGoal? goal, string key)
    {
        if (goal is not { Count: [var ship, var target, ..] } || !PlayerShipControl.I.CheckShipMission(ship, goal.Type, target))
            return false;
        if (Progress.GetData(key) == Open)
            Progress.SetData(key, Reached);
        return true;
    }

    /// <summary>As <see cref="Check"/>; a goal that the ship hasn't reached is open, whatever the save says.</summary>
    public static void Renew(ShipGoal? goal, string key)
    {
        if (!Check(goal, key) && Progress.GetData(key) != Open)
            Progress.SetData(key, Open);
    }

    public static bool TryClaim(ShipGoal goal, string key)
    {
        if (!TryMark(goal, key))
            return false;
        TempDataManager.Instance.Give(goal.Rewards, ItemWayInfo.Default);
        return true;
    }

    /// <summary>Marks a goal as claimed, if it is reached and was not. Whoever calls gives what it pays.</summary>
    public static bool TryMark(ShipGoal goal, string key)
    {
        if (!Check(goal, key) || Progress.GetData(key) != Reached)
            return false;
        Progress.SetData(key, Claimed);
        RedDotCtr.I.NotifyAll(RedDotType.Event);
        return true;
    }

    /// <summary>Leads to where the goal is reached; in the hangar, to its ship.</summary>
    /// <param name="screen">A <see cref="UIEnum"/>.</param>
    /// <param name="args">What any other screen wants to know.</param>
    public static void GoTo(ShipGoal goal, int screen, params object?[] args)
        => MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, [(UIEnum)screen, .. (UIEnum)screen == UIEnum.ShipCustomUI ? [goal.Count.FirstOrDefault()] : args]);

    /// <summary>Puts what can be claimed first, and what was claimed last.</summary>
    /// <returns>The same list.</returns>
    public static List<int> Sort(List<int> ids, Func<int, int> stateOf)
    {
        int[] sorted = [.. ids.OrderBy(id => Math.Abs(stateOf(id) - Reached))];
        ids.Clear();
        ids.AddRange(sorted);
        return ids;
    }
}
