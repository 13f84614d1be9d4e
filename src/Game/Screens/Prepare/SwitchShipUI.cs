namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Lets the player choose the ships for battles, by taps or by dragging. Every change takes effect at once. Opened without arguments for all three places, with
/// true for the first place alone, with false and the ids of ships to recommend, or with true, null and the <see cref="ResourceChallenge"/> that starts here.
/// </summary>
public sealed class SwitchShipUI : UIOrderBase
{
    private const float DropRadius = 80;

    // The keys under which the settings keep the ship of each place.
    private static readonly string[] Places = [GlobalConst.SetShip1, GlobalConst.SetShip2, GlobalConst.SetShip3];

    private FightPrepareItem[] berths = [];
    private bool isSingle;
    private int[] recommended = [];
    private ResourceChallenge? challenge;
    private RectTransform dragIcon = null!;

    public SwitchShipUI() => Weight = 60;

    private static PlayerShipControl Ships => PlayerShipControl.I;

    public override void Refresh()
    {
        ShowPlaces();
        ShowHangar();
    }

    /// <summary>Closes the window, unless the first place has no ship, because the player can't start a battle without that ship.</summary>
    public override void CloseSelf()
    {
        if (!Ships.IsCanFight())
            return;
        if (challenge is null)
        {
            MsgDispatcher.SendMessage(MyGlobalEventType.OnChooseShipConfirm);
            RedDotCtr.I.NotifyAll(RedDotType.Ship_Change);
        }

        base.CloseSelf();
    }

    protected override void InitializeComponent()
    {
        recommended = GetArg<int[]>() ?? [];
        isSingle = recommended.Length == 0 && GetArg<bool>(0);
        challenge = GetArg<ResourceChallenge>();
        dragIcon = Get("dragIcon").RectTransform;
        berths = [Get<FightPrepareItem>("MainShip"), Get<FightPrepareItem>("OtherShip1"), Get<FightPrepareItem>("OtherShip2")];
    }

    protected override void Awake()
    {
        base.Awake();
        Get<Button>("closeBtn").AddClick(CloseSelf);
        Get<Button>("BGCloseBtn").AddClick(CloseSelf);
        Get<Button>("confirmBtn").AddClick(CloseSelf);
        Get<Button>("challengeBtn").AddClick(BeginChallenge);
        Get("confirmBtn").SetActive(challenge is null);
        Get("challengeBtn").SetActive(challenge is not null);
        dragIcon.SceneObject.SetActive(false);
        foreach (var (berth, place) in berths.Zip(Places))
        {
            berth.GetComponentInChildren<ImgDragControl>(includeInactive: true)!.AddListener(
                () => PickUp(SetDataManager.Instance.GetData(place)), Carry, () => Drop(SetDataManager.Instance.GetData(place), place));
        }
    }

    private static void ShowPicture(KitCell cell, ShipShowData ship)
    {
        cell.Wear(ship.RareColor, StrConst.GetShipItemBg(isShip: true, ship.RareColor));
        cell.Icon.SetSpriteAuto(ship.icon);
    }

    private void ShowPlaces()
    {
        Get("otherShip").SetActive(!isSingle);
        foreach (var (i, berth) in berths.Index())
        {
            var ship = Ships.GetShipShowData(Places[i]);
            berth.SceneObject.SetActive(!isSingle || i == 0);
            berth.RefreshView(i, isLocked: false, unlockStage: 0, ship?.icon ?? "", onSelect: null, SendBack);
            if (ship is not null)
                ShowPicture(berth.btn_UnSelect.GetComponent<KitCell>()!, ship);
        }
    }

    private void SendBack(FightPrepareItem berth)
    {
        Ships.SetBattleShipId(Places[berth.Index], 0);
        Refresh();
    }

    private void ShowHangar() => Cells<SwitchShipItem>("ShipItemContent").Show(ShipShowDataDictionary.GetParamAll(), (cell, ship) =>
    {
        cell.SetItem(ship, isSingle, recommended.Contains(ship.id));
        cell.AddClickListener(Refresh);
        cell.AddDragListner((dragged, _) => PickUp(dragged), (_, _) => Carry(), Drop);
    });

    private void PickUp(int ship)
    {
        if (ShipShowDataDictionary.GetParam(ship) is not { } row)
            return;
        dragIcon.SceneObject.SetActive(true);
        ShowPicture(dragIcon.GetComponentInChildren<KitCell>(includeInactive: true)!, row);
        Carry();
    }

    private void Carry()
    {
        if (((RectTransform)dragIcon.Parent!).TryGetLocalPoint(Input.MousePosition, Module.UICamera, out var point))
            dragIcon.LocalPosition = new Vector3(point, 0);
    }

    /// <param name="source">The place from which the ship was dragged, or an empty string for the hangar.</param>
    private void Drop(int ship, string source)
    {
        AutoSound.PlaySound(AudioDefine.ui_click01_2019);
        dragIcon.SceneObject.SetActive(false);
        if (Array.Find(berths, IsBelow) is not { } berth)
            return;
        var former = Ships.GetShipShowData(Places[berth.Index]);
        Ships.SetBattleShipId(Places[berth.Index], ship);
        if (source.Length > 0)
            Ships.SetBattleShipId(source, former?.id ?? 0);
        Refresh();
    }

    private bool IsBelow(FightPrepareItem berth)
        => berth.SceneObject.ActiveInHierarchy
            && Vector3.Distance(berth.Transform.LocalPosition with { Z = 0 }, dragIcon.LocalPosition with { Z = 0 }) < DropRadius;

    private void BeginChallenge()
    {
        if (challenge is null || !Ships.IsCanFight())
            return;
        CloseSelf();
        ResourceChallengeControl.I.CloseRSUI();
        ResourceChallengeControl.I.CurChallenge = challenge;
        ResourceChallengeControl.I.SetLastSelectDegree();
        HomeControl.I.EnterBattle(challenge.StageID, [], (BattleMode)challenge.modelId);
    }
}
