/*
 * Checks the static load helpers, the loader for missing atlases and the object pool on a small
 * built game. Requests are only queued when made, and RunLoaders carries them out, so the tests
 * look at results both before and after that call. The log is part of what is checked, since
 * several failures show only there.
 */
using Pavik.ContentBuilder.Tests;

namespace Pavik.Game.Tests;

public sealed class LoadHelperTests : IDisposable
{
    private const string DrawingSvg = "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='2'><rect width='4' height='4' fill='#ff0000'/></svg>";

    private readonly BuiltGame game = new(new TemporaryContentFolder()
        .AddFile("bundles/Prefabs/Ship/Falcon.prefab.xml", "<Object Name='Falcon'/>")
        .AddFile("bundles/Textures/Sky.svg", DrawingSvg)
        .AddFile("bundles/UIAtlas/Icons/bundle.xml", "<SpriteAtlas/>")
        .AddFile("bundles/UIAtlas/Icons/Gem.svg", DrawingSvg)
        .AddFile("packed/Item/Shot.prefab.xml", "<Object/>"));

    public void Dispose() => game.Dispose();

    [Fact]
    public async Task LoadsCallBackLaterWithTheirIdAndCacheSprites()
    {
        var told = new List<(int, object?)>();
        var started = new List<int>();
        LoadHelper.LoadPrefab("Ship/Falcon", (id, copy) => told.Add((id, copy)), started.Add);
        game.RunLoaders();
        // The prefab is loaded by now, yet the callback must still wait for the next run, as the
        // single entry in the list shows.
        LoadHelper.LoadPrefab("Ship/Falcon", (id, copy) => told.Add((id, copy)), started.Add);
        LoadHelper.LoadTexture("Gone", (id, texture) => told.Add((id, texture)), started.Add);
        Assert.Equal([1, 2, 3], started);
        Assert.Single(told);
        game.RunLoaders();
        Assert.Equal([1, 2, 3], told.Select(one => one.Item1));
        var (first, second) = ((SceneObject)told[0].Item2!, (SceneObject)told[1].Item2!);
        Assert.Equal(("Falcon", "Falcon"), (first.Name, second.Name));
        Assert.NotSame(first, second);
        // A missing texture also calls back, with its id and null.
        Assert.Null(told[2].Item2);
        Assert.Contains("加载资源失败:textures/gone.png.strova3d  AssName:Gone", Assert.Single(game.GameRun.Errors));

        var (sprite, cut) = (LoadHelper.LoadSprite("Sky"), LoadHelper.LoadTexture2DForAtlas("Icons", "Gem"));
        game.RunLoaders();
        Assert.Same(await sprite, await LoadHelper.LoadSprite("Sky"));
        Assert.Equal((4, 2), ((await cut)!.Width, (await cut)!.Height));
        // Pixels are stored as four bytes each, in the order red, green, blue, alpha.
        Assert.Equal([255, 0, 0, 255], (await cut)!.Pixels[..4].ToArray());
    }

    [Fact]
    public void OnlyAnActiveAtlasLoaderSearchesForMissingAtlases()
    {
        var loader = new SceneObject("loader").AddComponent<AtlasLoader>();
        RequestMissingIcon();
        game.RunLoaders();
        Assert.Contains(game.GameRun.LogLines, line => line.EndsWith("图集加载失败", StringComparison.Ordinal));

        // The log is emptied between the steps, so that a line from one can't satisfy the next.
        game.GameRun.LogLines.Clear();
        // With the automatic search off, the message comes at once, without running the loaders.
        // With the loader's object inactive, nothing is logged at all.
        loader.isAutoLoaderAtlas = false;
        RequestMissingIcon();
        Assert.Contains(game.GameRun.LogLines, line => line.EndsWith("图集资源包未加载：uiatlas/late.spriteatlas.strova3d", StringComparison.Ordinal));
        game.GameRun.LogLines.Clear();
        loader.SceneObject.SetActive(false);
        RequestMissingIcon();
        Assert.Empty(game.GameRun.LogLines);

        // The part before the slash names the atlas: Late/Gem leads to uiatlas/late.spriteatlas.
        // The request itself returns null in each case.
        static void RequestMissingIcon() => Assert.Null(Runtime.Current.Assets.Load(new AssetReference(typeof(Sprite), "Late/Gem", 0)));
    }

    [Fact]
    public void ThePoolReusesRecycledObjectsUnlessDestroyed()
    {
        var pool = GameObjectPool.GetInstance();
        var shot = pool.GetObj("Shot", Vector3.One, "Item/")!;
        var lost = pool.GetObj("Shot", Vector3.One, "Item/")!;
        pool.RecycleObj(lost);
        pool.RecycleObj(shot);
        // The object is destroyed while it lies in the pool. The pool must skip it and hand out
        // the other one; the request after that finds the pool empty and gets a new object.
        lost.Destroy();
        Assert.False(shot.ActiveSelf);
        Assert.Same(shot, pool.GetObj("Shot", Vector3.Zero, "Item/"));
        Assert.Equal((true, Vector3.Zero), (shot.ActiveSelf, shot.Transform.Position));
        Assert.NotSame(shot, pool.GetObj("Shot", Vector3.Zero, "Item/"));
    }
}
