using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Days of somebody who flies what the game offers him and spends what it brings: by the game's own controls, without a frame between them.</summary>
internal abstract class LongLife
{
    private static readonly DateTime FirstMonday = new(2026, 3, 2, 0, 0, 0, DateTimeKind.Utc);

    protected HomeButton Home { get; } = new();

    public IEnumerable<DayOfLife> Live(int days)
    {
        foreach (var day in Enumerable.Range(1, days))
        {
            Play(FirstMonday.AddDays(day - 1));
            Loot.After(WaitingGifts.TakeAll);
            Upgrades.Buy();
            yield return DayOfLife.Count(day, Home.Easiest);
        }
    }

    protected abstract void Play(DateTime day);

    /// <summary>The game was left open since, and what has come meanwhile is taken.</summary>
    protected static void Return(DateTime time)
    {
        Runtime.Current.Device.UtcNow = time;
        CountdownControl.I.RefreshTimeScale();
        // Whoever asks for a countdown that is over lets all of them end.
        CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_MilitaryAddExpTime);
        PassCheckControl.I.Updata(0, 0);
        EnergyControl.Instance.Open();
        MsgDispatcher.SendMessage(MyGlobalEventType.CheckIsOpenLoginReward);
        ActivitySystem.I.CheckActivityOpen();
        FreeGoods.TakeWhatCalls();
        if (!HomeControl.CheckJumpUI(UIEnum.HangupUI, showMessage: false))
            return;
        HangupControl.I.ShowGetHangupUI(HangupControl.I.GetHangupTime_Min());
        Loot.WatchFilm();
        Loot.After(HangupControl.I.AddMoreRest);
    }
}
