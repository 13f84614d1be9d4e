/*
 * Runs the game on content in package form, once from a package written to disk and once in
 * simulated mode. The constructor starts a run on a copy of the content and then installs the test
 * bundle services. Both tests set the static AppSetting values before the game or the module
 * starts, then run frames by hand and check the results only afterwards.
 */
namespace Pavik.Game.Tests;

/// <summary>Tests packages with the game's own content.</summary>
public sealed class ContentPackageTests : IDisposable
{
    private readonly ContentCopy content = new();
    private readonly GameRun game;

    public ContentPackageTests()
    {
        game = new GameRun(content.Options);
        TestBundleServices.Install();
    }

    private static YOResourcesModule YOResourcesModule => FerroxEntry.GetModule<YOResourcesModule>();

    private static string ShippedFolder => $"{AppSetting.DataPath}{AppSetting.PlatformName}/ResPackage";

    public void Dispose()
    {
        // The game goes first, because it runs on the copied content.
        game.Dispose();
        content.Dispose();
    }

    [Fact]
    public void TheGameStartsFromAResourcePackage()
    {
        AppSetting.MineGameName = BundleManifest.BundleName;
        PackageBuilder.WritePackage(AppSetting.StreamingAssetsPath, ShippedFolder + "/DefaultPackage", 1, new VexaEncryption());
        AppSetting.UseNewRes = true;
        EmptyGame.Boot();
        game.RunFrames(30);
        Assert.True(GameBoot.EnterGame);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void ASimulatedPackageHoldsTheBuiltContent()
    {
        // No package is written in this test; simulated mode has to find the content without one.
        AppSetting.UseNewRes = true;
        AppSetting.MineGameName = BundleManifest.BundleName;
        FerroxEntry.Initialize(YOResourcesModule, null, PackagePlayMode.Simulated, TeamType.Team3);
        Assert.Contains("EnergyMax", ((TextAsset)YOResourcesModule.LoadAssetSync<TextAsset>("ConstSettingConfig")!.AssetObject!).Text);
        SpriteAtlas? atlas = null;
        NewResLoadHelper.LoadSpriteAtlas("Common", loaded => atlas = loaded);
        object? same = null, texture = null;
        // The task is not awaited, because the frames that let it go on are run further down. If
        // it fails, the variables stay null and the asserts notice.
        _ = LoadAssets();
        var scene = NewResLoadHelper.LoadScene("MineGameMain", null);
        game.RunFrames(10);
        Assert.NotNull(atlas);
        Assert.Same(atlas, same);
        Assert.IsType<Texture>(texture);
        Assert.Equal("MineGameMain", scene!.Scene!.Name);

        async Task LoadAssets()
        {
            same = (await NewResLoadHelper.LoadSpriteAtlasAsync("Common"))!.AssetObject;
            texture = (await NewResLoadHelper.LoadTextureAsync("Kit/Rays"))!.AssetObject;
        }
    }
}
