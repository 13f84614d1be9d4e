/*
 * Tests the older bundle loader, mostly through the module itself and partly through its static
 * helper. Callbacks add to one list of events, so their order and the info object they receive can
 * be compared. Running frames does not update the module here, so RunLoaders calls its Update
 * before each frame. A load therefore goes nowhere until a test does one of these by hand or asks
 * for it to be done now.
 */
namespace Pavik.Game.Tests;

public sealed class ResourcesTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly ResourcesModule module = FerroxEntry.GetModule<ResourcesModule>();
    private readonly List<(string Who, ResourcesInfo? Info)> recordedEvents = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void RequestsForOneBundleShareItsLoad()
    {
        // The requests differ only in case and share one info object. Its arguments are those of
        // the last request that passed some, so the first callback reads "b" and not "a".
        module.LoadAsset("Data/Config", info => recordedEvents.Add(("first " + info!.GetArg<string>(0), info)), ["a"]);
        // An exception in one callback is logged and must not keep the callbacks after it from
        // running.
        module.LoadAsset("data/config", _ => throw new InvalidOperationException("a bad screen"));
        ResLoadHelper.LoadAsset("data/config", info => recordedEvents.Add(("second " + info!.GetArg<int>(), info)), ["b", 2]);
        RunLoaders();
        Assert.Equal(["first b", "second 2"], recordedEvents.Select(one => one.Who));
        Assert.Contains("a bad screen", Assert.Single(game.Errors));
        var loaded = recordedEvents[0].Info!;
        Assert.Same(loaded, recordedEvents[1].Info);
        Assert.Same(loaded, module.GetBundleInfo("data/config.strova3d"));
        Assert.Contains("EnergyMax", loaded.LoadAsset<TextAsset>("ConstSettingConfig")!.Text);
        Assert.Null(loaded.LoadAsset<TextAsset>("Nothing"));

        recordedEvents.Clear();
        module.LoadAsset("data/config", info => recordedEvents.Add(("queued", info)));
        Assert.Empty(recordedEvents);
        // Loading now also delivers the callback that was still queued, and delivers it first.
        module.LoadAssetNow("data/config", info => recordedEvents.Add(("now", info)));
        Assert.Equal([("queued", loaded), ("now", loaded)], recordedEvents);

        // The first call unloads the bundle; the other two find nothing and log a failure each.
        // The old info then gives no assets, and a new load creates a new one.
        module.UnloadUnusedBundle("Data/Config");
        module.UnloadUnusedBundle("Data/Config");
        module.UnloadUnusedBundle(loaded);
        Assert.Equal(2, game.LogLines.Count(line => line.Contains("卸载资源失败")));
        Assert.Null(loaded.LoadAsset<TextAsset>("ConstSettingConfig"));
        module.LoadAsset("data/config", info => recordedEvents.Add(("anew", info)));
        RunLoaders();
        Assert.NotSame(loaded, recordedEvents[^1].Info);
    }

    [Fact]
    public void AtMostAHundredBundlesLoadAtATime()
    {
        // The loop asks for 101 bundles, one above the limit.
        for (var i = 0; i <= 100; i++)
        {
            TestBundle.WriteTexts($"many/{i}", ("Text", "text"));
            module.LoadAsset($"many/{i}", info => recordedEvents.Add(("told", info)));
        }

        module.Update(0, 0);
        // Only frames run here, without another Update, so the last bundle stays in the queue
        // until RunLoaders.
        game.RunFrames(5);
        Assert.Equal(100, recordedEvents.Count);
        RunLoaders();
        Assert.Equal(101, recordedEvents.Count);
    }

    [Fact]
    public void TexturesConvertToSpritesAndAtlasSpritesToTextures()
    {
        ResLoadHelper.LoadTexture("Kit/Rays.png", info => recordedEvents.Add(("texture", info)));
        ResLoadHelper.LoadAsset("UIAtlas/Common.spriteatlas", info => recordedEvents.Add(("atlas", info)));
        RunLoaders();
        var (texture, atlas) = (recordedEvents[0].Info!, recordedEvents[1].Info!);
        var sprite = texture.LoadSprite(new Vector2(0, 1))!;
        Assert.Equal((texture.mainObject, new Vector2(0, 1)), (sprite.Texture, sprite.Pivot));
        // The first sprite is kept, so a later call with another pivot returns it unchanged.
        Assert.Same(sprite, texture.LoadSprite(Vector2.Zero));
        Assert.Null(texture.Instantiate());

        var source = ((SpriteAtlas)atlas.mainObject!).Sprites.First(one => one.Texture.Pixels.Length > 0);
        var cut = atlas.LoadTextureForAtlas(source.Name)!;
        Assert.Equal(((int)source.Size.X, (int)source.Size.Y), (cut.Width, cut.Height));
        // The middle pixel is compared. For an area at (10, 20) with a size of 8 by 6, that is
        // (14, 23) in the atlas and (4, 3) in the cut texture; each index is multiplied by four
        // for the bytes of a pixel.
        var (x, y) = ((int)source.Area.X + cut.Width / 2, (int)source.Area.Y + cut.Height / 2);
        Assert.Equal(source.Texture.Pixels[((y * source.Texture.Width + x) * 4)..][..4], cut.Pixels[((cut.Height / 2 * cut.Width + cut.Width / 2) * 4)..][..4]);
    }

    [Fact]
    public void LoadingAMissingSceneStillCallsBack()
    {
        var shares = new List<float>();
        module.LoadScene("Nowhere", info => recordedEvents.Add(("gone", info)), progress: shares.Add);
        RunLoaders();
        Assert.Equal([("gone", null)], recordedEvents);
        // The callback gets null for a missing scene and for a loaded one, so only a final share
        // of 1 tells that the scene is there.
        Assert.DoesNotContain(1, shares);
        Assert.Contains(game.LogLines, line => line.StartsWith("Cant load AB : scene/nowhere.strova.strova3d", StringComparison.Ordinal));

        module.LoadScene("FerroxLoad", info => recordedEvents.Add(("there", info)), progress: shares.Add);
        RunLoaders();
        Assert.Equal(("there", null), recordedEvents[^1]);
        Assert.Equal(1, shares[^1]);
    }

    [Fact]
    public void LoadsStillRunningAtShutdownDoNotCallBack()
    {
        module.LoadAsset("data/config", info => recordedEvents.Add(("old game", info)));
        // This starts the load, so that the shutdown meets one that is under way and not just
        // queued.
        module.Update(0, 0);
        module.Shutdown();
        RunLoaders();
        Assert.Empty(recordedEvents);
    }

    [Fact]
    public void ResLoadHelperRefersToNewResLoadHelperForPackages()
    {
        AppSetting.UseNewRes = true;
        // With packages in use, the older helper returns null, never calls back and logs an error
        // that names the helper to use.
        Assert.Null(ResLoadHelper.LoadPrefab("Ship", info => recordedEvents.Add(("told", info))));
        RunLoaders();
        Assert.Empty(recordedEvents);
        Assert.Contains("NewResLoadHelper", Assert.Single(game.Errors));
    }

    private void RunLoaders()
    {
        for (var i = 0; i < 5; i++)
        {
            module.Update(0, 0);
            game.RunFrames();
        }
    }
}
