using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Home's gift for coming back: the first seven logins, and once these are taken a reward for each day.</summary>
public static class LoginGift
{
    // Both begin with the same rewards, so the first week is left out.
    private static bool IsWeekly => !SevenDayLoginControl.I.CheckRewardCanShow() && LoginRewardControl.I.IsFirstWeekOver;

    /// <summary>Whether something can be taken today.</summary>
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

    /// <summary>It waits, and has not come to meet the player today.</summary>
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
