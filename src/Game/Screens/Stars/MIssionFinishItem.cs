namespace Proj_pavik.UI.MainMenu;

/// <summary>What one star of a mission brings: whether it is earned, taken, and doubled by a film.</summary>
public sealed class MIssionFinishItem : BaseItem
{
    private BoxRewardItem? reward;

    /// <param name="star">From 1 to 3.</param>
    /// <param name="earned">How many stars the mission has.</param>
    public void SetItem(UserItemData item, int star, int earned, int missionId)
    {
        gameObject.SetActive(ItemDropHelper.IsKnown(item.ID));
        if (!gameObject.ActiveSelf)
            return;
        if (reward is null)
        {
            reward = new BoxRewardItem();
            reward.Instantiate(Get("BoxRewardItem"), Get("Pos").Transform);
        }

        var isTaken = star <= earned && PlayDataManager.Instance.IsTaken(missionId, star);
        var isDoubled = isTaken && PlayDataManager.Instance.CheckMissionAD(missionId, star);
        // The second half of what came singly is as much as the first.
        reward.SetData(isTaken && !isDoubled ? item : VideoGifts.CountFor([item])[0], showName: false);
        reward.SetItemObtain(isDoubled);
        if (star > earned)
            reward.SetMask(true);
        Get("Img_AD").SetActive(isTaken && !isDoubled && !VideoGifts.AreFree);
        Get<KitScale>("Stars").Show(star <= earned ? star : 0, star);
    }
}
