using System.Text.Json.Serialization;

namespace Ferrox;

/// <summary>A loaded bundle in a debug report. Reports sort their bundles by name.</summary>
public sealed class DebugProviderInfo : IComparable<DebugProviderInfo>
{
    public string BundleName = "";
    public int DependCount;
    public string SpawnTime = "";
    public int RefCount;
    public int Status;

    [JsonIgnore]
    public List<DependBundle> DependBundleInfos = [];

    public static int Compare(DebugProviderInfo? info, DebugProviderInfo? other) => string.CompareOrdinal(info?.BundleName, other?.BundleName);

    public int CompareTo(DebugProviderInfo? other) => Compare(this, other);
}
