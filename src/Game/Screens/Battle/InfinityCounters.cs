/*
 * Looks up the counter widgets of a battle window once, in the constructor, and then fills them
 * from Show, which takes the current box count. The wave counter is written on every call, but a
 * box count starts an effect only when it differs from the last one, and the box text changes in
 * the callback of that effect. When the rules of the stage show no boxes, the constructor hides
 * both parts, and Show and SetAboveOffer do nothing.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>Shows the counters of the infinity mode: the waves until the next offer of buffs, and the boxes that the player has gathered.</summary>
internal sealed class InfinityCounters
{
    private const int OrderAboveOffer = 30;

    private static readonly Vector3 BoxStart = new(0, 40, 0);

    private readonly ShowOrHide next;
    private readonly Canvas nextCanvas;
    private readonly Text nextText;
    private readonly Image scheduled;
    private readonly SceneObject boxEffect;
    private readonly Text boxText;
    private readonly int usualOrder;
    /// <summary>
    /// Starts at -1, which no real count equals, so the first Show gets past the comparison.
    /// </summary>
    private int shownBoxes = -1;

    public InfinityCounters(UIObject window)
    {
        next = window.Get<ShowOrHide>("Img_NextBF");
        nextCanvas = window.Get<Canvas>("Img_NextBF");
        nextText = window.Get<Text>("Txt_NextBF");
        scheduled = window.Get<Image>("Img_BFNow");
        boxEffect = window.Get("Eff_GetBox");
        boxText = window.Get<Text>("BoxText");
        usualOrder = nextCanvas.SortingOrder;
        window.Get("BoxPart").SetActive(IsInfinity);
        next.SceneObject.SetActive(IsInfinity);
        next.SetState(false);
        window.Get<Button>("Img_NextBF").AddClick(ShowTaken);
    }

    private static bool IsInfinity => StageConstData.Rules.ShowBoxes;

    public void SetAboveOffer(bool isOpen)
    {
        if (IsInfinity)
            nextCanvas.SortingOrder = isOpen ? OrderAboveOffer : usualOrder;
    }

    public void ShowBoxEffect()
    {
        boxEffect.SetActive(false);
        boxEffect.SetActive(true);
    }

    /// <param name="boxes">How many boxes the player has gathered in this battle.</param>
    public void Show(int boxes)
    {
        if (!IsInfinity)
            return;
        var left = BattleBuffControl.I.NextBuffLeft();
        // With 0 left, the counter goes to its false state while the image stays enabled; only -1
        // disables the image too.
        next.SetState(left > 0);
        scheduled.Enabled = left != -1;
        nextText.Content = left.ToString();
        if (boxes == shownBoxes)
            return;
        // Stored before the checks below, so a count that they turn down isn't tried again until
        // it changes.
        shownBoxes = boxes;
        var allowed = ConfigMgr.Instance.constSettingConfig.InfinityBoxMax - DailyDataControl.I.GetData(StrConst.InfinityBoxCount);
        if (allowed < 1 || boxes < 1)
            return;
        BattleBuffControl.I.MoveBoxEffect(BoxStart, () =>
        {
            if (!boxText.IsAlive())
                return;
            ShowBoxEffect();
            // With a maximum of 10 and 7 in the daily data, allowed is 3, so 5 boxes are shown as
            // 3.
            boxText.Content = Math.Min(boxes, allowed).ToString();
        });
    }

    private static void ShowTaken()
    {
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            return;
        if (!GlobalConstData.IsPause)
            MsgDispatcher.SendMessage(MyGlobalEventType.PauseBattle, true, false);
        FerroxEntry.GetModule<UIModule>().Show<BattleBuffMenuUI>();
    }
}
