/*
 * Checks how the language is chosen, remembered and used to look up texts, images and the
 * framework's own words. Most tests work on the LangModule of an empty game and give it small
 * tables through LoadTables; those that need the shipped texts start a second game with content.
 * SetLocalLangLibrary settles the language from the saved choice, the device and the languages of
 * the build, and texts are then read in that language.
 */
using System.Text.RegularExpressions;

namespace Pavik.Game.Tests;

public sealed partial class LanguageTests : IDisposable
{
    private const LocalELangLibrary ChineseAndEnglish = LocalELangLibrary.ZH_CN | LocalELangLibrary.EN;

    private readonly GameRun game = new();
    /// <summary>
    /// Initialisers run from top to bottom, so the game exists before its module is requested.
    /// </summary>
    private readonly LangModule module = FerroxEntry.GetModule<LangModule>();

    public LanguageTests() => module.Init([]);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(2, LocalELangLibrary.ZH_TW, ELangType.EN, ELangType.ZH_TW)]
    [InlineData(1, LocalELangLibrary.ZH_TW, ELangType.EN, ELangType.ZH_TW)]
    [InlineData(1, LocalELangLibrary.JA, ELangType.EN, ELangType.EN)]
    [InlineData(7, LocalELangLibrary.SP, ELangType.EN, ELangType.SP)]
    [InlineData(18, LocalELangLibrary.EN, ELangType.JA, ELangType.JA)]
    [InlineData(40, LocalELangLibrary.ZH_TW, ELangType.KO, ELangType.KO)]
    [InlineData(0, ChineseAndEnglish, ELangType.ZH_CN, ELangType.EN)]
    public void TheDeviceChoosesAmongTheLanguagesOfTheBuild(int localeCode, LocalELangLibrary library, ELangType defaultLang, ELangType expected)
    {
        // Codes 0, 1 and 2 stand for English, simplified and traditional Chinese, as the last test
        // shows. Code 1 also accepts ZH_TW if the build has no ZH_CN. A language outside the build
        // leads to the default, even if the build lacks that one too.
        game.Platform.Answers["getLocaleLanguageCode"] = localeCode;
        module.SetLocalLangLibrary(library, defaultLang);
        Assert.Equal((expected, expected), (module.LangType, LangModule.LangTypeStatic));
    }

    [Fact]
    public void TheLanguageChosenByThePlayerIsRemembered()
    {
        module.SetLocalLangLibrary(ChineseAndEnglish, ELangType.EN);
        module.LangType = ELangType.ZH_CN;
        Assert.Equal("zh-Hans", Font.TextLanguage);
        module.LangType = ELangType.Fr;
        // French isn't in the build, so the module falls back to EN, while the static value keeps
        // the last valid choice.
        Assert.Equal((ELangType.EN, ELangType.ZH_CN), (module.LangType, LangModule.LangTypeStatic));

        game.Restart();
        // The saved choice survives the restart and wins although this library has only EN. The
        // number 99 below is no language, so the default is used instead.
        Assert.Equal(ELangType.ZH_CN, LangModule.GetAPPLangType(LocalELangLibrary.EN, ELangType.EN));
        Preferences.Set("ELangType", 99);
        Assert.Equal(ELangType.EN, LangModule.GetAPPLangType(LocalELangLibrary.EN, ELangType.EN));
    }

    [Fact]
    public void ProjectSettingsOverrideTheLanguagesOfTheScene()
    {
        AppSetting.PSetting = new ProjectSetting { langLibrary = (int)LocalELangLibrary.JA, defaultLang = (int)ELangType.JA };
        module.SetLocalLangLibrary(ChineseAndEnglish, ELangType.EN);
        // The settings decide the language, but appDefaultLangType is still EN, the default given
        // in the call.
        Assert.Equal((ELangType.JA, ELangType.EN), (module.LangType, GlobalData.appDefaultLangType));
    }

    [Fact]
    public void TextsAreLookedUpByKeyInTheConfiguration()
    {
        // Without a configuration the key itself is returned and one error is logged.
        Assert.Equal("Greeting", module.Get("Greeting"));
        Assert.EndsWith("Lang:配置文件AB资源为null", Assert.Single(game.Errors));

        LoadTables();
        module.SetLocalLangLibrary(ChineseAndEnglish, ELangType.EN);
        // Only the call without a language turns the two characters \n into a line break; the one
        // with a language returns the stored text as it is.
        Assert.Equal(("Hello\n{0}", "Hello\\n{0}", "你好", ""),
            (module.Get("Greeting"), module.Get("Greeting", ELangType.EN), module.Get("Greeting", ELangType.ZH_CN), module.Get("Greeting", ELangType.Cs)));
        // A broken format comes back unchanged instead of throwing, and an unknown key serves as
        // the format itself.
        Assert.Equal(("Hello\npilot", "Level {0", "Missing 7"),
            (module.GetFormat("Greeting", "pilot"), module.GetFormat("Broken", 1), module.GetFormat("Missing {0}", 7)));
        // The part before the bar is for 1 and the other for different numbers, 0 included. The
        // text "1" counts as a number too.
        const string Left = "{0} {0:hunt|hunts}, {1} {1:run|runs}";
        Assert.Equal(("1 hunt, 0 runs", "12 hunts, 1 run"), (module.GetFormat(Left, 1, 0), module.GetFormat(Left, 12, "1")));
        Assert.Equal("Hello\n{0}", new Lang("Greeting").Value);
        // Of two rows with the same key the first is kept, so "Again" never appears, and the
        // second is logged.
        Assert.Contains(game.Errors, line => line.EndsWith("表[语言表]中有相同键(Greeting)"));

        Assert.Equal(["Title_en", "Common"], module.GetImageData("Title"));
        // A row without the language gives null, while a missing row gives two empty names.
        Assert.Null(module.GetImageData("Title", ELangType.JA));
        Assert.Equal(["", ""], module.GetImageData("Missing"));

        module.Shutdown();
        Assert.Equal("Greeting", module.Get("Greeting"));
        // A new Init finds the tables again without loading them, since they outlive the module's
        // shutdown.
        module.Init([]);
        Assert.Equal("Hello\n{0}", module.Get("Greeting"));

        // The bundle with the texts has been removed with this game, so the next game must not use it.
        FerroxEntry.Shutdown();
        Assert.Null(ConfigRead.configRes);
    }

    [Fact]
    public void LocalisedPartsFollowTheirKeyAndTheLanguage()
    {
        LoadTables();
        var canvas = new SceneObject("canvas", hasRect: true) { Tag = "FXUICanvas" };
        FerroxEntry.GetModule<UIModule>().Init([]);
        var (inside, outside) = (AddLocalisedLabel(canvas.Transform), AddLocalisedLabel(null));
        game.RunFrames();
        Assert.Equal("你好", inside.Value);

        module.SetLocalLangLibrary(ChineseAndEnglish, ELangType.EN);
        outside.Key = "Greeting";
        // Only the label below the tagged canvas follows the language. Setting the same key again
        // doesn't renew the other one; it needs Refresh.
        Assert.Equal(("Hello\n{0}", "你好"), (inside.Value, outside.Value));
        outside.Refresh();
        module.LangType = ELangType.ZH_CN;
        Assert.Equal(("你好", "Hello\n{0}"), (inside.Value, outside.Value));
        inside.Key = "Missing";
        Assert.Equal("Missing", inside.GetComponent<Text>()!.Content);
        Assert.Equal("", new SceneObject("bare").AddComponent<UILangText>().Value);

        static UILangText AddLocalisedLabel(Transform? parent)
        {
            var label = new SceneObject("label", parent, hasRect: true).AddComponent<Text>();
            var localised = label.AddComponent<UILangText>();
            localised.Key = "Greeting";
            // Start must replace this value, or the first check of the test fails.
            localised.Value = "overwritten by the start";
            return localised;
        }
    }

    [Theory]
    [InlineData(LocalELangLibrary.Tr, "Yes", "")]
    [InlineData(LocalELangLibrary.Th, "Yes", "Later")]
    [InlineData(LocalELangLibrary.ZH_CN, "确认", "以后再说")]
    public void TheFrameworksOwnTextsComeInFewerLanguages(LocalELangLibrary language, string confirm, string later)
    {
        using var shipped = GameRun.CreateWithContent();
        // Called for its effect on the current language, which FerroxLang then reads; the result
        // isn't needed.
        LangModule.GetAPPLangType(language, Enum.Parse<ELangType>(language.ToString()));
        Assert.Equal((confirm, later), (FerroxLang.Get(FerroxLangKey.True), FerroxLang.Get("EvaluateUI.Ignore")));
        Assert.Equal(("Missing", ""), (FerroxLang.Get("Missing"), FerroxLang.Get((FerroxLangKey)99)));
    }

    [Fact]
    public void NoTextMentionsVideosOrAdvertisements()
    {
        using var shipped = GameRun.CreateWithContent();
        GameStart.Begin();
        shipped.RunUntilHome();
        var texts = ConfigRead.readConfigListByName<LangData>("LanguageConfig")!;
        // Keeps the check below from passing on a table that is empty or only partly loaded.
        Assert.True(texts.Count > 1000);
        Assert.DoesNotContain(texts, static text => VideoWordsRegex().IsMatch(text[ELangType.EN] + text[ELangType.ZH_CN]));
    }

    /// <summary>
    /// The word boundaries keep "ad" from matching inside "load" or "add". Chinese is written
    /// without spaces, so its words are matched anywhere.
    /// </summary>
    [GeneratedRegex(@"\b(film|movie|video|advert|ad)s?\b|影片|视频|广告|短片", RegexOptions.IgnoreCase)]
    private static partial Regex VideoWordsRegex();

    [Theory]
    [InlineData("zh-CN", 1, "CN")]
    [InlineData("zh-Hant-HK", 2, "HK")]
    [InlineData("en-US", 0, "US")]
    [InlineData("", -1, "")]
    public void TheDesktopReportsItsLanguageAndCountryCodes(string culture, int code, string country)
    {
        Runtime.Current.Device.Language = culture;
        NativeBridge.Current = new DesktopBridge();
        Assert.Equal((code, country), (AppInfoManager.Instance.GetLocaleLanguageCode(), AppInfoManager.Instance.GetOsCountryCode()));
    }

    /// <summary>
    /// The JSON holds a doubled backslash, so the loaded text contains a backslash and an n, not a
    /// line break. The repeated "Greeting" and the unclosed brace in "Broken" are needed by the
    /// lookup test.
    /// </summary>
    private void LoadTables() => game.LoadConfiguration(
        ("LanguageConfig", """[{"id":"Greeting","en":"Hello\\n{0}","zh_cn":"你好"},{"id":"Greeting","en":"Again"},{"id":"Broken","en":"Level {0"}]"""),
        ("MLanguageImageConfig", """{"Datas":[{"id":"Title","en":["Title_en","Common"]}]}"""));
}
