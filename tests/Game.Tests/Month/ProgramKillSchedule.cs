namespace Pavik.Game.Tests;

/// <summary>Decides at random when the program is killed.</summary>
internal sealed class ProgramKillSchedule(Random dice)
{
    public const int PlannedKillCount = 50;

    // The most taps between two ends of the program. With more, not all ends would fit into the month, which has about six thousand taps.
    private const int MaxTapsBetweenKills = 180;
    private const int MaxFramesAfterTap = 8;

    private int tapsLeft = dice.Next(MaxTapsBetweenKills);

    public int KillCount { get; private set; }

    /// <summary>Must be called after each tap.</summary>
    /// <returns>Whether the program ends now.</returns>
    public bool CountTapAndCheckDue(TouchSimulator hand)
    {
        if (KillCount == PlannedKillCount)
            return false;
        tapsLeft--;
        if (tapsLeft > 0)
            return false;
        tapsLeft = dice.Next(MaxTapsBetweenKills);
        hand.RunIdleFrames(dice.Next(MaxFramesAfterTap));
        KillCount++;
        return true;
    }
}
