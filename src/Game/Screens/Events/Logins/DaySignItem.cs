namespace Proj_pavik.UI.MainMenu;

/// <summary>A tab of <see cref="SevenDaySignUI"/>, which shows the missions of one day.</summary>
public sealed class DaySignItem : BaseItem
{
    private int day;

    private static SevenDailySignControl Signs => SevenDailySignControl.I;

    /// <param name="day">The number of the day, from 1.</param>
    public void SetData(int day)
    {
        this.day = day;
        Get<Text>("text_day").Content = $"{day}";
        Get<KitLight>("btn_day").IsLit = day == Signs.selectDay;
        Get("Lock").SetActive(day > Signs.nowDay);
        Get<KitBadge>("img_redDot").Show(Signs.CountRewards(day));
    }

    protected override void Awake() => Get<Button>("btn_day").AddClick(() =>
    {
        if (day > Signs.nowDay)
        {
            EasyFunction.ShowMessage(LangText.GetText("SevenDaySignMsg"));
            return;
        }

        Signs.selectDay = day;
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshMissionList);
    });
}
