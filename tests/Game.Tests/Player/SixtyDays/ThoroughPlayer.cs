namespace Pavik.Game.Tests;

/// <summary>A simulated player who plays 95 minutes a day and takes everything that costs no diamonds.</summary>
internal sealed class ThoroughPlayer : LongTermPlayer
{
    private static readonly int[] Hours = [8, 13, 20];

    private readonly ExploringPlayer voyages = new();

    protected override void Play(DateTime day)
    {
        foreach (var hour in Hours)
        {
            ReturnAt(day.AddHours(hour));
            MissionWinner.SweepHardest();
            Missions.WinNext();
            LadderClimb.TryWin();
            Upgrades.Buy();
            FreeGoods.TakeAll();
            Upgrades.Buy();
        }

        SideBattles.WinAll();
        voyages.PlayDay();
        Upgrades.UpgradeForVideos();
    }
}
