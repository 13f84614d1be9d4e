namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Asks whether the chosen pieces of equipment may be used up. If there are rare pieces among them, a warning comes first.
/// Opened with the pieces, the action to run if the player agrees, and the highest rarity that needs no warning.
/// </summary>
public sealed class EquipUpgradeTipUI : UIOrderBase
{
    private bool isShowingWarning;

    public EquipUpgradeTipUI() => Weight = 300;

    private IReadOnlyList<EquipmentRunTimeData> Materials => GetArg<IReadOnlyList<EquipmentRunTimeData>>(0)!;

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btnClose").AddClick(CloseSelf);
        Get<Button>("Btn_cancle").AddClick(CloseSelf);
        Get<Button>("Btn_sure").AddClick(OnConfirm);
        var rarer = Materials.Where(piece => piece.equipment.Rare > GetArg<int>(2)).ToArray();
        isShowingWarning = rarer.Length > 0;
        // Players press a highlighted button without reading. So if rare pieces would be lost, the button that cancels is highlighted.
        Get<KitButton>(isShowingWarning ? "Btn_cancle" : "Btn_sure").Look = ButtonLook.Go;
        if (isShowingWarning)
            Show("equipUpgradeTips2", "EquipUpgrade_RarerToo", rarer);
        else
            ShowUpgradeConfirmation();
    }

    private void OnConfirm()
    {
        if (isShowingWarning)
        {
            isShowingWarning = false;
            ShowUpgradeConfirmation();
            return;
        }

        GetArg<Action>(1)!();
        CloseSelf();
    }

    private void ShowUpgradeConfirmation() => Show("equipUpgradeTips1", "EquipUpgrade_Raise", Materials);

    private void Show(string question, string answer, IReadOnlyList<EquipmentRunTimeData> pieces)
    {
        Get<Text>("Text_tip").Content = LangText.GetText(question);
        Get<KitButton>("Btn_sure").SetText(LangText.GetText(answer));
        Cells<BaseSlotItem>("Content").Show(pieces, static (cell, piece) =>
        {
            cell.Get<BookSlotInfo>("Cell").ShowEquipInfo(piece.equipment, 0);
            cell.Get<BookSlotInfo>("Cell").hideIsGet();
        });
        Get<ScrollView>("Content").Content!.AnchoredPosition = Vector2.Zero;
    }
}
