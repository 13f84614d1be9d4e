namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a reward that the player has to wait for. A tap takes the reward if it is ready, and otherwise opens a window about it.</summary>
public sealed class ExCountDownItem : BaseItem
{
    private string countdownKey = "";
    private long displayedSeconds;
    private bool isFinished;
    private TapCooldown tapCooldown;

    /// <summary>The id of what has promised the reward: a row of <see cref="ExploreCDReward"/> for a timed box, otherwise an event.</summary>
    public int Id { get; private set; }

    public OnGoingRewardType Type { get; private set; }

    /// <summary>The slot of the reward, see <see cref="ExploreOnGoingEventControl"/>.</summary>
    public int ItemIndex { get; private set; }

    /// <summary>The place of this cell in the list.</summary>
    public int Index { get; private set; }

    private static ExploreOnGoingEventControl ExploreOnGoingEventControl => ExploreSystemControl.EventOnGoingCtrl;

    public void SetData(int id, OnGoingRewardType type, int itemIndex, int index)
    {
        // When a reward is taken, another reward moves into its cell. The second half of a double tap must not take this other reward as well.
        if (ItemIndex != itemIndex)
            tapCooldown.Begin();
        Id = id;
        Type = type;
        ItemIndex = itemIndex;
        Index = index;
        countdownKey = ExploreOnGoingEventControl.GetCountdownKey(itemIndex);
        displayedSeconds = -1;
        isFinished = false;
        Get<Image>("Img_index").SetSpriteAuto(STRItemDictionary.GetParam(ExploreOnGoingEventControl.GetCDBoxReward(itemIndex).FirstOrDefault().ID)?.Sprite);
        Get<Text>("Txt_Timer").Content = "";
        ShowState(isReady: false);
        RefreshTime();
    }

    /// <summary>Updates the time that is left. Only timed boxes show it.</summary>
    public void RefreshTime()
    {
        if (Type == OnGoingRewardType.CountDown && !isFinished)
            SetTimer(CountdownControl.I.GetCountdownTime(countdownKey));
    }

    /// <param name="seconds">The seconds that are left. At 0 the reward is ready, and stays so until the next <see cref="SetData"/>.</param>
    public void SetTimer(long seconds)
    {
        if (isFinished || seconds == displayedSeconds)
            return;
        displayedSeconds = seconds;
        isFinished = seconds <= 0;
        Get<Text>("Txt_Timer").Content = isFinished ? LangText.GetText("DailyTask6") : DateTools.FormatToDay(seconds);
        ShowState(isFinished);
    }

    protected override void Awake() => Get<Button>("Img_bg").AddClick(ClaimOrShowWait);

    private void ShowState(bool isReady)
    {
        Get<KitIndicator>("Img_bg").IsLit = isReady;
        Get<KitBadge>("RedDot").Show(isReady ? 1 : 0);
        Get("Img_renwu1").SetActive(!isReady);
        Get("Img_renwu2").SetActive(isReady);
    }

    private void ClaimOrShowWait()
    {
        if (!tapCooldown.IsOver)
            return;
        if (CountdownControl.I.CheckCDExist(countdownKey))
            FerroxEntry.GetModule<UIModule>().Show<ExploreCDRewardUI>(Id, ItemIndex);
        else
            ExploreOnGoingEventControl.ObtainRewards(ItemIndex);
    }
}
