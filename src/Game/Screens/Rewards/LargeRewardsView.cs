/*
 * Presents the rewards of UniversalRewardUI, with the best one large above a list whose cells
 * appear in turn. Show empties the list and starts the reveal; a watched video extends it through
 * OnDoubled or OnIdleTimeExtended. Each of them hands RevealRewards the index of the first cell to
 * reveal, and RevealCells then runs as a routine of the window, with the buttons hidden until it
 * ends. After OnObtaining, a video that finishes late changes nothing.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows rewards in the large form: they appear one after the other, and stay until the player takes them. A video may bring more rewards.</summary>
internal sealed class LargeRewardsView : IRewardsView
{
    private const int ColumnCount = 4;
    private const int CellHeight = 195;
    private const int Spacing = 10;
    private const float RevealIntervalSeconds = 0.15f;
    private const int MinIdleMinutes = 30;
    private const int MaxIdleMinutes = 480;

    private readonly UniversalRewardUI window;
    private readonly RewardCells rewardCells;
    private readonly FeaturedRewardView featuredRewardView;
    private readonly KitSkipOverlay skipOverlay;
    private readonly BtnVideo doubleButton;
    private readonly BtnVideo moreTimeButton;
    private readonly ScrollView scrollView;
    private readonly RectTransform scrollContent;
    private readonly int lastVisibleIndex;
    private readonly bool isIdleReward;
    /// <summary>
    /// Set to 0 once a video has extended the time, which falls below MinIdleMinutes and so keeps
    /// the duration hidden in the reveal that follows.
    /// </summary>
    private int idleMinutes;
    private bool offersVideo;
    private bool isObtained;
    private Routine? revealRoutine;

    public LargeRewardsView(UniversalRewardUI window)
    {
        this.window = window;
        // The window's arguments are read by position: 1 tells whether a video is offered, 2 goes
        // to the video buttons, 3 tells whether the rewards are for idle time, and 4 holds the
        // idle minutes.
        offersVideo = window.GetArg<bool>(1);
        isIdleReward = window.GetArg<bool>(3);
        idleMinutes = window.GetArg<int>(4);
        rewardCells = new RewardCells(window, "RewardScroll", window.Rewards);
        featuredRewardView = new FeaturedRewardView(window);
        skipOverlay = window.Get<KitSkipOverlay>("Background");
        scrollView = window.Get<ScrollView>("RewardScroll");
        scrollContent = scrollView.Content!;
        // Counts whole rows, since both operands are integers: a height of 500 gives 500 / 205 = 2
        // rows, so 2 * 4 - 1 = 7 is the last cell in view before the list has to scroll.
        lastVisibleIndex = ((int)scrollView.SceneObject.RectTransform.Height / (CellHeight + Spacing) * ColumnCount) - 1;
        doubleButton = BindVideoButton("Btn_Double", OnDoubled);
        moreTimeButton = BindVideoButton("Btn_MoreTime", OnIdleTimeExtended);
        window.Get<Button>("Btn_Obtain").AddClick(window.CloseSelf);
    }

    /// <summary>Called when a video has doubled the rewards.</summary>
    public required Action DoubledCallback { get; init; }

    public void Show()
    {
        rewardCells.Clear();
        // An earlier reveal may have scrolled the list down, and the new one starts at the top
        // row.
        scrollContent.AnchoredPosition = Vector2.Zero;
        RevealRewards(rewardCells.UpdateCells());
    }

    public void OnObtaining() => isObtained = true;

    private BtnVideo BindVideoButton(string name, Action onWatched)
    {
        var button = window.Get<BtnVideo>(name);
        if (offersVideo)
            button.ResetVideoBtnData(window.GetArg<int>(2));
        button.newAddVideoPlayCallBack(isWatched =>
        {
            if (!isWatched || !offersVideo || isObtained)
                return;
            // Must come before onWatched: the new reveal ends in SetButtonsVisible, which would
            // otherwise offer a second video.
            offersVideo = false;
            onWatched();
        });
        return button;
    }

    private void OnDoubled()
    {
        RevealRewards(rewardCells.DoubleRewards(), RewardCells.CountUpSeconds);
        DoubledCallback();
    }

    private void OnIdleTimeExtended()
    {
        HangupControl.I.AddVideoBonus();
        TempDataManager.Instance.ReserveFor<UniversalRewardUI>(ItemWay.产出_挂机奖励);
        // After the video, the rewards are for a longer time than the player has rested, so the minutes of the rest are no longer shown.
        idleMinutes = 0;
        RevealRewards(rewardCells.UpdateCells());
    }

    private void RevealRewards(int first, float delay = 0)
    {
        // ShowBestReward returns the reward that it draws large, or null if none has a count above
        // 0, and the list marks that same reward.
        rewardCells.MarkReward(featuredRewardView.ShowBestReward(window.Rewards));
        // If there is only one reward, the large picture above the list already shows it, so no list is needed.
        scrollView.SceneObject.SetActive(rewardCells.Count > 1);
        revealRoutine?.Stop();
        revealRoutine = window.Run(RevealCells(first, rewardCells.Count, delay));
    }

    private IEnumerator RevealCells(int first, int end, float delay)
    {
        skipOverlay.Show();
        scrollView.ScrollsVertically = false;
        SetButtonsVisible(areShown: false);
        window.Get("Txt_hangup").SetActive(false);
        yield return Wait.RealSeconds(delay);
        // If there is nothing new to reveal, first equals end, and the buttons return right after
        // the delay.
        for (var i = first; i < end; i++)
        {
            ShowIdleDuration();
            rewardCells.RevealCell(i);
            // Holds the list while a new ship, wingman or pilot has a window of its own, so that
            // the next cell doesn't appear behind it. Tapping the overlay shortens the pauses
            // between cells, not this wait.
            yield return Wait.Until(static () => !FeaturedRewardView.IsNewUnitPresented);
            if (rewardCells[i].CheckIsWingman || rewardCells[i].CheckIsPilot)
                rewardCells[i].ShowWingmanObtain();
            for (var left = i + 1 < end ? RevealIntervalSeconds : 0; left > 0 && !skipOverlay.WasTapped; left -= Time.UnscaledDelta)
                yield return null;
            yield return Wait.Until(static () => !EasyFunction.IsOpenView<GetShipUI>());
            // Moves on after the last cell of a row, and not if it is the final cell. With 7 as
            // the last visible index and 10 rewards, the list scrolls once, after cell 7, by 205.
            if (i >= lastVisibleIndex && i % ColumnCount == ColumnCount - 1 && i + 1 < end)
                scrollContent.AnchoredPosition += new Vector2(0, CellHeight + Spacing);
        }

        SetButtonsVisible(areShown: true);
        scrollView.ScrollsVertically = true;
        skipOverlay.HideSoon();
    }

    private void ShowIdleDuration()
    {
        if (!isIdleReward || idleMinutes < MinIdleMinutes)
            return;
        // The limits are inclusive at the bottom and capped at the top: 30 and 479 appear as
        // minutes, while 480 and 600 both give 480 / 60 = 8.
        window.Get<Text>("Txt_hangup").Content = idleMinutes < MaxIdleMinutes
            ? LangText.GetFormat("guajishijian_Tip", $"{idleMinutes} {LangText.GetText("DailyTask2")}")
            : LangText.GetFormat("HangupTip", MaxIdleMinutes / 60);
        window.Get("Txt_hangup").SetActive(true);
    }

    private void SetButtonsVisible(bool areShown)
    {
        // The kind of reward picks one of the two video buttons, so they aren't both requested.
        // During a reveal areShown is false, which hides both of them along with the obtain
        // button.
        doubleButton.UpdateVisibility(areShown && offersVideo && !isIdleReward);
        moreTimeButton.UpdateVisibility(areShown && offersVideo && isIdleReward);
        var offersMore = doubleButton.SceneObject.ActiveSelf || moreTimeButton.SceneObject.ActiveSelf;
        window.Get("Btn_Obtain").SetActive(areShown);
        window.Get<KitButton>("Btn_Obtain").UnlockAndSetLook(offersMore ? ButtonLook.Plain : ButtonLook.Take);
        window.Get<LocalisedText>("ObtainWords").Key = offersMore ? "Win_TakeOnce" : "Win_Claim";
    }
}
