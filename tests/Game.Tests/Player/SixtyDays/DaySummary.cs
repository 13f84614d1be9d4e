using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>The state of a simulated player at the end of a day.</summary>
/// <param name="WinsToEarnUnspentGold">The gold that the player has left, as the number of wins of the hardest mission that would bring as much.</param>
/// <param name="WinsToEarnUnspentNotes">The notes for pilots' levels that the player has left, counted in wins in the same way.</param>
/// <param name="LadderRequiredPowerShare">The power that the ladder's next level asks for, as a share of the player's power; 0 once the ladder is won.</param>
/// <param name="MaxPowerToRequiredRatio">The highest ratio until now of the player's power to the power that a mission asked for.</param>
internal sealed record DaySummary(
    int Day,
    int Power,
    double WinsToEarnUnspentGold,
    double WinsToEarnUnspentNotes,
    double LadderRequiredPowerShare,
    int MilitaryRank,
    double MaxPowerToRequiredRatio)
{
    private const int FirstLadderDay = 36;
    private const int NotesItemId = 3001;
    private const double ExperiencePerNote = 100;

    public static DaySummary Create(int day, double easiest)
    {
        var loot = ItemDropHelper.Parse(MissionWinner.HardestWonMission.resources);
        return new DaySummary(
            day,
            PlayerPropertiesManager.Instance.GetTotalRank(),
            UserItemControl.I.GetItemNum(Currency.Gold) / GetItemsPerWin(Currency.Gold),
            PilotControl.I.GetTotalExp() / ExperiencePerNote / GetItemsPerWin(NotesItemId),
            LadderClimb.RequiredPowerShare, MilitaryControl.I.GetLevel(), easiest);

        double GetItemsPerWin(int item) => loot.Single(drop => drop.ItemID == item).ItemNum * Loot.AverageVictoryWheelFactor;
    }

    /// <summary>Lists what a player would complain about on this day.</summary>
    public IEnumerable<string> FindBalanceProblems()
    {
        if (WinsToEarnUnspentGold > 90)
            yield return $"On day {Day} the gold of {WinsToEarnUnspentGold:0} missions lies idle.";
        if (WinsToEarnUnspentNotes > 20)
            yield return $"On day {Day} the notes of {WinsToEarnUnspentNotes:0} missions lie idle.";
        if (MilitaryRank == militaryDictionary.GetParamList().Count)
            yield return $"On day {Day} there is no further rank.";
        if (MaxPowerToRequiredRatio > 3)
            yield return $"Until day {Day} a mission has met {MaxPowerToRequiredRatio:0.0} times the power that it asks for.";
        if (Day >= FirstLadderDay && LadderRequiredPowerShare is < 0.9 or > 1.1)
            yield return $"On day {Day} the ladder's next level asks for {LadderRequiredPowerShare:0.00} times the power.";
    }
}
