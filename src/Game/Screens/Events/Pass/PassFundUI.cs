/*
 * Draws the missions, the progress bar and the two purchase buttons from what PassFundControl and
 * ProductControl report, and keeps no state of its own. Refresh redraws all of it, and runs on
 * wake-up, after the claim-all button and after a purchase. The rows get RefreshBtn as their
 * callback, so a change in one row can update the claim-all button without a rebuild of the list.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The window of the pass fund: a list of missions, each with a free reward and a reward for each of the two paid tracks.</summary>
public sealed class PassFundUI : UIOrderBase
{
    public PassFundUI() => InitUIShowState(UIShowState.ShowAll, UIShowState.HideAll);

    public override void Refresh()
    {
        // Rows count from 1, not 0: three funds give rows 1, 2 and 3, and an empty table gives an
        // empty list.
        Cells<PassFundItem>("Content").Show(Enumerable.Range(1, PassFundControl.funds.Count), (cell, row) => cell.SetData(row, RefreshBtn));
        Get<Image>("img_progress").FillAmount = PassFundControl.GetMissionProgress();
        UpdateOfferButton("btn_UnlockM", PassFundControl.MediumTrack);
        UpdateOfferButton("btn_UnlockL", PassFundControl.LargeTrack);
        RefreshBtn();
    }

    /// <summary>Updates the list when the player comes back from another window.</summary>
    public override void OnWakeup() => Refresh();

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_exit").AddClick(CloseSelf);
        Get<Button>("btn_UnlockM").AddClick(static () => ProductControl.I.Buy(PassFundControl.GetTrackProductId(PassFundControl.MediumTrack)));
        Get<Button>("btn_UnlockL").AddClick(static () => ProductControl.I.Buy(PassFundControl.GetTrackProductId(PassFundControl.LargeTrack)));
        Get<Button>("btn_getAllRewards").AddClick(() =>
        {
            PassFundControl.GetAllReward();
            Refresh();
        });
        Listen(MyGlobalEventType.Store_Bought, _ =>
        {
            Refresh();
            RedDotCtr.I.NotifyAll(RedDotType.PassFund);
        });
        GameStatistics.ReportOpenUI(UIOpenName.fund);
    }

    private void RefreshBtn() => Get("btn_getAllRewards").SetActive(PassFundControl.CheckRewardCanGet());

    /// <summary>
    /// Despite its name, CheckFundLock returns true for a track that is already open, so the offer
    /// disappears then. Without a price the button is hidden too, and SetPrice is skipped because
    /// there is no value to read.
    /// </summary>
    private void UpdateOfferButton(string button, int track)
    {
        var price = ProductControl.I.GetPrice(PassFundControl.GetTrackProductId(track));
        Get(button).SetActive(!PassFundControl.CheckFundLock(track) && price is not null);
        if (price is not null)
            Get<KitButton>(button).SetPrice(price.Value);
    }
}
