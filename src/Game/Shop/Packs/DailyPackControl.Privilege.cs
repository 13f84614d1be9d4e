namespace Proj_pavik;

/// <content>The platinum privilege, which brings a reward each day for as long as it lasts.</content>
public sealed partial class DailyPackControl
{
    private const int Inactive = -1;

    /// <summary>What is sold, for how long, and what each of its days brings.</summary>
    public static MemberGiftPack? Privilege => MemberGiftPackDictionary.GetParamList() is [_, _, var third, ..] ? third : null;

    private static bool IsPrivileged => CountdownControl.I.CheckCDExist(MyGlobalEventType.CD_PlatinumPrivilegeTime);

    /// <summary>-1 without the privilege, 0 when today's reward is taken, 1 when it waits.</summary>
    public int GetPlatinumPrivilegeState() => IsPrivileged ? Today.GetData(StrConst.PPObtainState) : Inactive;

    /// <summary>The days after today, so none on the last one. It ends at midnight, with which a day begins.</summary>
    public int GetPlatinumPrivilegeLeftDay() => (int)((CountdownControl.I.GetCountdownTime(MyGlobalEventType.CD_PlatinumPrivilegeTime) - 1) / Day);

    /// <summary>Gives the day's reward; whoever calls knows that it waits.</summary>
    public void ObtainPlatinumPrivilege(MemberGiftPack row)
    {
        Today.SetData(StrConst.PPObtainState, 0);
        TempDataManager.Instance.Give(row.rewards, new ItemWayInfo(ItemWay.产出_白金特权, ""));
        TellPrivilege();
    }

    /// <summary>A day of the privilege begins.</summary>
    public void SetPPRewardState()
    {
        if (!IsPrivileged)
            return;
        Today.SetData(StrConst.PPObtainState, 1);
        TellPrivilege();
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
        if (isNew)
            SetPPRewardState();
    }
}
