namespace Proj_pavik.UI.MainMenu;

/// <summary>A quarter of a voyage, and what it brings.</summary>
public sealed class ExploreCompletenessItem : BaseItem
{
    private const int Quarter = 25;
    private const int Distance = 250;
    private const int Lowest = -500;

    private int completeness;
    private List<UserItemData> rewards = [];

    public int chapter { get; private set; } = 1;

    /// <summary>Which quarter, from 1 on.</summary>
    public int progress { get; private set; } = 1;

    private bool IsReached => completeness >= progress * Quarter;

    private bool IsTaken => ExploreSystemControl.DataFacade.GetProgressReward(chapter, progress);

    /// <param name="completeness">In percent.</param>
    /// <param name="index">Which quarter, from 0 on.</param>
    public void OnInit(int chapter, int completeness, int index)
    {
        (this.chapter, this.completeness, progress) = (chapter, completeness, index + 1);
        rectTransform.AnchoredPosition = new Vector2(0, Lowest + index * Distance);
        Get<Text>("txet_completeness").Content = $"{progress * Quarter}%";
        rewards = ExChapterDictionary.GetParam(chapter) is { } row ? TempDataManager.SplitRewards(ListOf(row)) : [];
        Refresh();
    }

    /// <returns>None when nothing can be taken.</returns>
    public IReadOnlyList<UserItemData>? Getreward() => IsReached && !IsTaken ? rewards : null;

    public override void Refresh()
    {
        var canTake = Getreward() is not null;
        Get<KitLight>("Step").IsLit = IsReached;
        Get("bg_normal").SetActive(!canTake);
        Get("bg_obtain").SetActive(canTake);
        Get("btn_obtain").SetActive(canTake);
        Get<KitBadge>("RedDot").Show(canTake ? 1 : 0);
        Cells<BoxRewardItem>("BoxContent", "BoxRewardItem").Show(rewards, IsTaken);
    }

    protected override void Awake() => Get<Button>("btn_obtain").AddClick(Claim);

    private int[] ListOf(ExChapter row) => progress switch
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
        ExploreCompletenessUI.Claim(chapter, completeness, [progress], step, reported: 1);
        if (FerroxEntry.GetModule<UIModule>().GetUI<ExploreCompletenessUI>() is { } window)
        {
            window.Getrewards();
            window.Refresh();
        }

        Refresh();
    }
}
