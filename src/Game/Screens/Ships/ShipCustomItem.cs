namespace Proj_pavik.UI.MainMenu;

/// <summary>The cell of a ship or wingman in the strip of its page.</summary>
public class ShipCustomItem : BaseItem
{
    private KitCell cell = null!;
    private Action selectedCallback = null!;

    public HangarUnit Unit { get; private set; } = null!;

    /// <summary>The toggle of the cell, which is on while the page shows this ship or wingman.</summary>
    public Toggle toggle { get; private set; } = null!;

    /// <param name="onSelected">Called when the cell is chosen.</param>
    public void Bind(HangarUnit unit, Action onSelected)
    {
        Unit = unit;
        selectedCallback = onSelected;
        Refresh();
    }

    public override void Refresh()
    {
        cell.SetRarityAndFrame(Unit.FrameRarity, StrConst.GetShipItemBg(Unit.Kind == STRItemType.PlayerShip, Unit.FrameRarity));
        cell.Icon.SetSpriteAuto(Unit.SpriteName);
        cell.IsLocked = !Unit.IsOwned;
        Get<RedDotItem_ByID>("hongdian").SetID(Unit.Id);
    }

    protected override void Awake()
    {
        cell = gameObject.GetComponent<KitCell>()!;
        toggle = gameObject.GetComponent<Toggle>()!;
        toggle.Group = gameObject.GetComponentInParent<ToggleGroup>();
        toggle.Changed.Add(OnToggleChanged);
    }

    private void OnToggleChanged(bool isOn)
    {
        cell.IsChosen = isOn;
        if (isOn)
            selectedCallback();
    }
}
