/*
 * Keeps the scene side of the ship in step with its state. The constructor of RunTimeShip_P ends
 * with InitShipView, which links the two and adds the message listeners; OnDestroyed removes
 * listeners and weapons. In between, UpdateShipAndWeapon renews the model and weapons when the
 * battle starts, the weapon level or the ship changes, or the ship is shown again. Hits go the
 * other way, through BeAttack into the state, which hides the view when the ship dies.
 */
namespace Proj_pavik;

/// <summary>The visible part of the player's ship: its model and weapons. It also collects pickups. A <see cref="RunTimeShip_P"/> has its state.</summary>
public sealed partial class ShipView_Player : ShipView
{
    private const float ExitHeight = 150;

    public ChangeColorToSkeleton? ChangeColorToSkeleton;

    /// <summary>The parent of the mark that shows where the ship can be hit.</summary>
    public Transform? Shoujidian;

    private RunTimeShip_P? runTimeShip;
    private SceneObject? shipModel;
    /// <summary>
    /// The path of the model that is shown. Emptying it makes CheckUpdateShip load the model again,
    /// even if the path has not changed.
    /// </summary>
    private string shipModelPath = "";

    public void InitShipView(RunTimeShip_P ship, Action<BulletAttackInfo> onHit)
    {
        InitShipView(ship);
        // Must be set before UpdateShipAndWeapon, which hands this ship to the weapons that it
        // builds.
        runTimeShip = ship;
        BeAttack = onHit;
        SetPlayerTagAndLayer(SceneObject);
        foreach (var receiver in SceneObject.GetComponentsInChildren<BulletTrigger>())
        {
            SetPlayerTagAndLayer(receiver.SceneObject);
            receiver.SetTriggerInfo(onHit);
        }

        // The health bar stays hidden until the battle starts. Then, Player_CanFire shows it.
        if (GlobalConstData.CompairBattleStatus(BattleEnum.ReadyBattle))
            HPSetActive(false);
        UpdateShipAndWeapon();
        AddListeners();
    }

    /// <summary>Shows the model and builds the weapons of the present level. Does nothing for a hidden ship, which gets them when it is shown again.</summary>
    public void UpdateShipAndWeapon()
    {
        if (!SceneObject.ActiveSelf || PlayerShipWeaponDictionary.GetParam(StageDataManager.GetPlayerShipWeaponID()) is not { } row)
            return;
        CheckUpdateShip(row);
        // Outside the fight, only the model is renewed. Player_CanFire calls this method again
        // when the battle starts, and the weapons follow then.
        if (!GlobalConstData.CompairBattleStatus(BattleEnum.StartBattle))
            return;
        // Only the main weapons are removed. Extra weapons are updated in place by InitAllWeapon,
        // and a salvo shoots on.
        mainWeaponLoader.DestroyAllWeapon(false);
        InitAllWeapon(row);
    }

    public void SwitchViewActive(bool isShown)
    {
        if (SceneObject.ActiveSelf == isShown)
            return;
        if (isShown)
        {
            HPSetActive(true);
            // The object must be active first, because UpdateShipAndWeapon returns at once for a
            // hidden ship.
            SceneObject.SetActive(true);
            UpdateShipAndWeapon();
            return;
        }

        // Makes the next showing load the model anew, so that its entrance is played again.
        shipModelPath = "";
        SceneObject.SetActive(false);
        DestroyAllWeapon(true);
        HPSetActive(false);
    }

    /// <param name="scale">The size of the mark that shows where the ship can be hit.</param>
    public void ChangeColliderRadius(float radius, float scale)
    {
        // Without a circle, the mark keeps its size, too.
        if (GetComponent<CircleCollider>() is not { } circle)
            return;
        circle.Radius = radius;
        if (Shoujidian is not null)
            Shoujidian.LocalScale = new Vector3(scale);
    }

    /// <param name="sensitivity">The sensitivity of the steering, in percent.</param>
    public void ResetLingmindu(float sensitivity) => GetComponent<ShipControl>()?.ResetLingmindu(sensitivity);

    /// <param name="isNormal">False mirrors the steering.</param>
    public void SwitchShipControl(bool isNormal) => GetComponent<ShipControl>()?.SwitchShipControl(isNormal);

    /// <summary>
    /// The effect gets no parent, because the ship is hidden or removed right afterwards and would
    /// take the effect with it.
    /// </summary>
    public void PlayDeadEffect()
        => NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async("Effect/Scene/PaVik_eff_zhanji_siwang", GetPos(), -Vector3.One, null);

    /// <summary>
    /// Goes through the state, so that buffs and messages are handled as in any other death.
    /// OnKillSelf ignores a ship that is already dying or dead.
    /// </summary>
    public override void AutoDestroy() => runTimeShip?.OnKillSelf();

    /// <summary>Harms the ship after a collision. The damage counts like that of a bullet, so shields and dodging help against it.</summary>
    public override void BeHit(int damage)
    {
        // Without a state, the comparison with null is false and nothing happens, just as for an
        // impact value of 0. The ship itself is given as the source of the hit.
        if (runTimeShip?.GetImpactAttackValue() > 0)
            BeAttack?.Invoke(new BulletAttackInfo(runTimeShip, damage));
    }

    public override void ShipDestroy(bool killed)
    {
        shipModelPath = "";
        PlayDeadEffect();
        base.ShipDestroy(killed);
    }

    /// <summary>Returns the trigger for the model's entrance at the present weapon level.</summary>
    internal static string GetEnterAnimationTrigger() => StageDataManager.GetShowLevel() switch
    {
        >= 11 => "Enter_4",
        >= 7 => "Enter_3",
        >= 4 => "Enter_2",
        _ => "Enter_1",
    };

    protected override void OnTriggerEnter(Collider2D other)
    {
        // ClearWeapons sets runTimeShip to null, and from then on nothing is collected. The
        // collider may sit on a child of the pickup, so the search for AutoMove goes upwards.
        if (runTimeShip is not null && other.Tag == GlobalConst.ItemTag && other.GetComponentInParent<AutoMove>() is { } pickup)
            PickUp(runTimeShip, pickup);
    }

    protected override void OnDestroyed()
    {
        // The dispatcher holds on to these handlers and would otherwise go on calling a ship that
        // is gone.
        RemoveListeners();
        ClearWeapons();
    }

    private static void SetPlayerTagAndLayer(SceneObject part)
    {
        part.Tag = GlobalConst.PlayerTag;
        part.Layer = GlobalConst.PlayerLayer;
    }

    private void CheckUpdateShip(PlayerShipWeapon row)
    {
        var path = "Ship_Player/" + row.Prefab;
        // Weapon levels can share a prefab. The model then stays, and no entrance is played.
        if (path == shipModelPath)
            return;
        MsgDispatcher.SendMessage(MyGlobalEventType.ShipPrefabBeUpdate, row.wingmanOffset);
        shipModel?.Destroy();
        shipModelPath = path;
        shipModel = AssetLoader.Instance.LoadFormDic(path, row.ShipOffset, new Vector3(row.Scale), Transform);
        if (shipModel is null)
            return;

        // Looked up on the ship and not on the model, so it outlasts a change of model; only its
        // skeletonRender must be set again each time.
        ChangeColorToSkeleton ??= GetComponent<ChangeColorToSkeleton>();
        ShipComponentRef = shipModel.GetComponentInChildren<ShipComponentRef>(includeInactive: true);
        ShipComponentRef?.SetTrigger(GetEnterAnimationTrigger());
        if (GlobalConstData.CompairBattleStatus(BattleEnum.Home))
            return;
        ChangeColorToSkeleton?.skeletonRender = ShipComponentRef?.GetSkeletonRenderer();
        ShowHitboxMarker();
    }

    private void ShowHitboxMarker()
    {
        // The mark of the former model must go first, since the new one is put under the same
        // parent and they would pile up. A row with an empty shoujidian leaves the ship without a
        // mark.
        TransformTools.DeleteAllChild(Shoujidian);
        if (StageDataManager.GetShipShowData() is { shoujidian: not "" } row)
            NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(StrConst.EffectPath + row.shoujidian, Vector3.Zero, Vector3.One, Shoujidian);
    }

    /// <summary>
    /// Each listener added here needs its counterpart in RemoveListeners, with the same event and
    /// method.
    /// </summary>
    private void AddListeners()
    {
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Start, Player_CanFire);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Finish, OnModel_Finish);
        MsgDispatcher.AddEventListener(MyGlobalEventType.OnModel_Pass_Player, OnModel_Pass);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Player_Dodge, Player_Dodge);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Skill_Big, UseBigSkill);
        MsgDispatcher.AddEventListener(MyGlobalEventType.Skill_Buff, UseSkill_Buff);
    }

    private void RemoveListeners()
    {
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Start, Player_CanFire);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Finish, OnModel_Finish);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.OnModel_Pass_Player, OnModel_Pass);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Player_Dodge, Player_Dodge);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Skill_Big, UseBigSkill);
        MsgDispatcher.RemoveEventListener(MyGlobalEventType.Skill_Buff, UseSkill_Buff);
    }

    private void Player_CanFire(object?[]? args)
    {
        HPSetActive(true);
        UpdateShipAndWeapon();
    }

    private void OnModel_Finish(object?[]? args)
    {
        // Without its collider, the ship can no longer touch bullets or pickups while the battle
        // is wound up.
        if (GetComponent<Collider2D>() is { } collider)
            collider.Enabled = false;
        else
            Log.Error("OnModel_Finish collider2d is null");
        if (GetComponent<ShipControl>() is { } control)
            control.Enabled = false;
        else
            Log.Error("OnModel_Finish ShipControl is null");
        DestroyAllWeapon(true);
    }

    private void OnModel_Pass(object?[]? args)
    {
        // Also stops the extra weapons, which DestroyAllWeapon does not reach.
        SwitchWeapon(false);
        AutoSound.PlaySound(AudioDefine.ui_leave_2038);
        // BackIn first moves the ship a little the opposite way, and then speeds it up to
        // ExitHeight.
        Transform.TweenY(ExitHeight, 1).Ease(Easing.BackIn);
    }

    private void Player_Dodge(object?[]? args)
    {
        // Languages other than ZH_CN share the second effect.
        var effect = LangModule.LangTypeStatic == ELangType.ZH_CN ? "Effect/Scene/pavik_eff_ts_miss_ch" : "Effect/Scene/pavik_eff_ts_miss_en";
        AddEffect(effect, new Vector3(8, 5, 0), Vector3.One);
    }

    private void UseBigSkill(object?[]? args)
    {
        MsgDispatcher.SendMessage(MyGlobalEventType.Camera_ShakeByName, "BoomShakePreset");
        AddEffect("Effect/Scene/SalvoUp", Vector3.Zero, Vector3.One);
        // Fires the salvo that InitAllWeapon chose last. It has its own loader, and so
        // SwitchWeapon and DestroyAllWeapon do not stop it.
        bigSkillWeaponLoader?.Fire(-1);
    }

    /// <summary>
    /// The first argument of the message is the id of a high action. Once the state is gone, the
    /// arguments are not even read.
    /// </summary>
    private void UseSkill_Buff(object?[]? args) => runTimeShip?.AddBuff(args.Read<int>(0, MyGlobalEventType.Skill_Buff));
}
