namespace Proj_pavik;

/// <summary>Owns the pools of ships, bullets, weapons, effects and icons, which outlive all scenes.</summary>
public sealed class NewObjectPoolMgr : SingletonComponent<NewObjectPoolMgr>
{
    private ImagePool? imagePool;

    public EnemyPool EnemyPool { get; private set; } = null!;

    public BulletObjectPool BulletPool { get; private set; } = null!;

    public VlyShootPool VlyShootPool { get; private set; } = null!;

    public NewEffectPool NewEffectPool { get; private set; } = null!;

    /// <summary>Made anew when the canvas that it lived on has gone.</summary>
    public ImagePool ImagePool => imagePool?.GetPoolRoot().IsAlive() == true ? imagePool : imagePool = new ImagePool(Transform);

    /// <summary>Empties all pools; what is still out is destroyed with its root or when it comes back.</summary>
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
        // Whatever still asks for it while the program ends makes no new objects.
        Enabled = !RiRodiDoruRadudu.GameWillQuit;
        if (!Enabled)
            return;
        base.OnCreated();
        if (!this.IsAlive())
            return;
        Transform.Position = PoolPlace.OffCamera;
        EnemyPool = new EnemyPool(NewRoot("EnemyPool"));
        BulletPool = new BulletObjectPool(NewRoot("BulletPool"));
        VlyShootPool = new VlyShootPool(NewRoot("VlyShootPool"));
        NewEffectPool = new NewEffectPool(NewRoot("NewEffectPool"));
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

    private Transform NewRoot(string name) => new SceneObject(name, Transform).Transform;
}
