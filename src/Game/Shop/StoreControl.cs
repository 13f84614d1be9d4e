using Proj_pavik.UI.MainMenu;

namespace Proj_pavik;

/// <summary>The shop.</summary>
[StandIn("shop")]
public sealed class StoreControl : RichControlBase<StoreControl>
{
    public override void DefaultListener() => RegListener(MyGlobalEventType.CD_EBoxFreeTimer, static args =>
    {
        if (args is [string box, ..] && Enum.TryParse<SupplyType>(box, out var kind))
            DailyDataControl.I.SetEpBoxFree(kind, true);
        MsgDispatcher.SendMessage(MyGlobalEventType.RefreshEquipmentBox);
    });

    public override void InitAfterLogin() => SwitchListener(true);

    /// <summary>What the shop can offer today.</summary>
    public List<DailyGoods> GetDailyGoods() => [];

    public List<UserItemData> GetSupplyReward(SupplyType kind, int count) => Draw(kind, count);

    public List<UserItemData> GetEquipBoxSupplyReward(SupplyType kind, int count) => Draw(kind, count);

    public UserItemData GetBoxPrice(SupplyInfo box, int count)
        => box.KeyId > 0 && UserItemControl.I.GetItemNum(box.KeyId) >= count ? new(box.KeyId, count) : new(box.purchaseType, count == 10 ? box.DiamondConsumeTen : box.consume * count);

    public int GetBoxNum(SupplyType kind) => SupplyInfoDictionary.GetParam((int)kind) is { boxReward: [var number, ..] } ? number : 0;

    public SupplyInfoEx? GetNextEquipSupplyInfoEx(SupplyType kind)
        => SupplyInfoDictionary.GetParam((int)kind) is { Extention: [_, var next, ..] } ? SupplyInfoExDictionary.GetParam(next) : null;

    public void ShowObtainDetail(SupplyType kind, ItemWayInfo way)
    {
        PopUpManager.Instance.RegistPopUpPages(PopUpEnum.BoxReward, () => FerroxEntry.GetModule<UIModule>().Show<BoxRewardsUI>(kind, way), onHide: null, first: true);
        CloudSaveManager.Instance.SaveToCloud();
    }

    public void ShowBoxDetails(SupplyType kind)
    {
        if (SupplyInfoDictionary.GetParam((int)kind) is { } box)
            FerroxEntry.GetModule<UIModule>().Show<RuleUI>(box.tipId);
    }

    private static List<UserItemData> Draw(SupplyType kind, int count)
        => SupplyInfoDictionary.GetParam((int)kind) is { Extention: [var pool, ..] } && SupplyInfoExDictionary.GetParam(pool) is { } contents
            ? [.. Enumerable.Range(0, count).Select(_ => UserItemControl.I.DropPoolManager.GetSinglePoolItem(contents.DropPool))]
            : [];
}
