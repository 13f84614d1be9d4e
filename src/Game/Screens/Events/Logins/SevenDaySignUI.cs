namespace Proj_pavik.UI.MainMenu;

/// <summary>The missions for each day of the player's first week. They bring points, and the points open boxes.</summary>
public sealed class SevenDaySignUI : UIOrderBase
{
    private const int DayCount = 7;

    private StableRowOrder missionOrder = new();
    private int displayedDay;
    private int today;
    private List<SevenSignExtraRewardItem> boxItems = [];

    public SevenDaySignUI() => (Weight, UINode) = (50, EUINode.UIPopup);

    private static SevenDailySignControl SevenDailySignControl => SevenDailySignControl.I;

    /// <summary>Shows what is in a box that is still closed.</summary>
    /// <param name="id">The id of the box's row in <see cref="SevenSignScore"/>.</param>
    public void ShowExtraReward(int id)
    {
        Cells<BoxRewardItem>("showBg").Show(SevenDailySignControl.GetExtraRewardList(id));
        Get("rewardShow").SetActive(true);
    }

    public void HideExtraReward() => Get("rewardShow").SetActive(false);

    public override void OnWakeup()
    {
        SevenDailySignControl.FinishMissionsByDay();
        ShowMissions();
        ShowScore();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("btn_hideRewardShow").AddClick(HideExtraReward);
        BannerADControl.I.TryShowDuringWindow(this);
        SevenDailySignControl.FinishMissionsByDay();
        SevenDailySignControl.selectDay = SevenDailySignControl.GetSignDay(SevenDailySignControl.nowDay);
        boxItems = TemplateCellBinder.BindChildren<SevenSignExtraRewardItem>(Get("reward"));
        foreach (var (place, box) in boxItems.Index())
            box.SetData(place + 1, ShowExtraReward);
        ShowMissions();
        ShowScore();
        Listen(MyGlobalEventType.RefreshMissionList, _ => ShowMissions());
        Listen(MyGlobalEventType.RefreshExtraReward, _ => ShowScore());
        CallEveryFrame(RefreshOnNewDay);
        CallEveryFrame(ShowRemainingTime);
    }

    private void RefreshOnNewDay()
    {
        SevenDailySignControl.UpdateCurrentDay();
        if (today != SevenDailySignControl.nowDay)
            OnWakeup();
    }

    private void ShowMissions()
    {
        today = SevenDailySignControl.nowDay;
        Cells<DaySignItem>("dayItem").Show(Enumerable.Range(1, DayCount), static (tab, day) => tab.SetData(day));
        if (displayedDay != SevenDailySignControl.selectDay)
        {
            displayedDay = SevenDailySignControl.selectDay;
            missionOrder = new StableRowOrder();
        }

        Cells<SevenDaySignItem>("Scroll View").Show(
            missionOrder.KeepOrder(SevenDailySignControl.GetSortedMissionIds(displayedDay)),
            static (cell, mission) => cell.SetData(mission));
    }

    private void ShowScore()
    {
        boxItems.ForEach(static box => box.Refresh());
        Get<Text>("text_score").Content = LangText.GetFormat("SevenDay_Point", SevenDailySignControl.GetScore());
        Get<KitBar>("img_progress").Show(SevenDailySignControl.GetScoreProgress());
    }

    // After the week, the player has two more days to finish the missions. The text says so, because a countdown of nine days for one week would be confusing.
    private void ShowRemainingTime()
    {
        var key = SevenDailySignControl.GetNowSignDay() <= DayCount ? "SevenSign_Left" : "SevenSign_LastDays";
        Get<Text>("text_time").Content = LangText.GetFormat(key, DateTools.FormatToDay(Math.Max(0, SevenDailySignControl.GetLastTime())));
    }
}
