namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the first seven logins.</summary>
public sealed class SDLoginItem : LoginDayItem
{
    private int day;

    /// <param name="day">From 1 on.</param>
    public void SetData(int day)
    {
        this.day = day;
        if (LoginRewardDictionary.GetParam(day) is { rewards: [var item, var count, ..] })
            Show(day, new UserItemData(item, count));
        RefreshState();
    }

    public void RefreshState()
    {
        var state = SevenDayLoginControl.I.GetStateByDay(day);
        ShowState(isLit: state == RewardState.Waiting, isTaken: state == RewardState.Taken);
    }
}
