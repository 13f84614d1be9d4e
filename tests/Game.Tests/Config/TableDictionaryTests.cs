/*
 * Checks how a table dictionary is filled, from a bundle, from online rows, from injected rows or
 * from given lines, and what it does with broken or missing data. Sample and SampleDictionary form
 * a small table made for this purpose. LoadTable writes its bundle, and WaitForTable starts the
 * loading and runs frames until the callback comes. Online answers must be set before the loading
 * starts.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class TableDictionaryTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void BadLinesAreLeftOutAndTheFirstRowOfAnIdStays()
    {
        // The error names the file and the line counted from 1, so "{broken" is reported as
        // Sample.txt(2). The second row with id 7 and the empty line are skipped without an error.
        LoadTable("""{"id":7,"Name":"first"}""", "{broken", """{"id":7,"Name":"second"}""", "", """{"id":9}""");
        Assert.Equal("first", SampleDictionary.GetParam(7)!.Name);
        Assert.Equal([7, 9], SampleDictionary.GetParamList().Select(row => row.id));
        Assert.Single(game.Errors, line => line.Contains("Sample.txt(2)"));
        Assert.Null(SampleDictionary.GetParam(8));
        Assert.Contains(game.LogLines, line => line.Contains("不存在的key:8"));
        // Id 0 also finds nothing, but unlike the unknown id 8 it is not logged.
        Assert.Null(SampleDictionary.GetParam(0));
        Assert.DoesNotContain(game.LogLines, line => line.Contains("不存在的key:0"));
    }

    [Theory]
    [InlineData(true, "online")]
    [InlineData(false, "file")]
    public void OnlineRowsReplaceTableRowsAndAddNewRows(bool isReadable, string expected)
    {
        // The online text also holds a broken line and a blank one: the first costs one error, the
        // second none, and the rows after them still count.
        var rows = Utils_GZipCompress.GZipCompressString("{\"id\":1,\"Name\":\"online\"}\r\n{broken\r\n \r\n{\"id\":99}\r\n");
        game.Platform.Answers["getAllOnlineConfigJsonParamsStatic"] = $$"""{"Table_Sample":"{{(isReadable ? rows : "nonsense!")}}"}""";
        LoadTable("""{"id":1,"Name":"file"}""", """{"id":2}""");
        Assert.Equal(expected, SampleDictionary.GetParam(1)!.Name);
        Assert.Equal(isReadable ? [1, 2, 99] : [1, 2], SampleDictionary.GetParamList().Select(row => row.id));
        // One error in both cases: either the broken online line, or the text that cannot be
        // unpacked, after which the rows of the file stay in use.
        Assert.Single(game.Errors);
    }

    [Fact]
    public void RowCopiesAreIndependentAndInjectedRowsReplaceTheFile()
    {
        // Rows injected beforehand make the later InitDictionary call back at once, without a
        // frame being run and without a file.
        SampleDictionary.Instance.TempInit("""{"id":3,"Name":"kept"}""");
        var copy = SampleDictionary.GetNewParam(3)!;
        Assert.Null(copy.Missing);
        // Changing the copy must reach neither the stored row nor the next copy.
        copy.Name = "changed";
        Assert.Equal("kept", SampleDictionary.GetNewParam(3)!.Name);
        Assert.Equal("kept", SampleDictionary.GetParam(3)!.Name);
        var isDone = false;
        SampleDictionary.Instance.InitDictionary(() => isDone = true);
        Assert.True(isDone);
    }

    [Fact]
    public void ATableCanBeFilledFromLinesAndLaterReloaded()
    {
        SampleDictionary.Instance.InitDictionary(["{broken", "", """{"id":1,"Name":"line"}""", """{"id":2}"""]);
        Assert.Equal(["line", ""], SampleDictionary.GetParamAll().Select(row => row.Name));
        Assert.Equal("line", SampleDictionary.GetNewParam(1)!.Name);
        Assert.Single(game.Errors);
        // Without this call the rows filled from lines would count as loaded. After it the file is
        // read, and GetNewParam must also forget the old text of row 1.
        SampleDictionary.Instance.ForceInitDictionary();
        LoadTable("""{"id":1,"Name":"file"}""");
        Assert.Equal(["file"], SampleDictionary.GetParamAll().Select(row => row.Name));
        Assert.Equal("file", SampleDictionary.GetNewParam(1)!.Name);
    }

    [Fact]
    public void AMissingTableIsEmptyAndLoggedOnce()
    {
        TestBundleServices.Install();
        // No sample.txt has been written here, so the loading must still call back, with no rows
        // and a single error.
        WaitForTable();
        Assert.Empty(SampleDictionary.GetParamList());
        Assert.Contains("sample.txt", Assert.Single(game.Errors));
    }

    [Fact]
    public void EveryRowTypeHasATableDictionary()
    {
        var game = TypeCatalogue.Of(typeof(ConfigRow).Assembly);
        // The names are paired by the rule row name plus "Dictionary"; a row type without a table,
        // or a table without a row type, makes the sorted lists differ.
        Assert.Equal(
            game.FindTypesDerivedFrom<ConfigRow>().Select(static row => row.Name + "Dictionary").Order(),
            game.FindTypesDerivedFrom<IConfigTable>().Select(static table => table.Name).Order());
    }

    // The text is written without a line break at its end, which must not matter.
    private void LoadTable(params string[] lines)
    {
        TestBundle.WriteTexts("data/l_config1/sample.txt", ("Sample.txt", string.Join("\r\n", lines)));
        WaitForTable();
    }

    /// <summary>
    /// The callback must not come within the call itself, since a table from a bundle needs frames
    /// to load. The limit of 20 rounds turns a callback that never comes into a failure instead of
    /// an endless loop.
    /// </summary>
    private void WaitForTable()
    {
        var isDone = false;
        SampleDictionary.Instance.InitDictionary(() => isDone = true);
        Assert.False(isDone);
        for (var i = 0; i < 20 && !isDone; i++)
        {
            game.RunFrames();
            FerroxEntry.GetModule<ResourcesModule>().Update(0, 0);
        }

        Assert.True(isDone);
    }

    public sealed class Sample : ConfigRow
    {
        public string Name = "";
        /// <summary>
        /// Stays null when the column is absent, whereas Name keeps its initial empty text.
        /// </summary>
        public int[]? Missing;
    }

    public sealed class SampleDictionary : TableDictionary<SampleDictionary, Sample>;
}
