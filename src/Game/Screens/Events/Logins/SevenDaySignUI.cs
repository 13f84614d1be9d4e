namespace Proj_pavik.UI.MainMenu;

/// <summary>The missions for each day of the player's first week. They bring points, and the points open boxes.</summary>
public sealed class SevenDaySignUI : UIOrderBase
{
    private const int Days = 7;

    private SteadyRows missions = new();
    private int shownDay;
    private int today;
    private List<SevenSignExtraRewardItem> boxes = [];

    public SevenDaySignUI() => (Weight, UINode) = (50, EUINode.UIPopup);

    private static SevenDailySignControl Signs => SevenDailySignControl.I;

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
        Signs.FinishMissionsByDay();
        ShowMissions();
        ShowScore();
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("btn_hideRewardShow").AddClick(HideExtraReward);
        BannerADControl.I.Accompany(this);
        Signs.FinishMissionsByDay();
        Signs.selectDay = Signs.GetSignDay(Signs.nowDay);
        boxes = PlacedCells.Bind<SevenSignExtraRewardItem>(Get("reward"));
        foreach (var (place, box) in boxes.Index())
            box.SetData(place + 1, ShowExtraReward);
        ShowMissions();
        ShowScore();
        Hear(MyGlobalEventType.RefreshMissionList, _ => ShowMissions());
        Hear(MyGlobalEventType.RefreshExtraReward, _ => ShowScore());
        EveryFrame(FollowDay);
        EveryFrame(ShowLeftTime);
    }

    private void FollowDay()
    {
        Signs.RefreshDay();
        if (today != Signs.nowDay)
            OnWakeup();
    }

    private void ShowMissions()
    {
        today = Signs.nowDay;
        Cells<DaySignItem>("dayItem").Show(Enumerable.Range(1, Days), static (tab, day) => tab.SetData(day));
        if (shownDay != Signs.selectDay)
        {
            shownDay = Signs.selectDay;
            missions = new SteadyRows();
        }

        Cells<SevenDaySignItem>("Scroll View").Show(missions.Keep(Signs.GetMissions(shownDay)), static (cell, mission) => cell.SetData(mission));
    }

    private void ShowScore()
    {
        boxes.ForEach(static box => box.Refresh());
        Get<Text>("text_score").Content = LangText.GetFormat("SevenDay_Point", Signs.GetScore());
        Get<KitBar>("img_progress").Show(Signs.GetScoreProgress());
    }

    // After the week, the player has two more days to finish the missions. The text says so, because a countdown of nine days for one week would be confusing.
    private void ShowLeftTime()
    {
        var key = Signs.GetNowSignDay() <= Days ? "SevenSign_Left" : "SevenSign_LastDays";
        Get<Text>("text_time").Content = LangText.GetFormat(key, DateTools.FormatToDay(Math.Max(0, Signs.GetLastTime())));
    }
}
