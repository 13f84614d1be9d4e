namespace Ferrox;

/// <summary>Names of files and scenes, and the keys of the cipher.</summary>
/// <remarks>The keys ship with the program, so they keep files from being read at a glance and no more: secrets do not belong there.</remarks>
public static class GameConst
{
    public const string UserDataFileName = "UserData.txt";
    public const string MineGameMainScene = "MineGameMain";
    public const int ReportIntervalTimes = 30;
    public const string KeywordEncryption = "buildpackege";
    public const string GameInfoFileName = "GADConfig";
    public const string GPGameAssetsPackName = "_AssetPack";
    public const string LocalDataKey = "kimbel";
    public const string PackedConfigKey = "KaLuMorn";
    public const string BundleKey = "MorvaTeplu";
}
