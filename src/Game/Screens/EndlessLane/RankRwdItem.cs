/*
 * Fills one entry with its range of levels and a row of rewards; InitializeComponent creates the
 * strip, so it must run before InitItem.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A section of the endless lane with its weekly reward, in <see cref="EndlessRuleUI"/>.</summary>
public sealed class RankRwdItem : BaseItem
{
    private const int EndlessLevelIdBase = 200_000;

    private RewardStrip rewardStrip = null!;

    public void InitItem(EndlessRank rank)
    {
        // Ids 200001 and 200010 show as 1 and 10; with fewer than two ids, the text stays
        // unchanged.
        if (rank.levelSection is [var first, var last, ..])
            Get<Text>("txt_content").Content = LangText.GetFormat("level_format", first % EndlessLevelIdBase, last % EndlessLevelIdBase);
        rewardStrip.Show(rank.rewardLst);
    }

    protected override void InitializeComponent()
        => rewardStrip = new RewardStrip(Get<SortRwdByHorizontal>("SlotTrans"), new Vector2(120, -20), scale: 0.8f, spacing: 20, direction: -1);
}
