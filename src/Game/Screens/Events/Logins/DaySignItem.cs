namespace Proj_pavik.UI.MainMenu;

/// <summary>A tab of <see cref="SevenDaySignUI"/>, which shows the missions of one day.</summary>
public sealed class DaySignItem : BaseItem
{
    private int day;

    private static SevenDailySignControl SevenDailySignControl => SevenDailySignControl.I;

    /// <param name="day">The number of the day, from 1.</param>
    public void SetData(int day)
    {
        this.day = day;
        Get<Text>("text_day").Content = $"{day}";
        Get<KitIndicator>("btn_day").IsLit = day == SevenDailySignControl.selectDay;
        Get("Lock").SetActive(day > SevenDailySignControl.nowDay);
        Get<KitBadge>("img_redDot").Show(SevenDailySignControl.CountClaimableRewards(day));
    }

    protected override void Awake() => Get<Button>("btn_day").AddClick(() =>
    {
        if (day > SevenDailySignControl.nowDay)
        {
            EasyFunction.ShowMessage(LangText.GetText("SevenDaySignMsg"));
            return;
        }

        SevenDailySignControl.selectDay = day;
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshMissionList);
    });
}
