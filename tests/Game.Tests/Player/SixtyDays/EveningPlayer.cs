namespace Pavik.Game.Tests;

/// <summary>A simulated player who plays 16 minutes each evening: five battles, and what lies on the way to them.</summary>
internal sealed class EveningPlayer : LongTermPlayer
{
    private const int BattlesPerEvening = 5;
    private const int PlayHour = 20;

    protected override void Play(DateTime day)
    {
        ReturnAndCollectRewards(day.AddHours(PlayHour));
        for (var battle = 0; battle < BattlesPerEvening; battle++)
        {
            if (!MissionWinner.TryWinNextOrRepeatMission(repeats: false) && !LadderClimb.TryWinNextLevel())
                MissionWinner.TryWinNextOrRepeatMission();
            Upgrades.Buy();
        }
    }
}
