using System.Collections;

namespace Proj_pavik.UI.MainMenu;

/// <summary>The window for the breakthrough after which a slot can rise to further levels. Its argument is the slot.</summary>
public sealed class EquipUpStepUI : SlotGrowthUI
{
    private const float SecondsOfStep = 1.1f;

    private SlotInfo? row;

    private KitButton StepButton => Get<KitButton>("btn_upStep");

    public void ShowUpStepUI(int slot)
    {
        Remember(slot);
        row = Slots.GetSlotInfoByIndex(slot);
        if (row is null || Slots.GetNextSlotInfo(slot) is not { } next)
        {
            HandOver<EquipUpLevelUI>();
            return;
        }

        SetStepping(false);
        ShowLook(row, "txt_oldInfo", "img_oldBoxIcon", "img_oldIcon");
        ShowLook(next, "txt_newInfo", "img_newBoxIcon", "img_newIcon");
        ShowLevel();
        Get<EquipUpItemHolder>("PropItems").InitItems(
            [$"{LangText.GetText("StrongLimit")} {Slots.GetSlotLevels(slot)}", .. row.BaseProperties.Select(static property => property.ToString(plus: true))],
            [$"{Slots.GetStongLimitByIndex(slot)}", .. WriteValues(next.BaseProperties)]);
        ShowLines(1 + row.BaseProperties.Length);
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
        if (row is not { } before || !Slots.TryUpLevel(Slot))
            return;
        row = null;
        SetStepping(true);
        Celebrate(before);
        Get<ClipPlayer>("Step").Play();
        Run(HandBack());
    }

    private void SetStepping(bool isStepping)
    {
        Get("btn_upStep").SetActive(!isStepping);
        Get("btn_return").SetActive(!isStepping);
        Get("img_mask").SetActive(isStepping);
    }

    private IEnumerator HandBack()
    {
        yield return Wait.Seconds(SecondsOfStep);
        // Opening EquipUpLevelUI closes this window, because the two windows have the same weight.
        Module.Show<EquipUpLevelUI>(Slot);
    }
}
