/*
 * Draws the buttons, prices and timers of three supply boxes and hands each press to StoreControl.
 * Awake binds the buttons, and Refresh redraws them. UpdateCountdowns writes only the timer texts,
 * so it can run often between redraws.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>The page with supply boxes: small ones for a video, larger ones for keys or diamonds.</summary>
public sealed class SupplyBoxPage : ShopPage
{
    private static StoreControl StoreControl => StoreControl.I;

    public override void Refresh()
    {
        var left = DailyDataControl.I.GetData(StrConst.SmallBoxLeftNum);
        Get<Text>("Txt_SmallFree").Content = left > 0 ? LangText.GetFormat("Supply_Left", left) : LangText.GetText("NoMoreFree");
        Get<BtnVideo>("Btn_Small").SetBtnEnable(StoreControl.IsBoxFree(SupplyType.Free));
        // The small timer needs both a box left today and a wait; with none left, the text above
        // says so instead.
        Get("Node_TimerSmall").SetActive(left > 0 && !StoreControl.IsBoxFree(SupplyType.Free));
        Get("Node_TimerLarge").SetActive(!StoreControl.IsBoxFree(SupplyType.Ultimate));
        // At most one button is highlighted. If a box is free, its button is highlighted, and not one that costs something.
        UpdateBoxButtons(SupplyType.Ultimate, "Btn_Large", StoreControl.IsBoxFree(SupplyType.Advanced) ? ButtonLook.Plain : ButtonLook.Go);
        UpdateBoxButtons(SupplyType.Advanced, "Btn_Middle", ButtonLook.Plain);
        // This comes last, because a timer is written only while it is active. Called earlier, it
        // would skip one that has just been switched on.
        UpdateCountdowns();
    }

    public override void UpdateCountdowns()
    {
        SetBoxFreeCD("Timer_Small", "Supply_Next", SupplyType.Free);
        SetBoxFreeCD("Timer_Large", "Supply_Free", SupplyType.Ultimate);
    }

    protected override void Awake()
    {
        Get<BtnVideo>("Btn_Small").newAddVideoPlayCallBack(StoreControl.OpenAdSupplyBox);
        Get<Button>("Tips_Small").AddClick(static () => StoreControl.ShowBoxDetails(SupplyType.Free));
        BindBoxButtons(SupplyType.Advanced, "Middle");
        BindBoxButtons(SupplyType.Ultimate, "Large");
    }

    /// <summary>
    /// The names of the nodes follow a pattern: "Middle" binds Btn_Middle, Btn_MiddleTen and
    /// Tips_Middle.
    /// </summary>
    private void BindBoxButtons(SupplyType box, string name)
    {
        Get<Button>("Btn_" + name).AddClick(() => StoreControl.OpenSupplyBox(box, 1));
        Get<Button>($"Btn_{name}Ten").AddClick(() => StoreControl.OpenSupplyBox(box, StoreControl.BoxesAtOnce));
        Get<Button>("Tips_" + name).AddClick(() => StoreControl.ShowBoxDetails(box));
    }

    private void UpdateBoxButtons(SupplyType box, string button, ButtonLook look)
    {
        // Without a row there is no price to work out, so both buttons stay as they are.
        if (SupplyInfoDictionary.GetParam((int)box) is not { } row)
            return;
        var isFree = StoreControl.IsBoxFree(box);
        // The look that is passed in counts only while the box costs something.
        Get<KitButton>(button).UnlockAndSetLook(isFree ? ButtonLook.Take : look);
        Get<KitButton>(button).SetPrice(isFree ? [] : [StoreControl.GetBoxPrice(row, 1)]);
        // A free box changes only the single button; this one keeps its price.
        Get<KitButton>(button + "Ten").SetPrice(StoreControl.GetBoxPrice(row, StoreControl.BoxesAtOnce));
    }

    private void SetBoxFreeCD(string text, string words, SupplyType box)
    {
        // ActiveInHierarchy is also false when a parent is switched off, so a text in a hidden
        // node is skipped.
        if (Get(text).ActiveInHierarchy)
            Get<Text>(text).Content = LangText.GetFormat(words, GetCountdownText(MyGlobalEventType.CD_SupplyBoxTimerPrefix + box));
    }
}
