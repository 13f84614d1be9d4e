/*
 * Checks the object pools of ObjectPoolManager and the NormalPool, which hands out copies of scene
 * templates. A pool starts empty: objects are registered, lent with Spawn and returned with
 * Unspawn. Unused ones are released when the capacity is exceeded, when they expire, or on
 * request. Thing writes its name into releasedNames on release, so the tests see which objects
 * went and in what order.
 */
namespace Pavik.Game.Tests;

public sealed class ObjectPoolTests : IDisposable
{
    /// <summary>
    /// This and the next value are what a pool is expected to have if the overload has no such
    /// argument.
    /// </summary>
    private const int UnlimitedCapacity = int.MaxValue;
    private const float NeverExpireTime = float.MaxValue;

    private readonly GameRun game = new();
    private readonly ObjectPoolManager manager = FerroxEntry.GetModule<ObjectPoolManager>();
    private readonly List<string> releasedNames = [];

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The type of a number selects the overload: a float is the expiry time, while an int is the
    /// capacity or, in last place after another number, the priority. So (5, 6f) sets capacity and
    /// expiry, but (5, 6) sets capacity and priority.
    /// </summary>
    [Fact]
    public void EveryPoolOverloadSetsTheExpectedProperties()
    {
        (Func<IObjectPool<Thing>> Make, (string, int, float, int) Expected)[] forms =
        [
            (() => manager.CreateSingleSpawnObjectPool<Thing>(), ("", UnlimitedCapacity, NeverExpireTime, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>("a"), ("a", UnlimitedCapacity, NeverExpireTime, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>(5), ("", 5, NeverExpireTime, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>(5f), ("", UnlimitedCapacity, 5, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>("a", 5), ("a", 5, NeverExpireTime, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>("a", 5f), ("a", UnlimitedCapacity, 5, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>(5, 6f), ("", 5, 6, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>(5, 6), ("", 5, NeverExpireTime, 6)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>(5f, 6), ("", UnlimitedCapacity, 5, 6)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>("a", 5, 6f), ("a", 5, 6, 0)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>("a", 5, 6), ("a", 5, NeverExpireTime, 6)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>("a", 5f, 6), ("a", UnlimitedCapacity, 5, 6)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>(5, 6f, 7), ("", 5, 6, 7)),
            (() => manager.CreateSingleSpawnObjectPool<Thing>("a", 5, 6f, 7), ("a", 5, 6, 7)),
        ];
        foreach (var (make, expected) in forms)
        {
            var pool = make();
            Assert.Equal(expected, (pool.Name, pool.Capacity, pool.ExpireTime, pool.Priority));
            // Type and name identify a pool, whether it lends objects once or several times, so a
            // second one is refused.
            Assert.Throws<FerroxException>(() => manager.CreateMultiSpawnObjectPool(typeof(Thing), pool.Name));
            // Names repeat in the table, so the pool has to go before the next form is tried.
            Assert.True(manager.DestroyObjectPool(pool));
        }
    }

    [Fact]
    public void ObjectsAreHandedOutInTheOrderOfTheirRegistration()
    {
        var single = manager.CreateSingleSpawnObjectPool<Thing>();
        var multi = manager.CreateMultiSpawnObjectPool<Thing>("multi");
        // Both have the same name, so Spawn("a") can return either, and the order of registration
        // decides.
        var (first, second) = (new Thing("a", releasedNames), new Thing("a", releasedNames));
        single.Register(first, spawned: false);
        single.Register(second, spawned: false);
        multi.Register(first, spawned: true);
        // A single-spawn pool has nothing left after two calls and returns null.
        Assert.Equal([first, second, null], [single.Spawn("a"), single.Spawn("a"), single.Spawn("a")]);
        Assert.Same(first, multi.Spawn("a"));
        // Registering with spawned true counts as the first use, and the Spawn above is the
        // second.
        Assert.Equal(2, manager.GetObjectPool(typeof(Thing), "multi")!.GetAllObjectInfos()[0].SpawnCount);
        // Objects are returned by their target, not by the Thing around it. An unknown target
        // throws.
        single.Unspawn(second.Target);
        Assert.Same(second, single.Spawn("a"));
        Assert.Throws<FerroxException>(() => single.Unspawn(new object()));
    }

    [Fact]
    public void APoolAboveItsCapacityReleasesTheLeastNeededObjects()
    {
        var pool = manager.CreateSingleSpawnObjectPool<Thing>();
        foreach (var (name, priority) in ((string, int)[])[("kept", 2), ("old", 1), ("young", 1), ("low", 0), ("locked", 0)])
        {
            pool.Register(new Thing(name, releasedNames, priority) { Locked = name == "locked" }, spawned: false);
            // A frame passes after each registration, so that the objects have different times of
            // last use.
            game.RunFrames();
        }

        // Lending and returning "old" makes it more recently used than "young".
        pool.Unspawn(pool.Spawn("old")!);
        // Five objects have to shrink to three. The lowest priority goes first, which is "low",
        // then "young" as the longer unused of the two with priority 1. Though "locked" also has
        // priority 0, it is passed over.
        pool.Capacity = 3;
        Assert.Equal(["low", "young"], releasedNames);
        pool.ReleaseAllUnused();
        Assert.Equal(["low", "young", "kept", "old"], releasedNames);
        manager.Shutdown();
        // Shutdown releases locked objects too, which ReleaseAllUnused had left alone.
        Assert.Equal("locked", releasedNames[^1]);
    }

    [Fact]
    public void IdleObjectsExpireOnTheUnscaledClock()
    {
        var pool = manager.CreateSingleSpawnObjectPool<Thing>(10f);
        // The pool looks for expired objects once a second, so expiry is noticed at the tenth step
        // and not later.
        pool.AutoReleaseInterval = 1;
        pool.Register(new Thing("idle", releasedNames), spawned: false);
        pool.Register(new Thing("used", releasedNames), spawned: true);
        for (var second = 0; second < 9; second++)
            RunOneSecond();
        Assert.Empty(releasedNames);
        RunOneSecond();
        // The object registered as spawned is in use and doesn't expire, however long it waits.
        Assert.Equal(["idle"], releasedNames);

        // This time is so long that the date before it doesn't exist. The pool must keep the object all the same.
        pool.ExpireTime = 1e12f;
        Assert.Equal(1, pool.Count);

        void RunOneSecond()
        {
            game.RunFrames(60);
            // The scaled time is 0 and only the real time moves on. A pool that counted scaled
            // time would never look for expired objects.
            manager.Update(0, 1);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task CopiesOfATemplateAreUsedAgain(bool cacheResources)
    {
        // Only this template exists, so "item/missing" is a request that can't be met.
        TestBundle.WriteTemplate("item/star", "<Object/>");
        var parent = new SceneObject("parent").Transform;
        var root = new SceneObject("root").Transform;
        var pool = new NormalPool();
        pool.CreateObjectPool("stars", 5, 60, root, cacheResources);
        var spawned = new List<SceneObject>();
        var awaited = pool.Spawn("item/star");
        pool.Spawn("item/star", spawned.Add);
        pool.Spawn("item/missing", spawned.Add);
        // Both requests for the star are pending at once. The module's update and some frames let
        // them finish.
        FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
        game.RunFrames(5);
        // The missing template calls nobody back, so one object arrives here, and the awaited
        // request gets a copy of its own.
        var star = Assert.Single(spawned);
        Assert.NotSame(star, await awaited);

        star.Transform.SetParent(parent);
        pool.UnSpawn(star);
        // A returned copy is parked under the pool's root and switched off.
        Assert.Equal((root, false), (star.Transform.Parent, star.ActiveSelf));
        pool.Spawn("item/star", spawned.Add);
        // The parked copy is available at once, so the callback has run before Spawn returns, with
        // no further frame.
        Assert.Same(star, spawned[^1]);
        // The copy goes back to the parent it had before it was returned, not to the root.
        Assert.Equal((parent, true), (star.Transform.Parent, star.ActiveSelf));

        pool.DestroyObjectPool();
        // The star is lent out at this point and is destroyed all the same, together with the
        // root.
        Assert.Equal((false, false), (star.IsAlive(), root.IsAlive()));
    }

    /// <summary>
    /// Each Thing makes its own target, so two with the same name can still be told apart when they
    /// are returned.
    /// </summary>
    private sealed class Thing(string name, List<string> released, int priority = 0) : ObjectBase(name, new object(), priority)
    {
        protected override void Release() => released.Add(Name);
    }
}
