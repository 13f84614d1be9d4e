using System.Text;
using System.Text.Json;
using Ferrox.WebRequest;
using VexaSDK.NewReport.JsonProperties;

namespace Ferrox.Net;

/// <summary>Sends the game's HTTP requests, checks whether they were answered without an error, and passes the answers on.</summary>
internal sealed class HttpRequestSender
{
    private const int NoAnswerCode = -9999;

    // If an upload of the player's data has more bytes than this, it is logged as an error. After a month of play, the compressed data has 12 KB.
    private const int MaxExpectedUploadBytes = 65536;

    // The protocol of each running request, by the request's id.
    private readonly Dictionary<int, int> protocolIdsByRequestId = [];

    public static HttpRequestSender Current => PerGame<HttpRequestSender>.Instance;

    public static string GetProtocolName(int protocolId) => Enum.GetName((HttpProtocolType)protocolId) ?? $"{protocolId}";

    public bool IsRequestRunning(HttpProtocolType protocol) => protocolIdsByRequestId.ContainsValue((int)protocol);

    /// <param name="sender">The client that sends the request, for the log: its number in brackets, or empty.</param>
    /// <param name="answer">Gets the whole text of the answer, even if it reports an error.</param>
    /// <param name="isGone">Returns true if the sender no longer wants the answer.</param>
    public void Send(int protocolId, string url, IRequesData? data, string sender, Action<string> answer, Func<bool>? isGone = null)
    {
        var id = WebRequestManager.Instance.AddWebRequest(url, data, (_, told) =>
        {
            if (told is WebRequestStartEventArgs)
                return;
            var request = (WebRequestBaseEventArgs)told;
            protocolIdsByRequestId.Remove(request.SerialId);
            if (isGone?.Invoke() != true)
                HandleResponse(request, sender, answer);
        }, protocolId, data is RequestSendGameData ? MaxExpectedUploadBytes : WebRequestManager.MaxExpectedBodyBytes);
        protocolIdsByRequestId.Add(id, protocolId);
    }

    /// <summary>Drops the running requests to the account service, because the login that they belong to has ended.</summary>
    public void CancelLoginRequests()
    {
        foreach (var (id, protocolId) in protocolIdsByRequestId.ToArray())
        {
            if (protocolId == (int)HttpProtocolType.ServerTime || !Enum.IsDefined((HttpProtocolType)protocolId))
                continue;
            protocolIdsByRequestId.Remove(id);
            WebRequestManager.Instance.RemoveWebRequest(id);
            // The player waits for the answer to this request, so its end has to be reported.
            if (protocolId == (int)HttpProtocolType.LoginOut)
                HandleFailure(protocolId, url: null, "The login has ended.", sender: "");
        }
    }

    private static void HandleResponse(WebRequestBaseEventArgs request, string sender, Action<string> answer)
    {
        var protocolId = (int)request.UserData!;
        var url = request.WebRequestUri;
        if (request is WebRequestSuccessEventArgs success)
            HandleResponseText(protocolId, url, Encoding.UTF8.GetString(success.GetWebResponseBytes()!), sender, answer);
        else
            HandleFailure(protocolId, url, ((WebRequestFailureEventArgs)request).ErrorMessage, sender);
    }

    private static void HandleResponseText(int protocolId, string? url, string text, string sender, Action<string> answer)
    {
        var name = GetProtocolName(protocolId);
        CLog.NetLog($"{(sender.Length > 0 ? sender + "：" : "")}[{name}]收到服务器响应:", new RedactedText(text));
        try
        {
            var response = JsonFieldSerializer.Read<IResponseData>(text) ?? throw new JsonException("The answer is null.");
            if (response.code != 0)
            {
                MsgDispatcher.SendMessage(GlobalEventType.HttpServerErrorCode, response.code, response.msg, protocolId);
                CLog.Warning($"NetHtpp:{sender}错误的响应：协议ID[{name}]Code:{response.code} Msg:{response.msg}");
                ReportError(name, response.code);
            }

            answer(text);
        }
        catch (JsonException)
        {
            // The exception's message is left out, because it may quote private data from the answer.
            HandleFailure(protocolId, url, "The server's answer is damaged.", sender);
        }
    }

    private static void HandleFailure(int protocolId, string? url, string? error, string sender)
    {
        MsgDispatcher.SendMessage(GlobalEventType.HttpWebRequestError, error, url, protocolId);
        ReportError(error, NoAnswerCode);
        CLog.Warning($"NetHtpp:{sender}协议号{GetProtocolName(protocolId)} 请求错误:{error} Url={url}");
    }

    private static void ReportError(string? text, int code)
        => ReportManager.Instance.OnNewEvent(new login_nethttperror { login_uid = text, login_errorcode = code });
}
