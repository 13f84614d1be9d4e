namespace Proj_pavik.UI.MainMenu;

/// <summary>One of the first three players, shown above the rest of the leaderboard.</summary>
public sealed class RankTitleItem : BaseItem
{
    private readonly RankInfoItem playerInfoView = new();

    /// <param name="entry">The player who holds the place, or null while this isn't known.</param>
    public void SetData(RankStruct? entry)
    {
        playerInfoView.SetData(entry?.ext);
        Get<Text>("text_num").Content = $"{entry?.score ?? 0}";
    }

    protected override void InitializeComponent() => playerInfoView.InstantiateNoNewItem(Get("RankInfoItem"));
}
