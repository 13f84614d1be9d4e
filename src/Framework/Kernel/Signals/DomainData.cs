namespace Ferrox;

/// <summary>The table of test domains.</summary>
public sealed class DomainData
{
    private const int TestDomainType = 2;
    private const int LiveDomainType = 3;

    public List<DomainConfig> Datas = [];

    /// <summary>Returns the domain that a game uses for a service. If several rows match, the last one counts. The result is empty if no row matches, or if the table has no domains of this type.</summary>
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
