/*
 * Checks how the text list of bundles is parsed, how its elements are compared, and how two bundle
 * services turn it into local paths. The first line of a list is its header, and each later line
 * describes one bundle, with fields separated by bars. Most checks need no frames, because parsing
 * happens in the constructor or in a direct call.
 */
namespace Pavik.Game.Tests;

public sealed class PatchManifestTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A fourth header field is the seed, and lines with too few fields are ignored. An element has
    /// its own version only with exactly five fields: in the third case b keeps 3, while a and c
    /// take 7 from the header. A bad number or a repeated name rejects the whole list, including
    /// good lines before it, but an empty text is no error.
    /// </summary>
    [Theory]
    [InlineData("7|data", "7 data - 0")]
    [InlineData(" 7 |data|x|s|y\r\na|b|c\n\n", "7 data s 0")]
    [InlineData("7|data|x\na|f|d|10\nb|g|d|10|3\r\nc|h|d|10|3|z", "7 data - 3: a|f|d|10|7 b|g|d|10|3 c|h|d|10|7")]
    [InlineData("", "0  - 0")]
    [InlineData("7", "0  - 0", true)]
    [InlineData("x|data", "0  - 0", true)]
    [InlineData("7|data|x|s\na|f|d|10\nb|f|d|ten", "0  - 0", true)]
    [InlineData("7|data|x\na|f|d|10\na|g|d|10", "0  - 0", true)]
    public void AManifestIsReadCompletelyOrRejected(string text, string expected, bool isRefused = false)
    {
        var list = new PatchManifest(text);
        var elements = string.Join(' ', list.DicPatchInfo.Values.Select(element => element.GetFileString()));
        Assert.Equal(
            expected,
            $"{list.ResourceVersion} {list.ResourceVersionData} {list.RandomSeed ?? "-"} "
                + $"{list.DicPatchInfo.Count}{(elements.Length > 0 ? ": " : "")}{elements}");
        Assert.Equal(list.RandomSeed is not null, list.IsEncrypAB);
        Assert.Equal(isRefused ? 1 : 0, game.Errors.Count);
    }

    [Fact]
    public void ElementsAreComparedByVersionAndDigest()
    {
        var list = new PatchManifest("1|data\na|f|d|10|3");
        // The stored version is 3, so 4 gives 1, 3 gives 0 and 2 gives 2. An unknown name gives 1,
        // like a newer version.
        Assert.Equal(
            [1, 0, 2, 1],
            new[] { ("a", 4), ("a", 3), ("a", 2), ("b", 3) }.Select(one => list.CheckVer(new PatchElement { EName = one.Item1, Version = one.Item2 })));
        Assert.True(list.ContainsByMD5(new PatchElement { EName = "a", MD5 = "d" }));
        // Digests are compared with regard to case here.
        Assert.False(list.ContainsByMD5(new PatchElement { EName = "a", MD5 = "D" }));
    }

    [Fact]
    public void BundleServicesProvideTheLocalPathOfEachBundle()
    {
        const string List = "1|data|x|s\nui/a|f1|d|10|3";
        var streaming = new StreamingBundleServices();
        Assert.False(streaming.CheckHaveLocalAsset("ui/a"));
        streaming.ReadStreamingPatchManifest(List);
        var pack = new AssetPackBundleServices(List, "/pack", 2);
        var (inApp, inPack, unknown) = (streaming.GetAssetBundleInfo("ui/a"), pack.GetAssetBundleInfo("ui/a"), pack.GetAssetBundleInfo("ui/b"));
        // The path is made from the file field, f1, and not from the bundle's name.
        Assert.Equal(
            (AppSetting.ABStreamingAssetsPath + "f1", true, "s", 3, true),
            (inApp.LocalPath, inApp.IsEncrypAB, inApp.randomSeed, inApp.Version, inApp.isInApp));
        Assert.Equal(("/pack/f1", false), (inPack.LocalPath, inPack.isInApp));
        Assert.Equal(("", false, true), (unknown.LocalPath, unknown.IsEncrypAB, unknown.isInApp));
        // This is true even for a bundle that the list lacks. It also logs nothing, so the lookup
        // above accounts for the single line below.
        Assert.True(pack.CheckHaveLocalAsset("ui/b"));
        Assert.EndsWith("Not found element in patch manifest : ui/b", Assert.Single(game.LogLines, line => line.Contains("Not found")));
    }
}
