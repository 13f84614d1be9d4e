/*
 * Checks how ConfigRead turns JSON texts into keyed rows, plain lists, single records and sound
 * lengths. The constructor hands four named texts to GameRun, and the tests find them by name or
 * by row type, so the name of a row class has to equal the name of its text. Problems are observed
 * through the log lines that GameRun collects.
 */
using System.Text.Json;

namespace Pavik.Game.Tests;

public sealed class ConfigReadTests : IDisposable
{
    private readonly GameRun game = new();

    /// <summary>
    /// The ShipRow text has a prefix on the same line as its data, so a reader that skipped to the
    /// end of the line would lose the rows. BrokenRow stops in the middle of a value on purpose.
    /// </summary>
    public ConfigReadTests() => game.LoadConfiguration(
        ("ShipRow", """// ships {"Datas":[{"id":1,"name":"first"},{"id":2,"name":"second"},{"id":1,"name":"again"}]}"""),
        ("ConstantsRow", """{"id":7,"name":"alone"}"""),
        ("BrokenRow", """{"Datas":[{"id":"""),
        ("OnceAudioConfig", """{"AudioInfos":[{"Name":"hit","Length":"1.5"},{"Name":"hit","Length":"2"},{"Name":"win","Length":"3"}]}"""));

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheFirstOfTwoRowsWithTheSameKeyIsKept()
    {
        var table = new Dictionary<object, ShipRow>();
        ConfigRead.readConfigByEngineJson(table);
        Assert.Equal(["first", "second"], table.Values.Select(row => row.name));
        Assert.Contains(game.LogLines, line => line.EndsWith("表[ShipRow]中有相同键(1)"));
    }

    [Fact]
    public void AConfigListIsReadTheSameInBothJsonModes()
    {
        foreach (var expectsTables in (bool[])[false, true])
        {
            // The list has no keys, so the second row with id 1 stays and the count is 3 in both
            // modes.
            ConfigRead.IsUserEngineJson = expectsTables;
            Assert.Equal(3, ConfigRead.readConfigListByName<ShipRow>("ShipRow")?.Count);
        }

        // A missing list gives null without a log line, unlike the missing table in the last test.
        var before = game.LogLines.Count;
        Assert.Null(ConfigRead.readConfigListByName<ShipRow>("Missing"));
        Assert.Equal(before, game.LogLines.Count);
    }

    [Fact]
    public void SingleRecordsAndSoundLengthsAreRead()
    {
        Assert.Equal("alone", ConfigRead.readConfigVByEngineJson<ConstantsRow>()?.name);
        var lengths = new Dictionary<string, float>();
        ConfigRead.readOnceAudioConfig(lengths);
        // The first "hit" wins, so its length is 1.5 and not 2.
        Assert.Equal(new Dictionary<string, float> { ["hit"] = 1.5f, ["win"] = 3 }, lengths);
    }

    [Fact]
    public void AFailedReadAlsoCountsAsFinished()
    {
        Assert.ThrowsAny<JsonException>(() => ConfigRead.readConfigByEngineJson(new Dictionary<object, BrokenRow>()));
        ConfigRead.readConfigByEngineJson(new Dictionary<object, MissingRow>());
        Assert.Contains(game.LogLines, line => line.EndsWith("配置文件不存在MissingRow"));
        // One read threw and one found no text. If either left FinishedReads behind, the two
        // counters would differ.
        Assert.Equal(ConfigRead.StartedReads, ConfigRead.FinishedReads);
    }

    public abstract class Row : BaseConfig
    {
        public int id;
        public string name = "";

        public override object UniqueID => id;
    }

    public sealed class ShipRow : Row;

    public sealed class ConstantsRow : Row;

    public sealed class BrokenRow : Row;

    public sealed class MissingRow : Row;
}
