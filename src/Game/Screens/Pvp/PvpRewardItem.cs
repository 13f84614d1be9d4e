namespace Proj_pavik.UI.MainMenu;

/// <summary>A rank with the range of scores that belongs to it, and its rewards.</summary>
public sealed class PvpRewardItem : BaseItem
{
    /// <summary>The upper limit of scores in the highest rank. No player reaches it, so the cell doesn't show it.</summary>
    private const int TopRankMaxScore = 1_000_000;

    /// <summary>Called with the row of the rank when the player has clicked the cell.</summary>
    public Action<ConfigRow>? onClick;

    private ConfigRow? displayedRankConfig;

    /// <summary>Shows the rewards for a season in this rank.</summary>
    public void SetData(PvpRankConfig rank)
    {
        Show(rank, rank.Icon, rank.Name, rank.ScoreSection);
        Cells<BoxRewardItem>("Content").Show(RankRewards.ParseRewards(rank.Rewards));
    }

    /// <summary>Shows the rewards for a win in this rank.</summary>
    public void SetData(PvpRankReward rank)
    {
        Show(rank, rank.ICON, rank.Name, rank.ScoreSection);
        Get<LocalisedText>("Text_title").Key = rank.RankRewardName;
        var rewards = ItemDropHelper.ParseRewardList(rank.RankReward).Where(static reward => ItemDropHelper.IsKnownItem(reward.ID));
        Cells<BoxRewardItem>("Content").Show(rewards, static (cell, reward) =>
        {
            cell.SetData(new UserItemData(reward.ID, reward.Min), showName: false);
            if (reward.Min != reward.Max)
                cell.SetNumText($"{reward.Min}~{reward.Max}");
        });
    }

    public override void Dispose()
    {
        onClick = null;
        base.Dispose();
    }

    protected override void Awake() => gameObject.AddClick(() =>
    {
        if (displayedRankConfig is not null)
            onClick?.Invoke(displayedRankConfig);
    });

    private void Show(ConfigRow row, string icon, string name, int[] scores)
    {
        displayedRankConfig = row;
        Get<Image>("Img_rank").SetSpriteAuto(icon);
        Get<Text>("Text_rank").Content = LangText.GetText(name);
        if (scores is [var least, var most, ..])
            Get<Text>("Text_Score").Content = most < TopRankMaxScore ? $"{least}-{most}" : $"{least}+";
    }
}
