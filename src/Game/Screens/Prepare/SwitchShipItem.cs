namespace Proj_pavik.UI.MainMenu;

/// <summary>A ship of the hangar: a tap puts it into the first empty place, and it can be dragged to any.</summary>
public sealed class SwitchShipItem : BaseItem
{
    private ShipShowData ship = null!;
    private bool isSingle;
    private bool isRecommended;
    private Action changed = null!;
    private ImgDragControl handle = null!;

    /// <summary>Told of every tap on the cell.</summary>
    public Action<SwitchShipItem>? onClick;

    private static PlayerShipControl Ships => PlayerShipControl.I;

    /// <param name="single">Only the first place is used.</param>
    /// <param name="recommended">Matters only for a ship that the player has.</param>
    public void SetItem(ShipShowData row, bool single, bool recommended)
    {
        (ship, isSingle) = (row, single);
        var isOwned = Ships.CheckOwnShip(row.id);
        isRecommended = recommended && isOwned;
        gameObject.SetActive(single ? SetDataManager.Instance.GetData(GlobalConst.SetShip1) != row.id : !Ships.IsShipInBattle(row));
        Get("goodMark").SetActive(isRecommended);
        Get<Text>("Name").Content = LangText.GetText(row.name);

        var cell = Get<KitCell>("ShipIconBtn");
        cell.Wear(row.RareColor, StrConst.GetShipItemBg(isShip: true, row.RareColor));
        cell.Icon.SetSpriteAuto(row.icon);
        cell.IsLocked = !isOwned;
        // Nobody can fly what he does not have.
        Get<Button>("ShipIconBtn").IsInteractable = handle.Enabled = isOwned;
    }

    /// <summary>Each is told the ship, and a place that is empty: it comes from none.</summary>
    public void AddDragListner(Action<int, string> onBegin, Action<int, string> onDrag, Action<int, string> onEnd)
        => handle.AddListener(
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

    /// <param name="refresh">Called when a tap has changed the line-up.</param>
    public void AddClickListener(Action refresh) => changed = refresh;

    public override void Dispose()
    {
        onClick = null;
        base.Dispose();
    }

    protected override void Awake()
    {
        handle = Get<ImgDragControl>("ShipIconBtn");
        gameObject.AddClick(() => onClick?.Invoke(this));
        Get<Button>("ShipIconBtn").AddClick(FillFirstPlace);
    }

    private void FillFirstPlace()
    {
        // The end of a drag counts as a click as well.
        if (handle.IsOnDrag)
            return;
        string[] places = isSingle ? [GlobalConst.SetShip1] : [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];
        if (Array.Find(places, static place => Ships.GetShipShowData(place) is null) is not { } empty)
            return;
        Ships.SetBattleShipId(empty, ship.id);
        changed();
    }
}
