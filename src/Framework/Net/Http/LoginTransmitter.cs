using Ferrox.WebRequest;

namespace Ferrox.Net;

/// <summary>The HTTP client of the account service, which also stores the player's data.</summary>
public sealed class LoginTransmitter : BaseHttpNetTransmitter
{
    private const int FramesBeforeUpload = 3;

    private Dictionary<string, string> pending = [];
    private int framesLeft;

    /// <summary>The player's data that waits for its upload, by key.</summary>
    public IReadOnlyDictionary<string, string> PendingUploads => pending;

    /// <summary>The player's data in the last upload, by key.</summary>
    internal IReadOnlyDictionary<string, string> LastUpload { get; private set; } = new Dictionary<string, string>();

    // Only one upload runs at a time. Otherwise the older data could arrive last and replace the newer data.
    // The data on this device must also belong to the account whose token the request carries.
    private bool MayUpload => !HttpExchange.Current.IsRunning(HttpProtocolType.UpLoadPlayerData) && GameDataVersionMgr.Instance.MayUpload;

    public override void InitProtocol()
    {
        for (var protocol = HttpProtocolType.ServerTime; protocol <= HttpProtocolType.GetUserAttachment; protocol++)
            AddHttpProtocol((int)protocol, m_baseUrl + HttpUrl.PathOf(protocol), HttpNetAcion.HandlerOf(protocol));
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
        if (pending.Count == 0)
            framesLeft = FramesBeforeUpload;
        pending[dataKey] = text;
    }

    public void TickUpload()
    {
        if (pending.Count == 0)
            return;
        if (framesLeft > 0)
            framesLeft--;
        else if (MayUpload)
            UploadPending();
    }

    /// <summary>Uploads the waiting data at the end of the program, if the service answers in time. Otherwise nothing is lost, because the files on this device have the same data.</summary>
    internal void FinishUploads(TimeSpan patience)
    {
        if (!GameDataVersionMgr.Instance.MayUpload)
            return;
        framesLeft = 0;
        WebRequestManager.Instance.WorkUntil(patience, () =>
        {
            TickUpload();
            return pending.Count == 0 && !HttpExchange.Current.IsRunning(HttpProtocolType.UpLoadPlayerData);
        });
    }

    /// <summary>Drops the waiting uploads. The files on this device have the same data, and the account's next login uploads it.</summary>
    internal void DropUploads() => pending = [];

    private void UploadPending()
    {
        var texts = pending;
        LastUpload = texts;
        pending = [];
        GameDataVersionMgr.Instance.RememberSent(texts);
        UploadPlayerData(texts);
    }

    private void Send(HttpProtocolType protocol, IRequesData? data = null) => Send((int)protocol, data);
}
