namespace Proj_pavik;

/// <summary>Checks goals for the player's ships, such as a certain level. Each goal gives its reward once; the play data contain its state.</summary>
public static class ShipGoals
{
    public const int UnreachedState = 0;
    public const int ReachedState = 1;
    public const int ClaimedState = 3;

    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    /// <summary>Returns whether the ship has reached the goal. If so, an open goal is marked as reached.</summary>
    public static bool CheckAndMarkReached(ShipGoal? goal, string key)
    {
        if (goal is not { Count: [var ship, var target, ..] } || !PlayerShipControl.I.CheckShipMission(ship, goal.Type, target))
            return false;
        if (PlayDataControl.GetData(key) == UnreachedState)
            PlayDataControl.SetData(key, ReachedState);
        return true;
    }

    /// <summary>Updates the saved state of a goal: marks the goal as reached if the ship has reached it, and otherwise opens it again.</summary>
    public static void UpdateState(ShipGoal? goal, string key)
    {
        if (!CheckAndMarkReached(goal, key) && PlayDataControl.GetData(key) != UnreachedState)
            PlayDataControl.SetData(key, UnreachedState);
    }

    public static bool TryClaim(ShipGoal goal, string key)
    {
        if (!TryMarkClaimed(goal, key))
            return false;
        TempDataManager.Instance.ShowAndGive(goal.Rewards, ItemWayInfo.Default);
        return true;
    }

    /// <summary>Marks the reward of a goal as taken, if the goal is reached and it isn't taken yet. The caller has to give the reward.</summary>
    public static bool TryMarkClaimed(ShipGoal goal, string key)
    {
        if (!CheckAndMarkReached(goal, key) || PlayDataControl.GetData(key) != ReachedState)
            return false;
        PlayDataControl.SetData(key, ClaimedState);
        RedDotCtr.I.NotifyAll(RedDotType.Event);
        return true;
    }

    /// <summary>Leads the player to the screen where the goal can be reached; in the hangar, directly to the goal's ship.</summary>
    /// <param name="screen">The number of the screen in <see cref="UIEnum"/>.</param>
    /// <param name="args">The arguments for screens other than the hangar.</param>
    public static void OpenGoalScreen(ShipGoal goal, int screen, params object?[] args)
    {
        if ((UIEnum)screen == UIEnum.ShipCustomUI)
            args = [goal.Count.FirstOrDefault()];
        MsgDispatcher.SendMessage(MyGlobalEventType.SwitchHomeMenu, [(UIEnum)screen, .. args]);
    }

    /// <summary>Sorts the ids: goals whose reward can be taken come first, those whose reward is taken come last.</summary>
    /// <returns>The same list.</returns>
    public static List<int> SortByState(List<int> ids, Func<int, int> stateOf)
    {
        int[] sorted = [.. ids.OrderBy(id => Math.Abs(stateOf(id) - ReachedState))];
        ids.Clear();
        ids.AddRange(sorted);
        return ids;
    }
}
