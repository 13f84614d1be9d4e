using Ferrox.WebRequest;

namespace Ferrox.Net;

/// <summary>The one client of the account service, and of others that share its login.</summary>
public sealed class HttpManager : Component, IDisposable
{
    private const string TokenHeader = "token";

    private readonly List<BaseHttpNetTransmitter> transmitters = [];
    private IProtocolVerify? verifier;
    private bool isInitialised;

    public static HttpManager Instance => PersistentComponent<HttpManager>.Instance;

    /// <summary>None before <see cref="Init"/>.</summary>
    public LoginTransmitter? LoginTransmitter { get; private set; }

    /// <summary>What all requests carry of the account that is logged in; empty without one.</summary>
    internal string Token { get; private set; } = "";

    /// <summary>Counts once, until <see cref="Dispose"/>.</summary>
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

    /// <summary>The caller initialises its protocols.</summary>
    public T CreateTransmotter<T>(string baseUrl) where T : BaseHttpNetTransmitter, new()
    {
        var transmitter = new T { m_baseUrl = baseUrl };
        transmitter.Id = transmitter.GetHashCode();
        transmitters.Add(transmitter);
        return transmitter;
    }

    public BaseHttpNetTransmitter? GetTransmotter(int id) => transmitters.Find(transmitter => transmitter.Id == id);

    /// <summary>Asks at the address that <see cref="HttpUrl"/> knows, and lets <see cref="HttpNetAcion"/> answer.</summary>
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
        HttpExchange.Current.Send(protocolId, url, data, "", text =>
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

    /// <summary>From here on the account of this token is logged in; whatever was asked or waits for the one before ends here.</summary>
    /// <param name="token">None after a logout. After a login that failed, that of the account which stays.</param>
    public void SetLoginToken(string? token)
    {
        HttpExchange.Current.DropRequestsOfLogin();
        LoginTransmitter?.DropUploads();
        Token = token ?? "";
        if (Token.Length > 0)
            WebRequestManager.Instance.SetRequestHeader(TokenHeader, Token);
        else
            WebRequestManager.Instance.RemoveRequestHeader(TokenHeader);
    }

    /// <summary>The next <see cref="Init"/> begins anew.</summary>
    public void Dispose()
    {
        HttpUrl.ClearAddedUrls();
        HttpNetAcion.Clear();
        transmitters.Clear();
        isInitialised = false;
    }

    // What still waits belongs to the player of this game.
    protected override void OnCreated() => GameLife.Own(SceneObject);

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
