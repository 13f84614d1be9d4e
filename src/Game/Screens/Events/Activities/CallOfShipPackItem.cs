/*
 * Fills one cell for a pack and handles its button. SetData keeps the id, since the click handler
 * set up in Awake reads it later. After each purchase attempt the cell calls SetData again, so the
 * count, the claimed mark and the button follow the result.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>A pack of items that is sold in the event of <see cref="CallOfShipUI"/>. Its button buys the pack, or takes a free pack.</summary>
public sealed class CallOfShipPackItem : BaseItem
{
    private const int FreePriceType = 0;

    private int packId;

    private static CallOfShipActControl CallOfShipActControl => CallOfShipActControl.I;

    public void SetData(int id)
    {
        packId = id;
        var pack = CallOfShipActControl.GetActPackInfoById(id);
        gameObject.SetActive(pack is not null);
        if (pack is null)
            return;
        var isTaken = !CallOfShipActControl.CheckPackEnable(id);
        Cells<BoxRewardItem>("rewards").Show(TempDataManager.SplitRewards(pack.rewards), isTaken);
        Get<Text>("text_PackDes").Content = LangText.GetText(pack.PackDes);
        Get<Text>("text_limitNum").Content = GetLimitText(pack);
        Get("img_claimed").SetActive(isTaken);
        UpdateClaimButton(pack, isTaken);
    }

    protected override void Awake() => Get<Button>("btn_claim").AddClick(() =>
    {
        CallOfShipActControl.TryBuyPack(packId);
        // Runs whether or not the purchase went through, because TryBuyPack's outcome isn't looked
        // at here.
        SetData(packId);
    });

    private static string GetLimitText(CallOfShipActPack pack)
    {
        var count = $"{CallOfShipActControl.GetPackCount(pack.id)}/{pack.DailyCount}";
        return pack.LimitType switch
        {
            0 => LangText.GetFormat("callOfShipPackLimit", count),
            1 => LangText.GetFormat("callOfShipPackLimit2", count),
            _ => LangText.GetFormat("callOfShipBuyLimit1", count),
        };
    }

    private void UpdateClaimButton(CallOfShipActPack pack, bool isTaken)
    {
        var price = CallOfShipActControl.GetPrice(pack);
        // Only the first number of Type decides: [0, 5] is free, while an empty or null Type is
        // not.
        var isFree = pack.Type is [FreePriceType, ..];
        // A pack that isn't free and has no price gets no button, so it can be seen but not
        // bought.
        Get("btn_claim").SetActive(!isTaken && (isFree || price is not null));
        var button = Get<KitButton>("btn_claim");
        button.UnlockAndSetLook(isFree ? ButtonLook.Take : ButtonLook.Plain);
        button.SetText(isFree ? LangText.GetText("GetOnce") : "");
        button.SetPrice(price is { } asked ? [asked] : []);
    }
}
