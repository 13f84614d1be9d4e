namespace Ferrox.Net;

/// <summary>Where <see cref="HttpManager.Send"/> asks each thing; nowhere before there is a base address.</summary>
public static class HttpUrl
{
    /// <summary>Where the account service is asked each thing, from its base address on; none for what is never asked.</summary>
    internal static string? PathOf(HttpProtocolType protocol) => protocol switch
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

    /// <summary>The account service's own ids keep their addresses.</summary>
    public static string? GetUrl(int protocolId)
    {
        if (!IsFixed(protocolId))
            return Urls.Current.Added.GetValueOrDefault(protocolId);
        return Urls.Current.Base is { } address ? address + PathOf((HttpProtocolType)protocolId) : null;
    }

    /// <param name="isBelowBase">Whether the account service's address comes before it.</param>
    public static void AddUrl(int protocolId, string url, bool isBelowBase)
    {
        if (!Urls.Current.Added.TryAdd(protocolId, isBelowBase ? Urls.Current.Base + url : url))
            CLog.Error($"重复定义的协议Url{protocolId}");
    }

    /// <param name="baseUrl">None to keep the one before.</param>
    internal static void InitUrls(string? baseUrl) => Urls.Current.Base = string.IsNullOrEmpty(baseUrl) ? Urls.Current.Base ?? "" : baseUrl;

    internal static void ClearAddedUrls() => Urls.Current.Added.Clear();

    private static bool IsFixed(int protocolId) => protocolId is >= (int)HttpProtocolType.ServerTime and <= (int)HttpProtocolType.LoginForcedBind;

    private sealed class Urls
    {
        public string? Base;
        public Dictionary<int, string> Added = [];

        public static Urls Current => PerGame<Urls>.Instance;
    }
}
