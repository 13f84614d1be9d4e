/*
 * Builds small content folders with the real builder and checks the result, mostly by opening the
 * bundles in a running game. Each test writes source files into a temporary folder, calls Build,
 * and then reads either the built files or, through a TestRun on the built folder, the loaded
 * assets. Other tests expect Build to return false and look at PrintedLines, which holds the
 * messages of the latest build. Several tests change a file and build again in the same folder,
 * because the builder keeps what has not changed.
 */
using System.Security.Cryptography;
using System.Text;
using Ferrox;
using Ferrox.Tools;

namespace Pavik.ContentBuilder.Tests;

/// <summary>
/// xUnit creates a new instance for each test and for each row of a theory, so each begins with an
/// empty folder of its own.
/// </summary>
public sealed class BuildTests : IDisposable
{
    /// <summary>
    /// The fill refers to a gradient that the drawing does not contain, so it needs a defs.svg in
    /// its folder or above. Tests without one replace url(#red) by a colour.
    /// </summary>
    private const string RedRectangleSvg = "<svg xmlns='http://www.w3.org/2000/svg' width='10' height='6' data-border='2' data-pivot='0,1' data-scale='2'>"
        + "<rect width='10' height='6' fill='url(#red)'/></svg>";
    /// <summary>
    /// With a single stop the gradient has one colour throughout, so the tests can check any pixel
    /// for it.
    /// </summary>
    private const string SharedGradientSvg
        = "<svg xmlns='http://www.w3.org/2000/svg'><linearGradient id='red'><stop stop-color='#ff0000'/></linearGradient></svg>";

    /// <summary>
    /// AddFile returns the folder, so calls can be chained, and it replaces a file that is already
    /// there.
    /// </summary>
    private readonly TemporaryContentFolder content = new();

    public void Dispose() => content.Dispose();

    /// <summary>
    /// Takes one asset of nearly every kind through build and loading. The assets refer to each
    /// other in a chain, from ShopUI to Cell and from there to the sprite, the material and the
    /// asset, so a broken link shows up as a null or a wrong value.
    /// </summary>
    [Fact]
    public void TheGameLoadsTheBuiltContent()
    {
        content.AddFile("defs.svg", SharedGradientSvg)
            .AddFile("bundles/UIAtlas/Common/bundle.xml", "<SpriteAtlas/>")
            .AddFile("bundles/UIAtlas/Common/icons/Square.svg", RedRectangleSvg)
            .AddFile("bundles/data/config/bundle.xml", "<Bundle/>")
            .AddFile("bundles/data/config/First.txt", "a\nb")
            .AddFile("bundles/data/config/Second.json", "{}")
            .AddFile("bundles/Textures/Sky.svg", RedRectangleSvg)
            .AddFile("bundles/Textures/defs.svg", SharedGradientSvg.Replace("#ff0000", "#00ff00"))
            .AddFile("bundles/Materials/Fog.mat.xml", "<Material Shader='Plain' _Color='#ff0000' _Depth='2' _mask='Sky'/>")
            .AddFile("bundles/UI/Shop/ShopUI.prefab.xml", "<Object><Use Template='Item/Cell'/></Object>")
            .AddFile("bundles/Item/Cell.prefab.xml", "<Object><BuiltComponent Icon='Common/Square' Look='Fog' Facts='Item/Facts'/></Object>")
            .AddFile("bundles/Item/Facts.asset.xml", "<BuiltAsset Count='3'/>")
            .AddFile("bundles/Scene/Main.scene.xml", "<Scene><Object Name='World'/></Scene>")
            .AddFile("packed/UI/Wait.prefab.xml", "<Object Name='Wait'/>");
        // The printed lines become the message of the assertion, so a failure shows what the
        // builder complained about.
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));

        // Bundle.Open takes no folder; it finds the content through the running game, which
        // therefore has to start first.
        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        var shop = Bundle.Open("UI/Shop/ShopUI.prefab.strova3d")!;
        // ShopUI itself has no BuiltComponent. It is found only if the template Item/Cell has
        // become a child.
        var part = shop.Load<SceneObject>(shop.AssetNames[0])!.GetComponentInChildren<BuiltComponent>()!;
        Assert.Equal(
            (new Vector2(20, 12), new Vector2(0, 1), new Vector4(4), 200),
            (part.Icon!.Size, part.Icon.Pivot, part.Icon.Border, part.Icon.PixelsPerUnit));
        // The atlas folder has no defs.svg, so red comes from the one at the top of the content
        // folder. The first four bytes are one RGBA pixel.
        Assert.Equal([255, 0, 0, 255], part.Icon.Texture.Pixels[..4].ToArray());
        Assert.Equal(
            (2, Color.FromBytes(255, 0, 0), 20),
            (part.Look!.ShaderValues.GetFloat("_Depth"), part.Look.ShaderValues.GetColor("_Color"), part.Look.ShaderValues.GetTexture("_mask")!.Width));
        // Sky is drawn from the same text, but the defs.svg beside it defines the same name as
        // green. The nearest definition wins.
        Assert.Equal([0, 255, 0, 255], part.Look.ShaderValues.GetTexture("_mask")!.Pixels[..4].ToArray());
        Assert.Equal(3, part.Facts!.Count);

        // The bundle.xml puts both files of the folder into one bundle, named after the folder.
        var config = Bundle.Open("data/config.strova3d")!;
        Assert.Equal(["First", "Second"], config.AssetNames);
        // The lookup ignores case, as "first" finds "First", and the line feed of the source has
        // become a carriage return and line feed.
        Assert.Equal("a\r\nb", config.Load<TextAsset>("first")!.Text);
        // The directory has one line per atlas sprite, with its name, a tab and its atlas. Sky is
        // missing because it lies outside UIAtlas.
        Assert.Equal("Square\tCommon\r\n", Bundle.Open("data/spriteconfig/spritedirectory.txt.strova3d")!.Load<TextAsset>("SpriteDirectory")!.Text);
        Assert.Equal("Wait", PackedAssets.Load<SceneObject>("UI/Wait")!.Name);
        var main = Runtime.Current.Scenes.LoadAsync("Main");
        // Loading a scene takes frames, so main.Scene is read only after some have run.
        run.RunFrames();
        Assert.Equal("World", main.Scene!.Roots.Single().Name);

        // The manifest has to list indirect dependencies too: ShopUI names only Item/Cell, and Sky
        // is reached through Cell and then Fog.
        var manifest = Bundle.Open(BundleManifest.BundleName)!.Load<BundleManifest>(BundleManifest.AssetName)!;
        Assert.Equal(
            [
                "item/cell.prefab.strova3d", "uiatlas/common.spriteatlas.strova3d", "materials/fog.mat.strova3d",
                "textures/sky.png.strova3d", "item/facts.asset.strova3d",
            ],
            manifest.GetAllDependencies(shop.Name));
        // Comes last, so that it covers all the loading above.
        Assert.Empty(run.LoggedTexts);
    }

    /// <summary>
    /// In a drawing with data-each, "#*" stands for each listed name in turn, and the sprite is
    /// called after the file and the name, so Kite and sail give Kite_sail. The prefab refers to
    /// that made-up name, which shows that references are resolved against the results and not the
    /// files.
    /// </summary>
    [Fact]
    public void ADrawingMakesOneSpriteForEachNameInDataEach()
    {
        content.AddFile("bundles/UIAtlas/Suits/bundle.xml", "<SpriteAtlas/>")
            .AddFile("bundles/UIAtlas/Suits/defs.svg", "<svg xmlns='http://www.w3.org/2000/svg'>"
                + "<rect id='hull' width='4' height='4' fill='red'/><rect id='sail' width='4' height='4' fill='blue'/></svg>")
            .AddFile("bundles/UIAtlas/Suits/Kite.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4' data-each='hull sail'>"
                + "<use href='#*'/></svg>")
            .AddFile("bundles/Item/Cell.prefab.xml", "<Object><BuiltComponent Icon='Suits/Kite_sail'/></Object>");
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));

        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        // The sprites may share one texture, so each is copied out before its first pixel is
        // compared.
        var sprites = Bundle.Open("UIAtlas/Suits.spriteatlas.strova3d")!.Load<SpriteAtlas>("Suits")!.Sprites;
        Assert.Equal(
            [("Kite_hull", "255,0,0,255"), ("Kite_sail", "0,0,255,255")],
            sprites.Select(static sprite => (sprite.Name, string.Join(',', sprite.CopyToTexture().Pixels[..4].ToArray()))));
        var directory = Bundle.Open("data/spriteconfig/spritedirectory.txt.strova3d")!.Load<TextAsset>("SpriteDirectory")!;
        Assert.Equal("Kite_hull\tSuits\r\nKite_sail\tSuits\r\n", directory.Text);

        content.AddFile(
            "bundles/UIAtlas/Suits/Kite.svg",
            "<svg xmlns='http://www.w3.org/2000/svg' width='4' height='4' data-each='hull sail oar'>\n<use href='#*'/></svg>");
        Assert.False(content.Build());
        Assert.Contains("Kite.svg(2): error: use: href: there is no 'oar'", content.PrintedLines[^1]);
    }

    /// <summary>
    /// Checks which groups of a layered drawing become sprites, how they are trimmed, and in which
    /// order. The group hull only holds others, so its children hull2 and hull1 take its place, in
    /// drawing order.
    /// </summary>
    [Fact]
    public void ALayeredDrawingBecomesAnAtlasOfItsLayers()
    {
        content.AddFile("bundles/Textures/Drawings/Ship.layers.svg", """
            <svg xmlns='http://www.w3.org/2000/svg' width='100' height='100'>
              <g id='engines'><rect x='40' y='80' width='20' height='20' fill='blue'/></g>
              <g id='hull'>
                <g id='hull2'><rect y='40' width='100' height='20' fill='gray'/></g>
                <g id='hull1'><rect x='30' y='10' width='40' height='70' fill='white'/></g>
              </g>
              <g id='details'><rect x='40' y='5' width='20' height='20' fill='red'/></g>
              <g id='lamps'><rect width='10' height='10' fill='yellow'/></g>
            </svg>
            """);
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));

        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        var drawing = Bundle.Open("Textures/Drawings/Ship.spriteatlas.strova3d")!.Load<SpriteAtlas>("Ship")!;
        // The groups "engines" and "lamps" are lights, which are stored at half their size.
        // The group "details" is drawn into "hull1" and makes its picture higher.
        Assert.Equal(
            [("engines", new Vector2(10, 10)), ("hull2", new Vector2(100, 20)), ("hull1", new Vector2(40, 75)), ("lamps", new Vector2(5, 5))],
            drawing.Sprites.Select(static layer => (layer.Name, layer.Size)));
        // With details, hull1 spans x 30 to 70 and y 5 to 80, so it is 40 by 75. The pivot is the
        // centre of the whole drawing, (50, 50), measured from the lower left of the layer: 20 of
        // 40 across, and 80 - 50 = 30 of 75 up. This lets layers of different sizes be placed on
        // one point.
        Assert.Equal(new Vector2(0.5f, 30 / 75f), drawing.Sprites[2].Pivot);
        // All layers have to share one texture.
        Assert.Single(drawing.Sprites.Select(static layer => layer.Texture).Distinct());
    }

    /// <summary>
    /// With data-moves, each group stays a sprite under its own name. With data-fights='0.5', a
    /// second atlas of the same name appears under UIAtlas at half the size.
    /// </summary>
    [Fact]
    public void MovingDrawingsHaveALayerPerGroupAndASmallerBattleCopy()
    {
        content.AddFile("bundles/Textures/Drawings/People/Oda.layers.svg", """
            <svg xmlns='http://www.w3.org/2000/svg' width='100' height='100' data-moves='true' data-fights='0.5'>
              <g id='body'><rect y='60' width='100' height='40' fill='blue'/></g>
              <g id='face'><rect x='30' y='10' width='40' height='40' fill='white'/></g>
            </svg>
            """).AddFile("bundles/Item/Fighter.prefab.xml", "<Object><BuiltComponent Icon='People/Oda/face'/></Object>");
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));

        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        // The body is 100 by 40 in the drawing and 50 by 20 in the copy, where both measures are
        // multiplied by 0.5.
        Assert.Equal([("body", new Vector2(100, 40)), ("face", new Vector2(40, 40))], GetLayerSizes("Textures/Drawings/People"));
        Assert.Equal([("body", new Vector2(50, 20)), ("face", new Vector2(20, 20))], GetLayerSizes("UIAtlas/People"));

        // A reference to a layer is folder, drawing and group. There is no group "hat", so the
        // same prefab now fails.
        content.AddFile("bundles/Item/Fighter.prefab.xml", "<Object><BuiltComponent Icon='People/Oda/hat'/></Object>");
        Assert.False(content.Build());

        static IEnumerable<(string, Vector2)> GetLayerSizes(string folder)
        {
            var atlas = Bundle.Open($"{folder}/Oda.spriteatlas.strova3d")!.Load<SpriteAtlas>("Oda")!;
            // Gives the size as shown, at 100 pixels per unit, so a layer that is stored at a
            // different resolution still compares equal.
            return atlas.Sprites.Select(static layer => (layer.Name, layer.Size / layer.PixelsPerUnit * 100));
        }
    }

    /// <summary>
    /// Names are looked up without regard to their kind: the gradient in bundles/defs.svg hides the
    /// path of the same name one folder higher. A fill can use it, but a use element cannot, and
    /// must get an error instead of silently taking the hidden path.
    /// </summary>
    [Fact]
    public void UsingAShapeHiddenByAGradientOfTheSameNameFailsTheBuild()
    {
        content.AddFile("defs.svg", "<svg xmlns='http://www.w3.org/2000/svg'><path id='plate' d='M0 0 H9 V9 Z'/></svg>")
            .AddFile("bundles/defs.svg", "<svg xmlns='http://www.w3.org/2000/svg'><linearGradient id='plate'><stop stop-color='red'/></linearGradient></svg>")
            .AddFile(
                "bundles/Textures/Hull.svg",
                "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'><rect width='9' height='9' fill='url(#plate)'/></svg>");
        // Comes first to show that the gradient itself is found and the hidden path alone does no
        // harm.
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));

        content.AddFile("bundles/Textures/Fender.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'>\n<use href='#plate'/></svg>");
        Assert.False(content.Build());
        // Hull.svg is still fine, so only the new drawing may be reported.
        Assert.Contains("Fender.svg(2): error: use: href: 'plate' is a linearGradient", Assert.Single(content.PrintedLines));
    }

    [Theory]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<Nothing/></Object>", "bundles/A.prefab.xml(2): error: Nothing: there is no such component")]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<BuiltComponent Icon='Common/Round'/></Object>",
        "bundles/A.prefab.xml(2): error: there is no Sprite 'Common/Round'")]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<Use Template='A'/></Object>", "bundles/A.prefab.xml(2): error: there is no SceneObject 'A'")]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<BuiltComponent></Object>", "bundles/A.prefab.xml(2): error: ")]
    [InlineData("bundles/A.prefab.xml",
        "<Object><BuiltComponent/><Button><Clicked>\n<Targets Component='.:BuildPrt' Method='Take'/></Clicked></Button></Object>",
        "bundles/A.prefab.xml(2): error: there is no component 'BuildPrt'")]
    [InlineData("bundles/A.prefab.xml",
        "<Object><BuiltComponent/><Button><Clicked>\n<Targets Component='.:BuiltComponent' Method='Tke'/></Clicked></Button></Object>",
        "bundles/A.prefab.xml(2): error: EventBinding: BuiltComponent has no public method 'Tke'")]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<Canvas SortingLayer='Tpo'/></Object>",
        "bundles/A.prefab.xml(2): error: Canvas: there is no sorting layer 'Tpo'")]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<LangText Key='Gone'/></Object>", "bundles/A.prefab.xml(2): error: LangText: there is no text 'Gone'")]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<RedDotItem_HideItem redDotTypes='MilitaryUp; Guaji_Reward'/></Object>",
        "bundles/A.prefab.xml(2): error: RedDotItem_HideItem: the red dot Guaji_Reward would never be shown")]
    [InlineData("bundles/A.prefab.xml", "<Object>\n<FXUILangText Key='Gone'/></Object>",
        "bundles/A.prefab.xml(2): error: FXUILangText: there is no text 'Gone'")]
    [InlineData("bundles/A.prefab.xml",
        "<Object Name='Sun'><ClipPlayer><Clips>\n<Tracks Property='Scale' Keys='0:1 1:2'/>\n"
        + "<Tracks Property='Scael' Keys='0:1 1:2'/></Clips></ClipPlayer></Object>",
        "bundles/A.prefab.xml(3): error: ClipTrack: 'Sun' has no '/.Scael'")]
    [InlineData("bundles/Materials/A.mat.xml", "<Material _mask='Gone'/>", "bundles/Materials/A.mat.xml(1): error: there is no Texture 'Gone'")]
    [InlineData("packed/A.asset.xml", "<BuiltAsset Count='x'/>", "packed/A.asset.xml(1): error: BuiltAsset.Count: 'x' is not a whole number")]
    [InlineData("bundles/Textures/A.svg", "<svg xmlns='http://www.w3.org/2000/svg'\nwidth='9' height='9' data-pivot='3'/>",
        "bundles/Textures/A.svg(2): error: data-pivot")]
    [InlineData("bundles/Textures/A.svg", "<svgg xmlns='http://www.w3.org/2000/svg'/>", "bundles/Textures/A.svg(1): error: a drawing begins with <svg")]
    [InlineData("bundles/Textures/A.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'>\n<rect fill='url(#gone)'/></svg>",
        "bundles/Textures/A.svg(2): error: rect: fill: there is no 'gone'")]
    [InlineData("bundles/Textures/A.svg",
        "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'><circle id='sun' r='9'/>\n<rect fill='url(#sun)'/></svg>",
        "bundles/Textures/A.svg(2): error: rect: fill: 'sun' is a circle")]
    [InlineData("bundles/Textures/A.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'>\n<path d='M0 0 L9'/></svg>",
        "bundles/Textures/A.svg(2): error: path: d: 'M0 0 L9' is not a valid path")]
    [InlineData("bundles/Textures/A.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='9' height='9'>\n<rect fill='#12345'/></svg>",
        "bundles/Textures/A.svg(2): error: rect: fill: '#12345' is no colour")]
    [InlineData("bundles/Textures/defs.svg", "<svg xmlns='http://www.w3.org/2000/svg'>\n<linearGradent id='a'/></svg>",
        "bundles/Textures/defs.svg(2): error: linearGradent: drawings have no such element")]
    [InlineData("bundles/UIAtlas/B/bundle.xml", "<Atlas/>", "bundles/UIAtlas/B/bundle.xml(1): error: <Atlas> should be")]
    [InlineData("bundles/Audio/A.sound.xml", "<Sound>\n<Tones Wave='Square'/></Sound>",
        "bundles/Audio/A.sound.xml(2): error: Tones.Wave: 'Square' is not one of Sine")]
    [InlineData("bundles/Audio/A.sound.xml", "<Sound\nNotes='A4 H4 A4 A4'><Tones/></Sound>",
        "bundles/Audio/A.sound.xml(2): error: Sound.Notes: 'H4 A4 A4' in bar 1 is no note")]
    [InlineData("bundles/Audio/A.music.xml", "<Music>\n<Sections PatternNames='Nothing'/></Music>",
        "bundles/Audio/A.music.xml(2): error: Sections.PatternNames: 'Nothing' is not one of")]
    public void AMistakeFailsTheBuildUntilItIsMended(string path, string text, string expected)
    {
        // The good files show that a mistake elsewhere does not add messages about them. The
        // drawing gets a plain colour because this folder has no defs.svg.
        content.AddFile("bundles/Good.txt", "good").AddFile("bundles/Textures/Good.svg", RedRectangleSvg.Replace("url(#red)", "red")).AddFile(path, text);
        // The second build must fail in the same way: a failed build may not record the faulty
        // file as done, or the mistake would go unnoticed from then on.
        for (var build = 0; build < 2; build++)
        {
            Assert.False(content.Build());
            // The paths are printed with the separators of the system, so backslashes are replaced
            // before the comparison.
            Assert.StartsWith(expected, Assert.Single(content.PrintedLines).Replace('\\', '/'));
        }

        // Taking the file away is enough to mend the content, so nothing of the failed builds may
        // be left in the way.
        content.RemoveFile(path);
        Assert.True(content.Build());
    }

    /// <summary>
    /// Below UI, the first folder stays in the bundle name and deeper ones are left out:
    /// UI/MainMenu/Shop/Parts/Price.prefab.xml becomes ui/mainmenu/price.prefab. Files can thus be
    /// sorted into folders without changing what the game opens, but their names must differ within
    /// the first folder.
    /// </summary>
    [Fact]
    public void FeatureFoldersInTheUiDoNotAppearInBundleNames()
    {
        // The template is named without Shop and Parts, as in the bundle name. The texts file is
        // needed because a LangText with an unknown key fails the build.
        content.AddFile("bundles/UI/MainMenu/Shop/BuyUI.prefab.xml", "<Object Name='Buy'><Use Template='UI/MainMenu/Price'/></Object>")
            .AddFile("bundles/UI/MainMenu/Shop/Parts/Price.prefab.xml", "<Object Name='Price'><LangText Key='Price'/></Object>")
            .AddFile("bundles/UI/MainMenu/Shop/Parts/Price.texts", "Price\n  en: Price\n  zh_cn: 价格\n");
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));
        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        Assert.NotNull(Bundle.Open("ui/mainmenu/buyui.prefab.strova3d")!.Load<SceneObject>("BuyUI")!.Transform.Find("Price"));
        var manifest = Bundle.Open(BundleManifest.BundleName)!.Load<BundleManifest>(BundleManifest.AssetName)!;
        Assert.Equal(["ui/mainmenu/price.prefab.strova3d"], manifest.GetAllDependencies("ui/mainmenu/buyui.prefab.strova3d"));

        // Lies in another folder but would get the same bundle name, so one of the two would
        // overwrite the other.
        content.AddFile("bundles/UI/MainMenu/Events/BuyUI.prefab.xml", "<Object/>");
        Assert.False(content.Build());
        Assert.EndsWith(
            "there is another file for 'ui/mainmenu/buyui.prefab.strova3d': UI/MainMenu/Events/BuyUI.prefab.xml",
            Assert.Single(content.PrintedLines));
    }

    /// <summary>
    /// Covers the three things that can happen to a file between builds: it is removed, changed or
    /// left alone.
    /// </summary>
    [Fact]
    public void OnlyChangedContentIsBuiltAgain()
    {
        content.AddFile("bundles/Old.txt", "1").AddFile("bundles/Changed.txt", "1").AddFile("bundles/Kept.txt", "1");
        Assert.True(content.Build());
        // The time of writing shows whether a bundle was written again; its bytes would be the
        // same either way.
        var kept = File.GetLastWriteTimeUtc(content.GetBundlePath("kept.txt.strova3d"));
        var changed = File.ReadAllBytes(content.GetBundlePath("changed.txt.strova3d"));

        content.RemoveFile("bundles/Old.txt");
        content.AddFile("bundles/Changed.txt", "2");
        Assert.True(content.Build());
        // The bundle of a removed source must go as well, and so must its line in the file list,
        // which is checked below.
        Assert.False(File.Exists(content.GetBundlePath("old.txt.strova3d")));
        Assert.Equal(kept, File.GetLastWriteTimeUtc(content.GetBundlePath("kept.txt.strova3d")));
        Assert.NotEqual(changed, File.ReadAllBytes(content.GetBundlePath("changed.txt.strova3d")));
        Assert.DoesNotContain("old.txt", File.ReadAllText(content.GetBundlePath("ABFiles.txt")));
    }

    /// <summary>
    /// Four builds and copies run at once on the same folders, as when several programs are started
    /// together. None may fail because another has a file open, or leave an incomplete file behind.
    /// </summary>
    [Fact]
    public void SimultaneousBuildsAllSucceedAndCopyEveryFile()
    {
        content.AddFile("bundles/UIAtlas/Common/bundle.xml", "<SpriteAtlas/>");
        // The number goes into the colour as two digits, such as #000007, so the 30 squares of the
        // atlas differ. The notes add 30 bundles of their own.
        for (var i = 0; i < 30; i++)
            content.AddFile($"bundles/UIAtlas/Common/Square{i}.svg", RedRectangleSvg.Replace("url(#red)", $"#0000{i:00}"))
                .AddFile($"bundles/Note{i}.txt", $"{i}");
        var program = Path.Combine(content.BuiltFolder, "..", "program");
        // A failed assertion in here comes out of Parallel.For inside an AggregateException.
        Parallel.For(0, 4, _ =>
        {
            Assert.True(content.Build());
            content.CopyToProgram(program);
        });
        // Compared only after all four have finished, because files may still be missing or
        // growing before that.
        Assert.Equal(GetFileSizes(content.BuiltFolder), GetFileSizes(program));

        static IEnumerable<(string, long)> GetFileSizes(string folder)
        {
            var files = new DirectoryInfo(Path.Combine(folder, AssetStore.BundleFolder)).GetFiles("*", SearchOption.AllDirectories);
            // Sorted because the file system promises no order. The length is enough to reveal a
            // copy that was cut short.
            return files.Select(static file => (file.Name, file.Length)).Order();
        }
    }

    /// <summary>
    /// The second copy goes into a folder that already has the file, so it must replace the old one
    /// and not skip it because it exists.
    /// </summary>
    [Fact]
    public void ChangedContentIsCopiedToTheProgramFolder()
    {
        var program = Path.Combine(content.BuiltFolder, "..", "program");
        content.AddFile("bundles/Changed.txt", "1");
        Assert.True(content.Build());
        content.CopyToProgram(program);
        // The new text is also longer, so the two versions differ in more than their bytes.
        content.AddFile("bundles/Changed.txt", "22");
        Assert.True(content.Build());
        content.CopyToProgram(program);
        var copy = Path.Combine(program, AssetStore.BundleFolder, "changed.txt.strova3d");
        Assert.Equal(File.ReadAllBytes(content.GetBundlePath("changed.txt.strova3d")), File.ReadAllBytes(copy));
        // This file lies outside the bundle folder, so the copy must bring more than bundles.
        Assert.True(File.Exists(Path.Combine(program, "ProjectSetting.json")));
    }

    /// <summary>
    /// Builds the same content twice, first plain and then with a seed, and checks the list against
    /// the files on disk each time. With a seed, the list itself is encrypted, its first line ends
    /// with the seed, and each bundle may have a different file name and length.
    /// </summary>
    [Fact]
    public void TheFileListHasCorrectHashesAndSizesEvenIfEncrypted()
    {
        content.AddFile("bundles/data/Table.txt", "rows").AddFile("bundles/Note.txt", "text");
        Assert.True(content.Build());
        // Has to be read before the next build, which writes the list and the bundles anew in the
        // same folder.
        var plain = CheckAndReadFileList(File.ReadAllBytes(content.GetBundlePath(AppSetting.ABFiles)));
        Assert.True(content.Build("seed"));
        var hidden = CheckAndReadFileList(XXTEAHelper.Decrypt(File.ReadAllBytes(content.GetBundlePath(AppSetting.ABFiles)), GameConst.PackedConfigKey));
        // The encrypted bundle is longer by exactly the padding in front of it.
        Assert.Equal((plain.Head + "|seed", plain.Sizes["note.txt.strova3d"] + Bundle.LeadingPaddingLength), (hidden.Head, hidden.Sizes["note.txt.strova3d"]));

        (string Head, Dictionary<string, long> Sizes) CheckAndReadFileList(byte[] list)
        {
            // TrimEnd removes the last line break; otherwise an empty line would follow, without
            // the fields that are read below.
            var lines = Encoding.UTF8.GetString(list).TrimEnd().Split('\n');
            var sizes = new Dictionary<string, long>();
            foreach (var fields in lines.Skip(1).Select(line => line.Split('|')))
            {
                // A line holds the bundle's name, the file's name on disk, the MD5 hash in lower
                // case and the length. The file is opened by the second, while the sizes are kept
                // by the first, which stays the same with a seed.
                var file = File.ReadAllBytes(content.GetBundlePath(fields[1]));
                Assert.Equal((fields[2], fields[3]), (Convert.ToHexStringLower(MD5.HashData(file)), $"{file.Length}"));
                sizes.Add(fields[0], file.Length);
            }

            return (lines[0], sizes);
        }
    }

    /// <summary>
    /// The content of the tests refers to this class and its fields by name, so renaming them means
    /// changing the XML as well.
    /// </summary>
    public sealed class BuiltComponent : Component
    {
        /// <summary>
        /// A field is filled from the attribute of the same name and stays null without one.
        /// </summary>
        public Sprite? Icon;
        public Material? Look;
        public BuiltAsset? Facts;

        /// <summary>
        /// Gives the event rows a method that exists, so that only the misspelled component or
        /// method is wrong in them.
        /// </summary>
        public void Take() { }
    }

    public sealed class BuiltAsset : Asset
    {
        /// <summary>
        /// Must be a whole number: one row sets it to 'x' and expects the build to refuse it.
        /// </summary>
        public int Count;
    }
}
