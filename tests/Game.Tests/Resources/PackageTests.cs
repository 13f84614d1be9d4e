/*
 * Tests the package module from start to patch, with packages built from two small bundles and a
 * local server in the place of the content host. WriteBundles makes the bundles, WritePackage
 * turns them into a numbered package in a folder, and PublishOnServer puts such a package on the
 * server. StartModule then opens the module in a given mode, and RunPatchManager brings it up to
 * the published version. Versions only matter relative to each other: 1 is what ships and 2 is the
 * patch.
 */
namespace Pavik.Game.Tests;

public sealed class PackageTests : IDisposable
{
    private readonly string contentFolder = Directory.CreateTempSubdirectory("pavik").FullName;
    private readonly TestFileServer server = new();
    private readonly GameRun game;

    public PackageTests()
    {
        game = new GameRun(new RuntimeOptions { ContentFolder = contentFolder });
        // The game asks the platform for its content host, and this answer sends it to the test
        // server.
        game.Platform.Answers["getGameCDNDomainStatic"] = server.Address.TrimEnd('/');
        WriteBundles("old");
    }

    private static YOResourcesModule YOResourcesModule => FerroxEntry.GetModule<YOResourcesModule>();

    private string ShippedFolder => $"{contentFolder}/{AppSetting.PlatformName}/ResPackage/DefaultPackage";

    public void Dispose()
    {
        server.Dispose();
        game.Dispose();
        Directory.Delete(contentFolder, recursive: true);
    }

    /// <summary>
    /// The second argument lists the read method of each of the two bundles. One encryption type
    /// may use different methods within a package, as the first case does.
    /// </summary>
    [Theory]
    [InlineData(typeof(VexaEncryption), "Memory, FileOffset")]
    [InlineData(typeof(FileStreamEncryption), "Stream, Stream")]
    [InlineData(typeof(MemoryEncryption), "Memory, Memory")]
    public void PackagesOfEveryEncryptionTypeAreRead(Type encryption, string methods)
    {
        WritePackage(ShippedFolder, 1, (IBundleEncryption)Activator.CreateInstance(encryption)!);
        Assert.Equal(
            methods,
            string.Join(", ", PackageManifest.Parse(File.ReadAllBytes($"{ShippedFolder}/manifest_1.json")).Bundles.Select(bundle => bundle.Method)));
        StartModule(PackagePlayMode.Offline);
        Assert.Equal("old", LoadGreeting());
        Assert.Equal("ui_shop.prefab.strova3d", YOResourcesModule.GetBundleName("ui/shop.prefab"));
        var handle = YOResourcesModule.LoadPrefab("UI/Shop", loaded => Assert.True(loaded.IsDone), ["mine"]);
        // The handle is returned before the load ends, but its caller arguments are already set.
        Assert.Equal((false, "mine"), (handle.IsDone, handle.CallerArgs![0]));
        game.RunFrames(3);
        Assert.Equal("Shop", handle.InstantiateSync()!.Name);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void APatchLoadsOnlyChangedBundlesAndRejectsDamagedFiles()
    {
        WritePackage(ShippedFolder, 1, new VexaEncryption());
        StartModule(PackagePlayMode.Host);
        Assert.Equal("old", LoadGreeting());

        // A bundle that differs from what the list says is rejected, and the next try works.
        WriteBundles("new");
        PublishOnServer(2);
        var (path, right) = server.Files.Single(file => file.Key.EndsWith("/data_config.strova3d", StringComparison.Ordinal));
        // Only the last byte changes. The length stays the same, so the digest is what reveals the
        // damage.
        server.Files[path] = [.. right![..^1], 0];
        RunPatchManager();
        Assert.Contains("The file has the wrong MD5 digest.", Assert.Single(game.Errors));
        // A failed patch must leave the old version active and readable.
        Assert.Equal((1L, "old"), (YOResourcesModule.package.PackageVersion, LoadGreeting()));

        server.Files[path] = right;
        // Emptying the list limits the next check to the requests of the second try. The shop
        // bundle is missing there because its content is the same in both versions.
        server.Requests.Clear();
        RunPatchManager();
        Assert.Equal(["version.txt", "manifest_2.json", "data_config.strova3d"], server.Requests.Select(request => request[(request.LastIndexOf('/') + 1)..]));
        Assert.Equal((2L, "new"), (YOResourcesModule.package.PackageVersion, LoadGreeting()));

        RunPatchManager();
        Assert.Contains(game.LogLines, line => line.EndsWith("本地版本号超前 跳过热更", StringComparison.Ordinal));
        // With the server gone, the patch logs the second error but still calls back. Dispose runs
        // again at the end of the test, so the server has to bear two calls.
        server.Dispose();
        RunPatchManager();
        Assert.Equal(2, game.Errors.Count);

        game.Restart();
        StartModule(PackagePlayMode.Host);
        // The shipped folder still holds version 1, so this text can only come from the patch
        // stored before the restart.
        Assert.Equal("new", LoadGreeting());
    }

    [Fact]
    public void ContentIsDownloadedIfNoPackageWasShipped()
    {
        StartModule(PackagePlayMode.Offline);
        Assert.Null(YOResourcesModule.LoadAssetSync<TextAsset>("Greeting"));
        Assert.Contains("not Initialize", Assert.Single(game.Errors));

        StartModule(PackagePlayMode.Host);
        // The module has to be started by now, because publishing asks it for the server path.
        PublishOnServer(1);
        var called = 0;
        // This process calls back without installing anything: the version stays 0, and a load
        // gives a handle without an asset.
        new PatchManager(PatchProcess.V1).StartPatch(() => called++);
        game.RunFrames(3);
        Assert.Equal((1, 0L), (called, YOResourcesModule.package.PackageVersion));
        Assert.Null(YOResourcesModule.LoadAssetSync<TextAsset>("Greeting")!.AssetObject);
        RunPatchManager();
        Assert.Equal("old", LoadGreeting());

        var over = new List<bool>();
        var tags = new TagPatchManager { OnDownloadOverCallback = over.Add };
        tags.StartPatch(["ui"], () => called++);
        // The content is already there, so the patch calls back at once and reports no download.
        Assert.Equal((2, 0), (called, over.Count));
        Directory.Delete(AppSetting.PersistentDataPath + "ResPackage", recursive: true);
        tags.StartPatch(["ui"], () => called++);
        game.RunFrames(5);
        // After a real download the result goes to OnDownloadOverCallback, and the callback passed
        // to StartPatch is not called, so the count stays 2.
        Assert.Equal((2, true), (called, Assert.Single(over)));
    }

    [Fact]
    public void ALoadGroupCompletesAfterItsLastLoad()
    {
        WritePackage(ShippedFolder, 1, new VexaEncryption());
        StartModule(PackagePlayMode.Offline);
        var shares = new List<float>();
        var group = new ResLoadGroup(shares.Add);
        // An empty group counts as complete.
        Assert.True(group.WaiteComplete().IsCompleted);
        group.AddResLoad("Greeting");
        group.AddResLoad("greeting");
        group.AddResLoad("nowhere");
        var end = group.WaiteComplete();
        Assert.False(end.IsCompleted);
        game.RunFrames(5);
        Assert.True(end.IsCompleted);
        // Three additions give two shares, 1/2 and 2/2: the two spellings of the greeting count as
        // one load, and the missing asset counts as finished too.
        Assert.Equal([0.5f, 1], shares);
    }

    private static string LoadGreeting() => ((TextAsset)YOResourcesModule.LoadAssetSync<TextAsset>("Greeting")!.AssetObject!).Text;

    /// <summary>
    /// The greeting is the only thing that varies, so calling this again changes the config bundle
    /// and leaves the shop bundle as it was. The patch test depends on that.
    /// </summary>
    private static void WriteBundles(string greeting)
    {
        TestBundle.WriteTexts("built/data/config", ("Greeting", greeting), ("Other", "same"));
        TestBundle.WriteTemplate("built/ui/shop", """<Object Name="Shop"/>""");
        TestBundle.WriteManifest("built", ("data/config.strova3d", ""), ("ui/shop.prefab.strova3d", "data/config.strova3d"));
    }

    private static void StartModule(PackagePlayMode mode)
    {
        AppSetting.UseNewRes = true;
        var ready = false;
        FerroxEntry.Initialize(YOResourcesModule, () => ready = true, mode, TeamType.Team3);
        // Initialize has to call back before it returns; no frame is run here.
        Assert.True(ready);
    }

    private void WritePackage(string folder, long version, IBundleEncryption encryption)
        => PackageBuilder.WritePackage(Path.Combine(game.DataFolder, "built"), folder, version, encryption);

    private void PublishOnServer(long version)
    {
        var folder = Path.Combine(game.DataFolder, "published");
        WritePackage(folder, version, new VexaEncryption());
        // The server's address ends with a slash, so cutting it off leaves a path without a
        // leading one, which is how the server's files are keyed.
        var place = YOResourcesModule.GetHostServerURL(TeamType.Team3)[server.Address.Length..];
        foreach (var file in Directory.GetFiles(folder))
            server.Files[$"{place}/{Path.GetFileName(file)}"] = File.ReadAllBytes(file);
    }

    private void RunPatchManager()
    {
        var called = 0;
        new PatchManager(PatchProcess.V2).StartPatch(() => called++);
        game.RunFrames(40);
        // The callback must come exactly once, whether the patch succeeds, fails or is skipped.
        Assert.Equal(1, called);
    }
}
