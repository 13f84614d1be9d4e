/*
 * Checks the components that fill texts and pictures according to the language, and the underlines
 * of links. The constructor starts the UI and gives the language module a single text key in
 * Chinese and English, with English as the initial language. Tests then change the language or the
 * data, attach a component to the shared text or to a new object, and run frames before they look
 * at the result.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class LocalisedPartTests : IDisposable
{
    private readonly GameRun game = GameRun.CreateWithContent();
    /// <summary>
    /// Initializers run from top to bottom, so the game exists before the module is fetched and the
    /// text object is built.
    /// </summary>
    private readonly LangModule module = FerroxEntry.GetModule<LangModule>();
    private readonly Text text = new SceneObject("text", hasRect: true).AddComponent<Text>();

    public LocalisedPartTests()
    {
        TestUi.Start(game);
        module.Init([]);
        module.SetLangData(new() { ["Greeting"] = new LangData { zh_cn = "你好", en = "Hello {0}, hello {1}" } });
        module.SetLocalLangLibrary(LocalELangLibrary.ZH_CN | LocalELangLibrary.EN, ELangType.EN);
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(ELangType.EN, true)]
    [InlineData(ELangType.ZH_CN, false)]
    public void LocalisedTextsUseBestFitExceptInChinese(ELangType language, bool isFitted)
    {
        module.LangType = language;
        var localised = text.AddComponent<LangText>();
        localised.ReSizeWidth = true;
        localised.Key = "Greeting";
        game.RunFrames();
        Assert.Equal((isFitted, module.Get("Greeting")), (text.BestFit, localised.Value));
        // ReSizeWidth makes the rectangle follow the width that the text needs, hence the
        // comparison with a small tolerance.
        Assert.Equal(text.PreferredWidth, text.RectTransform.Width, 0.1);
        // The arguments may be of mixed types: 1 and "2" fill {0} and {1}. The Chinese text has no
        // placeholders and comes back unchanged.
        Assert.Equal(language == ELangType.EN ? "Hello 1, hello 2" : "你好", LangText.GetFormat("Greeting", 1, "2"));
    }

    [Fact]
    public void RefreshingATextWithoutAKeyKeepsItsContent()
    {
        var localised = text.AddComponent<UILangText>();
        text.Content = "7/10";
        game.RunFrames();
        // No key has been set yet, so neither the frame nor Refresh may overwrite what other code
        // wrote into the text.
        localised.Refresh();
        Assert.Equal("7/10", text.Content);

        localised.Key = "Greeting";
        // Once a key has been used, clearing it empties the text instead of leaving the old
        // greeting.
        localised.Key = "";
        Assert.Equal("", text.Content);
    }

    [Fact]
    public void AMissingPictureFallsBackToTheEnglishPicture()
    {
        // The first entry of en is the picture's name, as GetImageName shows below. "Nowhere"
        // leads to no picture, and "Unknown" further down has no data at all.
        module.SetImageData(new() { ["Known"] = new ImageData { en = ["Star", "Battle"] }, ["WithoutAtlas"] = new ImageData { en = ["Nowhere", "Battle"] } });
        var isRead = false;
        SpriteDirectory.Instance.InitDictionary(() => isRead = true);
        // Even if somebody asks the directory too early, it must still call back once it is loaded.
        Assert.Empty(SpriteDirectory.Instance.GetParam("Star"));
        game.RunFrames(5);
        Assert.True(isRead);
        var picture = new SceneObject("picture", hasRect: true).AddComponent<Image>();
        var localised = picture.AddComponent<LangImage>();
        localised.Key = "Known";
        game.RunFrames(5);
        Assert.Equal(("Star", "Star"), (picture.Sprite?.Name, LangImage.GetImageName("Known")));
        // Both failures must log the key with the suffix "_en". The keys differ, so the first log
        // line can't satisfy the second check.
        foreach (var key in (string[])["WithoutAtlas", "Unknown"])
        {
            localised.Key = key;
            Assert.Contains(game.LogLines, line => line.EndsWith($"图片名字:{key}_en", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void AFixedTextIsChosenByLanguageAtCreation()
    {
        text.Content = "as in the template";
        var fixedText = new SceneObject("fixed");
        // The object is inactive while the component gets its fields, so its start-up code runs
        // with them filled in.
        fixedText.SetActive(false);
        var chosen = fixedText.AddComponent<FixLangText>();
        (chosen.text, chosen.fixLangs) = (text, [new FixLang { eLangType = ELangType.ZH_CN, text = "你好" }]);
        fixedText.SetActive(true);
        Assert.Equal("as in the template", text.Content);

        module.LangType = ELangType.ZH_CN;
        // The clone's component makes its choice anew, now in Chinese. It still points to the same
        // text, which lies outside the cloned object.
        fixedText.Clone();
        Assert.Equal("你好", text.Content);
    }

    [Theory]
    [InlineData(Alignment.UpperLeft, 9, 1)]
    [InlineData(Alignment.MiddleCenter, 25, 2)]
    [InlineData(Alignment.LowerRight, 25, 2)]
    public void EveryLineOfALinkIsUnderlined(Alignment alignment, int fontSize, int thickness)
    {
        text.Content = "one\ntwo\nthree";
        text.Alignment = alignment;
        text.FontSize = fontSize;
        text.AddComponent<MultipleLinkButton>();
        game.RunFrames(2);
        var lines = Enumerable.Range(0, text.Transform.ChildCount).Select(i => (RectTransform)text.Transform.GetChild(i)).ToList();
        Assert.Equal(["underline0", "underline1", "underline2"], lines.Select(static line => line.Name));
        Assert.All(lines, line => Assert.Equal(thickness, line.Height));

        // Going from three lines to one must also remove the two surplus underlines.
        text.Content = "one";
        game.RunFrames(2);
        Assert.Equal(1, text.Transform.ChildCount);
    }
}
