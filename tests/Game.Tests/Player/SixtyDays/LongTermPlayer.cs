using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>
/// Simulates the days of a player who flies the battles that the game offers and spends the loot. To be fast, it calls the game's own classes
/// without running frames.
/// </summary>
internal abstract class LongTermPlayer
{
    private static readonly DateTime FirstMonday = new(2026, 3, 2, 0, 0, 0, DateTimeKind.Utc);

    protected MissionWinner MissionWinner { get; } = new();

    public IEnumerable<DaySummary> PlayDays(int days)
    {
        foreach (var day in Enumerable.Range(1, days))
        {
            Play(FirstMonday.AddDays(day - 1));
            Loot.TakeRewardsOf(WaitingGifts.TakeAll);
            Upgrades.Buy();
            yield return DaySummary.Create(day, MissionWinner.MaxPowerToRequiredRatio);
        }
    }

    protected abstract void Play(DateTime day);

    /// <summary>Moves the clock to the time at which the player comes back to the open game, and takes everything that has come in between.</summary>
    protected static void ReturnAndCollectRewards(DateTime time)
    {
        Runtime.Current.Device.UtcNow = time;
        CountdownControl.I.RefreshTimeScale();
        // Ends all countdowns that are over, by asking for one of them.
        CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_MilitaryAddExpTime);
        PassCheckControl.I.Updata(0, 0);
        EnergyControl.Instance.Open();
        MsgDispatcher.SendMessage(MyGlobalEventType.CheckIsOpenLoginReward);
        ActivitySystem.I.CheckActivityOpen();
        NonDiamondGoods.TakeFreeBoxesAndDraws();
        if (!HomeControl.CheckJumpUI(UIEnum.HangupUI, showMessage: false))
            return;
        HangupControl.I.ShowGetHangupUI(HangupControl.I.GetHangupTime_Min());
        Loot.ReportWatchedVideo();
        Loot.TakeRewardsOf(HangupControl.I.AddVideoBonus);
    }
}
