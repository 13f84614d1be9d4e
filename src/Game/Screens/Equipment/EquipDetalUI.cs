namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// The window with all details of a piece of equipment. Its first argument is the piece, or the row for its kind. The equipment screen also says
/// whether the piece can be worn, taken off and merged, and whether it is better than what is worn.
/// </summary>
public sealed class EquipDetalUI : UIOrderBase
{
    private const float ContentMargins = 32;
    private const float ButtonAreaHeight = 306;
    private const float HeightBelowScreen = 50;

    // The greatest height of the window over the bag, which leaves almost two rows of the bag in sight. Longer content scrolls.
    private const float MaxHeightOverBag = 804;

    public EquipDetalUI() => (Weight, UINode) = (200, EUINode.UITip);

    /// <summary>The piece that is shown, or null if the window shows only a kind of equipment.</summary>
    public EquipmentRunTimeData? DisplayedEquipment { get; private set; }

    /// <summary>How much of the screen the window covers, measured from the lower edge.</summary>
    public float CoveredScreenHeight => Body.Height - HeightBelowScreen;

    private static EquipmentUI? EquipmentWindow => UIModule.GetUI<EquipmentUI>() is { isInstance: true } screen ? screen : null;

    private RectTransform Body => Get("Body").RectTransform;

    private bool IsOverBag => EquipmentWindow is not null && GetArg<object>(1) is not null;

    /// <summary>Shows the details of another piece, which the player has tapped on the equipment screen.</summary>
    public void Show(EquipmentRunTimeData piece, bool canWear, bool canTakeOff, bool canMerge, bool isBetter)
    {
        ShowPieceDetails(piece.equipment, piece);
        UpdateButtons(canWear, canTakeOff, canMerge, isBetter);
        EquipmentWindow?.MakeRoomForDetails(piece);
    }

    protected override void Awake()
    {
        Get<Button>("btn_close").AddClick(CloseSelf);
        Get<Button>("Background").AddClick(CloseSelf);
        Get("Background").SetActive(!IsOverBag);
        BindButton("btn_install", (screen, piece) => screen.SwitchOrWearEquip(piece));
        BindButton("btn_unInstall", (screen, piece) => screen.RemoveEquipment(piece));
        BindButton("btn_upgrade", (screen, piece) => screen.OpenEquipUpgrade(piece.equipment.part - 1));
        BindButton("btn_mix", (screen, piece) => screen.ShowMixUI(piece));
        var piece = GetArg<EquipmentRunTimeData>();
        ShowPieceDetails(piece?.equipment ?? GetArg<Equipment>()!, piece);
        UpdateButtons(GetArg<bool>(1), GetArg<bool>(2), GetArg<bool>(3), GetArg<bool>(4));
        if (IsOverBag)
            EquipmentWindow!.MakeRoomForDetails(piece!);
        base.Awake();
        BannerADControl.I.TryShowDuringWindow(this);
    }

    private void ShowPieceDetails(Equipment row, EquipmentRunTimeData? piece)
    {
        DisplayedEquipment = piece;
        var facts = Get<EquipmentFactsView>("Facts").Show(row, piece) + ContentMargins;
        var view = Get<ScrollView>("View");
        view.Content!.Height = facts;
        view.Content.AnchoredPosition = Vector2.Zero;
        Body.Height = Math.Min(facts + ButtonAreaHeight, IsOverBag ? MaxHeightOverBag : float.MaxValue);
    }

    private void UpdateButtons(bool canWear, bool canTakeOff, bool canMerge, bool isBetter)
    {
        Get("btn_install").SetActive(canWear);
        Get("btn_unInstall").SetActive(canTakeOff);
        Get("btn_upgrade").SetActive(canTakeOff);
        Get("btn_mix").SetActive(canMerge);
        Get<KitButton>("btn_install").Look = isBetter ? ButtonLook.Go : ButtonLook.Plain;
    }

    private void BindButton(string button, Action<EquipmentUI, EquipmentRunTimeData> act) => Get<Button>(button).AddClick(() =>
    {
        if (EquipmentWindow is { } screen && DisplayedEquipment is { } piece)
            act(screen, piece);
        CloseSelf();
    });
}
