namespace Pavik.Game.Tests;

public sealed class WindowTemplateTests : IDisposable
{
    private readonly GameRun run = GameRun.WithContent();
    private readonly UIModule module;

    public WindowTemplateTests()
    {
        GameStart.Begin();
        run.Frame(30);
        module = FerroxEntry.GetModule<UIModule>();
        // What the game has opened by itself is opened anew, under the eyes of the test.
        module.CloseAllNow();
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void EveryWindowFindsItsOutletsAndHasRoomForItsTexts()
    {
        var resources = FerroxEntry.GetModule<ResourcesModule>();
        var mistakes = new List<string>();
        foreach (var type in TypeCatalogue.Of(typeof(UIModule).Assembly).DerivedFrom<BaseUI>())
        {
            var path = ((BaseUI)Activator.CreateInstance(type)!).UIPath;
            if (resources.CheckLocalAssetHave($"ui/{path}.prefab{AppSetting.ExtName}".ToLowerInvariant()))
                mistakes.AddRange(MistakesOf(module.Open(type.Namespace!, type.Name)!));
        }

        Assert.True(mistakes.Count == 0, string.Join('\n', mistakes));
    }

    [Fact]
    public void AMistakeInAWindowIsFound()
    {
        FerroxEntry.GetModule<ResourcesModule>().bundleServices = new TestServices();
        SampleUI.WriteTemplate(nameof(FaultyUI));
        Assert.Collection(
            MistakesOf(module.Show<FaultyUI>()!),
            static outlet => Assert.EndsWith("nowhere", outlet),
            static chinese => Assert.StartsWith("ZH_CN: Window has no room for 'A title", chinese),
            static english => Assert.StartsWith("EN", english));
    }

    private List<string> MistakesOf(BaseUI window)
    {
        run.Logged.Clear();
        run.Frame(60);
        var mistakes = TemplateCheck.MissingParts(run).ToList();
        if (!window.isInstance)
            mistakes.Add($"{window.UIPath} cannot be shown.");
        foreach (var language in TemplateCheck.Languages)
        {
            FerroxEntry.GetModule<LangModule>().LangType = language;
            run.Frame(2);
            if (window.isInstance)
                mistakes.AddRange(TemplateCheck.CutTexts(window.gameObject));
        }

        module.CloseAllNow();
        return mistakes;
    }

    private sealed class FaultyUI : BaseUI
    {
        protected override void InitializeComponent()
        {
            Get<Text>("title").Content = "A title that is far too long for any single line of such a window, whatever the language may be";
            Get("nowhere");
        }
    }
}
