using Pavik.ContentBuilder.Tests;

namespace Pavik.Game.Tests;

/// <summary>Runs a game with content that was built for the test. The game's loaders start as in the real game.</summary>
internal sealed class BuiltGame : IDisposable
{
    private readonly TemporaryContentFolder content;

    /// <param name="seed">The key of the bundles, if they are to have one.</param>
    public BuiltGame(TemporaryContentFolder content, string seed = "")
    {
        this.content = content;
        Assert.True(content.Build(seed), string.Join('\n', content.PrintedLines));
        GameRun = new GameRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        AppSetting.MineGameName = BundleManifest.BundleName;
        AppSetting.IsReleaseAB = seed.Length > 0;
        FerroxEntry.Initialize(FerroxEntry.GetModule<VersionMondule>(), () => FerroxEntry.Initialize(FerroxEntry.GetModule<AssetbundleModule>(), null));
        GameRun.RunFrames(10);
        Assert.True(FerroxEntry.GetModule<AssetbundleModule>().IsInitialized);
    }

    public GameRun GameRun { get; }

    /// <summary>Runs some frames, in which the loaders work.</summary>
    public void RunLoaders(int frames = 5)
    {
        for (var i = 0; i < frames; i++)
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            GameRun.RunFrames();
        }
    }

    public void Dispose()
    {
        GameRun.Dispose();
        content.Dispose();
    }
}
