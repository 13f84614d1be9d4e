namespace Proj_pavik;

/// <summary>A small ship that flies beside the player's ship and shoots at enemies. On the home screen, the wingman is only shown.</summary>
public sealed class BattleWingman : Component
{
    private const float MinMoveDistance = 0.01f;

    /// <summary>How quickly the wingman follows the player: in each frame, it flies the share FollowSpeed * Time.Delta of the way that is left.</summary>
    private const float FollowSpeed = 15;

    private readonly WeaponLoader weaponLoader = new();
    private Vector3 followOffset = new(-15, -15, 0);
    private Vector3 position;
    private float attackFactor = 0.5f;

    /// <summary>The player's WingmanAttackPlus with which the present weapons were built; 0 before the first ones.</summary>
    private float appliedAttackBonus;
    private string modelName = "";
    private SceneObject? model;
    private Action<SceneObject>? onModelReady;
    private Wingman? wingmanRow;
    private WingmanStarPro? starRow;

    /// <param name="attackShare">The attack of the wingman, as a share of the attack of the player's ship.</param>
    public void InitWingman(Wingman row, WingmanStarPro stars, float attackShare)
    {
        wingmanRow = row;
        starRow = stars;
        attackFactor = attackShare;
        if (PlayerShipWeaponDictionary.GetParam(StageDataManager.GetPlayerShipWeaponID()) is { } ship)
            followOffset = ship.wingmanOffset;
        DestroyAllWeapon();
        CheckUpdateShip(null);
        if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            InitAllWeapon();
        position = Transform.Position = StageDataManager.GetPlayerPos() + followOffset;
    }

    /// <summary>Shows a wingman that neither follows nor shoots.</summary>
    public void InitWingmanAtHome(Wingman row)
    {
        followOffset = Vector3.Zero;
        wingmanRow = row;
        DestroyAllWeapon();
        // Where the wingman is shown large, its drawing is used, because its model is only made for battles.
        if (GetComponent<LargeDrawing>() is { } drawing)
            drawing.Show(row, WingmanControl.I.GetWingmanStar(row.id));
        else
            CheckUpdateShip(shown => shown.Transform.LocalPosition = row.WingmanPos);
    }

    public void InitAllWeapon()
    {
        if (starRow is null)
            return;
        var owner = StageDataManager.RuntimePlayer ?? new RunTimeShipData();
        appliedAttackBonus = owner.WingmanAttackPlus.GetValueMax();
        weaponLoader.Init(attackFactor * appliedAttackBonus, starRow.WeaponInfos, Transform, owner, false, null);
    }

    /// <summary>Removes the weapons. Bullets that are already flying stay.</summary>
    public void DestroyAllWeapon() => weaponLoader.DestroyAllWeapon();

    public void ClearWingman(object?[]? args = null)
    {
        StopListening();
        weaponLoader.Clear();
        SceneObject.Destroy();
    }

    protected override void OnCreated()
    {
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnPlayer_Die, ClearWingman);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Player_ClearWingman, ClearWingman);
        MsgDispatcher.AddEventListener(MyGlobalEventType.ShipPrefabBeUpdate, UpdateOffset);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Start, Player_CanFire);
    }

    protected override void OnFrame()
    {
        if (GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            return;
        if (appliedAttackBonus > 0 && StageDataManager.RuntimePlayer is { } ship && ship.WingmanAttackPlus.GetValueMax() != appliedAttackBonus)
            InitAllWeapon();
        var player = StageDataManager.GetPlayerPos();
        if (Vector3.Distance(position, player) < MinMoveDistance)
            return;
        position = Vector3.Lerp(position, player + followOffset, Math.Clamp(FollowSpeed * Time.Delta, 0, 1));
        Transform.Position = position;
    }

    protected override void OnDestroyed() => StopListening();

    private void StopListening()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnPlayer_Die, ClearWingman);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Player_ClearWingman, ClearWingman);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.ShipPrefabBeUpdate, UpdateOffset);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Start, Player_CanFire);
    }

    private void Player_CanFire(object?[]? args) => InitAllWeapon();

    private void UpdateOffset(object?[]? args) => followOffset = args.Read<Vector3>(0, MyGlobalEventType.ShipPrefabBeUpdate);

    private void CheckUpdateShip(Action<SceneObject>? onReady)
    {
        if (wingmanRow is null || modelName == wingmanRow.Prefab)
            return;
        model?.Destroy();
        modelName = wingmanRow.Prefab;
        onModelReady = onReady;
        var wanted = modelName;
        AssetLoader.Instance.AsyncLoadPrefab("MiniShip_Player/" + wanted, template =>
        {
            // The wingman may have changed to another model while this one was loading.
            if (template is not null && this.IsAlive() && wanted == modelName)
                ShowModel(template);
        });
    }

    private void ShowModel(SceneObject template)
    {
        model = template.Clone(Transform);
        model.Transform.LocalScale = new Vector3(wingmanRow!.Scale);
        if (starRow is not null)
            model.GetComponentInChildren<Skeleton>()?.Play($"{StarAppearance.GetAppearanceNumber(starRow.Star)}", mixSeconds: 0);
        onModelReady?.Invoke(model);
    }
}
