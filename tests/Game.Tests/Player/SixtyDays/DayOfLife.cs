using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The state of a simulated player at the end of a day.</summary>
/// <param name="Gold">The gold that the player has left, as the number of wins of the hardest mission that would bring as much.</param>
/// <param name="Notes">The notes for pilots' levels that the player has left, counted in wins in the same way.</param>
/// <param name="Asked">The power that the ladder's next level asks for, as a share of the player's power; 0 once the ladder is won.</param>
/// <param name="Easiest">The highest ratio until now of the player's power to the power that a mission asked for.</param>
internal sealed record DayOfLife(int Day, int Power, double Gold, double Notes, double Asked, int Rank, double Easiest)
{
    private const int FirstDayOfLadder = 36;
    private const int NotesItem = 3001;
    private const double ExperienceOfNote = 100;

    public static DayOfLife Count(int day, double easiest)
    {
        var loot = ItemDropHelper.Parse(HomeButton.Hardest.resources);
        return new DayOfLife(
            day,
            PlayerPropertiesManager.Instance.GetTotalRank(),
            UserItemControl.I.GetItemNum(Currency.Gold) / Of(Currency.Gold),
            PilotControl.I.GetTotalExp() / ExperienceOfNote / Of(NotesItem),
            LadderClimb.Asked, MilitaryControl.I.GetLevel(), easiest);

        double Of(int item) => loot.Single(drop => drop.ItemID == item).ItemNum * Loot.WheelMean;
    }

    /// <summary>Lists what a player would complain about on this day.</summary>
    public IEnumerable<string> FindFaults()
    {
        if (Gold > 90)
            yield return $"On day {Day} the gold of {Gold:0} missions lies idle.";
        if (Notes > 20)
            yield return $"On day {Day} the notes of {Notes:0} missions lie idle.";
        if (Rank == militaryDictionary.GetParamList().Count)
            yield return $"On day {Day} there is no further rank.";
        if (Easiest > 3)
            yield return $"Until day {Day} a mission has met {Easiest:0.0} times the power that it asks for.";
        if (Day >= FirstDayOfLadder && Asked is < 0.9 or > 1.1)
            yield return $"On day {Day} the ladder's next level asks for {Asked:0.00} times the power.";
    }
}
