using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The login gift on the home screen: at first the rewards for the first seven logins, and after these the reward of each day.</summary>
public static class LoginGift
{
    // The first week of daily rewards is left out, because it has the same rewards as the first seven logins.
    private static bool UsesDailyRewards => !SevenDayLoginControl.I.CheckRewardCanShow() && LoginRewardControl.I.IsFirstWeekOver;

    /// <summary>Whether there is a login reward that the player can take today.</summary>
    public static bool HasClaimableReward
    {
        get
        {
            if (!HomeControl.CheckJumpUI(UIEnum.LoginRewardUI, showMessage: false))
                return false;
            if (UsesDailyRewards)
                return LoginRewardControl.I.CanClaimTodayReward();
            SevenDayLoginControl.I.RecordLoginToday();
            return SevenDayLoginControl.I.CheckCanGetRewards();
        }
    }

    /// <summary>Whether there is a reward to take, and its window hasn't yet opened by itself today.</summary>
    public static bool ShouldPopUp => DailyDataControl.I.GetData(StrConst.TodayRewardsHasShow) == 0 && HasClaimableReward;

    public static void Open()
    {
        var windows = FerroxEntry.GetModule<UIModule>();
        if (UsesDailyRewards)
        {
            windows.Show<LoginRewardUI>();
        }
        else if (ServerControl.HasNet())
        {
            SevenDayLoginControl.I.RecordLoginToday();
            windows.Show<SevenDayLoginUI>();
        }
        else
        {
            EasyFunction.ShowMessage(LangText.GetText("NetCheck"));
        }
    }
}
