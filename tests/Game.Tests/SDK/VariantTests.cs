/*
 * Checks how ABTestRunTime chooses the variant, a number in which A is 0, B is 1 and C is 2. A
 * case sets the platform's answers and a mark stored under the version name, builds an object from
 * markup with the mapping, and compares the result and the channel id sent back.
 */
namespace Pavik.Game.Tests;

public sealed class VariantTests : IDisposable
{
    private const string MappingBothWays = """<mappingItemDatas from="A" to="B"/> <mappingItemDatas from="B" to="A"/>""";
    private const string CatchAllMapping = """<mappingItemDatas from="None" to="C"/>""";

    private readonly GameRun game = new();

    public VariantTests() => UserDataPrefs.OnInit();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, false, 0, MappingBothWays, 0, null)]
    [InlineData(true, false, 3, MappingBothWays, -1, -1)]
    [InlineData(false, false, 1, "", 1, null)]
    [InlineData(false, false, -1, "", -1, -1)]
    [InlineData(false, false, 5, CatchAllMapping, 2, -1)]
    [InlineData(false, false, 0, MappingBothWays, 1, 1)]
    [InlineData(false, false, 3, MappingBothWays, -1, -1)]
    [InlineData(false, true, 3, MappingBothWays, 1, -1)]
    [InlineData(false, true, 0, MappingBothWays, 0, null)]
    public void TheVariantFollowsThePackageOrTheUpdateMapping(bool isNew, bool isDecided, int channel, string lines, int expected, int? appChannel)
    {
        var answers = game.Platform.Answers;
        answers["isInstallVersion"] = isNew;
        answers["getAppChannelId"] = channel;
        answers["getVersionName"] = "1.2";
        UserDataPrefs.SetInt("1.2", isDecided ? 1 : 0);
        TestBundle.CreateObject($"""
            <Object Name="sample">
                <ABTestRunTime> <MappingData currentABelements="A; B"> {lines} </MappingData> </ABTestRunTime>
            </Object>
            """);
        Assert.Equal(expected, ABTestRunTime.I!.SetAB());
        Assert.Equal(appChannel is null ? [] : [$"setAppChannelId({appChannel})"], game.Platform.Calls.Where(static call => call.StartsWith("set")));

        game.Platform.Calls.Clear();
        // The second call must return the stored result without asking the platform anything.
        Assert.Equal(expected, ABTestRunTime.I.SetAB());
        Assert.Empty(game.Platform.Calls);
    }
}
