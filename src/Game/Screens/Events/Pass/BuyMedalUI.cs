namespace Proj_pavik.UI.MainMenu;

/// <summary>Sells the paid track of the season pass, and shows its best rewards.</summary>
public sealed class BuyMedalUI : UIOrderBase
{
    private const int MaxDisplayedRewards = 5;

    public BuyMedalUI() => Weight = 150;

    private static PassCheckControl PassCheckControl => PassCheckControl.I;

    /// <summary>Shows the offer. If a new season has just begun, a tap may still be meant for the old track, so the button ignores taps for a moment.</summary>
    public override void Refresh()
    {
        Get<KitButton>("BuyBtn").IgnoreTapsBriefly();
        var rewards = PassCheckControl.GetRwdLst().SelectMany(static row => TempDataManager.SplitRewards(row.advancedRewardLst));
        var countsById = rewards.ToLookup(static reward => reward.ID, static reward => reward.Num);
        var best = PassCheckControl.advanceRwdLst.Select(static reward => reward.ID).Distinct().Take(MaxDisplayedRewards);
        Cells<MedalShowItem>("Shown").Show(best, (cell, id) => cell.InitItem(id, countsById[id].Sum()));
        if (ProductControl.I.GetPrice(PassCheckControl.PaidTrackProductId) is { } price)
            Get<KitButton>("BuyBtn").SetPrice(price);
        else
            Get("BuyBtn").SetActive(false);
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("BuyBtn").AddClick(static () => ProductControl.I.Buy(PassCheckControl.PaidTrackProductId));
        Listen(MyGlobalEventType.Store_Bought, args =>
        {
            if (args is [PassCheckControl.PaidTrackProductId, ..])
                CloseSelf();
        });
    }
}
