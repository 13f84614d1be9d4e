namespace Proj_pavik.UI.MainMenu;

/// <summary>A reward that waits, on the map to explore. A tap takes it once it is there, and tells about it before.</summary>
public sealed class ExCountDownItem : BaseItem
{
    private string countdown = "";
    private long shownSeconds;
    private bool isFinished;
    private TapPause pause;

    /// <summary>Whom the reward belongs to: for a timed box a row of <see cref="ExploreCDReward"/>.</summary>
    public int Id { get; private set; }

    public OnGoingRewardType Type { get; private set; }

    /// <summary>Its slot.</summary>
    public int ItemIndex { get; private set; }

    /// <summary>Its place in the list.</summary>
    public int Index { get; private set; }

    private static ExploreOnGoingEventControl Waiting => ExploreSystemControl.EventOnGoingCtrl;

    public void SetData(int id, OnGoingRewardType type, int itemIndex, int index)
    {
        // Another reward moves up when one is taken.
        if (ItemIndex != itemIndex)
            pause.Begin();
        (Id, Type, ItemIndex, Index) = (id, type, itemIndex, index);
        (countdown, shownSeconds, isFinished) = (ExploreOnGoingEventControl.CountdownOf(itemIndex), -1, false);
        Get<Image>("Img_index").SetSpriteAuto(STRItemDictionary.GetParam(Waiting.GetCDBoxReward(itemIndex).FirstOrDefault().ID)?.Sprite);
        Get<Text>("Txt_Timer").Content = "";
        ShowState(isReady: false);
        RefreshTime();
    }

    /// <summary>Only a timed box waits for its time.</summary>
    public void RefreshTime()
    {
        if (Type == OnGoingRewardType.CountDown && !isFinished)
            SetTimer(CountdownControl.I.GetCountdownTime(countdown));
    }

    /// <param name="seconds">That are left. Once there are none it stays ready, until <see cref="SetData"/>.</param>
    public void SetTimer(long seconds)
    {
        if (isFinished || seconds == shownSeconds)
            return;
        shownSeconds = seconds;
        isFinished = seconds <= 0;
        Get<Text>("Txt_Timer").Content = isFinished ? LangText.GetText("DailyTask6") : DateTools.FormatToDay(seconds);
        ShowState(isFinished);
    }

    protected override void Awake() => Get<Button>("Img_bg").AddClick(Open);

    private void ShowState(bool isReady)
    {
        Get<KitLight>("Img_bg").IsLit = isReady;
        Get<KitBadge>("RedDot").Show(isReady ? 1 : 0);
        Get("Img_renwu1").SetActive(!isReady);
        Get("Img_renwu2").SetActive(isReady);
    }

    private void Open()
    {
        if (!pause.IsOver)
            return;
        if (CountdownControl.I.CheckCDExist(countdown))
            FerroxEntry.GetModule<UIModule>().Show<ExploreCDRewardUI>(Id, ItemIndex);
        else
            Waiting.ObtainRewards(ItemIndex);
    }
}
