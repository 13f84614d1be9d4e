using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>Additional rewards for opening a certain number of boxes with equipment. A reward is stored here until the shop gives it to the player.</summary>
public static class BoxCountReward
{
    private static PlayDataControl PlayDataControl => PlayDataControl.I;

    /// <summary>Stores a reward. Only one can be stored, so the player gets an earlier one now, together with the contents of the boxes.</summary>
    public static void StoreReward(SupplyType box, int count, UserItemData reward)
    {
        if (TakeStoredReward() is { } earlier)
            TempDataManager.Instance.AddTempPackages(earlier.Reward, keepPending: true);
        SaveStoredReward(reward, count, (int)box);
    }

    /// <summary>Gives the player the stored reward, if there is one.</summary>
    public static void GiveStoredReward()
    {
        // Waits while the window with the contents of the boxes is open.
        if (FerroxEntry.GetModule<UIModule>().GetUI<BoxRewardsUI>() is not null || TakeStoredReward() is not { } waiting)
            return;
        TempDataManager.Instance.AddTempPackages(waiting.Reward);
        var tipKey = waiting.Box == SupplyType.EquipmentBoxSmall ? "EquipmentBoxRewardTip1" : "EquipmentBoxRewardTip2";
        TempDataManager.Instance.ShowRewardsUI(ItemWay.产出_装备宝箱_进度, tips: LangText.GetFormat(tipKey, waiting.Count));
    }

    private static (UserItemData Reward, int Count, SupplyType Box)? TakeStoredReward()
    {
        var reward = new UserItemData(
            PlayDataControl.GetData(StrConst.EquipmentBoxPorgressRewardID),
            PlayDataControl.GetData(StrConst.EquipmentBoxPorgressRewardNum));
        var count = PlayDataControl.GetData(StrConst.EquipmentBoxPorgressRewardCount);
        var box = (SupplyType)PlayDataControl.GetData(StrConst.EquipmentBoxPorgressRewardType);
        if (reward.ID < 1)
            return null;
        SaveStoredReward(default, 0, 0);
        return (reward, count, box);
    }

    private static void SaveStoredReward(UserItemData reward, int count, int box)
    {
        PlayDataControl.SetData(StrConst.EquipmentBoxPorgressRewardID, reward.ID);
        PlayDataControl.SetData(StrConst.EquipmentBoxPorgressRewardNum, reward.Num);
        PlayDataControl.SetData(StrConst.EquipmentBoxPorgressRewardCount, count);
        PlayDataControl.SetData(StrConst.EquipmentBoxPorgressRewardType, box);
    }
}
