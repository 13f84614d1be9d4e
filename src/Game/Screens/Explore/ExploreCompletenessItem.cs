namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell for one quarter of a voyage, with the rewards for exploring so much of it.</summary>
public sealed class ExploreCompletenessItem : BaseItem
{
    private const int PercentPerReward = 25;
    private const int RewardSpacing = 250;
    private const int FirstRewardY = -500;

    private int completenessPercent;
    private List<UserItemData> rewards = [];

    public int chapter { get; private set; } = 1;

    /// <summary>The number of the quarter, from 1 to 4.</summary>
    public int progress { get; private set; } = 1;

    private bool IsReached => completenessPercent >= progress * PercentPerReward;

    private bool IsClaimed => ExploreSystemControl.DataFacade.GetProgressReward(chapter, progress);

    /// <param name="completeness">How much of the voyage is explored, in percent.</param>
    /// <param name="index">The index of the quarter, from 0 to 3.</param>
    public void OnInit(int chapter, int completeness, int index)
    {
        this.chapter = chapter;
        completenessPercent = completeness;
        progress = index + 1;
        rectTransform.AnchoredPosition = new Vector2(0, FirstRewardY + index * RewardSpacing);
        Get<Text>("txet_completeness").Content = $"{progress * PercentPerReward}%";
        rewards = ExChapterDictionary.GetParam(chapter) is { } row ? TempDataManager.SplitRewards(GetRewardList(row)) : [];
        Refresh();
    }

    /// <returns>The rewards, or null if the player can't take them now.</returns>
    public IReadOnlyList<UserItemData>? Getreward() => IsReached && !IsClaimed ? rewards : null;

    public override void Refresh()
    {
        var canTake = Getreward() is not null;
        Get<KitIndicator>("Step").IsLit = IsReached;
        Get("bg_normal").SetActive(!canTake);
        Get("bg_obtain").SetActive(canTake);
        Get("btn_obtain").SetActive(canTake);
        Get<KitBadge>("RedDot").Show(canTake ? 1 : 0);
        Cells<BoxRewardItem>("BoxContent", "BoxRewardItem").Show(rewards, IsClaimed);
    }

    protected override void Awake() => Get<Button>("btn_obtain").AddClick(Claim);

    private int[] GetRewardList(ExChapter row) => progress switch
    {
        1 => row.progress25,
        2 => row.progress50,
        3 => row.progress75,
        _ => row.progress100,
    };

    private void Claim()
    {
        if (Getreward() is not { } step)
            return;
        ExploreCompletenessUI.Claim(chapter, completenessPercent, [progress], step, reported: 1);
        if (FerroxEntry.GetModule<UIModule>().GetUI<ExploreCompletenessUI>() is { } window)
        {
            window.Getrewards();
            window.Refresh();
        }

        Refresh();
    }
}
