using System.Text;

namespace Ferrox;

/// <summary>The asset bundles that are loaded at one moment.</summary>
public sealed class DebugReport
{
    public List<DebugProviderInfo> ProviderInfos = [];
    public int FrameCount;
    public int BundleCount;
    public int AssetCount;

    /// <summary>Writes the report as JSON, without the dependencies of the bundles.</summary>
    public static byte[] Serialize(DebugReport report) => Encoding.UTF8.GetBytes(JsonFieldSerializer.Write(report));

    public static DebugReport? Deserialize(byte[] bytes) => JsonFieldSerializer.Read<DebugReport>(bytes);
}
