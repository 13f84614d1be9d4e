using System.Collections;

namespace Ferrox;

/// <summary>Fetches the table of test domains, which may send the game only to servers that are known here.</summary>
public static class DomainTable
{
    /// <summary>An https address; empty while there is no such table.</summary>
    public static string Address { get; set; } = "";

    /// <summary>The hosts that the table may name; each stands for those below it as well.</summary>
    public static IReadOnlyList<string> AllowedHosts { get; set; } = [];

    /// <summary>A routine that hands over the table, unless it cannot be had.</summary>
    internal static IEnumerator Read(Action<DomainData> loaded)
    {
        if (!Address.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            yield break;
        CLog.FrameworkLog("加载域名表：ReadDomainConfig");
        var request = new Pavik.Engine.WebRequest(Address).Start();
        yield return request;
        if (request.Failure == WebFailure.None && Parse(request.Bytes) is { } table)
            loaded(table);
    }

    /// <summary>None, and one log line, when it is no such table.</summary>
    public static DomainData? Parse(byte[] enciphered)
    {
        try
        {
            var table = FieldJson.Read<DomainData>(FileCryptoHelper.DecryptToString(enciphered)) ?? new DomainData();
            CLog.FrameworkLog("加载域名表成功");
            foreach (var row in table.Datas)
                (row.TD, row.RD) = (Allowed(row.TD), Allowed(row.RD));
            return table;
        }
        catch (Exception failure)
        {
            Log.Error("加载域名错误:" + failure.Message);
            return null;
        }
    }

    private static string Allowed(string domain)
    {
        var isAllowed = Uri.TryCreate(domain.Contains("://") ? domain : "https://" + domain, UriKind.Absolute, out var address)
            && AllowedHosts.Any(host => address.Host == host || address.Host.EndsWith('.' + host, StringComparison.Ordinal));
        return isAllowed ? domain : "";
    }
}
