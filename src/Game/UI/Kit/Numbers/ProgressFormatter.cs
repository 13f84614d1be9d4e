namespace Proj_pavik;

/// <summary>Writes the player's progress towards a goal, such as "3/5".</summary>
public static class ProgressFormatter
{
    /// <summary>Writes the progress, such as "3/5". The first number is never higher than the goal.</summary>
    public static string Format(int done, int goal) => OwnedCountFormatter.Format(Math.Min(done, goal), goal);
}
