namespace Proj_pavik.UI.MainMenu;

/// <summary>A tab of <see cref="SevenDaySignUI"/>, which shows the missions of one day.</summary>
public sealed class DaySignItem : BaseItem
{
    private int day;

    private static SevenDailySignControl SignInControl => SevenDailySignControl.I;

    /// <param name="day">The number of the day, from 1.</param>
    public void SetData(int day)
    {
        this.day = day;
        Get<Text>("text_day").Content = $"{day}";
        Get<KitLight>("btn_day").IsLit = day == SignInControl.selectDay;
        Get("Lock").SetActive(day > SignInControl.nowDay);
        Get<KitBadge>("img_redDot").Show(SignInControl.CountClaimableRewards(day));
    }

    protected override void Awake() => Get<Button>("btn_day").AddClick(() =>
    {
        if (day > SignInControl.nowDay)
        {
            EasyFunction.ShowMessage(LangText.GetText("SevenDaySignMsg"));
            return;
        }

        SignInControl.selectDay = day;
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshMissionList);
    });
}
