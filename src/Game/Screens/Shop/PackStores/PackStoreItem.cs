namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack in a store. Players buy it, or get it for free once a day if they have the store's week card.</summary>
public abstract class PackStoreItem<TStore> : BaseItem where TStore : PackStoreControl<TStore>, new()
{
    private StorePack? pack;

    protected static TStore Store => PackStoreControl<TStore>.I;

    private bool IsPackLeftToday => pack is not null && Store.IsPackLeftToday(pack.id);

    public void SetData(int packId)
    {
        pack = Store.PackConfigs.FirstOrDefault(row => row.id == packId);
        if (pack is null)
        {
            CLog.Error($"零件商店配置{packId}不存在");
            pack = Store.PackConfigs.FirstOrDefault();
        }
    }

    /// <param name="hasCard">Whether the player has a valid week card.</param>
    public virtual void RefreshItem(bool hasCard)
    {
        if (pack is null)
            return;
        Get<Text>("Txt_PackName").Content = LangText.GetText(pack.Title);
        Get<Text>("Txt_Limit").Content = $"{LangText.GetText("buyLimitOfDay")} {(IsPackLeftToday ? "0/1" : "1/1")}";
        Get("Btn_ObtianOver").SetActive(!IsPackLeftToday);
        Cells<BoxRewardItem>("Content_Reward", "BoxRewardItem").Show(TempDataManager.SplitRewards(pack.Rewards), !IsPackLeftToday);
        UpdateBuyButton(CanClaim(hasCard));
    }

    /// <summary>Returns whether the player can take the pack now because of the week card.</summary>
    protected bool CanClaim(bool hasCard) => hasCard && IsPackLeftToday && Store.CanClaimPacks;

    protected override void Awake() => Get<Button>("Btn_BuyPack").AddClick(() =>
    {
        if (Store.CanClaimPacks)
            Store.ObtainPack(pack!.id);
        else
            ProductControl.I.Buy(pack!.pId);
    });

    private void UpdateBuyButton(bool isFree)
    {
        UserItemData[] price = !isFree && ProductControl.I.GetPrice(pack!.pId) is { } asked ? [asked] : [];
        Get("Btn_BuyPack").SetActive(IsPackLeftToday && (isFree || price.Length > 0));
        Get("Txt_PackPrice").SetActive(isFree);
        Get<Text>("Txt_PackPrice").Content = LangText.GetText("GetOnce");
        var button = Get<KitButton>("Btn_BuyPack");
        button.UnlockAndSetLook(isFree ? ButtonLook.Take : ButtonLook.Plain);
        button.SetPrice(price);
    }
}
