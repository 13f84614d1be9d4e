using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The login gift that the home screen shows: first the rewards for the first seven logins, and when these are taken, the reward of each day.</summary>
public static class LoginGift
{
    // The first week of daily rewards is left out, because it has the same rewards as the first seven logins.
    private static bool IsWeekly => !SevenDayLoginControl.I.CheckRewardCanShow() && LoginRewardControl.I.IsFirstWeekOver;

    /// <summary>Whether there is a login reward that the player can take today.</summary>
    public static bool IsWaiting
    {
        get
        {
            if (!HomeControl.CheckJumpUI(UIEnum.LoginRewardUI, showMessage: false))
                return false;
            if (IsWeekly)
                return LoginRewardControl.I.CheckCanTakeToday();
            SevenDayLoginControl.I.CountToday();
            return SevenDayLoginControl.I.CheckCanGetRewards();
        }
    }

    /// <summary>Whether there is a reward to take, and its window hasn't yet opened by itself today.</summary>
    public static bool IsToMeet => DailyDataControl.I.GetData(StrConst.TodayRewardsHasShow) == 0 && IsWaiting;

    public static void Open()
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        if (IsWeekly)
        {
            windows.Show<LoginRewardUI>();
        }
        else if (ServerControl.HasNet())
        {
            SevenDayLoginControl.I.CountToday();
            windows.Show<SevenDayLoginUI>();
        }
        else
        {
            EasyFunction.ShowMessage(LangText.GetText("NetCheck"));
        }
    }
}
