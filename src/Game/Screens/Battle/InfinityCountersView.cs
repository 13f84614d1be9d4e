/*
 * Ties the widgets for the next buff offer and the box count to the state of the battle. The
 * constructor has to run while the canvas still has its normal sorting order, because
 * SetDrawnAboveOffer later returns to the value read there. Refresh polls the buff control for the
 * wave counter and passes a changed box count to a moving effect, whose callback writes the text.
 * A click on the wave counter opens the buff menu over a paused battle.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the counters of the infinity mode: the waves until the next offer of buffs, and the boxes that the player has gathered.</summary>
internal sealed class InfinityCountersView
{
    private const int SortingOrderAboveOffer = 30;

    private static readonly Vector3 BoxStartPosition = new(0, 40, 0);

    private readonly ShowOrHide nextOfferView;
    private readonly Canvas nextOfferCanvas;
    private readonly Text nextOfferText;
    private readonly Image scheduledOfferImage;
    private readonly SceneObject boxEffect;
    private readonly Text boxText;
    private readonly int defaultSortingOrder;
    private int displayedBoxCount = -1;

    public InfinityCountersView(UIObject window)
    {
        nextOfferView = window.Get<ShowOrHide>("Img_NextBF");
        nextOfferCanvas = window.Get<Canvas>("Img_NextBF");
        nextOfferText = window.Get<Text>("Txt_NextBF");
        scheduledOfferImage = window.Get<Image>("Img_BFNow");
        boxEffect = window.Get("Eff_GetBox");
        boxText = window.Get<Text>("BoxText");
        defaultSortingOrder = nextOfferCanvas.SortingOrder;
        window.Get("BoxPart").SetActive(ShowsBoxCount);
        nextOfferView.SceneObject.SetActive(ShowsBoxCount);
        nextOfferView.SetState(false);
        window.Get<Button>("Img_NextBF").AddClick(PauseAndShowTakenBuffs);
    }

    private static bool ShowsBoxCount => StageConstData.Rules.ShowsBoxCount;

    /// <summary>
    /// Raises the counter's canvas to order 30 while the offer is open, and puts the stored order
    /// back when it closes.
    /// </summary>
    public void SetDrawnAboveOffer(bool isOpen)
    {
        if (ShowsBoxCount)
            nextOfferCanvas.SortingOrder = isOpen ? SortingOrderAboveOffer : defaultSortingOrder;
    }

    public void ShowBoxEffect()
    {
        // Switching the object off first makes the effect start anew, even if it is still active
        // from the last box.
        boxEffect.SetActive(false);
        boxEffect.SetActive(true);
    }

    /// <param name="boxes">How many boxes the player has gathered in this battle.</param>
    public void Refresh(int boxes)
    {
        if (!ShowsBoxCount)
            return;
        var left = BattleBuffControl.I.NextBuffLeft();
        nextOfferView.SetState(left > 0);
        scheduledOfferImage.Enabled = left != -1;
        nextOfferText.Content = left.ToString();
        if (boxes == displayedBoxCount)
            return;
        displayedBoxCount = boxes;
        // What the daily count still leaves of the maximum; at 0 or below, neither the effect nor
        // the text is touched.
        var allowed = ConfigMgr.Instance.constSettingConfig.InfinityBoxMax - DailyDataControl.I.GetData(StrConst.InfinityBoxCount);
        if (allowed < 1 || boxes < 1)
            return;
        BattleBuffControl.I.MoveBoxEffect(BoxStartPosition, () =>
        {
            // The callback runs later, when the window and its text may already be gone.
            if (!boxText.IsAlive())
                return;
            ShowBoxEffect();
            boxText.Content = Math.Min(boxes, allowed).ToString();
        });
    }

    private static void PauseAndShowTakenBuffs()
    {
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            return;
        // The message is sent only if the battle isn't paused yet; the menu opens in both cases.
        if (!GlobalConstData.IsPause)
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, false);
        FerroxEntry.GetModule<UIModule>().Show<BattleBuffMenuUI>();
    }
}
