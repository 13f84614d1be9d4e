using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window for the breakthrough after which a slot can rise to further levels. Its argument is the slot.</summary>
public sealed class EquipUpStepUI : SlotUpgradeUI
{
    private const float BreakthroughSeconds = 1.1f;

    private SlotInfo? row;

    private KitButton StepButton => Get<KitButton>("btn_upStep");

    public void ShowUpStepUI(int slot)
    {
        SaveShownSlot(slot);
        row = ShipSlots.GetSlotInfoByIndex(slot);
        if (row is null || ShipSlots.GetNextSlotInfo(slot) is not { } next)
        {
            SwitchToWindow<EquipUpLevelUI>();
            return;
        }

        SetBreakthroughInProgress(false);
        ShowNameAndPicture(row, "txt_oldInfo", "img_oldBoxIcon", "img_oldIcon");
        ShowNameAndPicture(next, "txt_newInfo", "img_newBoxIcon", "img_newIcon");
        ShowLevel();
        Get<EquipUpItemHolder>("PropItems").InitItems(
            [
                $"{LangText.GetText("StrongLimit")} {ShipSlots.GetSlotLevels(slot)}",
                .. row.BaseProperties.Select(static property => property.ToString(plus: true)),
            ],
            [$"{ShipSlots.GetStongLimitByIndex(slot)}", .. FormatValues(next.BaseProperties)]);
        SetVisibleLineCount(1 + row.BaseProperties.Length);
        ShowCost();
    }

    public override void OnWakeup()
    {
        if (row is not null)
            ShowCost();
    }

    protected override void Show(int slot) => ShowUpStepUI(slot);

    protected override void InitializeComponent() => Get<Button>("btn_upStep").AddClick(OnUpStep);

    private void ShowCost()
    {
        StepButton.SetPrice([.. UserItemControl.GetItemList(row!.consume)]);
        StepButton.SetText(LangText.GetText(UserItemControl.I.IsItemEnough(row.consume) ? "Slot_BreakNow" : "ExGoodsName23"));
    }

    private void OnUpStep()
    {
        if (row is not { } before || !ShipSlots.TryUpLevel(SlotIndex))
            return;
        row = null;
        SetBreakthroughInProgress(true);
        PlayUpgradeEffect(before);
        Get<ClipPlayer>("Step").Play();
        Run(ReturnToLevelWindow());
    }

    private void SetBreakthroughInProgress(bool isStepping)
    {
        Get("btn_upStep").SetActive(!isStepping);
        Get("btn_return").SetActive(!isStepping);
        Get("img_mask").SetActive(isStepping);
    }

    private IEnumerator ReturnToLevelWindow()
    {
        yield return Wait.Seconds(BreakthroughSeconds);
        // Opening EquipUpLevelUI closes this window, because the two windows have the same weight.
        Module.Show<EquipUpLevelUI>(SlotIndex);
    }
}
