namespace Ferrox;

/// <summary>The table of test domains.</summary>
public sealed class DomainData
{
    private const int TestDomain = 2;
    private const int LiveDomainAsTest = 3;

    public List<DomainConfig> Datas = [];

    /// <summary>The last row that fits wins; empty when none does, and for every other domain type.</summary>
    public string GetValue(string gameName, int domainType, string businessName)
    {
        var row = Datas.FindLast(row => row.GN == gameName && row.BN == businessName);
        return domainType switch
        {
            TestDomain => row?.TD ?? "",
            LiveDomainAsTest => row?.RD ?? "",
            _ => "",
        };
    }
}
