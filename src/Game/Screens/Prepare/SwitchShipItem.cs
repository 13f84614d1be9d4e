namespace Proj_pavik.UI.MainMenu;

/// <summary>A ship in the hangar. A tap puts it on the first empty place for the battle, and the player can drag it to any place.</summary>
public sealed class SwitchShipItem : BaseItem
{
    private ShipShowData ship = null!;
    private bool isSingleShip;
    private bool isRecommended;
    private Action onChanged = null!;
    private ImgDragControl dragControl = null!;

    /// <summary>Called at every tap on the cell.</summary>
    public Action<SwitchShipItem>? onClick;

    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    /// <param name="single">Whether the battle has only one place for a ship.</param>
    /// <param name="recommended">Whether to mark the ship as recommended. A ship that the player doesn't have is never marked.</param>
    public void SetItem(ShipShowData row, bool single, bool recommended)
    {
        ship = row;
        isSingleShip = single;
        var isOwned = PlayerShipControl.CheckOwnShip(row.id);
        isRecommended = recommended && isOwned;
        gameObject.SetActive(single ? SetDataManager.Instance.GetData(GlobalConst.SetShip1) != row.id : !PlayerShipControl.IsShipInBattle(row));
        Get("goodMark").SetActive(isRecommended);
        Get<Text>("Name").Content = LangText.GetText(row.name);

        var cell = Get<KitCell>("ShipIconBtn");
        cell.SetRarityAndFrame(row.RareColor, StrConst.GetShipItemBg(isShip: true, row.RareColor));
        cell.Icon.SetSpriteAuto(row.icon);
        cell.IsLocked = !isOwned;
        // Only ships that the player has can be chosen.
        Get<Button>("ShipIconBtn").IsInteractable = dragControl.Enabled = isOwned;
    }

    /// <summary>Adds the callbacks for dragging. Each gets the ship's id and, as the ship comes from the hangar, an empty string for its place.</summary>
    public void AddDragListner(Action<int, string> onBegin, Action<int, string> onDrag, Action<int, string> onEnd)
        => dragControl.AddListener(
            () =>
            {
                Get("goodMark").SetActive(false);
                onBegin(ship.id, "");
            },
            () => onDrag(ship.id, ""),
            () =>
            {
                Get("goodMark").SetActive(isRecommended);
                onEnd(ship.id, "");
            });

    /// <param name="refresh">Called when a tap has put the ship on a place.</param>
    public void AddClickListener(Action refresh) => onChanged = refresh;

    public override void Dispose()
    {
        onClick = null;
        base.Dispose();
    }

    protected override void Awake()
    {
        dragControl = Get<ImgDragControl>("ShipIconBtn");
        gameObject.AddClick(() => onClick?.Invoke(this));
        Get<Button>("ShipIconBtn").AddClick(AddToFirstFreeSlot);
    }

    private void AddToFirstFreeSlot()
    {
        // The end of a drag counts as a click as well.
        if (dragControl.IsOnDrag)
            return;
        string[] places = isSingleShip ? [GlobalConst.SetShip1] : [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];
        if (Array.Find(places, static place => PlayerShipControl.GetShipShowData(place) is null) is not { } empty)
            return;
        PlayerShipControl.SetBattleShipId(empty, ship.id);
        onChanged();
    }
}
