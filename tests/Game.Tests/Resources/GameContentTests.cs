/*
 * Starts a small built game, either with the older loaders or with a simulated package, and puts
 * the same requests to both. The content is made of a few tiny prefabs, drawings and a sound,
 * written to a temporary folder before the game is built. StartGame chooses the loader and has to
 * run before a test asks for anything. Loads finish only while frames run, so the tests make their
 * requests first, run frames and then check.
 */
using System.Runtime.CompilerServices;
using Pavik.ContentBuilder.Tests;

namespace Pavik.Game.Tests;

/// <summary>Tests that everything that is shown or played is loaded in one way, whichever loaders are behind it.</summary>
public sealed class GameContentTests : IDisposable
{
    /// <summary>
    /// The drawing is 4 by 2 and filled with red; the part of the rectangle below the second row is
    /// cut off.
    /// </summary>
    private const string DrawingSvg = "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='2'><rect width='4' height='4' fill='#ff0000'/></svg>";

    private readonly BuiltGame game = new(new TemporaryContentFolder()
        .AddFile("bundles/UI/UIRoot.prefab.xml", "<Object Rect='stretch'> <Object Name='UIWindow' Rect='stretch'/> </Object>")
        .AddFile("bundles/UI/Tests/DoorUI.prefab.xml", "<Object Rect='stretch'> <Object Outlet='handle'/> </Object>")
        .AddFile("bundles/Effect/Scene/Nova.prefab.xml", "<Object/>")
        .AddFile("bundles/Prefabs/Ship/Falcon.prefab.xml", "<Object Name='Falcon'/>")
        .AddFile("bundles/Textures/Sky.svg", DrawingSvg)
        .AddFile("bundles/UIAtlas/Icons/bundle.xml", "<SpriteAtlas/>")
        .AddFile("bundles/UIAtlas/Icons/Gem.svg", DrawingSvg)
        .AddFile("bundles/Audio/Hit.sound.xml", "<Sound Notes='A4'> <Tones/> </Sound>"));

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The requests go through the window, effect, audio, image, pool and load group code, so a
    /// loader that fails for just one of them shows up here.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EveryKindOfContentLoadsWithEitherLoader(bool usesPackage)
    {
        StartGame(usesPackage);
        var window = FerroxEntry.GetModule<UIModule>().Show<DoorUI>()!;
        var effects = FerroxEntry.GetModule<EffectModule>();
        effects.SetEffectData(new() { [1] = new EffectData { id = 1, type = EffectType.World, res = "Nova" } });
        var effect = effects.CreateEffect<BaseEffect>(1, null, -1)!;
        AudioManager.Instance.InitAudioManager([new AudioData { id = 1, Ptype = AudioActionType.Once, ResPath = "Audio/Hit.sound" }]);
        UIAudioManager.Instance.Play(AudioCompositeType.Parallel, 1);
        var (icon, sky, raw) = (CreateObject().AddComponent<Image>(), CreateObject().AddComponent<Image>(), CreateObject().AddComponent<RawImage>());
        icon.SetSprite("Gem", "Icons");
        sky.SetTexturesSprite("Sky");
        raw.SetTextures("Sky");
        var pool = new NormalPool();
        pool.CreateObjectPool("ships", 5, 60, CreateObject().Transform, cacheResources: true);
        var ships = new List<SceneObject>();
        pool.Spawn("Prefabs/Ship/Falcon", ships.Add);
        var shares = new List<float>();
        // The source is an SVG drawing, but it is requested under the name of a PNG. The group
        // holds a single load, so it reports one share, which is 1.
        new ResLoadGroup(shares.Add).AddResLoad("Textures/Sky.png");
        game.GameRun.RunFrames(10);

        Assert.Equal((true, true), (window.isInstance, effect.gameObject.IsAlive()));
        Assert.Equal("Hit", Assert.Single(Runtime.Current.Scenes.FindComponents<AudioSource>()).Clip?.Name);
        Assert.Equal(("Gem", "Sky", "Sky"), (icon.Sprite?.Name, sky.Sprite?.Name, raw.Texture?.Name));
        Assert.Equal((true, 1), (Assert.Single(ships).ActiveSelf, Assert.Single(shares)));
        Assert.Empty(game.GameRun.Errors);

        static SceneObject CreateObject() => new("object", hasRect: true);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAssetIsUnloadedAfterItsLastHandleIsReleased(bool usesPackage)
    {
        StartGame(usesPackage);
        var (first, second) = (GameContent.LoadTemplate("Prefabs/Ship/Falcon"), GameContent.LoadTemplate("prefabs/ship/falcon"));
        var late = GameContent.LoadTemplate("Prefabs/Ship/Falcon");
        // Released before its load ends, this handle still becomes done but never gets an asset.
        late.Release();
        game.GameRun.RunFrames(10);
        Assert.Equal((true, null), (late.IsDone, late.AssetObject));

        var falcon = CreateWeakReference(second);
        first.Release();
        // The repeated release must not count against the second handle, which still holds the
        // same asset although its path was written in lower case.
        first.Release();
        PassAMinute();
        Assert.Equal((true, "Falcon"), (falcon.IsAlive, second.InstantiateSync()?.Name));
        second.Release();
        PassAMinute();
        Assert.False(falcon.IsAlive);

        // A missing atlas completes its handle with null and logs one error, so code that waits
        // for it isn't stuck.
        var missing = GameContent.LoadAtlas("Nowhere");
        game.GameRun.RunFrames(10);
        Assert.Equal((true, null), (missing.IsDone, missing.AssetObject));
        Assert.Contains("nowhere", Assert.Single(game.GameRun.Errors), StringComparison.OrdinalIgnoreCase);

        // An unused asset is dropped only after some time, hence the many frames. The collection
        // is needed because a weak reference stays alive until the garbage collector has run.
        void PassAMinute()
        {
            game.GameRun.RunFrames(3700);
            GC.Collect();
        }

        // This is a separate method, because a local variable of the test would keep the asset in memory.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference CreateWeakReference(AssetHandle handle) => new(handle.AssetObject);
    }

    /// <summary>
    /// The setting and the package module come before Start, so the modules start with the chosen
    /// loader in place. The added handle then updates the modules in each frame; without it,
    /// RunFrames would not advance them. The last ten frames let the UI settle before a test
    /// begins.
    /// </summary>
    private void StartGame(bool usesPackage)
    {
        AppSetting.UseNewRes = usesPackage;
        if (usesPackage)
            FerroxEntry.GetModule<YOResourcesModule>().Init([PackagePlayMode.Simulated, TeamType.Team3]);
        FerroxEntry.Start();
        UpdateManager.AddHandle(static () => FerroxEntry.Update(Time.Delta, Time.UnscaledDelta));
        TestUi.AddCanvas();
        FerroxEntry.GetModule<UIModule>().Init([]);
        game.GameRun.RunFrames(10);
    }

    private sealed class DoorUI : BaseUI;
}
