using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>How a day has left a player.</summary>
/// <param name="Gold">What lies idle, counted in missions: the hardest that he has won.</param>
/// <param name="Notes">The same of what pays for pilots' levels.</param>
/// <param name="Asked">By the ladder's next level, as a part of the player's power; 0 once it is won.</param>
/// <param name="Easiest">How many times the power that a mission asked for the player had, where that was most until now.</param>
internal sealed record DayOfLife(int Day, int Power, double Gold, double Notes, double Asked, int Rank, double Easiest)
{
    private const int FirstDayOfLadder = 36;
    private const int NotesItem = 3001;
    private const double ExperienceOfNote = 100;

    public static DayOfLife Count(int day, double easiest)
    {
        var loot = ItemDropHelper.Parse(HomeButton.Hardest.resources);
        return new DayOfLife(day, PlayerPropertiesManager.Instance.GetTotalRank(), UserItemControl.I.GetItemNum(Currency.Gold) / Of(Currency.Gold), PilotControl.I.GetTotalExp() / ExperienceOfNote / Of(NotesItem),
            LadderClimb.Asked, MilitaryControl.I.GetLevel(), easiest);

        double Of(int item) => loot.Single(drop => drop.ItemID == item).ItemNum * Loot.WheelMean;
    }

    /// <summary>What a player would complain about.</summary>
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
