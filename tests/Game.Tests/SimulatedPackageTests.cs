/*
 * Loads a text, a sprite atlas, a texture and a scene from the package in simulated mode, by
 * direct, callback and async calls, to show that each way finds the built content.
 */
namespace Pavik.Game.Tests;

public sealed class SimulatedPackageTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();

    private static YOResourcesModule Module => FerroxEntry.GetModule<YOResourcesModule>();

    public void Dispose() => run.Dispose();

    [Fact]
    public void ASimulatedPackageHoldsTheBuiltContent()
    {
        AppSetting.UseNewRes = true;
        AppSetting.MineGameName = BundleManifest.BundleName;
        FerroxEntry.Initialize(Module, null, PackagePlayMode.Simulated, TeamType.Team3);
        Assert.Contains("EnergyMax", ((TextAsset)Module.LoadAssetSync<TextAsset>("ConstSettingConfig")!.AssetObject!).Text);
        SpriteAtlas? atlas = null;
        NewResLoadHelper.LoadSpriteAtlas("Common", loaded => atlas = loaded);
        object? same = null, texture = null;
        // Not awaited, because this method must go on to run the frames below. If a load in it
        // fails, the variables stay null and the asserts fail.
        _ = Await();
        var scene = NewResLoadHelper.LoadScene("MineGameMain", null);
        run.Frame(10);
        Assert.NotNull(atlas);
        // Both ways of loading must give the same atlas object, not two equal ones.
        Assert.Same(atlas, same);
        Assert.IsType<Texture>(texture);
        Assert.Equal("MineGameMain", scene!.Scene!.Name);

        async Task Await()
        {
            same = (await NewResLoadHelper.LoadSpriteAtlasAsync("Common"))!.AssetObject;
            texture = (await Module.GetSpriteByTexture("DeepSpace")).AssetObject;
        }
    }
}
