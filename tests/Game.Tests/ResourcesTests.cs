/*
 * Loads bundles and prefabs from real content through ResourcesModule and checks who is called
 * back, when, and with which object. Callbacks add to the told list, and nothing arrives until the
 * module is updated, which Drive does together with the frames of the run.
 */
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
        // The name differs only in letter case, so it joins the load underway. Both callers get
        // one shared info object, whose arguments are those of the latest request; hence the first
        // also sees "b".
        ResLoadHelper.LoadAsset("data/config", info => told.Add(("second " + info!.GetArg<string>(0), info)), ["b"]);
        Drive();
        Assert.Equal(["first b", "second b"], told.Select(one => one.Who));
        var loaded = told[0].Info!;
        Assert.Same(loaded, told[1].Info);
        Assert.Contains("EnergyMax", loaded.LoadAsset<TextAsset>("ConstSettingConfig")!.Text);
        Assert.Null(loaded.LoadAsset<TextAsset>("Nothing"));

        told.Clear();
        module.LoadAsset("data/config", info => told.Add(("again", info)));
        // Even a bundle that is already loaded is not answered within the call, but at the next
        // Update.
        Assert.Empty(told);
        module.Update(0, 0);
        Assert.Same(loaded, Assert.Single(told).Info);

        // Unloading empties the object that callers still hold. A later request builds a new one
        // and does not revive it.
        module.UnloadUnusedBundle(loaded);
        Assert.Null(loaded.LoadAsset<TextAsset>("ConstSettingConfig"));
        module.LoadAsset("data/config", info => told.Add(("anew", info)));
        Drive();
        Assert.NotSame(loaded, told[^1].Info);
    }

    [Fact]
    public void AMissingTemplateAnswersEmptily()
    {
        module.LoadPrefab("UI/Nowhere", info => told.Add(("told", info)));
        Drive();
        // The callback still receives an info object; only Instantiate returns null.
        Assert.Null(Assert.Single(told).Info!.Instantiate());
    }

    [Fact]
    public void WhatIsUnderwayAtTheEndOfAGameReachesNobody()
    {
        module.LoadAsset("data/config", info => told.Add(("old game", info)));
        // One update gets the load going, so that Shutdown meets it halfway.
        module.Update(0, 0);
        module.Shutdown();
        Drive();
        Assert.Empty(told);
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
