using System.Reflection;

namespace Ferrox;

/// <summary>Names of files and scenes, and the keys of the cipher.</summary>
/// <remarks>
/// The keys ship with the program, so they only keep people from reading files at a glance. Do not protect secrets with them.
/// The keys of shipped files are set by the build.
/// </remarks>
public static class GameConst
{
    public const string UserDataFileName = "UserData.txt";
    public const string MineGameMainScene = "MineGameMain";
    public const int ReportIntervalTimes = 30;
    public const string KeywordEncryption = "buildpackege";
    public const string GameInfoFileName = "GADConfig";
    public const string GPGameAssetsPackName = "_AssetPack";
    public const string LocalDataKey = "kimbel";

    public static readonly string PackedConfigKey = GetBuildProperty(nameof(PackedConfigKey));
    public static readonly string BundleKey = GetBuildProperty(nameof(BundleKey));

    /// <summary>The key of the bundles in this build; empty if they are not encrypted.</summary>
    public static readonly string BundleSeed = GetBuildProperty(nameof(BundleSeed));

    private static string GetBuildProperty(string name)
        => typeof(GameConst).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(property => property.Key == name).Value ?? "";
}
