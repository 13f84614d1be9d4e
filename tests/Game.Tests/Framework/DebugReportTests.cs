/*
 * Sends a DebugReport through Serialize and Deserialize: the frame count and bundle name survive,
 * but DependBundleInfos, filled with one entry, comes back as an empty list and not as null.
 */
namespace Pavik.Game.Tests;

public sealed class DebugReportTests
{
    [Fact]
    public void AReportIsSerialisedWithoutBundleDependencies()
    {
        var report = new DebugReport
        {
            FrameCount = 3,
            ProviderInfos = { new DebugProviderInfo { BundleName = "b", DependBundleInfos = { new DependBundle { BundleName = "a" } } } },
        };
        var read = DebugReport.Deserialize(DebugReport.Serialize(report))!;
        Assert.Equal((3, "b", 0), (read.FrameCount, read.ProviderInfos[0].BundleName, read.ProviderInfos[0].DependBundleInfos.Count));
    }
}
