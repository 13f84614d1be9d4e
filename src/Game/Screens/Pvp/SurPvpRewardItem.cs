/*
 * Draws one weekly win reward: SetData stores the row and draws its fixed parts, and RefreshItem,
 * which does nothing before that, redraws what depends on wins and claims.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A weekly reward of survival matches, with the number of wins that it needs.</summary>
public sealed class SurPvpRewardItem : BaseItem
{
    private const int ClaimedState = 1;

    public SurPvpRewardConfig? config;

    public void SetData(SurPvpRewardConfig row)
    {
        config = row;
        if (row.Rewards is [var id, var count] && STRItemDictionary.GetParam(id) is { } item)
            Get<KitCell>("Img_Reward").Show(item.Rate, item.Sprite, $"x{Utils_String.GetNumber(count)}");
        Get<Text>("Txt_Dot").Content = $"{row.NeedTimes}";
        RefreshItem();
    }

    public void RefreshItem()
    {
        if (config is not { } row)
            return;
        var isReached = PvpMatchControl.I.GetSurPvpWinTime() >= row.NeedTimes;
        // The claim state counts once the wins suffice. With a need of 5, 4 wins light nothing,
        // and 5 wins show the red dot until the claim.
        var isClaimed = isReached && PvpMatchControl.I.GetRewardState(row.id) == ClaimedState;
        Get<KitIndicator>("Dot").IsLit = isReached;
        Get<KitBadge>("redDot").Show(isReached && !isClaimed ? 1 : 0);
        Get<KitCell>("Img_Reward").HasCheckMark = isClaimed;
    }
}
