/*
 * Builds .texts files in a temporary content folder and checks the outcome: a good build is opened
 * as a bundle and its LanguageConfig table read back, a failed one is judged by the line it
 * prints. xUnit makes a new instance for each case, so each has its own folder, which Dispose
 * deletes.
 */
using Ferrox;

namespace Pavik.ContentBuilder.Tests;

public sealed class TextTests : IDisposable
{
    /// <summary>
    /// The English words hold a colon themselves, so only the first one on the line may end the
    /// language's name.
    /// </summary>
    private const string ValidText = "Shop_Title\n  en: Shop: open\n  zh_cn: 商店\n";

    private readonly TemporaryContentFolder content = new();

    public void Dispose() => content.Dispose();

    [Fact]
    public void TheTextsOfAllWindowsAreBuiltIntoOneTable()
    {
        content.AddFile("bundles/data/config/bundle.xml", "<Bundle/>")
            .AddFile("bundles/data/config/Other.json", "{}")
            .AddFile("bundles/UI/Shop/ShopUI.texts", ValidText)
            .AddFile("packed/UI/Wait.texts", "# Shown first\r\nWait\r\n\ten: Wait\r\n\t\t# for\r\n\r\n\t\tus\r\n\tzh_cn: 等\r\n\tja: 待");
        Assert.True(content.Build(), string.Join('\n', content.PrintedLines));
        using var run = new TestRun(new RuntimeOptions { ContentFolder = content.BuiltFolder });
        var config = Bundle.Open("data/config.strova3d")!;
        Assert.Equal(["Other", "LanguageConfig"], config.AssetNames);
        var rows = JsonFieldSerializer.Read<Table>(config.Load<TextAsset>("LanguageConfig")!.Text)!.Datas;
        // Lines that are indented deeper continue the words above: they are joined by a backslash
        // and an n, the blank line is dropped, and '# for' is kept as words. A language left out,
        // such as ja in the first text, gives an empty string.
        Assert.Equal([("Shop_Title", "Shop: open", "商店", ""), ("Wait", @"Wait\n# for\nus", "等", "待")], rows.Select(row => (row.id, row.en, row.zh_cn, row.ja)));
    }

    [Theory]
    [InlineData("Shop_Title\n  en: Other\n  zh_cn: 别的", "(1): error: another text has the same key 'Shop_Title': UI/A.texts(1)")]
    [InlineData("\nOther\n  en: Other", "(2): error: 'Other' has no words in zh_cn")]
    [InlineData("Other\n  en:\n  zh_cn: 别的", "(1): error: 'Other' has no words in en")]
    [InlineData("Other\n  en: Other\n  zh_cn: 别的\n  cn: 别的", "(4): error: 'cn' is not a language; the languages are zh_cn, ")]
    [InlineData("Other\n  en: Other\n  zh_cn: 别的\n  en: More\n  zh_cn: 更多", "(4): error: 'Other' already has words in en")]
    [InlineData("Other\n  en Other\n  zh_cn: 别的", "(2): error: words must begin with their language and a colon")]
    [InlineData("Other\n  en: Other\nzh_cn: 别的", "(3): error: words must be indented below their key")]
    [InlineData("  en: Other\n  zh_cn: 别的", "(1): error: these words belong to no text")]
    public void AMistakeInATextFileIsReportedWithItsLine(string text, string expected)
    {
        content.AddFile("bundles/UI/A.texts", ValidText).AddFile("bundles/UI/B.texts", text);
        // Builds twice, because the mistake has to be reported again if nothing was changed after
        // the failed build.
        for (var build = 0; build < 2; build++)
        {
            Assert.False(content.Build());
            Assert.StartsWith($"bundles/UI/B.texts{expected}", Assert.Single(content.PrintedLines).Replace('\\', '/'));
        }
    }

    public sealed class Table
    {
        public List<LangData> Datas = [];
    }
}
