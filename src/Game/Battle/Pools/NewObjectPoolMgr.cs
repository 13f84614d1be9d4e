namespace Proj_pavik;

/// <summary>Owns the pools of ships, bullets, weapons, effects and icons, which outlive all scenes.</summary>
public sealed class NewObjectPoolMgr : SingletonComponent<NewObjectPoolMgr>
{
    private ImagePool? imagePool;

    public EnemyPool EnemyPool { get; private set; } = null!;

    public BulletObjectPool BulletPool { get; private set; } = null!;

    public VlyShootPool VlyShootPool { get; private set; } = null!;

    public NewEffectPool NewEffectPool { get; private set; } = null!;

    /// <summary>The pool of flying icons. It is created again when its canvas was destroyed.</summary>
    public ImagePool ImagePool => imagePool?.GetPoolRoot().IsAlive() == true ? imagePool : imagePool = new ImagePool(Transform);

    /// <summary>Empties all pools. Objects in use are destroyed at once if they lie below the root of their pool, otherwise when they are released.</summary>
    public void ClearAllPool()
    {
        Clear(EnemyPool);
        Clear(VlyShootPool);
        Clear(BulletPool);
        Clear(imagePool);
        Clear(NewEffectPool);
    }

    protected override void OnCreated()
    {
        // While the program ends, some code may still ask for this instance. That must not create the pools again.
        Enabled = !RiRodiDoruRadudu.GameWillQuit;
        if (!Enabled)
            return;
        base.OnCreated();
        if (!this.IsAlive())
            return;
        Transform.Position = PoolPosition.OffCamera;
        EnemyPool = new EnemyPool(CreateRoot("EnemyPool"));
        BulletPool = new BulletObjectPool(CreateRoot("BulletPool"));
        VlyShootPool = new VlyShootPool(CreateRoot("VlyShootPool"));
        NewEffectPool = new NewEffectPool(CreateRoot("NewEffectPool"));
    }

    protected override void OnFrame() => imagePool?.Update();

    protected override void OnLateFrame()
    {
        EnemyPool.LateUpdate();
        BulletPool.LateUpdate();
        VlyShootPool.LateUpdate();
        NewEffectPool.LateUpdate();
    }

    private static void Clear<T>(NewObjectPool<T>? pool) where T : PoolObjectBase
    {
        if (pool is null)
            return;
        pool.ClearAllPool();
        TransformTools.DeleteAllChild(pool.GetPoolRoot());
    }

    private Transform CreateRoot(string name) => new SceneObject(name, Transform).Transform;
}
