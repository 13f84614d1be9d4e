using System.Text.Json.Serialization;

namespace Ferrox;

/// <summary>One loaded bundle of a debug report; reports sort them by name.</summary>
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
