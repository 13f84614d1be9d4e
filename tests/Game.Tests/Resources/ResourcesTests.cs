namespace Pavik.Game.Tests;

public sealed class ResourcesTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();
    private readonly ResourcesModule module = FerroxEntry.GetModule<ResourcesModule>();
    private readonly List<(string Who, ResourcesInfo? Info)> told = [];

    public void Dispose() => run.Dispose();

    [Fact]
    public void RequestsForOneBundleShareItsLoad()
    {
        module.LoadAsset("Data/Config", info => told.Add(("first " + info!.GetArg<string>(0), info)), ["a"]);
        module.LoadAsset("data/config", _ => throw new InvalidOperationException("a bad screen"));
        ResLoadHelper.LoadAsset("data/config", info => told.Add(("second " + info!.GetArg<int>(), info)), ["b", 2]);
        Drive();
        Assert.Equal(["first b", "second 2"], told.Select(one => one.Who));
        Assert.Contains("a bad screen", Assert.Single(run.Errors));
        var loaded = told[0].Info!;
        Assert.Same(loaded, told[1].Info);
        Assert.Same(loaded, module.GetBundleInfo("data/config.strova3d"));
        Assert.Contains("EnergyMax", loaded.LoadAsset<TextAsset>("ConstSettingConfig")!.Text);
        Assert.Null(loaded.LoadAsset<TextAsset>("Nothing"));

        told.Clear();
        module.LoadAsset("data/config", info => told.Add(("queued", info)));
        Assert.Empty(told);
        module.LoadAssetNow("data/config", info => told.Add(("now", info)));
        Assert.Equal([("queued", loaded), ("now", loaded)], told);

        module.UnloadUnusedBundle("Data/Config");
        module.UnloadUnusedBundle("Data/Config");
        module.UnloadUnusedBundle(loaded);
        Assert.Equal(2, run.Logged.Count(line => line.Contains("卸载资源失败")));
        Assert.Null(loaded.LoadAsset<TextAsset>("ConstSettingConfig"));
        module.LoadAsset("data/config", info => told.Add(("anew", info)));
        Drive();
        Assert.NotSame(loaded, told[^1].Info);
    }

    [Fact]
    public void AtMostAHundredBundlesLoadAtATime()
    {
        for (var i = 0; i <= 100; i++)
        {
            TestBundle.WriteTexts($"many/{i}", ("Text", "text"));
            module.LoadAsset($"many/{i}", info => told.Add(("told", info)));
        }

        module.Update(0, 0);
        run.Frame(5);
        Assert.Equal(100, told.Count);
        Drive();
        Assert.Equal(101, told.Count);
    }

    [Fact]
    public void TexturesConvertToSpritesAndAtlasSpritesToTextures()
    {
        ResLoadHelper.LoadTexture("Kit/Rays.png", info => told.Add(("texture", info)));
        ResLoadHelper.LoadAsset("UIAtlas/Common.spriteatlas", info => told.Add(("atlas", info)));
        Drive();
        var (texture, atlas) = (told[0].Info!, told[1].Info!);
        var sprite = texture.LoadSprite(new Vector2(0, 1))!;
        Assert.Equal((texture.mainObject, new Vector2(0, 1)), (sprite.Texture, sprite.Pivot));
        Assert.Same(sprite, texture.LoadSprite(Vector2.Zero));
        Assert.Null(texture.Instantiate());

        var source = ((SpriteAtlas)atlas.mainObject!).Sprites.First(one => one.Texture.Pixels.Length > 0);
        var cut = atlas.LoadTextureForAtlas(source.Name)!;
        Assert.Equal(((int)source.Size.X, (int)source.Size.Y), (cut.Width, cut.Height));
        var (x, y) = ((int)source.Area.X + cut.Width / 2, (int)source.Area.Y + cut.Height / 2);
        Assert.Equal(source.Texture.Pixels[((y * source.Texture.Width + x) * 4)..][..4], cut.Pixels[((cut.Height / 2 * cut.Width + cut.Width / 2) * 4)..][..4]);
    }

    [Fact]
    public void LoadingAMissingSceneStillCallsBack()
    {
        var shares = new List<float>();
        module.LoadScene("Nowhere", info => told.Add(("gone", info)), progress: shares.Add);
        Drive();
        Assert.Equal([("gone", null)], told);
        Assert.DoesNotContain(1, shares);
        Assert.Contains(run.Logged, line => line.StartsWith("Cant load AB : scene/nowhere.strova.strova3d", StringComparison.Ordinal));

        module.LoadScene("FerroxLoad", info => told.Add(("there", info)), progress: shares.Add);
        Drive();
        Assert.Equal(("there", null), told[^1]);
        Assert.Equal(1, shares[^1]);
    }

    [Fact]
    public void LoadsStillRunningAtShutdownDoNotCallBack()
    {
        module.LoadAsset("data/config", info => told.Add(("old game", info)));
        module.Update(0, 0);
        module.Shutdown();
        Drive();
        Assert.Empty(told);
    }

    [Fact]
    public void ResLoadHelperRefersToNewResLoadHelperForPackages()
    {
        AppSetting.UseNewRes = true;
        Assert.Null(ResLoadHelper.LoadPrefab("Ship", info => told.Add(("told", info))));
        Drive();
        Assert.Empty(told);
        Assert.Contains("NewResLoadHelper", Assert.Single(run.Errors));
    }

    private void Drive()
    {
        for (var i = 0; i < 5; i++)
        {
            module.Update(0, 0);
            run.Frame();
        }
    }
}
