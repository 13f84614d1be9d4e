/*
 * Exercises the texture cache and the timed effects of a scene against a game run that has
 * content. Loads finish only while a test pumps them, so the first two tests call the resource
 * module's Update and run frames in turn until the handles are done. The effect test just runs
 * frames, sixty to a second. xUnit creates a new instance for each case, so every case has its own
 * run, which Dispose ends.
 */
using System.Runtime.CompilerServices;
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class GameCacheTests : IDisposable
{
    private const string ShineTexturePath = "UI_ShipRare_SG/ShipRare_1_SG.png";

    private readonly GameRun game = GameRun.CreateWithContent();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TexturesAreCachedUntilTheyAreUnloaded()
    {
        var told = new List<AssetHandle>();
        // Two requests for one path must both be answered, and so must the request for a missing
        // file, whose handle has no asset object.
        TextureLoader.Instance.AsyncLoadTexture(ShineTexturePath, told.Add);
        TextureLoader.Instance.AsyncLoadTexture(ShineTexturePath, told.Add);
        TextureLoader.Instance.AsyncLoadTexture("Gone.png", told.Add);
        var sky = new SceneObject("sky");
        var picture = sky.AddComponent<SpriteRenderer>();
        var loader = sky.AddComponent<AutoLoadTexture>();
        (loader.FilePath, loader.type) = (ShineTexturePath, LoadTextureType.Sprite);
        // The loads also need real time, so the loop sleeps 5 ms a round; 6000 rounds end a
        // hopeless wait after at least 30 seconds.
        for (var i = 0; i < 6000 && (told.Count < 3 || picture.Sprite is null); i++)
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            game.RunFrames();
            Thread.Sleep(5);
        }

        Assert.Equal(3, told.Count);
        Assert.Same(TextureLoader.Instance.LoadTexture(ShineTexturePath), told.Find(one => one.AssetObject is not null));
        Assert.Equal("ShipRare_1_SG", picture.Sprite?.Texture.Name);

        TextureLoader.Instance.UnLoadAll();
        Assert.False(TextureLoader.Instance.Contain(ShineTexturePath));
        // LoadTexture gives null here, so it reads the cache and doesn't start a load itself.
        Assert.Null(TextureLoader.Instance.LoadTexture(ShineTexturePath));
        Assert.DoesNotContain(game.LogLines, line => line.Contains("卸载资源失败"));
    }

    [Fact]
    public void ACachedAssetDoesNotKeepItsRequesterInMemory()
    {
        var (kept, asker) = RequestTexture();
        game.RunUntil(() =>
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            return kept.IsDone;
        });
        GC.Collect();
        Assert.NotNull(kept.AssetObject);
        Assert.False(asker.IsAlive);

        // Without inlining, the local variable for the window ends with this call. Otherwise the
        // test's own frame could keep the window alive and the weak reference would prove nothing.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static (AssetHandle Kept, WeakReference Asker) RequestTexture()
        {
            var window = new object();
            return (GameContent.LoadTexture(ShineTexturePath, _ => GC.KeepAlive(window)), new WeakReference(window));
        }
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void AnEffectExpiresUnlessItsOwnerIsEnabledAgain(bool beginsAnew, int left)
    {
        var owner = new SceneObject("owner");
        owner.SetActive(false);
        owner.AddComponent<AutoLoadEffectFormPool>().led = new LoadEffectData
        {
            AwakeLoad = true, LoadDelay = 0, DestroyTime = 1, prefab = SceneObject.CreateTemplate("flame"), Rot = new Vector3(0, 0, 90),
        };
        owner.SetActive(true);
        Assert.Equal(90, owner.Transform.FirstChild!.LocalEulerAngles.Z, 0.1);
        // The effect's lifetime is 1 second. The 10 frames here and the 130 below make about 2.3
        // seconds, well past it.
        game.RunFrames(10);
        if (beginsAnew)
        {
            owner.SetActive(false);
            owner.SetActive(true);
        }

        game.RunFrames(130);
        Assert.Equal(left, owner.Transform.ChildCount);
    }
}
