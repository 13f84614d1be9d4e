namespace Ferrox.Net;

/// <summary>The addresses of the requests of <see cref="HttpManager.Send"/>. They are unknown until the base address is set.</summary>
public static class HttpUrl
{
    /// <summary>Returns the path of a request to the account service, below its base address; null for requests that are never sent.</summary>
    internal static string? GetPath(HttpProtocolType protocol) => protocol switch
    {
        HttpProtocolType.ServerTime => "/sys/nowTime",
        HttpProtocolType.Login => "/auth/login",
        HttpProtocolType.UpLoadPlayerData => "/data/private/update",
        HttpProtocolType.GetAllPlayerData => "/data/private/getall",
        HttpProtocolType.GetPlayerData => "/data/private/get",
        HttpProtocolType.DeletePlayerData => "/data/private/delete",
        HttpProtocolType.GetOtherPlayerData => "/data/visit/get",
        HttpProtocolType.UploadCommonData => "/data/public/update",
        HttpProtocolType.GetCommonData => "/data/public/get",
        HttpProtocolType.DeleteCommonData => "/data/public/delete",
        HttpProtocolType.Version => "/data/private/version",
        HttpProtocolType.UserIsExists => "/data/private/exists",
        HttpProtocolType.CutoverLogin => "/data/bind",
        HttpProtocolType.LoginOut => "/data/unreg",
        HttpProtocolType.UploadUserExt => "/data/user/ext",
        HttpProtocolType.LoginForcedBind => "/auth/unsafe/bind",
        HttpProtocolType.DataUploaded => "/data/user/uploaded",
        HttpProtocolType.GetUserAttachment => "/data/attachment/get",
        _ => null,
    };

    /// <summary>Returns the address of a request. The addresses of the account service's own requests cannot be changed by <see cref="AddUrl"/>.</summary>
    public static string? GetUrl(int protocolId)
    {
        if (!IsBuiltInRequestType(protocolId))
            return Urls.Current.AddedUrls.GetValueOrDefault(protocolId);
        return Urls.Current.BaseUrl is { } address ? address + GetPath((HttpProtocolType)protocolId) : null;
    }

    /// <param name="isBelowBase">Whether the address is only a path, which is added to the address of the account service.</param>
    public static void AddUrl(int protocolId, string url, bool isBelowBase)
    {
        if (!Urls.Current.AddedUrls.TryAdd(protocolId, isBelowBase ? Urls.Current.BaseUrl + url : url))
            CLog.Error($"重复定义的协议Url{protocolId}");
    }

    /// <param name="baseUrl">The base address; null or empty keeps the previous one.</param>
    internal static void InitUrls(string? baseUrl) => Urls.Current.BaseUrl = string.IsNullOrEmpty(baseUrl) ? Urls.Current.BaseUrl ?? "" : baseUrl;

    internal static void ClearAddedUrls() => Urls.Current.AddedUrls.Clear();

    private static bool IsBuiltInRequestType(int protocolId) => protocolId is >= (int)HttpProtocolType.ServerTime and <= (int)HttpProtocolType.LoginForcedBind;

    private sealed class Urls
    {
        public string? BaseUrl;
        public Dictionary<int, string> AddedUrls = [];

        public static Urls Current => PerGame<Urls>.Instance;
    }
}
