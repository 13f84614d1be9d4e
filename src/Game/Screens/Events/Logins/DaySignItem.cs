namespace Proj_pavik.UI.MainMenu;

/// <summary>A tab of <see cref="SevenDaySignUI"/>, which shows the missions of one day.</summary>
public sealed class DaySignItem : BaseItem
{
    private int day;

    private static SevenDailySignControl SevenDailySign => SevenDailySignControl.I;

    /// <param name="day">The number of the day, from 1.</param>
    public void SetData(int day)
    {
        this.day = day;
        Get<Text>("text_day").Content = $"{day}";
        Get<KitLight>("btn_day").IsLit = day == SevenDailySign.selectDay;
        Get("Lock").SetActive(day > SevenDailySign.nowDay);
        Get<KitBadge>("img_redDot").Show(SevenDailySign.CountClaimableRewards(day));
    }

    protected override void Awake() => Get<Button>("btn_day").AddClick(() =>
    {
        if (day > SevenDailySign.nowDay)
        {
            EasyFunction.ShowMessage(LangText.GetText("SevenDaySignMsg"));
            return;
        }

        SevenDailySign.selectDay = day;
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshMissionList);
    });
}
