namespace Proj_pavik;

/// <summary>Shows how far the player has come with what he is to do.</summary>
public static class GoalCount
{
    /// <summary>"3/5". What goes beyond the goal is not counted.</summary>
    public static string Write(int done, int goal) => HeldCount.Write(Math.Min(done, goal), goal);
}
