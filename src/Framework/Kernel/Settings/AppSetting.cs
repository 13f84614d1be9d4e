using System.Collections;
using System.Text.Json;
using Ferrox.Tools;

namespace Ferrox;

/// <summary>Facts and settings of the program for all parts of the game: its name, its folders, its platform.</summary>
public static class AppSetting
{
    public const int BundleOffset = Bundle.LeadingPaddingLength;
    public const int GameFrameRate = 60;
    public const string ExtName = ".strova3d";
    public const string UIAtlasDir = "UIAtlas/";
    public const string ConfigBundleDir = "Data/Config/";
    public const string FGUIBundleDir = "FGUI/";
    public const string ABFiles = "ABFiles.txt";
    public const string VersionFile = "Version.txt";
    public const string BusinessModuleDir = "Script/UI/";
    public const string CommonGameModule = "CommonGameModule";
    public const string BundleResDir = "Assets/GameRes/BundleRes/";
    public const string BundleArtResDir = "Assets/GameRes/ArtRes/";

    public static readonly string[] BundleArtResFolders = ["Textures", "Prefabs", "Materials", "Model"];

    private static string mineGameName = "";
    private static bool isProjectSettingLoaded;
    private static bool isWebModeLogged;
    private static bool isNativeModeLogged;

    public static bool IsPortrait { get; set; }

    /// <summary>Whether the screen has a notch. <see cref="BangsPixel"/> is its height.</summary>
    public static bool IsBangs { get; set; }

    public static float BangsPixel { get; set; }

    public static bool isHeightCtrWidthFixedWidth { get; set; } = true;

    public static int GameId { get; set; }

    /// <summary>The address from which the build for mini-games loads its resources.</summary>
    public static string Webgl_dy_RemoteURL { get; set; } = "";

    public static string DynamicABFile { get; set; } = "";

    public static Dictionary<string, string> DynamicABFileList { get; set; } = [];

    /// <summary>The name of the game. By default, this is the name of the folder that contains the content folder.</summary>
    public static string MineGameName
    {
        get
        {
            if (mineGameName.Length == 0 && StreamingAssetsFolder.Split('/') is [.., var folder, _])
                mineGameName = folder;
            return mineGameName;
        }
        set => mineGameName = value;
    }

    /// <summary>Whether to use the package loader. Otherwise the classic loaders for single bundles are used.</summary>
    public static bool UseNewRes { get; set; }

    public static bool IsSmallPackage { get; set; }

    public static bool AutoSaveData { get; set; }

    public static string GameCode { get; set; } = "";

    public static MineGameModel mineGameModel
    {
        get => PerGame<Mode>.Instance.Model;
        set => PerGame<Mode>.Instance.Model = value;
    }

    public static string mineGameModelName
    {
        get => PerGame<Mode>.Instance.Name;
        set => PerGame<Mode>.Instance.Name = value;
    }

    /// <summary>Whether this build behaves as a release, even if it is a test build.</summary>
    public static bool IsVersionPackage { get; set; }

    public static bool IsIgnoreSDK { get; set; }

    public static EReleasePlatform EPlatformType { get; set; }

    public static bool IsReleaseAB { get; set; }

    /// <summary>Whether the program contains several games.</summary>
    public static bool IsGameColletion { get; set; }

    public static ProjectSetting? PSetting { get; set; }

    public static string? appBuildTestApkVer { get; set; }

    /// <summary>The name of the platform, which is a folder in the path of every bundle.</summary>
    public static string PlatformName => AssetBundles.Utility.GetPlatformName() ?? "";

    public static string StreamingAssetsPath => $"{StreamingAssetsFolder}/{GameFolder}";

    /// <summary>The address of the shipped content: <see cref="StreamingAssetsPath"/>, or a server for mini-games.</summary>
    public static string StreamingAssetsURL => IsDYResMode_Web ? $"{Webgl_dy_RemoteURL}/{GameFolder}" : StreamingAssetsPath;

    public static string ABStreamingAssetsPath => StreamingAssetsURL;

    /// <summary>The folder for saved data; empty if the program runs without saving.</summary>
    public static string PersistentDataPath => SavedDataFolder is { Length: > 0 } folder ? $"{folder}/{PlatformName}/" : "";

    public static string PersistentDataURL => "file:///" + PersistentDataPath;

    public static string DataPath => StreamingAssetsFolder + "/";

    public static string ExportResBaseDir => StringTools.ChangePathFormat(Path.GetFullPath("ProtoConfig/Product/AssetBundles/"));

    /// <summary>Whether the resources are loaded from a server, as in a build for mini-games.</summary>
    public static bool IsDYResMode_Web
    {
        get
        {
            if (EPlatformType != EReleasePlatform.RPWebGL_DY || Webgl_dy_RemoteURL.Length == 0)
                return false;
            LogOnce(ref isWebModeLogged, "抖音Native模式，资源选择放在云存储");
            return true;
        }
    }

    /// <summary>Whether the game runs as a mini-game inside another app, which is then the platform that the game calls.</summary>
    public static bool IsXYXNativeMode
    {
        get
        {
            if (EPlatformType != EReleasePlatform.RPWebGL_DY)
                return false;
            LogOnce(ref isNativeModeLogged, "启动抖音Native模式,SDK接口将转入小游戏DYISDK");
            return true;
        }
    }

    public static bool IsXYXEnvironment
    {
        get
        {
            Log.Info("当前环境：" + EPlatformType);
            return EPlatformType == EReleasePlatform.RPWebGL_DY;
        }
    }

    /// <summary>The folder with the content that ships with the game, without a slash at its end.</summary>
    internal static string StreamingAssetsFolder => NormalisePath(Runtime.Current.Options.ContentFolder);

    /// <summary>The engine's folder for saved data, without a slash at its end; empty if the program runs without saving.</summary>
    internal static string SavedDataFolder => NormalisePath(Runtime.Current.Options.DataFolder);

    internal static string GameFolder => $"{PlatformName}/{KeywordEncryption.GetValue(MineGameName)}/";

    /// <summary>A routine that reads the project's settings into <see cref="PSetting"/>. It only does this once, even if it fails.</summary>
    public static IEnumerator LoadProjectSetting()
    {
        if (isProjectSettingLoaded)
            yield break;
        var request = new Pavik.Engine.WebRequest(StreamingAssetsFolder + "/ProjectSetting.json").Start();
        yield return request;
        isProjectSettingLoaded = true;
        if (request.Error.Length > 0)
            CLog.Warning("工程设置：" + request.Error);
        else
            PSetting = ParseProjectSetting(request.ResponseBytes);
    }

    private static ProjectSetting? ParseProjectSetting(byte[] json)
    {
        try
        {
            return JsonFieldSerializer.Read<ProjectSetting>(json);
        }
        catch (JsonException failure)
        {
            CLog.Warning("工程设置：" + failure.Message);
            return null;
        }
    }

    private static string NormalisePath(string folder) => StringTools.ChangePathFormat(Path.TrimEndingDirectorySeparator(folder));

    private static void LogOnce(ref bool isLogged, string text)
    {
        if (!isLogged)
            CLog.Log(text);
        isLogged = true;
    }

    private sealed class Mode
    {
        public MineGameModel Model;
        public string Name = nameof(MineGameModel.None);
    }
}
