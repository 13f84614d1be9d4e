/*
 * Redraws the purchase track's step and the list of packs together, after a purchase event or when
 * a pack cell calls back.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The page with the packs for sale, and with the next extra reward for purchases.</summary>
public sealed class PaidPackPage : ShopPage
{
    private readonly PackStepView stepView = new();

    public override void Refresh()
    {
        stepView.Show(DailyPackControl.PurchaseRewardTrack);
        Cells<DailyPackItem>("PurchaseContent").Show(DailyPackControl.I.GetPayPackLst(), (cell, pack) => cell.InitItem(pack, Refresh));
    }

    protected override void Awake()
    {
        // The view needs its node before the first Refresh, which draws into it.
        stepView.InstantiateNoNewItem(Get("Step"));
        Get("BankBtn").SetActive(HomeControl.CheckJumpUI(UIEnum.StellarBank, showMessage: false));
        Get<Button>("BankBtn").AddClick(static () => FerroxEntry.GetModule<UIModule>().Show<StellarBank>(DailyPackControl.PurchaseRewardTrack));
        Listen(MyGlobalEventType.Store_Bought, _ => Refresh());
    }
}
