using Ferrox.WebRequest;

namespace Ferrox.Net;

/// <summary>The HTTP client for the account service, and for other services with the same login.</summary>
public sealed class HttpManager : Component, IDisposable
{
    private const string TokenHeader = "token";

    private readonly List<BaseHttpNetTransmitter> transmitters = [];
    private IProtocolVerify? verifier;
    private bool isInitialised;

    public static HttpManager Instance => PersistentComponent<HttpManager>.Instance;

    /// <summary>The client of the account service; null before <see cref="Init"/>.</summary>
    public LoginTransmitter? LoginTransmitter { get; private set; }

    /// <summary>The token of the account that is logged in, which all requests carry; empty without a login.</summary>
    internal string Token { get; private set; } = "";

    /// <summary>Sets the address of the account service and creates its client. Further calls have no effect until <see cref="Dispose"/>.</summary>
    public void Init(string? baseUrl, IProtocolVerify? protocolVerifier)
    {
        if (isInitialised)
            return;
        HttpUrl.InitUrls(baseUrl);
        verifier = protocolVerifier;
        HttpNetAcion.RegisterDefaultActions();
        isInitialised = true;
        LoginTransmitter = CreateTransmotter<LoginTransmitter>(baseUrl ?? "");
        LoginTransmitter.InitProtocol();
    }

    /// <summary>Creates the HTTP client of another service. The caller has to call its InitProtocol.</summary>
    public T CreateTransmotter<T>(string baseUrl) where T : BaseHttpNetTransmitter, new()
    {
        var transmitter = new T { m_baseUrl = baseUrl };
        transmitter.Id = transmitter.GetHashCode();
        transmitters.Add(transmitter);
        return transmitter;
    }

    public BaseHttpNetTransmitter? GetTransmotter(int id) => transmitters.Find(transmitter => transmitter.Id == id);

    /// <summary>Sends a request to its address in <see cref="HttpUrl"/>. The answer goes to the callbacks in <see cref="HttpNetAcion"/>.</summary>
    public void Send(int protocolId, IRequesData? data = null)
    {
        if (HttpUrl.GetUrl(protocolId) is not { Length: > 0 } url)
        {
            CLog.Warning($"NetHtpp:协议号[{protocolId}]对应的URL为空");
            return;
        }

        if (!CheckProtocolRule(protocolId, data))
        {
            CLog.Warning($"NetHtpp:[{data}]请求数据不合法协议号[{protocolId}]的规则");
            return;
        }

        CLog.NetLog($"Send:[{protocolId}] URL[{url}]");
        HttpRequestSender.Current.Send(protocolId, url, data, "", text =>
        {
            foreach (var answer in HttpNetAcion.GetResponseActions(protocolId)?.ToArray() ?? [])
                answer(text);
        });
    }

    public void RequestServerTime() => LoginTransmitter?.RequestServerTime();

    public void UploadUserExtNet(string? userExt)
    {
        if (!isInitialised)
            CLog.NetLog("请先初始化HttpManager");
        else if (string.IsNullOrEmpty(userExt))
            CLog.NetLog("字段不能为空");
        else
            LoginTransmitter!.UploadUserExtNet(userExt);
    }

    public void AddUploadData(string dataKey, string text) => LoginTransmitter?.AddUploadData(dataKey, text);

    public void RequestPlayerData(IEnumerable<string> dataKeys) => LoginTransmitter?.RequestPlayerData(dataKeys);

    public void RequestDataVersions() => LoginTransmitter?.RequestDataVersions();

    public void RequestCutoverLoginData(string? userId, string? guestUserId, long guestUid)
        => LoginTransmitter?.RequestCutoverLoginData(userId, guestUserId, guestUid);

    /// <summary>Sets the token of the account that is now logged in. Running requests and waiting uploads of the previous account are dropped.</summary>
    /// <param name="token">Null after a logout. After a failed login, the token of the account that stays logged in.</param>
    public void SetLoginToken(string? token)
    {
        HttpRequestSender.Current.CancelLoginRequests();
        LoginTransmitter?.DiscardUploads();
        Token = token ?? "";
        if (Token.Length > 0)
            WebRequestManager.Instance.SetRequestHeader(TokenHeader, Token);
        else
            WebRequestManager.Instance.RemoveRequestHeader(TokenHeader);
    }

    /// <summary>Removes all clients. After that, <see cref="Init"/> can be called again.</summary>
    public void Dispose()
    {
        HttpUrl.ClearAddedUrls();
        HttpNetAcion.ClearAnswerHandlers();
        transmitters.Clear();
        isInitialised = false;
    }

    // This component ends together with the game, because data that still waits for its upload belongs to the player of this game.
    protected override void OnCreated() => GameLifetime.DestroyAtEnd(SceneObject);

    protected override void OnFrame()
    {
        for (var i = 0; i < transmitters.Count; i++)
            transmitters[i].Update();
    }

    private bool CheckProtocolRule(int protocolId, IRequesData? data)
        => verifier?.VerifyProtocolByRequestData(protocolId, data) == true || (HttpProtocolType)protocolId switch
        {
            HttpProtocolType.UpLoadPlayerData => data is RequestSendGameData,
            HttpProtocolType.Version => data is RequestList,
            HttpProtocolType.CutoverLogin => data is CutoverLoginData,
            _ => true,
        };
}
