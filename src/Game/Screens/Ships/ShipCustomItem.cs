namespace Proj_pavik.UI.MainMenu;

/// <summary>A ship in the strip of its page.</summary>
public class ShipCustomItem : BaseItem
{
    private KitCell cell = null!;
    private Action selected = null!;

    public HangarUnit Unit { get; private set; } = null!;

    /// <summary>On while it is the one that the page shows.</summary>
    public Toggle toggle { get; private set; } = null!;

    /// <param name="onSelected">Called whenever the page shall show it.</param>
    public void Bind(HangarUnit unit, Action onSelected)
    {
        (Unit, selected) = (unit, onSelected);
        Refresh();
    }

    public override void Refresh()
    {
        cell.Wear(Unit.RareColor, StrConst.GetShipItemBg(Unit.Kind == STRItemType.PlayerShip, Unit.RareColor));
        cell.Icon.SetSpriteAuto(Unit.Picture);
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
            selected();
    }
}
