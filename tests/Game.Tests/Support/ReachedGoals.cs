using Proj_pavik;

namespace Pavik.Game.Tests;

internal static class ReachedGoals
{
    /// <summary>
    /// Marks the rewards of all reached goals as taken, without giving them. After a test has given the player much progress at once, these rewards
    /// would otherwise open their window.
    /// </summary>
    public static void MarkRewardsAsTaken()
    {
        GameHistoryControl.I.CheckFinish();
        GameHistoryControl.I.OneClickCollection(GameHistoryControl.I.GetAllEnableHistory());
    }
}
