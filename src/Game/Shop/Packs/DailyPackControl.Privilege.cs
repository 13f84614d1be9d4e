namespace Proj_pavik;

/// <content>The platinum privilege, which brings a reward each day for as long as it lasts.</content>
public sealed partial class DailyPackControl
{
    private const int InactivePrivilegeState = -1;
    private const int MailExpiryDays = 14;

    // Saved instead of 0, because 0 means that the save comes from an older version, which didn't count the rewards.
    private const int NoRewardsLeftValue = -1;

    /// <summary>The row with the product, the number of days and the daily rewards of the privilege.</summary>
    public static MemberGiftPack? Privilege => MemberGiftPackDictionary.GetParamList() is [_, _, var third, ..] ? third : null;

    private static bool IsPrivileged => CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_PlatinumPrivilegeTime);

    // How many days the privilege still lasts, including today.
    // Read with PeekCountdownTime, which ends no countdown, because this is also called while countdowns end at midnight.
    private static int PrivilegeDaysLeft
        => (int)((CountdownControl.I.PeekCountdownTime(MyGlobalEventType.CD_PlatinumPrivilegeTime) + SecondsPerDay - 1) / SecondsPerDay);

    // The number of daily rewards that are paid for and not given yet.
    private static int PrivilegeRewardsLeft
    {
        get => Math.Max(0, PlayDataControl.GetData(StrConst.PrivilegeRewardsLeft));
        set => PlayDataControl.SetData(StrConst.PrivilegeRewardsLeft, value > 0 ? value : NoRewardsLeftValue);
    }

    /// <summary>-1 if the player doesn't have the privilege, 0 if today's reward is taken, 1 if it can be taken.</summary>
    public int GetPlatinumPrivilegeState() => IsPrivileged ? DailyDataControl.GetData(StrConst.PPObtainState) : InactivePrivilegeState;

    /// <summary>The number of days after today on which the player has the privilege; 0 on the last day.</summary>
    public int GetPlatinumPrivilegeLeftDay() => (int)((CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_PlatinumPrivilegeTime) - 1) / SecondsPerDay);

    /// <summary>Gives the day's reward. The caller has to check that it can be taken.</summary>
    public void ObtainPlatinumPrivilege(MemberGiftPack row)
    {
        DailyDataControl.SetData(StrConst.PPObtainState, 0);
        PrivilegeRewardsLeft--;
        TempDataManager.Instance.ShowAndGive(row.rewards, new ItemWayInfo(ItemWay.产出_白金特权, ""));
        NotifyPrivilegeRedDots();
    }

    /// <summary>Makes the reward of a new day of the privilege available.</summary>
    public void SetPPRewardState()
    {
        if (PrivilegeDaysLeft == 0 || PrivilegeRewardsLeft == 0)
            return;
        DailyDataControl.SetData(StrConst.PPObtainState, 1);
        NotifyPrivilegeRedDots();
    }

    /// <summary>Sends by mail the rewards for which no day is left. That saves the game, so it has to be the last step.</summary>
    public void SendMissedPrivilegeRewards()
    {
        var missed = PrivilegeRewardsLeft - PrivilegeDaysLeft;
        if (missed <= 0 || Privilege is not { } privilege)
            return;
        PrivilegeRewardsLeft -= missed;
        var rewards = ItemDropHelper.MultiplyCounts(privilege.rewards, missed);
        var mail = EmailControl.I.CreateCommentMail(Constants.Mail_PCTitle, Constants.Mail_PCDes, rewards, ServerControl.GetServerTime(), MailExpiryDays);
        EmailControl.I.TryAddMail(mail);
    }

    /// <summary>
    /// Calculates how many rewards are left for saves of older versions, which don't contain that number:
    /// one for each day of the privilege after the day on which the player last played, and one for that day if its reward wasn't taken.
    /// </summary>
    internal static void RestorePrivilegeRewardsLeft()
    {
        if (!IsPrivileged || PlayDataControl.GetData(StrConst.PrivilegeRewardsLeft) != 0)
            return;
        var midnight = CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_TimeRefreshZero);
        var end = CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_PlatinumPrivilegeTime);
        PrivilegeRewardsLeft = (int)((end - midnight) / SecondsPerDay) + DailyDataControl.GetData(StrConst.PPObtainState);
    }

    internal static void SetPrivilegeEnd(long end)
    {
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_PlatinumPrivilegeTime);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_PlatinumPrivilegeTime, end, MyGlobalEventType.CD_PlatinumPrivilegeTime, []);
    }

    // Updates both red dots, because each of them may depend on the reward of the privilege.
    private static void NotifyPrivilegeRedDots() => RedDotCtr.I.NotifyAll([RedDotType.PlatinumPrivilege, RedDotType.Shop_DiamondFree]);

    // The day of the purchase comes on top of the paid days. Buying the privilege again while it lasts extends it.
    private void OnProductBought(object?[]? args)
    {
        if (Privilege is not { } privilege || args is not [int product, ..] || product != privilege.pID)
            return;
        var isNew = !IsPrivileged;
        var begin = isNew ? DateTools.GetNowZero(1, 0, 0, 0) : CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_PlatinumPrivilegeTime);
        SetPrivilegeEnd(begin + privilege.day * SecondsPerDay);
        PrivilegeRewardsLeft += privilege.day + (isNew ? 1 : 0);
        if (isNew)
            SetPPRewardState();
    }
}
