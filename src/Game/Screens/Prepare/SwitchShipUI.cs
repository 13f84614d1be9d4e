/*
 * Edits the ships stored under three setting keys, by taps in the hangar list, by removal from a
 * slot or by dragging. Each change is written through PlayerShipControl first, and Refresh then
 * redraws slots and list from what is stored. A drag runs through StartShipDrag, MoveDraggedShip
 * and DropShip, which share one floating icon. Leaving goes through CloseSelf, also when a
 * challenge starts.
 */
namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Lets the player choose the ships for battles, by taps or by dragging. Every change takes effect at once. Opened without arguments for all three places, with
/// true for the first place alone, with false and the ids of ships to recommend, or with true, null and the <see cref="ResourceChallenge"/> that starts here.
/// </summary>
public sealed class SwitchShipUI : UIOrderBase
{
    private const float DropRadius = 80;

    // The keys under which the settings keep the ship of each place.
    private static readonly string[] ShipSlotKeys = [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];

    /// <summary>
    /// Has the same order as ShipSlotKeys, since a slot's index selects its key.
    /// </summary>
    private FightPrepareItem[] shipSlots = [];
    private bool isSingleShip;
    private int[] recommendedShipIds = [];
    private ResourceChallenge? challenge;
    private RectTransform dragIcon = null!;

    public SwitchShipUI() => Weight = 60;

    private static PlayerShipControl PlayerShipControl => PlayerShipControl.I;

    /// <summary>
    /// Both parts are redrawn together, because a ship put on a place leaves the hangar list and a
    /// removed one returns to it.
    /// </summary>
    public override void Refresh()
    {
        ShowShipSlots();
        ShowShipList();
    }

    /// <summary>Closes the window, unless the first place has no ship, because the player can't start a battle without that ship.</summary>
    public override void CloseSelf()
    {
        if (!PlayerShipControl.IsCanFight())
            return;
        if (challenge is null)
        {
            // FightPrepareUI listens for this message to redraw its own ship slots.
            MsgDispatcher.SendMessage(MyGlobalEventType.OnChooseShipConfirm);
            RedDotCtr.I.NotifyAll(RedDotType.Ship_Change);
        }

        base.CloseSelf();
    }

    /// <summary>
    /// Awake needs the challenge, the icon and the slots set here. Ids to recommend override the
    /// flag: with a list that isn't empty, all three places are shown even if the first argument is
    /// true.
    /// </summary>
    protected override void InitializeComponent()
    {
        recommendedShipIds = GetArg<int[]>() ?? [];
        isSingleShip = recommendedShipIds.Length == 0 && GetArg<bool>(0);
        challenge = GetArg<ResourceChallenge>();
        dragIcon = Get("dragIcon").RectTransform;
        shipSlots = [Get<FightPrepareItem>("MainShip"), Get<FightPrepareItem>("OtherShip1"), Get<FightPrepareItem>("OtherShip2")];
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("closeBtn").AddClick(CloseSelf);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("confirmBtn").AddClick(CloseSelf);
        Get<Button>("challengeBtn").AddClick(StartChallenge);
        Get("confirmBtn").SetActive(challenge is null);
        Get("challengeBtn").SetActive(challenge is not null);
        dragIcon.SceneObject.SetActive(false);
        foreach (var (slot, place) in shipSlots.Zip(ShipSlotKeys))
        {
            // The ship is looked up when a drag begins and again when it ends, not when the
            // listener is added, because the place can hold another ship by then.
            slot.GetComponentInChildren<ImgDragControl>(includeInactive: true)!.AddListener(
                () => StartShipDrag(SetDataManager.Instance.GetData(place)), MoveDraggedShip, () => DropShip(SetDataManager.Instance.GetData(place), place));
        }
    }

    private static void ShowShipIcon(KitCell cell, ShipShowData ship)
    {
        cell.SetRarityAndFrame(ship.RareColor, StrConst.GetShipItemBg(isShip: true, ship.RareColor));
        cell.Icon.SetSpriteAuto(ship.icon);
    }

    private void ShowShipSlots()
    {
        Get("otherShip").SetActive(!isSingleShip);
        foreach (var (i, slot) in shipSlots.Index())
        {
            var ship = PlayerShipControl.GetShipShowData(ShipSlotKeys[i]);
            slot.SceneObject.SetActive(!isSingleShip || i == 0);
            slot.RefreshView(i, isLocked: false, unlockStage: 0, ship?.icon ?? "", onSelect: null, RemoveShip);
            if (ship is not null)
                ShowShipIcon(slot.btn_UnSelect.GetComponent<KitCell>()!, ship);
        }
    }

    private void RemoveShip(FightPrepareItem slot)
    {
        // Ship id 0 empties the place.
        PlayerShipControl.SetBattleShipId(ShipSlotKeys[slot.Index], 0);
        Refresh();
    }

    private void ShowShipList() => Cells<SwitchShipItem>("ShipItemContent").Show(ShipShowDataDictionary.GetParamAll(), (cell, ship) =>
    {
        cell.SetItem(ship, isSingleShip, recommendedShipIds.Contains(ship.id));
        cell.AddClickListener(Refresh);
        cell.AddDragListner((dragged, _) => StartShipDrag(dragged), (_, _) => MoveDraggedShip(), DropShip);
    });

    private void StartShipDrag(int ship)
    {
        // An id without a ship row, as from an empty place, leaves the icon hidden.
        if (ShipShowDataDictionary.GetParam(ship) is not { } row)
            return;
        dragIcon.SceneObject.SetActive(true);
        ShowShipIcon(dragIcon.GetComponentInChildren<KitCell>(includeInactive: true)!, row);
        MoveDraggedShip();
    }

    private void MoveDraggedShip()
    {
        // LocalPosition is relative to the parent, so the mouse position is converted into the
        // parent's space. If that fails, the icon stays where it was.
        if (((RectTransform)dragIcon.Parent!).TryGetLocalPoint(Input.MousePosition, UIModule.UICamera, out var point))
            dragIcon.LocalPosition = new Vector3(point, 0);
    }

    /// <param name="source">The place from which the ship was dragged, or an empty string for the hangar.</param>
    private void DropShip(int ship, string source)
    {
        AutoSound.PlaySound(AudioDefine.ui_click01_2019);
        dragIcon.SceneObject.SetActive(false);
        // A drop away from the slots changes nothing.
        if (Array.Find(shipSlots, IsDropTarget) is not { } slot)
            return;
        // Must be read before the place is overwritten. If ship 7 is dragged from the second place
        // onto ship 5 in the first, the first gets 7 and the second gets 5. A ship from the hangar
        // has no place to give in exchange, so the second write is skipped.
        var former = PlayerShipControl.GetShipShowData(ShipSlotKeys[slot.Index]);
        PlayerShipControl.SetBattleShipId(ShipSlotKeys[slot.Index], ship);
        if (source.Length > 0)
            PlayerShipControl.SetBattleShipId(source, former?.id ?? 0);
        Refresh();
    }

    /// <summary>
    /// Local positions are compared directly, which needs slots and icon to share one coordinate
    /// space. Hidden slots, such as the other two when only one ship is allowed, don't count.
    /// </summary>
    private bool IsDropTarget(FightPrepareItem slot)
        => slot.SceneObject.ActiveInHierarchy
            && Vector3.Distance(slot.Transform.LocalPosition with { Z = 0 }, dragIcon.LocalPosition with { Z = 0 }) < DropRadius;

    private void StartChallenge()
    {
        // CloseSelf refuses to close under the same condition, so checking it first keeps the
        // battle from starting behind an open window.
        if (challenge is null || !PlayerShipControl.IsCanFight())
            return;
        CloseSelf();
        ResourceChallengeControl.I.CloseRSUI();
        ResourceChallengeControl.I.CurChallenge = challenge;
        ResourceChallengeControl.I.SetLastSelectDegree();
        HomeControl.I.EnterBattle(challenge.StageID, [], (BattleMode)challenge.modelId);
    }
}
