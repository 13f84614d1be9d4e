/*
 * Keeps a see-through double of the player's ship at the player's mirrored position and gives it
 * weapons of its own. InitMirror only sets the attack share and the place; model and weapons come
 * through events. Player_ReSetWeapon picks the row, swaps the model if needed and rebuilds the
 * weapons, OnModel_Start arms the image, and OnModel_Finish clears its weapons. The player's death
 * or Player_ClearMirrorShip ends the image.
 */
namespace Proj_pavik;

/// <summary>A see-through image of the player's ship, which flies and shoots on the other side of the field.</summary>
public sealed class BattleMirrorShip : Component
{
    /// <summary>The row of the image's weapons has the id of the player's weapon row, plus this number.</summary>
    private const int MirrorWeaponIdOffset = 1_000_000;

    private static readonly Color TranslucentColor = new(1, 1, 1, 0.5f);

    private readonly WeaponLoader weaponLoader = new();
    private SceneObject? model;
    private string modelPath = "";
    private float attackFactor = 0.5f;

    /// <param name="percent">The attack of the image, in percent of the player's ship.</param>
    public void InitMirror(float percent)
    {
        // 50 percent becomes 0.5. The factor is read only when weapons are built, so weapons that
        // already exist keep their old one.
        attackFactor = percent * 0.01f;
        FollowPlayer();
    }

    protected override void OnCreated()
    {
        // Each listener added here needs its counterpart in StopListening.
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnPlayer_Die, ClearMirror);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Player_ClearMirrorShip, ClearMirror);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Player_ReSetWeapon, OnPlayerWeaponReset);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Finish, OnBattleFinish);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Start, Player_CanFire);
    }

    protected override void OnFrame() => FollowPlayer();

    protected override void OnDestroyed() => StopListening();

    private void StopListening()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnPlayer_Die, ClearMirror);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Player_ClearMirrorShip, ClearMirror);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Player_ReSetWeapon, OnPlayerWeaponReset);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Finish, OnBattleFinish);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Start, Player_CanFire);
    }

    private void ClearMirror(object?[]? args)
    {
        // Listening ends before the object is destroyed, so that later events do not reach a
        // removed image.
        StopListening();
        weaponLoader.Clear();
        SceneObject.Destroy();
    }

    private void OnPlayerWeaponReset(object?[]? args)
    {
        // Weapon row 1205 of the player, for example, leads to row 1001205 for the image. Without
        // such a row, the image is removed.
        var id = args.Read<int>(0, MyGlobalEventType.Player_ReSetWeapon) + MirrorWeaponIdOffset;
        if (!PlayerShipWeaponDictionary.QueryObject(id))
        {
            ClearMirror(null);
            return;
        }

        var row = PlayerShipWeaponDictionary.GetParam(id)!;
        weaponLoader.DestroyAllWeapon();
        CheckUpdateShip(row);
        // Before the battle has started, only the model changes; the weapons then come with
        // OnModel_Start.
        if (GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            InitAllWeapon(row);
    }

    private void OnBattleFinish(object?[]? args) => weaponLoader.Clear();

    private void Player_CanFire(object?[]? args) => InitAllWeapon(PlayerShipWeaponDictionary.GetParam(StageDataManager.GetPlayerShipWeaponID()));

    private void InitAllWeapon(PlayerShipWeapon? row)
    {
        if (row is not null)
            weaponLoader.Init(attackFactor, row.WeaponInfos, Transform, StageDataManager.RuntimePlayer, false, null);
    }

    private void CheckUpdateShip(PlayerShipWeapon row)
    {
        var path = "Ship_Player/" + row.Prefab;
        // An unchanged prefab keeps its model, so the enter animation does not play again.
        if (path == modelPath)
            return;
        model?.Destroy();
        modelPath = path;
        model = AssetLoader.Instance.LoadFormDic(path, row.ShipOffset, new Vector3(row.Scale), Transform);
        if (model?.GetComponentInChildren<Skeleton>(includeInactive: true) is { } skeleton)
            skeleton.Color = TranslucentColor;
        model?.GetComponentInChildren<ShipComponentRef>(includeInactive: true)?.SetTrigger(ShipView_Player.GetEnterAnimationTrigger());
    }

    private void FollowPlayer()
    {
        if (StageDataManager.PlayerTrans is not { } player || !player.IsAlive())
            return;
        var place = player.Position;
        // Mirrors across X = 0: a player at X = 12 puts the image at X = -12, with the same Y and
        // Z.
        Transform.Position = place with { X = -place.X };
    }
}
