/*
 * Draws a place of the leaderboard and, by being drawn, drives the loading of further pages
 * through the shared provider.
 */
using UIComponent;

namespace Proj_pavik.UI.MainMenu;

/// <summary>A row on the ladder's leaderboard.</summary>
public sealed class NewInfinityRankListItem : DynamicBaseItem
{
    private const int LastBannerRank = 3;

    private readonly RankInfoItem playerInfoView = new();
    private LeaderboardListProvider provider = null!;

    public override void OnCreate(IDynamicListProvider provider) => this.provider = (LeaderboardListProvider)provider;

    public override void OnRenderer(int index)
    {
        var entry = provider.GetData(index);
        // Places 1 to 3 get a picture, and from 4 on the number is shown.
        var hasBanner = entry.no <= LastBannerRank;
        Get("img_rankTitle").SetActive(hasBanner);
        Get("text_rankNum").SetActive(!hasBanner);
        if (hasBanner)
            Get<Image>("img_rankTitle").SetSpriteAuto($"Rank{entry.no}");
        Get<Text>("text_rankNum").Content = $"{entry.no}";
        Get<Text>("text_score").Content = $"{entry.score}";
        playerInfoView.SetData(entry.ext?.avatar, entry.ext?.nick);
        // Only the first and last rows cause a request: if page 3 is the lowest one loaded,
        // drawing index 0 requests page 2.
        provider.RequestPageNear(index);
    }

    protected override void InitializeComponent() => playerInfoView.InstantiateNoNewItem(Get("RankInfoItem"));
}
