/*
 * Pictures are requested by name from atlases or texture files and appear later, when the loaders
 * have run. The tests make requests, call RunLoaders to finish them, and then check what is shown.
 * Most of the care goes to what happens in between: a newer request, a missing picture or a
 * destroyed image.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class PictureTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    private readonly Image image = new SceneObject("image", hasRect: true).AddComponent<Image>();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnImageTakesItsSpriteFromAnAtlas()
    {
        image.SetSprite("Star", "Battle", setNativeSize: true);
        // Nothing may be shown before the loaders have run, which proves that the request is not
        // served at once.
        Assert.Null(image.Sprite);
        RunLoaders();
        Assert.Equal(("Star", image.NativeSize), (image.Sprite?.Name, image.RectTransform.Rect.Size));

        image.SetSprite("Star", "Nowhere");
        RunLoaders();
        // If the atlas itself is missing, the old sprite stays and the failure is logged. If the
        // atlas loads but has no such sprite, the image is cleared, as the next request shows.
        Assert.Equal("Star", image.Sprite?.Name);
        Assert.Contains(game.LogLines, line => line.EndsWith("图集[Nowhere]加载失败"));
        image.SetSprite("Nothing", "Battle");
        RunLoaders();
        Assert.Null(image.Sprite);
    }

    [Fact]
    public void TheLatestRequestWins()
    {
        image.SetSpriteNow("PlayerShip", "Battle");
        image.SetTexturesSprite("Kit/Rays");
        // Three ways of setting a sprite compete here, and the last call must win whichever load
        // ends first.
        image.SetSprite("Star", "Battle");
        var renderer = new SceneObject("renderer").AddComponent<SpriteRenderer>();
        renderer.SetSpriteImage("Star", "Battle");
        renderer.SetSpriteImage("Panel", "Common");
        RunLoaders();
        Assert.Equal(("Star", "Panel"), (image.Sprite?.Name, renderer.Sprite?.Name));

        // The same race the other way round, now with the texture requested after the atlas
        // sprite.
        image.SetSprite("PlayerShip", "Battle");
        image.SetTexturesSprite("Kit/Rays");
        RunLoaders();
        Assert.Equal("Rays", image.Sprite?.Name);
    }

    [Fact]
    public void ALateTextureShowsTheLastRequestedTexture()
    {
        var sky = new SceneObject("sky", hasRect: true);
        var shown = sky.AddComponent<RawImage>();
        var late = sky.AddComponent<AsyncTextureView>();
        late.Show("Kit/Rays.png", Color.Black);
        late.Show("Kit/Beam.png", Color.White);
        RunLoaders();
        // Picture and colour must come from the same request, so black from the first call must
        // not remain.
        Assert.Equal(("Beam", Color.White), (shown.Texture?.Name, shown.Color));
    }

    [Fact]
    public void ALocalisedPictureIsKeptIfTheNewLanguageHasNoPicture()
    {
        var module = FerroxEntry.GetModule<LangModule>();
        module.Init([]);
        // English has an entry with empty names and Japanese has none at all, so both ways of
        // lacking a picture are covered.
        module.SetImageData(new() { ["Title"] = new ImageData { zh_cn = ["Star", "Battle"], en = ["", ""] } });
        var picture = image.AddComponent<MLangImage>();
        picture.Key = "Title";
        RunLoaders();
        Assert.Equal("Star", image.Sprite?.Name);
        foreach (var language in (ELangType[])[ELangType.EN, ELangType.JA])
        {
            // The library is a flag made from the language's number: a language numbered 3 gives 1
            // << 3 = 8.
            module.SetLocalLangLibrary((LocalELangLibrary)(1 << (int)language), language);
            picture.Refresh();
            RunLoaders();
            Assert.Equal("Star", image.Sprite?.Name);
        }

        Assert.Empty(game.Errors);
    }

    [Fact]
    public async Task AMissingTextureClearsARawImage()
    {
        var raw = new SceneObject("raw", hasRect: true).AddComponent<RawImage>();
        raw.SetTextures("Kit/Rays");
        RunLoaders();
        Assert.Equal("Rays", raw.Texture?.Name);
        // The task is kept and not awaited yet, because the load moves on only while RunLoaders
        // runs in this same method.
        var load = raw.SetTexturesAwait("Nothing");
        RunLoaders();
        Assert.Null(raw.Texture);
        Assert.True(load.IsCompletedSuccessfully);
        // The task is already complete, so this does not wait.
        await load;
    }

    [Fact]
    public void ALateSpriteIsNotSetOnADestroyedImage()
    {
        image.SetSprite("Star", "Battle");
        // Destroyed while its sprite is still loading, so the load ends with no living image to
        // receive it.
        image.Destroy();
        RunLoaders();
        image.SetTexturesSprite("Kit/Rays");
        Assert.Null(image.SetSpriteForNewRes("Star", "Battle", false, autoRelease: true));
        RunLoaders();
        Assert.Null(image.Sprite);
        // Exactly one error is expected, from SetSpriteForNewRes, which works only with the new
        // resource loading that this test has not turned on. The two ordinary requests must stay
        // silent.
        Assert.EndsWith("此接口只支持新资源加载", Assert.Single(game.Errors));
    }

    [Fact]
    public void PicturesAlsoLoadWithThePackageLoader()
    {
        // The settings are made before Init, so that the package module starts with them.
        AppSetting.UseNewRes = true;
        AppSetting.MineGameName = BundleManifest.BundleName;
        FerroxEntry.GetModule<YOResourcesModule>().Init([PackagePlayMode.Simulated, TeamType.Team3]);
        var handle = image.SetSpriteForNewRes("Star", "Battle", false, autoRelease: true);
        RunLoaders();
        // With autoRelease the handle has let go of its asset after loading, yet the image keeps
        // its sprite.
        Assert.Equal(("Star", null), (image.Sprite?.Name, handle!.AssetObject));
        image.SetTexturesSprite("Kit/Rays");
        RunLoaders();
        Assert.Equal("Rays", image.Sprite?.Name);
    }

    /// <summary>
    /// Each round updates the resources module by hand and then runs one frame. Ten rounds leave
    /// room for loads that need several steps, such as an atlas and then its sprite.
    /// </summary>
    private void RunLoaders()
    {
        for (var i = 0; i < 10; i++)
        {
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
            game.RunFrames();
        }
    }
}
