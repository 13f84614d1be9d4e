/*
 * Splits a day into three equal visits to the game, followed once by side battles, exploring and
 * video upgrades.
 */
namespace Pavik.Game.Tests;

/// <summary>A simulated player who plays 95 minutes a day and takes everything that costs no diamonds.</summary>
internal sealed class ThoroughPlayer : LongTermPlayer
{
    private static readonly int[] PlayHours = [8, 13, 20];

    private readonly ExploringPlayer exploringPlayer = new();

    protected override void Play(DateTime day)
    {
        foreach (var hour in PlayHours)
        {
            ReturnAndCollectRewards(day.AddHours(hour));
            MissionWinner.SweepHardest();
            MissionWinner.TryWinNextOrRepeatMission();
            LadderClimb.TryWinNextLevel();
            Upgrades.Buy();
            NonDiamondGoods.BuyAndTakeAll();
            // Upgrades are bought again because the shop round may have brought gold and materials
            // that the first purchase did not have.
            Upgrades.Buy();
        }

        SideBattles.WinAll();
        exploringPlayer.PlayDay();
        Upgrades.UpgradeForVideos();
    }
}
