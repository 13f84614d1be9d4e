using System.Collections;

namespace Ferrox;

/// <summary>Downloads the table of test domains. For safety, the table may only name servers of the allowed hosts.</summary>
public static class TestDomainTable
{
    /// <summary>The https address of the table; empty if there is none.</summary>
    public static string Address { get; set; } = "";

    /// <summary>The hosts that the table may name. Each also allows its subdomains.</summary>
    public static IReadOnlyList<string> AllowedHosts { get; set; } = [];

    /// <summary>A routine that downloads the table and passes it to the callback. After a failure, the callback is not called.</summary>
    internal static IEnumerator Download(Action<DomainData> loaded)
    {
        if (!Address.StartsWith("https://", StringComparison.OrdinalIgnoreCase))
            yield break;
        CLog.FrameworkLog("加载域名表：ReadDomainConfig");
        var request = new Pavik.Engine.WebRequest(Address).Start();
        yield return request;
        if (request.Failure == WebFailure.None && Parse(request.ResponseBytes) is { } table)
            loaded(table);
    }

    /// <summary>Reads the table; null if it is damaged, which is logged.</summary>
    public static DomainData? Parse(byte[] enciphered)
    {
        try
        {
            var table = JsonFieldSerializer.Read<DomainData>(FileCryptoHelper.DecryptToString(enciphered)) ?? new DomainData();
            CLog.FrameworkLog("加载域名表成功");
            foreach (var row in table.Datas)
            {
                row.TD = GetAllowedDomain(row.TD);
                row.RD = GetAllowedDomain(row.RD);
            }

            return table;
        }
        catch (Exception failure)
        {
            Log.Error("加载域名错误:" + failure.Message);
            return null;
        }
    }

    private static string GetAllowedDomain(string domain)
    {
        var isAllowed = Uri.TryCreate(domain.Contains("://") ? domain : "https://" + domain, UriKind.Absolute, out var address)
            && AllowedHosts.Any(host => address.Host == host || address.Host.EndsWith('.' + host, StringComparison.Ordinal));
        return isAllowed ? domain : "";
    }
}
