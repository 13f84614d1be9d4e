namespace Proj_pavik;

/// <content>The platinum privilege, which brings a reward each day for as long as it lasts.</content>
public sealed partial class DailyPackControl
{
    private const int Inactive = -1;
    private const int DaysOfMail = 14;

    // 0 is what a version has saved that did not count them.
    private const int NoneLeft = -1;

    /// <summary>What is sold, for how long, and what each of its days brings.</summary>
    public static MemberGiftPack? Privilege => MemberGiftPackDictionary.GetParamList() is [_, _, var third, ..] ? third : null;

    private static bool IsPrivileged => CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_PlatinumPrivilegeTime);

    // Today, and all that come, for as long as it lasts. Also asked in the midst of a midnight.
    private static int DaysLeft => (int)((CountdownControl.I.PeekCountdownTime(MyGlobalEventType.CD_PlatinumPrivilegeTime) + Day - 1) / Day);

    // What was paid for and has not come yet.
    private static int RewardsLeft
    {
        get => Math.Max(0, Progress.GetData(StrConst.PPRewardsLeft));
        set => Progress.SetData(StrConst.PPRewardsLeft, value > 0 ? value : NoneLeft);
    }

    /// <summary>-1 without the privilege, 0 when today's reward is taken, 1 when it waits.</summary>
    public int GetPlatinumPrivilegeState() => IsPrivileged ? Today.GetData(StrConst.PPObtainState) : Inactive;

    /// <summary>The days after today, so none on the last one. It ends at midnight, with which a day begins.</summary>
    public int GetPlatinumPrivilegeLeftDay() => (int)((CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_PlatinumPrivilegeTime) - 1) / Day);

    /// <summary>Gives the day's reward; whoever calls knows that it waits.</summary>
    public void ObtainPlatinumPrivilege(MemberGiftPack row)
    {
        Today.SetData(StrConst.PPObtainState, 0);
        RewardsLeft--;
        TempDataManager.Instance.Give(row.rewards, new ItemWayInfo(ItemWay.产出_白金特权, ""));
        TellPrivilege();
    }

    /// <summary>A day of the privilege begins.</summary>
    public void SetPPRewardState()
    {
        if (DaysLeft == 0 || RewardsLeft == 0)
            return;
        Today.SetData(StrConst.PPObtainState, 1);
        TellPrivilege();
    }

    /// <summary>What no day is left for comes by mail. That saves, so it is the last thing to do.</summary>
    public void SendMissedRewards()
    {
        var missed = RewardsLeft - DaysLeft;
        if (missed <= 0 || Privilege is not { } privilege)
            return;
        RewardsLeft -= missed;
        EmailControl.I.TryAddMail(EmailControl.I.CreateCommentMail(Constants.Mail_PCTitle, Constants.Mail_PCDes, ItemDropHelper.Times(privilege.rewards, missed), ServerControl.GetServerTime(), DaysOfMail));
    }

    /// <summary>For a record whose version did not count them: one for each day after the last that was played, and that day's own if it still waits.</summary>
    internal static void CountRewardsLeft()
    {
        if (!IsPrivileged || Progress.GetData(StrConst.PPRewardsLeft) != 0)
            return;
        var midnight = CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_TimeRefreshZero);
        RewardsLeft = (int)((CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_PlatinumPrivilegeTime) - midnight) / Day) + Today.GetData(StrConst.PPObtainState);
    }

    internal static void SetPrivilegeEnd(long end)
    {
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_PlatinumPrivilegeTime);
        CountdownControl.I.RegisterCDData(MyGlobalEventType.CD_PlatinumPrivilegeTime, end, MyGlobalEventType.CD_PlatinumPrivilegeTime, []);
    }

    // Either badge may stand for its reward.
    private static void TellPrivilege() => RedDotCtr.I.NotifyAll([RedDotType.PlatinumPrivilege, RedDotType.Shop_DiamondFree]);

    // The day on which it is bought comes on top. Bought again while it lasts, it lasts so much longer.
    private void BeginPrivilege(object?[]? args)
    {
        if (Privilege is not { } privilege || args is not [int product, ..] || product != privilege.pID)
            return;
        var isNew = !IsPrivileged;
        var begin = isNew ? DateTools.GetNowZero(1, 0, 0, 0) : CountdownControl.I.GetCountdownEndTime(MyGlobalEventType.CD_PlatinumPrivilegeTime);
        SetPrivilegeEnd(begin + privilege.day * Day);
        RewardsLeft += privilege.day + (isNew ? 1 : 0);
        if (isNew)
            SetPPRewardState();
    }
}
