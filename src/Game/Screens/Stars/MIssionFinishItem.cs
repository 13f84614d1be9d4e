namespace Proj_pavik.UI.MainMenu;

/// <summary>The reward for one star of a mission. It shows whether the player has earned the reward, taken it, and doubled it with a video.</summary>
public sealed class MIssionFinishItem : BaseItem
{
    private BoxRewardItem? reward;

    /// <param name="star">The number of the star, from 1 to 3.</param>
    /// <param name="earned">How many stars the player has in this mission.</param>
    public void SetItem(UserItemData item, int star, int earned, int missionId)
    {
        gameObject.SetActive(ItemDropHelper.IsKnownItem(item.ID));
        if (!gameObject.ActiveSelf)
            return;
        if (reward is null)
        {
            reward = new BoxRewardItem();
            reward.Instantiate(Get("BoxRewardItem"), Get("Pos").Transform);
        }

        var isTaken = star <= earned && PlayDataManager.Instance.IsStarRewardClaimed(missionId, star);
        var isDoubled = isTaken && PlayDataManager.Instance.CheckMissionAD(missionId, star);
        // If the player has taken the reward without a video, a video still brings the same amount again.
        reward.SetData(isTaken && !isDoubled ? item : VideoGifts.GetDisplayedRewards([item])[0], showName: false);
        reward.SetItemObtain(isDoubled);
        if (star > earned)
            reward.SetMask(true);
        Get("Img_AD").SetActive(isTaken && !isDoubled && !VideoGifts.CanSkipVideos);
        Get<KitMarkRow>("Stars").Show(star <= earned ? star : 0, star);
    }
}
