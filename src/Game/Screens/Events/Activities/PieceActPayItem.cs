/*
 * Draws one offer and lets the player take it. SetData stores the offer and its number, and
 * RefreshItem then asks PieceActControl for the state and redraws everything. The free button, the
 * pay button and a fully watched video all end in BuyOrClaimOffer. A global message also redraws
 * the cell when a neighbouring offer changes.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// An offer in the list of <see cref="PieceActiveUI"/>: free, for a video, for items or for sale.
/// It opens when the offer before it is taken.
/// </summary>
public sealed class PieceActPayItem : BaseItem
{
    private const int FreePurchaseType = 0;
    private const int VideoPurchaseType = 1;

    private int activityId;
    private ActPiecePay offer = null!;
    private int offerNumber;

    private static PieceActControl PieceActControl => PieceActControl.I;

    /// <param name="place">The number of the offer in the list, from 1.</param>
    public void SetData(ActivityInfo_Piece activity, ActPiecePay row, int place)
    {
        activityId = activity.Id;
        offer = row;
        offerNumber = place;
        // The reports take their ids now, but the callback reads the fields when the video ends,
        // so it takes the offer that the cell holds then. A video that was not watched gives
        // nothing.
        Get<BtnVideo>("btn_AD").newAddVideoPlayCallBack(isWatched =>
        {
            if (isWatched)
                BuyOrClaimOffer();
        }, firstReport: $"{activityId}", secondReport: $"{offer.id}");
        RefreshItem();
    }

    public void RefreshItem()
    {
        var isFinished = PieceActControl.CheckPayMissionFinish(activityId, offer);
        var isOpen = PieceActControl.CheckMissionUnlock(activityId, offerNumber);
        Cells<BoxRewardItem>("rewards").Show(TempDataManager.SplitRewards(offer.Rewards), isFinished);
        Get("img_offcount").SetActive(offer.OffCount > 0);
        Get<Text>("text_offcount").Content = LangText.GetFormat("PicecActiveOffCount", offer.OffCount);
        // A count such as 1/3 helps only if the offer can be taken more than once and is not used
        // up.
        Get("text_count").SetActive(!isFinished && offer.MaxCount > 1);
        var boughtCount = PieceActControl.GetPayMissionState(activityId, offer.id);
        Get<Text>("text_count").Content = LangText.GetFormat("PicecActivePackCount", $"{boughtCount}/{offer.MaxCount}");
        Get("img_locked").SetActive(!isOpen);
        // Together with the lock above and the buttons below, this leaves one of three looks:
        // locked, finished, or open with buttons. A locked offer never shows the finish mark.
        Get("img_finish").SetActive(isOpen && isFinished);
        UpdateButtons(isOpen && !isFinished);
    }

    protected override void Awake()
    {
        Get<Button>("btn_free").AddClick(BuyOrClaimOffer);
        Get<Button>("btn_pay").AddClick(BuyOrClaimOffer);
        Listen(MyGlobalEventType.pieceActPayItmeRefresh, args =>
        {
            // The message carries the number of an offer, and that offer and the one before it
            // redraw. With 3, these are offers 2 and 3.
            if (args is [int open, ..] && (offerNumber == open || offerNumber == open - 1))
                RefreshItem();
        });
    }

    private void UpdateButtons(bool isThere)
    {
        var price = PieceActControl.GetPrice(offer);
        Get("btn_free").SetActive(isThere && offer.PurchaseType == FreePurchaseType);
        Get<BtnVideo>("btn_AD").UpdateVisibility(isThere && offer.PurchaseType == VideoPurchaseType);
        // Depends on the price and not on PurchaseType: an offer without a price gets no pay
        // button.
        Get("btn_pay").SetActive(isThere && price is not null);
        Get<KitButton>("btn_pay").SetPrice(price is { } asked ? [asked] : []);
    }

    private void BuyOrClaimOffer()
    {
        // The disposal check comes second on purpose, because the cell may be disposed of while
        // the offer is being taken, and must not be drawn after that.
        if (PieceActControl.TryFinishPayMission(activityId, offer, offerNumber) && !m_isDispose)
            RefreshItem();
    }
}
