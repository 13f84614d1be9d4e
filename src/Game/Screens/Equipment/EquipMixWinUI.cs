namespace Proj_pavik.UI.MainMenu;

/// <summary>The window that shows the attribute which a merge has brought. Its arguments are the piece, the place of the attribute and the attribute.</summary>
public sealed class EquipMixWinUI : UIOrderBase
{
    public EquipMixWinUI() => Weight = 20;

    public override void Refresh()
    {
        var piece = GetArg<EquipmentRunTimeData>(0)!;
        var gained = GetArg<EquipmentProperties>(2);
        Get<KitCell>("Piece").Show(piece.equipment.Rare, piece.equipment.icon, BaseSlotInfo.DescribeLevel(piece.Level));
        Get<Text>("txt_oldProp").Content = LangText.GetText("empty");
        Get<Text>("txt_oldProp").Color = ColorConst.GetColorByRare(1);
        Get<Text>("txt_newProp").Content = gained.ToString(plus: true);
        Get<Text>("txt_newProp").Color = ColorConst.GetColorByRare(piece.GetRare(gained));
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("btn_ok").AddClick(ReturnToEquipment);
        // A merge can't be undone, so the button to undo it stays hidden.
        Get("btn_recovery").SetActive(false);
    }

    private void ReturnToEquipment()
    {
        CloseSelf();
        UIModule.Show<EquipmentUI>();
    }
}
