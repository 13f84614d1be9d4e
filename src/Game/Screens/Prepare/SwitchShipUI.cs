namespace Proj_pavik.UI.MainMenu;

/// <summary>
/// Lines up the ships for battles, by taps or by dragging; every change counts at once. Opened without arguments for all three places, with true for
/// the first alone, with false and the ids of ships to recommend, or with true, nothing and the <see cref="ResourceChallenge"/> that begins from here.
/// </summary>
public sealed class SwitchShipUI : UIOrderBase
{
    private const float DropRadius = 80;

    private Berth[] berths = [];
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

    /// <summary>Nobody leaves without a ship to fly.</summary>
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
        berths =
        [
            new(GlobalConst.SetShip1, Get("ShipBtn1"), Get("MainShip")),
            new(GlobalConst.SetShip2, Get("ShipBtn2"), Get("OtherShip1")),
            new(GlobalConst.SetShip3, Get("ShipBtn3"), Get("OtherShip2")),
        ];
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
        foreach (var berth in berths)
            Bind(berth);
    }

    private static void ShowPicture(KitCell cell, ShipShowData ship)
    {
        cell.Wear(ship.RareColor, StrConst.GetShipItemBg(isShip: true, ship.RareColor));
        cell.Icon.SetSpriteAuto(ship.icon);
    }

    private void Bind(Berth berth)
    {
        berth.Button.GetComponent<Button>()!.AddClick(() =>
        {
            Ships.SetBattleShipId(berth.Place, 0);
            Refresh();
        });
        berth.Button.GetComponentInChildren<ImgDragControl>(includeInactive: true)!.AddListener(
            () => PickUp(SetDataManager.Instance.GetData(berth.Place)), Carry, () => Drop(SetDataManager.Instance.GetData(berth.Place), berth.Place));
    }

    private void ShowPlaces()
    {
        Get("otherShip").SetActive(!isSingle);
        foreach (var berth in berths)
        {
            var isUsed = !isSingle || berth == berths[0];
            var ship = isUsed ? Ships.GetShipShowData(berth.Place) : null;
            berth.Target.SetActive(isUsed);
            berth.Button.SetActive(ship is not null);
            if (ship is not null)
                ShowPicture(berth.Button.GetComponent<KitCell>()!, ship);
        }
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

    /// <param name="source">The place that the ship comes from; empty for the hangar.</param>
    private void Drop(int ship, string source)
    {
        AutoSound.PlaySound(AudioDefine.ui_click01_2019);
        dragIcon.SceneObject.SetActive(false);
        if (Array.Find(berths, IsBelow) is not { } berth)
            return;
        var former = Ships.GetShipShowData(berth.Place);
        Ships.SetBattleShipId(berth.Place, ship);
        if (source.Length > 0)
            Ships.SetBattleShipId(source, former?.id ?? 0);
        Refresh();
    }

    private bool IsBelow(Berth berth)
        => berth.Target.ActiveInHierarchy && Vector3.Distance(berth.Target.Transform.LocalPosition with { Z = 0 }, dragIcon.LocalPosition with { Z = 0 }) < DropRadius;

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

    /// <param name="Place">Under which the settings keep its ship.</param>
    /// <param name="Target">Where a ship can be dropped.</param>
    private sealed record Berth(string Place, SceneObject Button, SceneObject Target);
}
