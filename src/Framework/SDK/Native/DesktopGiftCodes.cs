using System.Text;
using System.Text.Json;
using Ferrox.Net;
using Ferrox.WebRequest;

namespace VexaSDK;

/// <summary>Gift codes on a desktop: the account service tells what a code brings, and marks it as used.</summary>
internal static class DesktopGiftCodes
{
    private const string EmptyAnswerJson = """{"code":0,"msg":""}""";

    /// <param name="answer">Called with the answer as text, in the form of the native side.</param>
    public static void Verify(string code, Action<string> answer) => SendRequest("/gift/verify", code, answer);

    /// <inheritdoc cref="Verify"/>
    public static void MarkAsUsed(string code, Action<string> answer) => SendRequest("/gift/use", code, answer);

    private static void SendRequest(string path, string code, Action<string> answer)
    {
        // Without a login the service would refuse the request.
        if (HttpManager.Instance is not { Token.Length: > 0, LoginTransmitter: { } service })
        {
            answer(EmptyAnswerJson);
            return;
        }

        WebRequestManager.Instance.AddWebRequest(service.m_baseUrl + path, new GiftCodeRequest { code = code }, (_, told) =>
        {
            if (told is WebRequestSuccessEventArgs success)
                answer(ParseResponse(success.GetWebResponseBytes()!));
            else if (told is WebRequestFailureEventArgs)
                answer(EmptyAnswerJson);
        }, userData: null);
    }

    private static string ParseResponse(byte[] response)
    {
        try
        {
            var whole = JsonSerializer.Deserialize<JsonElement>(response);
            if (whole.TryGetProperty("data", out var data) && data.ValueKind == JsonValueKind.Object)
                return data.GetRawText();
            CLog.Warning($"The server's answer to a gift code has no data: {Encoding.UTF8.GetString(response)}");
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            CLog.Warning($"The server's answer to a gift code cannot be read: {failure.Message}");
        }

        return EmptyAnswerJson;
    }

    private sealed class GiftCodeRequest : IRequesData
    {
        public string code = "";
    }
}
