namespace Proj_pavik.UI.MainMenu;

/// <summary>A rank with its scores and what it brings.</summary>
public sealed class PvpRewardItem : BaseItem
{
    /// <summary>The highest rank ends with it, because nobody has as much.</summary>
    private const int NoLimit = 1_000_000;

    /// <summary>Gets the row that the cell shows.</summary>
    public Action<ConfigRow>? onClick;

    private ConfigRow? shown;

    /// <summary>What a season in that rank brings.</summary>
    public void SetData(PvpRankConfig rank)
    {
        Show(rank, rank.Icon, rank.Name, rank.ScoreSection);
        Cells<BoxRewardItem>("Content").Show(RankRewards.Read(rank.Rewards));
    }

    /// <summary>What a win in that rank brings.</summary>
    public void SetData(PvpRankReward rank)
    {
        Show(rank, rank.ICON, rank.Name, rank.ScoreSection);
        Get<KeyedText>("Text_title").Key = rank.RankRewardName;
        Cells<BoxRewardItem>("Content").Show(ItemDropHelper.ParseRewardList(rank.RankReward).Where(static reward => ItemDropHelper.IsKnown(reward.ID)), static (cell, reward) =>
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
        if (shown is not null)
            onClick?.Invoke(shown);
    });

    private void Show(ConfigRow row, string icon, string name, int[] scores)
    {
        shown = row;
        Get<Image>("Img_rank").SetSpriteAuto(icon);
        Get<Text>("Text_rank").Content = LangText.GetText(name);
        if (scores is [var least, var most, ..])
            Get<Text>("Text_Score").Content = most < NoLimit ? $"{least}-{most}" : $"{least}+";
    }
}
