/*
 * Sends the platform's answers about gift codes to the SDK object by method name and checks what
 * the registered listeners receive. The constructor adds a listener to each of four callbacks, and
 * all write into recordedEvents. Each case therefore expects one line, or none when the answer
 * must not be passed on.
 */
namespace Pavik.Game.Tests;

public sealed class GiftCodeTests : IDisposable
{
    private readonly GameRun game = new();
    private readonly List<string> recordedEvents = [];

    public GiftCodeTests()
    {
        var tools = SDKToolManager.Instance;
        tools.CDKActivityInfo.Add((code, activities) =>
        {
            // Keeps a null list ("none") apart from an empty one, which leaves only the code and a
            // space.
            var told = activities is null ? "none" : string.Join(',', activities.Select(static one => one.id + one.name));
            recordedEvents.Add($"{code} {told}");
        });
        tools.GenerateCdk.Add((code, text) => recordedEvents.Add($"{code} {text}"));
        tools.VerifyCdk.Add((code, info) => recordedEvents.Add($"{code} {info?.id} {info?.extraParam}"));
        tools.OffCodeCdk.Add((code, text) => recordedEvents.Add($"{code} {text}"));
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The msg field holds JSON as text inside the outer JSON. Numbers may come quoted or not, and
    /// an id that is no number becomes 0. A list that cannot be read calls nobody, while a wholly
    /// damaged answer arrives as code 0 with empty text. A code of 3 drops the info even though msg
    /// has one.
    /// </summary>
    [Theory]
    [InlineData("redeemGetAllInfoCallback", """{"code":1,"msg":"[{\"id\":\"4\",\"name\":\"spring\"},{\"id\":\"odd\"}]"}""", "1 4spring,0")]
    [InlineData("redeemGetAllInfoCallback", """{"code":1,"msg":"[]"}""", "1 ")]
    [InlineData("redeemGetAllInfoCallback", """{"code":1,"msg":"odd"}""", null)]
    [InlineData("redeemGetAllInfoCallback", """{"code":5}""", "5 none")]
    [InlineData("redeemGetCodeCallback", """{"code":"1","msg":"SECRET"}""", "1 SECRET")]
    [InlineData("redeemVerifyCodeCallback", """{"code":1,"msg":"{\"id\":9,\"extraParam\":\"1001_5|1002_1\"}"}""", "1 9 1001_5|1002_1")]
    [InlineData("redeemVerifyCodeCallback", """{"code":3,"msg":"{\"id\":9}"}""", "3  ")]
    [InlineData("redeemOffCodeCallback", "damaged", "0 ")]
    public void PlatformAnswersAboutGiftCodesReachTheirListeners(string method, string answer, string? expected)
    {
        VexaSDKManager.Instance.SceneObject.CallOnComponents(method, answer);
        Assert.Equal(expected is null ? [] : [expected], recordedEvents);
        Assert.DoesNotContain(game.LogLines, static line => line.Contains("SECRET"));
    }
}
