namespace Ferrox;

/// <summary>The table of test domains.</summary>
public sealed class DomainData
{
    private const int TestDomainType = 2;
    private const int LiveDomainType = 3;

    public List<DomainConfig> Datas = [];

    /// <summary>Returns a game's domain for a service; empty if there is none. If several rows of the table match, the last one counts.</summary>
    public string GetValue(string gameName, int domainType, string businessName)
    {
        var row = Datas.FindLast(row => row.GN == gameName && row.BN == businessName);
        return domainType switch
        {
            TestDomainType => row?.TD ?? "",
            LiveDomainType => row?.RD ?? "",
            _ => "",
        };
    }
}
