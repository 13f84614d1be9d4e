namespace Proj_pavik.UI.MainMenu;

/// <summary>A box for winning a match. A tap shows what the boxes of the player's rank can contain.</summary>
public sealed class PvpRankBoxItem : BaseItem
{
    /// <param name="rankIcon">The sprite of the rank's mark on the box; empty for a box without a mark.</param>
    public void SetData(int item, bool isObtained, string rankIcon)
    {
        if (STRItemDictionary.GetParam(item) is not { } row)
            return;
        var cell = gameObject.GetComponent<KitCell>()!;
        cell.Show(row.Rate, row.Sprite, count: "");
        cell.HasCheckMark = isObtained;
        Get("Img_mask1").SetActive(isObtained);
        Get("type").SetActive(rankIcon.Length > 0);
        if (rankIcon.Length > 0)
            Get<Image>("type").SetSpriteAuto(rankIcon);
    }

    protected override void Awake() => gameObject.AddClick(static () =>
        FerroxEntry.GetModule<UIModule>().Show<RuleUI>(RankRewards.GetWinBoxId(PvpMatchControl.GetRankConfigByScore(PvpMatchControl.I.GetPvpRankScore()))));
}
