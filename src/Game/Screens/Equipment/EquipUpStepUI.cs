/*
 * Compares a slot before and after its breakthrough and carries the breakthrough out. ShowUpStepUI
 * needs both the current row and the next one, and switches to EquipUpLevelUI if either is
 * missing. A successful press hides the buttons, plays the effects and, after a short wait, opens
 * EquipUpLevelUI for the same slot.
 */
using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window for the breakthrough after which a slot can rise to further levels. Its argument is the slot.</summary>
public sealed class EquipUpStepUI : SlotUpgradeUI
{
    private const float BreakthroughSeconds = 1.1f;

    /// <summary>
    /// Set to null as soon as a breakthrough succeeds. That makes OnUpStep ignore a second press
    /// and keeps OnWakeup from showing a price during the effect.
    /// </summary>
    private SlotInfo? slotInfo;

    private KitButton StepButton => Get<KitButton>("btn_upStep");

    public void ShowUpStepUI(int slot)
    {
        SaveShownSlot(slot);
        slotInfo = ShipSlotControl.GetSlotInfoByIndex(slot);
        if (slotInfo is null || ShipSlotControl.GetNextSlotInfo(slot) is not { } next)
        {
            SwitchToWindow<EquipUpLevelUI>();
            return;
        }

        // Brings back the buttons that an earlier breakthrough has hidden, in case the window is
        // filled again.
        SetBreakthroughInProgress(false);
        ShowNameAndPicture(slotInfo, "txt_oldInfo", "img_oldBoxIcon", "img_oldIcon");
        ShowNameAndPicture(next, "txt_newInfo", "img_newBoxIcon", "img_newIcon");
        ShowLevel();
        // The holder pairs the two lists by index, so both start with the limit and then list the
        // attributes in the same order. The second list must not be shorter than the first.
        Get<EquipUpItemHolder>("PropItems").InitItems(
            [
                $"{LangText.GetText("StrongLimit")} {ShipSlotControl.GetSlotLevels(slot)}",
                .. slotInfo.BaseProperties.Select(static property => property.ToString(plus: true)),
            ],
            [$"{ShipSlotControl.GetStongLimitByIndex(slot)}", .. FormatValues(next.BaseProperties)]);
        // The extra line is the limit: two attributes need three lines.
        SetVisibleLineCount(1 + slotInfo.BaseProperties.Length);
        ShowCost();
    }

    public override void OnWakeup()
    {
        if (slotInfo is not null)
            ShowCost();
    }

    protected override void Show(int slot) => ShowUpStepUI(slot);

    protected override void InitializeComponent() => Get<Button>("btn_upStep").AddClick(OnUpStep);

    private void ShowCost()
    {
        StepButton.SetPrice([.. UserItemControl.GetItemList(slotInfo!.consume)]);
        StepButton.SetText(LangText.GetText(UserItemControl.I.IsItemEnough(slotInfo.consume) ? "Slot_BreakNow" : "ExGoodsName23"));
    }

    private void OnUpStep()
    {
        // If the rise is refused, slotInfo keeps its value, so the player can press again.
        if (slotInfo is not { } before || !ShipSlotControl.TryUpLevel(SlotIndex))
            return;
        slotInfo = null;
        SetBreakthroughInProgress(true);
        PlayUpgradeEffect(before);
        Get<ClipPlayer>("Step").Play();
        Run(ReturnToLevelWindow());
    }

    private void SetBreakthroughInProgress(bool isStepping)
    {
        // Hiding the return button as well keeps the player here until the coroutine opens the
        // next window.
        Get("btn_upStep").SetActive(!isStepping);
        Get("btn_return").SetActive(!isStepping);
        Get("img_mask").SetActive(isStepping);
    }

    private IEnumerator ReturnToLevelWindow()
    {
        yield return Wait.Seconds(BreakthroughSeconds);
        // Opening EquipUpLevelUI closes this window, because the two windows have the same weight.
        UIModule.Show<EquipUpLevelUI>(SlotIndex);
    }
}
