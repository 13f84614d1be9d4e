namespace Proj_pavik.UI.MainMenu;

/// <summary>A day in <see cref="SevenDayLoginUI"/>, with its gift.</summary>
public sealed class SDLoginItem : LoginDayItem
{
    private int day;

    /// <param name="day">The number of the login, from 1.</param>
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
        ShowState(isLit: state == RewardState.Claimable, isTaken: state == RewardState.Claimed);
    }
}
