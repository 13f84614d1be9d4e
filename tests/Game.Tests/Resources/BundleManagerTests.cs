using AssetBundles;
using Pavik.ContentBuilder.Tests;

namespace Pavik.Game.Tests;

public sealed class BundleManagerTests : IDisposable
{
    private const string Atlas = "uiatlas/common.spriteatlas.strova3d";
    private const string Shop = "ui/shop.prefab.strova3d";
    private const string Home = "ui/home.prefab.strova3d";
    private const string Window = "<Object Rect='size=9x9'><Image Sprite='Common/Star'/></Object>";
    private const string Drawing = "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4'><rect width='4' height='4'/></svg>";

    private readonly ContentFolder content = new ContentFolder()
        .Add("bundles/UIAtlas/Common/bundle.xml", "<SpriteAtlas/>")
        .Add("bundles/UIAtlas/Common/Star.svg", Drawing)
        .Add("bundles/UI/Shop.prefab.xml", Window)
        .Add("bundles/UI/Home.prefab.xml", Window)
        .Add("bundles/UI/Framed.prefab.xml", "<Use Template='UI/Frame'/>").Add("bundles/UI/Frame.prefab.xml", Window)
        .Add("bundles/Logo.sd/bundle.xml", "<Bundle IsVariant='true'/>").Add("bundles/Logo.sd/Size.txt", "small")
        .Add("bundles/Logo.hd/bundle.xml", "<Bundle IsVariant='true'/>").Add("bundles/Logo.hd/Size.txt", "big")
        .Add("bundles/data/config/bundle.xml", "<Bundle/>").Add("bundles/data/config/Ships.txt", "Falcon")
        .Add("bundles/Scene/Arena.scene.xml", "<Scene><Object Name='World'/></Scene>")
        .Add("packed/Item/Star.prefab.xml", "<Object/>");

    private BuiltGame game = null!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("key of this build")]
    public async Task PlainAndEncryptedBundlesAreRead(string seed)
    {
        Start(seed);
        var module = FerroxEntry.GetModule<AssetbundleModule>();
        var (window, table, scene) = (module.LoadPrefab("UI/Shop"), module.LoadAsset<TextAsset>("data/Config", "Ships"), module.LoadScene("Arena"));
        game.Load();
        Assert.Equal("Star", (await window)!.GetComponent<Image>()!.Sprite!.Name);
        Assert.Equal("Falcon", (await table)!.Text);
        Assert.True(scene.IsCompleted);
        Assert.Equal("Arena", Runtime.Current.Scenes.Active.Name);
        Assert.NotNull(PackedAssets.Load<SceneObject>("Item/Star"));
        Assert.Empty(game.Run.Errors);

        var stored = File.ReadAllBytes(content.PathOf(Shop));
        Assert.Equal(seed.Length > 0, Bundle.Open(stored) is null);
    }

    [Fact]
    public void ABundleMayBeStoredUnderAnotherFileName()
    {
        StartWithRenamedAtlas();
        Sprite? icon = null;
        ResLoadHelper.LoadPrefabOri("UI/Shop", info => icon = info!.Instantiate()!.GetComponent<Image>()!.Sprite);
        game.Load();
        Assert.Equal("Star", icon!.Name);
        Assert.Empty(game.Run.Errors);
    }

    /// <summary>A missing atlas must be loaded at once, because a template is made as soon as its sprites have been asked for.</summary>
    [Fact]
    public void TheAtlasLoaderLoadsAMissingAtlasSynchronously()
    {
        StartWithRenamedAtlas();
        new SceneObject("loader").AddComponent<AtlasLoader>();
        var icon = (Sprite?)Runtime.Current.Assets.Load(new AssetReference(typeof(Sprite), "Common/Star", 0));
        Assert.Equal("Star", icon?.Name);
        Assert.Empty(game.Run.Errors);
    }

    [Fact]
    public void AnUnusedBundleIsUnloadedAfterADelay()
    {
        Start();
        Corvane.LoadAssetBundleAsync(Shop);
        var again = Corvane.LoadAssetBundleAsync(Shop);
        Corvane.LoadAssetBundleAsync(Home);
        game.Load();
        Assert.Equal((true, 1), (again.IsDone, again.GetAssetBundle()!.ReferenceCount));
        var atlas = Find(Atlas)!;
        Assert.Equal(2, atlas.ReferenceCount);
        Assert.Equal(
            [(Shop, 1), (Home, 1)],
            Corvane.GetDebugReport().ProviderInfos.Where(one => one.DependCount == 1).Select(one => (one.BundleName, one.RefCount)));

        Corvane.UnloadAssetBundle(Shop);
        Corvane.UnloadAssetBundle(Home);
        Corvane.UnloadAssetBundle(Home);
        game.Run.Frame(59 * 60);
        Corvane.LoadAssetBundleAsync(Shop);
        Time.Scale = 0;
        game.Run.Frame(120);
        Assert.NotNull(Find(Home));
        Time.Scale = 1;
        game.Run.Frame(62);
        Assert.Null(Find(Home));
        Assert.Same(atlas, Find(Atlas));
        Assert.Equal(1, atlas.ReferenceCount);

        AssetBundles.Utility.AssetUnloadinterval = 2;
        Corvane.UnloadAssetBundle(Shop);
        game.Run.Frame(2 * 60 + 1);
        Assert.Null(Find(Atlas));
    }

    [Theory]
    [InlineData("hd sd", "big")]
    [InlineData("sd", "small")]
    [InlineData("", "big")]
    public void TheBestVariantIsLoaded(string active, string expected)
    {
        Start();
        Corvane.ActiveVariants = active.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var loading = Corvane.LoadAssetAsync<TextAsset>("logo.strova3d", "Size");
        game.Load();
        Assert.Equal(expected, loading.GetAsset()!.Text);
        Assert.Equal(active.Length == 0, game.Run.Logged.Exists(line => line.StartsWith("Ambigious", StringComparison.Ordinal)));
        Assert.Equal(Shop, Corvane.RemapVariantName(Shop));
    }

    [Theory]
    [InlineData(Atlas, 0)]
    [InlineData(Atlas, 9)]
    [InlineData(Atlas, -9)]
    [InlineData(Shop, 0)]
    [InlineData(Shop, 9)]
    [InlineData(Shop, -9)]
    public void AMissingOrDamagedBundleIsLoggedOnceAndCanBeReloaded(string bundle, int damagedByte)
    {
        var module = FerroxEntry.GetModule<ResourcesModule>;
        Start();
        var good = File.ReadAllBytes(content.PathOf(bundle));
        var at = damagedByte < 0 ? good.Length + damagedByte : damagedByte;
        if (damagedByte == 0)
            File.Delete(content.PathOf(bundle));
        else
            File.WriteAllBytes(content.PathOf(bundle), [.. good[..at], (byte)~good[at], .. good[(at + 1)..]]);
        var told = new List<ResourcesInfo?>();
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            module().LoadPrefab("UI/Shop", told.Add);
            game.Load();
            Assert.Equal(attempt, told.Count);
            Assert.Contains(bundle, Assert.Single(game.Run.Errors));

            // The window must open even without its pictures.
            var window = told[^1]!.Instantiate();
            Assert.Equal(bundle == Atlas, window is not null);
            Assert.NotEqual("Star", window?.GetComponent<Image>()!.Sprite!.Name);
        }

        game.Run.Errors.Clear();
        File.WriteAllBytes(content.PathOf(bundle), good);
        module().UnloadAllAssetBundle(Array.Empty<string>());
        module().LoadPrefab("UI/Shop", told.Add);
        game.Load();
        Assert.Equal("Star", told[^1]!.Instantiate()!.GetComponent<Image>()!.Sprite!.Name);
        Assert.Empty(game.Run.Errors);
        Assert.Equal((1, 1), (Find(Shop)!.ReferenceCount, Find(Atlas)!.ReferenceCount));
    }

    [Fact]
    public void AWindowNeedsTheTemplatesThatItIsMadeOf()
    {
        Start();
        File.Delete(content.PathOf("ui/frame.prefab.strova3d"));
        FerroxEntry.GetModule<ResourcesModule>().LoadPrefab("UI/Framed", info => Assert.Null(info!.Instantiate()));
        game.Load();
        Assert.Contains("ui/frame", Assert.Single(game.Run.Errors));
    }

    [Fact]
    public void UnloadingAllBundlesKeepsListedAndLoadingBundles()
    {
        var module = FerroxEntry.GetModule<ResourcesModule>;
        Start();
        var told = new List<string>();
        var home = Tell("home");
        module().LoadPrefab("UI/Home", home);
        game.Load();
        module().LoadPrefab("UI/Shop", Tell("shop"));
        module().LoadAsset("data/config", Tell("config"));
        module().LoadScene("Arena", Tell("scene"));
        module().Update(0, 0);
        module().LoadPrefab("UI/Home", home);

        List<string> keep = ["UI/Shop.prefab", "ui/shop.prefab"];
        module().UnloadAllAssetBundle(keep);
        Assert.Equal("data/config", keep[^1]);
        Assert.Equal(["home True", "home False"], told);
        Assert.Null(Find(Home));
        game.Load();
        Assert.Equal(["config True", "scene False", "shop True"], told[2..].Order());
        Assert.Equal("Arena", Runtime.Current.Scenes.Active.Name);

        module().LoadPrefab("UI/Home", home);
        game.Load();
        Assert.Equal("home True", told[^1]);
        Corvane.ForceUnloadAssetBundle(Home);
        module().LoadPrefab("UI/Home", info => Assert.NotNull(info!.Instantiate()));
        game.Load();
        Assert.Empty(game.Run.Errors);

        ResourcesModule.LoadAssetCompleteHandler Tell(string who) => info => told.Add($"{who} {info is not null}");
    }

    [Fact]
    public void ABundleNeededByARunningLoadIsNotUnloaded()
    {
        Start();
        Corvane.LoadAssetBundleAsync(Atlas);
        game.Load();
        var window = Corvane.LoadAssetBundleAsync(Shop);
        FerroxEntry.GetModule<ResourcesModule>().UnloadAtlasForce("Common");
        game.Load();
        Assert.NotNull(window.GetAssetBundle());
        FerroxEntry.GetModule<ResourcesModule>().UnloadAtlasForce("Common");
        Assert.Null(Find(Atlas));
    }

    [Fact]
    public void ASceneLoadsAfterItsDamagedBundleIsRepaired()
    {
        const string Arena = "scene/arena.strova.strova3d";
        Start();
        var good = File.ReadAllBytes(content.PathOf(Arena));
        File.WriteAllBytes(content.PathOf(Arena), [.. good[..^9], (byte)~good[^9], .. good[^8..]]);
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            var told = 0;
            FerroxEntry.GetModule<ResourcesModule>().LoadScene("Arena", _ => told++);
            game.Load();
            Assert.Equal(1, told);
            Assert.Equal(attempt == 2, Runtime.Current.Scenes.Active.Name == "Arena");
            File.WriteAllBytes(content.PathOf(Arena), good);
        }
    }

    private void Start(string seed = "") => game = new BuiltGame(content, seed);

    private void StartWithRenamedAtlas()
    {
        Start();
        File.Move(content.PathOf(Atlas), content.PathOf("f7"));
        var services = new StreamingBundleServices();
        services.ReadStreamingPatchManifest(File.ReadAllText(content.PathOf(AppSetting.ABFiles)).Replace($"|{Atlas}|", "|f7|"));
        FerroxEntry.GetModule<ResourcesModule>().bundleServices = services;
    }

    private static LoadedAssetBundle? Find(string name) => Corvane.GetLoadedAssetBundle(name, out _);
}
