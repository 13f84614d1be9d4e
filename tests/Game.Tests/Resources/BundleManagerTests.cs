/*
 * Builds a small set of content into bundles, starts the game on it and checks how bundles are
 * found, decoded, shared, unloaded and recovered after damage. StartGame has to come first in a
 * test, because it fills the game field and the tests read or change the built files only
 * afterwards. Loads are requested next and move forward when RunLoaders or RunFrames is called.
 * Some tests go through ResourcesModule or AssetbundleModule, others call Corvane directly to see
 * its reference counts. Both windows use the same atlas, which makes shared dependencies visible.
 */
using AssetBundles;
using Pavik.ContentBuilder.Tests;

namespace Pavik.Game.Tests;

public sealed class BundleManagerTests : IDisposable
{
    private const string AtlasBundleName = "uiatlas/common.spriteatlas.strova3d";
    private const string ShopBundleName = "ui/shop.prefab.strova3d";
    private const string HomeBundleName = "ui/home.prefab.strova3d";
    private const string WindowXml = "<Object Rect='size=9x9'><Image Sprite='Common/Star'/></Object>";
    private const string DrawingSvg = "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4'><rect width='4' height='4'/></svg>";

    /// <summary>
    /// Shop and Home both need the Common atlas, Framed is made from the template Frame, and Logo
    /// exists in two variants. The item under packed is read through PackedAssets and not from a
    /// bundle. Bundle names are the lower-case form of these paths.
    /// </summary>
    private readonly TemporaryContentFolder content = new TemporaryContentFolder()
        .AddFile("bundles/UIAtlas/Common/bundle.xml", "<SpriteAtlas/>")
        .AddFile("bundles/UIAtlas/Common/Star.svg", DrawingSvg)
        .AddFile("bundles/UI/Shop.prefab.xml", WindowXml)
        .AddFile("bundles/UI/Home.prefab.xml", WindowXml)
        .AddFile("bundles/UI/Framed.prefab.xml", "<Use Template='UI/Frame'/>").AddFile("bundles/UI/Frame.prefab.xml", WindowXml)
        .AddFile("bundles/Logo.sd/bundle.xml", "<Bundle IsVariant='true'/>").AddFile("bundles/Logo.sd/Size.txt", "small")
        .AddFile("bundles/Logo.hd/bundle.xml", "<Bundle IsVariant='true'/>").AddFile("bundles/Logo.hd/Size.txt", "big")
        .AddFile("bundles/data/config/bundle.xml", "<Bundle/>").AddFile("bundles/data/config/Ships.txt", "Falcon")
        .AddFile("bundles/Scene/Arena.scene.xml", "<Scene><Object Name='World'/></Scene>")
        .AddFile("packed/Item/Star.prefab.xml", "<Object/>");

    /// <summary>
    /// Set by StartGame; Dispose relies on it, so a test that skips that call fails there as well.
    /// </summary>
    private BuiltGame game = null!;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("key of this build")]
    public async Task PlainAndEncryptedBundlesAreRead(string seed)
    {
        StartGame(seed);
        var module = FerroxEntry.GetModule<AssetbundleModule>();
        // The three loads are started together and awaited only after RunLoaders has carried them
        // out. The table is asked for as data/Config although its folder is data/config, so the
        // case of the name must not matter.
        var (window, table, scene) = (module.LoadPrefab("UI/Shop"), module.LoadAsset<TextAsset>("data/Config", "Ships"), module.LoadScene("Arena"));
        game.RunLoaders();
        Assert.Equal("Star", (await window)!.GetComponent<Image>()!.Sprite!.Name);
        Assert.Equal("Falcon", (await table)!.Text);
        Assert.True(scene.IsCompleted);
        Assert.Equal("Arena", Runtime.Current.Scenes.ActiveScene.Name);
        Assert.NotNull(PackedAssets.Load<SceneObject>("Item/Star"));
        Assert.Empty(game.GameRun.Errors);

        var stored = File.ReadAllBytes(content.GetBundlePath(ShopBundleName));
        // Opens the stored bytes without the game's loader, which must fail exactly when the build
        // was given a seed. This proves that the encrypted case really reads encrypted files.
        Assert.Equal(seed.Length > 0, Bundle.Open(stored) is null);
    }

    [Fact]
    public void ABundleMayBeStoredUnderAnotherFileName()
    {
        StartWithRenamedAtlas();
        Sprite? icon = null;
        ResLoadHelper.LoadPrefabOri("UI/Shop", info => icon = info!.Instantiate()!.GetComponent<Image>()!.Sprite);
        game.RunLoaders();
        Assert.Equal("Star", icon!.Name);
        Assert.Empty(game.GameRun.Errors);
    }

    /// <summary>A missing atlas must be loaded at once, because a template is made as soon as its sprites have been asked for.</summary>
    [Fact]
    public void TheAtlasLoaderLoadsAMissingAtlasSynchronously()
    {
        StartWithRenamedAtlas();
        new SceneObject("loader").AddComponent<AtlasLoader>();
        // The loaders are not run before the assertion, so the sprite can only come from this call
        // itself.
        var icon = (Sprite?)Runtime.Current.Assets.Load(new AssetReference(typeof(Sprite), "Common/Star", 0));
        Assert.Equal("Star", icon?.Name);
        Assert.Empty(game.GameRun.Errors);
    }

    [Fact]
    public void AnUnusedBundleIsUnloadedAfterADelay()
    {
        StartGame();
        Corvane.LoadAssetBundleAsync(ShopBundleName);
        // Asked for while the first load is still waiting. Both requests share one bundle, whose
        // count becomes 1 and not 2.
        var again = Corvane.LoadAssetBundleAsync(ShopBundleName);
        Corvane.LoadAssetBundleAsync(HomeBundleName);
        game.RunLoaders();
        Assert.Equal((true, 1), (again.IsDone, again.GetAssetBundle()!.ReferenceCount));
        var atlas = FindLoadedBundle(AtlasBundleName)!;
        // One reference each from Shop and Home.
        Assert.Equal(2, atlas.ReferenceCount);
        Assert.Equal(
            [(ShopBundleName, 1), (HomeBundleName, 1)],
            Corvane.GetDebugReport().ProviderInfos.Where(one => one.DependCount == 1).Select(one => (one.BundleName, one.RefCount)));

        Corvane.UnloadAssetBundle(ShopBundleName);
        Corvane.UnloadAssetBundle(HomeBundleName);
        // One unload too many: it must not take a further reference from the atlas, whose count is
        // checked below.
        Corvane.UnloadAssetBundle(HomeBundleName);
        // At 60 frames a second this is 59 seconds, just short of the delay. Loading Shop again
        // now must cancel its pending unload, while Home keeps waiting.
        game.GameRun.RunFrames(59 * 60);
        Corvane.LoadAssetBundleAsync(ShopBundleName);
        // The delay follows scaled time: two seconds at scale 0 do not count, so Home is still
        // loaded. The 62 frames afterwards bring it past 60 seconds.
        Time.Scale = 0;
        game.GameRun.RunFrames(120);
        Assert.NotNull(FindLoadedBundle(HomeBundleName));
        Time.Scale = 1;
        game.GameRun.RunFrames(62);
        Assert.Null(FindLoadedBundle(HomeBundleName));
        Assert.Same(atlas, FindLoadedBundle(AtlasBundleName));
        // Home gave back its reference when it was unloaded, and Shop still holds one.
        Assert.Equal(1, atlas.ReferenceCount);

        AssetBundles.Utility.AssetUnloadinterval = 2;
        Corvane.UnloadAssetBundle(ShopBundleName);
        // Once Shop's shorter delay has passed, the atlas loses its last user and must go too.
        game.GameRun.RunFrames(2 * 60 + 1);
        Assert.Null(FindLoadedBundle(AtlasBundleName));
    }

    /// <summary>
    /// The first active variant in the list wins. With none active, hd is still loaded, but a log
    /// line reports the choice; its prefix is compared letter by letter.
    /// </summary>
    [Theory]
    [InlineData("hd sd", "big")]
    [InlineData("sd", "small")]
    [InlineData("", "big")]
    public void TheBestVariantIsLoaded(string active, string expected)
    {
        StartGame();
        Corvane.ActiveVariants = active.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var loading = Corvane.LoadAssetAsync<TextAsset>("logo.strova3d", "Size");
        game.RunLoaders();
        Assert.Equal(expected, loading.GetAsset()!.Text);
        Assert.Equal(active.Length == 0, game.GameRun.LogLines.Exists(line => line.StartsWith("Ambigious", StringComparison.Ordinal)));
        // A bundle without variants keeps its name.
        Assert.Equal(ShopBundleName, Corvane.RemapVariantName(ShopBundleName));
    }

    /// <summary>
    /// Here 0 means that the file is deleted, 9 that the byte at index 9 is changed and -9 that the
    /// ninth byte from the end is changed.
    /// </summary>
    [Theory]
    [InlineData(AtlasBundleName, 0)]
    [InlineData(AtlasBundleName, 9)]
    [InlineData(AtlasBundleName, -9)]
    [InlineData(ShopBundleName, 0)]
    [InlineData(ShopBundleName, 9)]
    [InlineData(ShopBundleName, -9)]
    public void AMissingOrDamagedBundleIsLoggedOnceAndCanBeReloaded(string bundle, int damagedByte)
    {
        // A delegate and not the module itself, so the lookup happens at each use, after StartGame
        // has run.
        var module = FerroxEntry.GetModule<ResourcesModule>;
        StartGame();
        var good = File.ReadAllBytes(content.GetBundlePath(bundle));
        var at = damagedByte < 0 ? good.Length + damagedByte : damagedByte;
        if (damagedByte == 0)
            File.Delete(content.GetBundlePath(bundle));
        else
            File.WriteAllBytes(content.GetBundlePath(bundle), [.. good[..at], (byte)~good[at], .. good[(at + 1)..]]);
        var told = new List<ResourcesInfo?>();
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            module().LoadPrefab("UI/Shop", told.Add);
            game.RunLoaders();
            Assert.Equal(attempt, told.Count);
            // The list is not cleared between the attempts, so a single entry after the second one
            // shows that the failure was logged only once.
            Assert.Contains(bundle, Assert.Single(game.GameRun.Errors));

            // The window must open even without its pictures.
            var window = told[^1]!.Instantiate();
            Assert.Equal(bundle == AtlasBundleName, window is not null);
            // Without its atlas the window has some other sprite; without its own bundle there is
            // no window, and null passes as well.
            Assert.NotEqual("Star", window?.GetComponent<Image>()!.Sprite!.Name);
        }

        game.GameRun.Errors.Clear();
        File.WriteAllBytes(content.GetBundlePath(bundle), good);
        // Repairing the file is followed by unloading everything, with nothing to keep, before the
        // next request is made.
        module().UnloadAllAssetBundle(Array.Empty<string>());
        module().LoadPrefab("UI/Shop", told.Add);
        game.RunLoaders();
        Assert.Equal("Star", told[^1]!.Instantiate()!.GetComponent<Image>()!.Sprite!.Name);
        Assert.Empty(game.GameRun.Errors);
        // The two failed attempts must not have left references behind.
        Assert.Equal((1, 1), (FindLoadedBundle(ShopBundleName)!.ReferenceCount, FindLoadedBundle(AtlasBundleName)!.ReferenceCount));
    }

    [Fact]
    public void AWindowNeedsTheTemplatesThatItIsMadeOf()
    {
        StartGame();
        File.Delete(content.GetBundlePath("ui/frame.prefab.strova3d"));
        // The bundle of Framed itself is intact, so the callback gets an info object, but no
        // window can be made from it.
        FerroxEntry.GetModule<ResourcesModule>().LoadPrefab("UI/Framed", info => Assert.Null(info!.Instantiate()));
        game.RunLoaders();
        Assert.Contains("ui/frame", Assert.Single(game.GameRun.Errors));
    }

    [Fact]
    public void UnloadingAllBundlesKeepsListedAndLoadingBundles()
    {
        var module = FerroxEntry.GetModule<ResourcesModule>;
        StartGame();
        var told = new List<string>();
        var home = CreateRecorder("home");
        module().LoadPrefab("UI/Home", home);
        game.RunLoaders();
        module().LoadPrefab("UI/Shop", CreateRecorder("shop"));
        module().LoadAsset("data/config", CreateRecorder("config"));
        module().LoadScene("Arena", CreateRecorder("scene"));
        // This update starts the three loads. Home is requested after it and is therefore still
        // waiting when everything is unloaded.
        module().Update(0, 0);
        module().LoadPrefab("UI/Home", home);

        List<string> keep = ["UI/Shop.prefab", "ui/shop.prefab"];
        module().UnloadAllAssetBundle(keep);
        // The method adds the bundles that are still loading to the caller's list, so that list
        // has to be able to grow.
        Assert.Equal("data/config", keep[^1]);
        // The waiting request for Home is answered with null instead of being left without an
        // answer.
        Assert.Equal(["home True", "home False"], told);
        Assert.Null(FindLoadedBundle(HomeBundleName));
        game.RunLoaders();
        // Sorted because the loads may finish in any order. A scene reports null even on success,
        // so the active scene is checked as well.
        Assert.Equal(["config True", "scene False", "shop True"], told[2..].Order());
        Assert.Equal("Arena", Runtime.Current.Scenes.ActiveScene.Name);

        module().LoadPrefab("UI/Home", home);
        game.RunLoaders();
        Assert.Equal("home True", told[^1]);
        // Unloads the bundle behind the module's back; the next request must load it again and not
        // hand out the unloaded prefab.
        Corvane.ForceUnloadAssetBundle(HomeBundleName);
        module().LoadPrefab("UI/Home", info => Assert.NotNull(info!.Instantiate()));
        game.RunLoaders();
        Assert.Empty(game.GameRun.Errors);

        ResourcesModule.LoadAssetCompleteHandler CreateRecorder(string who) => info => told.Add($"{who} {info is not null}");
    }

    [Fact]
    public void ABundleNeededByARunningLoadIsNotUnloaded()
    {
        StartGame();
        Corvane.LoadAssetBundleAsync(AtlasBundleName);
        game.RunLoaders();
        var window = Corvane.LoadAssetBundleAsync(ShopBundleName);
        // Shop is still loading and needs the atlas, so even the forced unload has to leave it in
        // place. After the load is done the same call removes it.
        FerroxEntry.GetModule<ResourcesModule>().UnloadAtlasForce("Common");
        game.RunLoaders();
        Assert.NotNull(window.GetAssetBundle());
        FerroxEntry.GetModule<ResourcesModule>().UnloadAtlasForce("Common");
        Assert.Null(FindLoadedBundle(AtlasBundleName));
    }

    [Fact]
    public void ASceneLoadsAfterItsDamagedBundleIsRepaired()
    {
        const string Arena = "scene/arena.strova.strova3d";
        StartGame();
        var good = File.ReadAllBytes(content.GetBundlePath(Arena));
        // Changes only the ninth byte from the end and keeps the length.
        File.WriteAllBytes(content.GetBundlePath(Arena), [.. good[..^9], (byte)~good[^9], .. good[^8..]]);
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            var told = 0;
            FerroxEntry.GetModule<ResourcesModule>().LoadScene("Arena", _ => told++);
            game.RunLoaders();
            // The callback comes once per attempt, on failure too, so a caller is not left
            // waiting.
            Assert.Equal(1, told);
            Assert.Equal(attempt == 2, Runtime.Current.Scenes.ActiveScene.Name == "Arena");
            // Restores the file after the first attempt. The second must then succeed without any
            // unloading in between.
            File.WriteAllBytes(content.GetBundlePath(Arena), good);
        }
    }

    private void StartGame(string seed = "") => game = new BuiltGame(content, seed);

    private void StartWithRenamedAtlas()
    {
        StartGame();
        File.Move(content.GetBundlePath(AtlasBundleName), content.GetBundlePath("f7"));
        var services = new StreamingBundleServices();
        // The pipes limit the replacement to a whole field of the manifest. The game goes on using
        // the bundle name, while the file is now called f7.
        services.ReadStreamingPatchManifest(File.ReadAllText(content.GetBundlePath(AppSetting.ABFiles)).Replace($"|{AtlasBundleName}|", "|f7|"));
        FerroxEntry.GetModule<ResourcesModule>().bundleServices = services;
    }

    /// <summary>
    /// Gives null for a bundle that is not loaded; the second result of the call is dropped.
    /// </summary>
    private static LoadedAssetBundle? FindLoadedBundle(string name) => Corvane.GetLoadedAssetBundle(name, out _);
}
