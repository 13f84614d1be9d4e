namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// All about a piece of equipment. Opened with the piece or its row alone, or for the equipment screen with the piece and whether it can be worn,
/// taken off and merged, and whether it is better than what is worn.
/// </summary>
public sealed class EquipDetalUI : UIOrderBase
{
    private const float RoomForButtons = 396;

    public EquipDetalUI() => (Weight, UINode) = (200, EUINode.UITip);

    private static EquipmentUI? Screen => Module.GetUI<EquipmentUI>();

    protected override void Awake()
    {
        var piece = GetArg<EquipmentRunTimeData>();
        var row = piece?.equipment ?? GetArg<Equipment>()!;
        Get("Body").RectTransform.Height = Get<EquipmentFacts>("Facts").Show(row, piece) + RoomForButtons;
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
        Bind("btn_install", GetArg<bool>(1), screen => screen.SwitchOrWearEquip(piece!));
        Bind("btn_unInstall", GetArg<bool>(2), screen => screen.RemoveEquipment(piece!));
        Bind("btn_upgrade", GetArg<bool>(2), screen => screen.OpenEquipUpgrade(row.part - 1));
        Bind("btn_mix", GetArg<bool>(3), screen => screen.ShowMixUI(piece!));
        Get<KitButton>("btn_install").Look = GetArg<bool>(4) ? ButtonLook.Go : ButtonLook.Plain;
        base.Awake();
        BannerADControl.I.Accompany(this);
    }

    private void Bind(string button, bool isShown, Action<EquipmentUI> act)
    {
        Get(button).SetActive(isShown);
        Get<Button>(button).AddClick(() =>
        {
            if (Screen is { isInstance: true } screen)
                act(screen);
            CloseSelf();
        });
    }
}
