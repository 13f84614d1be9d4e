namespace Proj_pavik.UI.MainMenu;

/// <summary>The rewards for each quarter of a voyage. Opened with the id of the voyage, and how much of it is explored, in percent.</summary>
public sealed class ExploreCompletenessUI : UIOrderBase
{
    private const int QuarterCount = 4;

    private readonly List<UserItemData> claimableRewards = [];
    private readonly List<int> claimableQuarters = [];

    public ExploreCompletenessUI() => Weight = 70;

    private int Chapter => GetArg<int?>(0) ?? 1;

    private int CompletenessPercent => GetArg<int>(1);

    private Cells<ExploreCompletenessItem> QuarterCells => Cells<ExploreCompletenessItem>("Node_reward", "ExploreCompletenessItem");

    /// <summary>Returns how much of the bar is full. The marks for the four quarters stand at 0.15, 0.43, 0.71 and 1 of its length.</summary>
    public static float GetBarFill(int progress) => progress switch
    {
        <= 25 => progress * 0.6f / 100,
        <= 50 => (progress - 25) / 25f * 0.28f + 0.15f,
        <= 75 => (progress - 50) / 25f * 0.28f + 0.43f,
        <= 99 => (progress - 75) / 25f * 0.29f + 0.71f,
        _ => 1,
    };

    /// <summary>Gives the rewards for these quarters. The quarters are marked as taken first, so that nothing is given twice.</summary>
    public static void Claim(int chapter, int progress, IReadOnlyList<int> steps, IReadOnlyList<UserItemData> rewards, int reported)
    {
        ExploreSystemControl.DataFacade.SetProgressReward(chapter, steps);
        TempDataManager.Instance.ShowAndGive(rewards, ItemWay.产出_探索度奖励);
        GameStatistics.ReportActivityEvents(
            ReportActivityEvent.ActivityReward, ActivityType.ExploreCompleteness, "", $"{chapter}", $"{progress}", $"{reported}");
        RedDotCtr.I.NotifyAll(RedDotType.ExploreCompleteness);
    }

    /// <summary>Finds all rewards that the player can take now.</summary>
    public void Getrewards()
    {
        claimableRewards.Clear();
        claimableQuarters.Clear();
        foreach (var cell in QuarterCells)
        {
            if (cell.Getreward() is not { } step)
                continue;
            claimableQuarters.Add(cell.progress);
            claimableRewards.AddRange(step);
        }
    }

    public override void Refresh()
    {
        foreach (var cell in QuarterCells)
            cell.Refresh();
        Get<KitButton>("btn_obtain").Look = claimableRewards.Count > 0 ? ButtonLook.Take : ButtonLook.Locked;
        Get<Button>("btn_obtain").IsInteractable = claimableRewards.Count > 0;
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("btn_obtain").AddClick(ClaimAll);
        Get<Image>("Img_jindu").FillAmount = GetBarFill(CompletenessPercent);
        var voyage = ExChapterDictionary.GetParam(ExploreSystemControl.DataFacade.ExChapterID);
        Get<Text>("text_title1").Content = LangText.GetFormat("ExProgress2", LangText.GetText(voyage?.name));
        Get<Text>("text_title2").Content = $"{CompletenessPercent}%";
        QuarterCells.Show(Enumerable.Range(0, QuarterCount), (cell, step) => cell.OnInit(Chapter, CompletenessPercent, step));
        Getrewards();
        Refresh();
    }

    private void ClaimAll()
    {
        if (claimableRewards.Count == 0)
            return;
        Claim(Chapter, CompletenessPercent, claimableQuarters, claimableRewards, claimableRewards.Count);
        Getrewards();
        Refresh();
    }
}
