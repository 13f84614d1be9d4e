namespace Proj_pavik;

/// <summary>The visible part of a ship, which bullets can hit: its model, health bar and effects. An <see cref="IRunTimeShip"/> has its state.</summary>
public class ShipView : PoolObjectBase
{
    private const string HealthBarName = "HP_GO";

    /// <summary>Far outside the screen.</summary>
    private static readonly Vector3 OffscreenPosition = new(1000, 1000, 0);

    /// <summary>The animated parts of the model. If the template names none, they are looked for below the view.</summary>
    public ShipComponentRef? ShipComponentRef;

    private Transform? effectRoot;

    /// <summary>The ship's handler for hits; the receivers on its colliders call it.</summary>
    public Action<BulletAttackInfo>? BeAttack { get; set; }

    /// <summary>The health bar; null if the ship shows none.</summary>
    public SceneObject? HP_GO { get; protected set; }

    /// <summary>Binds the view to its ship. Overrides call this first.</summary>
    public virtual void InitShipView(IRunTimeShip ship)
    {
        BeAttack = ship.BeAttack;
        if (!GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle))
            return;
        HP_GO = CreateHealthBar(ship);
        if (HP_GO?.GetComponent<ShipHPCtr>() is { } bar)
            ship.AddOnHPPrecentChangeListener(bar.OnHPPrecentChange);
        ShipComponentRef ??= GetComponentInChildren<ShipComponentRef>(includeInactive: true);
    }

    /// <summary>Takes the ship out of the battle; for an enemy, this does not count as a kill.</summary>
    public virtual void AutoDestroy() { }

    /// <summary>Called when a collision harms the ship.</summary>
    public virtual void BeHit(int damage) { }

    /// <param name="killed">Whether the end of the ship is shown, as after a kill.</param>
    public virtual void ShipDestroy(bool killed)
    {
        SceneObject.Destroy();
        HP_GO?.Destroy();
    }

    public void HPSetActive(bool isShown)
    {
        if (HP_GO.IsAlive())
            HP_GO.SetActive(isShown);
    }

    public Vector3 GetPos() => Transform.Position;

    /// <summary>Shows an effect that moves with the ship.</summary>
    public void AddEffect(string path, Vector3 position, Vector3 scale)
    {
        effectRoot ??= new SceneObject("effectParent", Transform).Transform;
        effectRoot.Rotation = Quaternion.Identity;
        NewObjectPoolMgr.Instance.NewEffectPool.GetPoolObject_Async(path, position, scale, effectRoot);
    }

    /// <summary>Removes all effects from the ship.</summary>
    public void ClearEffect()
    {
        for (var child = effectRoot?.LastChild; child is not null;)
        {
            var effect = child;
            child = child.PreviousSibling;
            if (effect.GetComponent<EffectPoolObject>() is { } pooled)
            {
                pooled.Release();
                continue;
            }

            effect.SetParent(null);
            effect.Position = OffscreenPosition;
        }
    }

    private SceneObject? CreateHealthBar(IRunTimeShip ship)
    {
        var bar = ship.IsPlayer() switch
        {
            true when StageConstData.CheckInsPlayerHP()
                => AssetLoader.Instance.LoadFormDic("Item/Player_HP", new Vector3(0, 10, 0), new Vector3(10), Transform),
            false when EnemyConfigDictionary.GetParam(ship.GetShipID())?.Risk >= ConfigMgr.Instance.constSettingConfig.EShipHpShowRist
                => AssetLoader.Instance.LoadFormDic("Item/Enemy_HP", Vector3.Zero, new Vector3(3), Transform.FindDescendant("HP_Pos") ?? Transform),
            _ => null,
        };
        if (bar is not null)
            bar.Name = HealthBarName;
        return bar;
    }
}
