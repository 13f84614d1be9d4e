using Ferrox.WebRequest;

namespace Ferrox.Net;

/// <summary>The HTTP client of the account service, which also stores the player's data.</summary>
public sealed class LoginTransmitter : BaseHttpNetTransmitter
{
    private const int FramesBeforeUpload = 3;

    private Dictionary<string, string> pendingUploads = [];
    private int framesUntilUpload;

    /// <summary>The player's data that waits for its upload, by key.</summary>
    public IReadOnlyDictionary<string, string> PendingUploads => pendingUploads;

    /// <summary>The player's data in the last upload, by key.</summary>
    internal IReadOnlyDictionary<string, string> LastUploadedData { get; private set; } = new Dictionary<string, string>();

    // Only one upload runs at a time. Otherwise the older data could arrive last and replace the newer data.
    // The data on this device must also belong to the account whose token the request carries.
    private bool CanUpload => !HttpRequestSender.Current.IsRequestRunning(HttpProtocolType.UpLoadPlayerData) && GameDataVersionMgr.Instance.CanUpload;

    public override void InitProtocol()
    {
        for (var protocol = HttpProtocolType.ServerTime; protocol <= HttpProtocolType.GetUserAttachment; protocol++)
            AddHttpProtocol((int)protocol, m_baseUrl + HttpUrl.GetPath(protocol), HttpNetAcion.GetAnswerHandler(protocol));
    }

    public override void Update() => TickUpload();

    public void RequestServerTime() => Send(HttpProtocolType.ServerTime);

    public void UploadPlayerData(Dictionary<string, string> texts) => Send(HttpProtocolType.UpLoadPlayerData, new RequestSendGameData { Datas = texts });

    public void RequestPlayerData(IEnumerable<string> dataKeys) => Send(HttpProtocolType.GetPlayerData, new RequestList { keys = [.. dataKeys] });

    public void GetOtherPlayerData(long uid, IEnumerable<string> dataKeys)
        => Send(HttpProtocolType.GetOtherPlayerData, new RequestOtherList { uid = uid, keys = [.. dataKeys] });

    public void RequestVersions(IEnumerable<string> dataKeys) => Send(HttpProtocolType.Version, new RequestList { keys = [.. dataKeys] });

    /// <summary>Requests the versions of all synchronised data.</summary>
    public void RequestDataVersions()
        => RequestVersions(DataManagerPool.Instance.Managers.Where(static manager => manager.AutoSyn).Select(static manager => manager.DataKey));

    /// <summary>Gives the data of a tourist to the account that has logged in.</summary>
    public void RequestCutoverLoginData(string? userId, string? guestUserId, long guestUid)
        => Send(HttpProtocolType.CutoverLogin, new CutoverLoginData { userId = userId, guestUserId = guestUserId, guestUid = guestUid });

    /// <summary>Gives the data of a tourist to the account that has logged in, even if this account already has data.</summary>
    public void RequestCutoverLoginData(string? userId, string? guestUserId, long guestUid, bool keepGuestUserId, string? attachment)
        => Send(HttpProtocolType.LoginForcedBind, new CutoverLoginData
        {
            userId = userId,
            guestUserId = guestUserId,
            guestUid = guestUid,
            keepGuestUserId = keepGuestUserId,
            attachment = attachment,
        });

    public void RequestLoginOut(int mode, string? userId) => Send(HttpProtocolType.LoginOut, new LoginOutData { mode = mode, userId = userId });

    public void UploadUserExtNet(string userExt) => Send(HttpProtocolType.UploadUserExt, new UploadUserExtData { userExt = userExt });

    public void RequestDataUploaded() => Send(HttpProtocolType.DataUploaded);

    public void GetUserAttachment() => Send(HttpProtocolType.GetUserAttachment);

    /// <summary>Adds data to the next upload. The upload starts a few frames later, with the latest text of each key.</summary>
    public void AddUploadData(string dataKey, string text)
    {
        if (pendingUploads.Count == 0)
            framesUntilUpload = FramesBeforeUpload;
        pendingUploads[dataKey] = text;
    }

    public void TickUpload()
    {
        if (pendingUploads.Count == 0)
            return;
        if (framesUntilUpload > 0)
            framesUntilUpload--;
        else if (CanUpload)
            UploadPendingData();
    }

    /// <summary>
    /// Uploads the waiting data at the end of the program.
    /// If the service does not answer in time, nothing is lost, because the files on this device have the same data.
    /// </summary>
    internal void FlushUploads(TimeSpan patience)
    {
        if (!GameDataVersionMgr.Instance.CanUpload)
            return;
        framesUntilUpload = 0;
        WebRequestManager.Instance.RunRequestsUntil(patience, () =>
        {
            TickUpload();
            return pendingUploads.Count == 0 && !HttpRequestSender.Current.IsRequestRunning(HttpProtocolType.UpLoadPlayerData);
        });
    }

    /// <summary>Drops the waiting uploads. The files on this device have the same data, and the account's next login uploads it.</summary>
    internal void DiscardUploads() => pendingUploads = [];

    private void UploadPendingData()
    {
        var texts = pendingUploads;
        LastUploadedData = texts;
        pendingUploads = [];
        GameDataVersionMgr.Instance.RecordSentTexts(texts);
        UploadPlayerData(texts);
    }

    private void Send(HttpProtocolType protocol, IRequesData? data = null) => Send((int)protocol, data);
}
