namespace Ferrox;

/// <summary>The folders in which the game keeps its files; all end with a slash, and are empty while there is none.</summary>
public sealed class GamePath
{
    private static GamePath? instance;

    private GamePath()
    {
        if (AppSetting.SavedDataFolder.Length == 0)
            return;
        RootPath = $"{AppSetting.SavedDataFolder}/{SavedFiles.OwnFolder}/";
        LogPath = RootPath + "Log/";
        AssetsDataPath = RootPath + "AssetsData/";
        UserDataPath = RootPath + "UserData/";
        foreach (var folder in (ReadOnlySpan<string>)[RootPath, LogPath, UserDataPath, AssetsDataPath])
            Make(folder);
    }

    public static GamePath Instance => instance ??= new GamePath();

    public string RootPath { get; } = "";

    public string LogPath { get; } = "";

    public string UserDataPath { get; } = "";

    /// <summary>The address of what ships with the game.</summary>
    public string StreamingAssetsPath { get; } = (OperatingSystem.IsWindows() ? "file://" : "") + AppSetting.StreamingAssetsFolder;

    /// <summary>The folder of the player who is logged in, or <see cref="MineGameDataBasePath"/> while nobody is.</summary>
    public string MineGameDataPath { get; private set; } = "";

    public string MineGameDataBasePath { get; private set; } = "";

    public string PatchMainfestPath { get; private set; } = "";

    public string PatchAseetsPath { get; private set; } = "";

    public string PlatformFolder => AppSetting.PlatformName;

    private string AssetsDataPath { get; } = "";

    /// <summary>Follows a change of the game or the player; makes no folders.</summary>
    public void ReshMineGameDataPath()
    {
        MineGameDataBasePath = Below(RootPath, AppSetting.MineGameName, "/");
        MineGameDataPath = GlobalData.LoginUserID is { Length: > 0 } user ? Below(MineGameDataBasePath, user, "/") : MineGameDataBasePath;
    }

    /// <summary>As <see cref="ReshMineGameDataPath"/>, and makes the folders.</summary>
    public void FindMineGamePath()
    {
        ReshMineGameDataPath();
        PatchMainfestPath = Below(AssetsDataPath, AppSetting.MineGameName, "/");
        PatchAseetsPath = Below(AssetsDataPath, AppSetting.MineGameName, "/Data/");
        foreach (var folder in (ReadOnlySpan<string>)[MineGameDataPath, MineGameDataBasePath, PatchMainfestPath, PatchAseetsPath])
            Make(folder);
    }

    public void CreateUserFolder(string? userId)
    {
        if (string.IsNullOrEmpty(userId))
            CLog.FrameworkLog("创建用户文件夹失败，用户ID为空");
        else
            Make(Below(Below(RootPath, AppSetting.MineGameName, "/"), userId, "/"));
    }

    public static string? GetXcodeIosPath()
    {
        CLog.Warning("当前平台不是IOS，此方法返回null");
        return null;
    }

    /// <summary>Names come from servers and platforms too: one that might lead out of the folder gives an empty path.</summary>
    internal static string Below(string folder, string name, string ending)
        => folder.Length > 0 && name.Length > 0 && IsPlainName(name) ? folder + name + ending : "";

    /// <summary>Whether it leads nowhere else as a part of a path.</summary>
    internal static bool IsPlainName(string name) => name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');

    // A full disk must not keep anybody from playing; each save tries again and tells the player.
    private static void Make(string folder)
    {
        try
        {
            if (folder.Length > 0)
                Directory.CreateDirectory(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            CLog.Error($"'{folder}' could not be made: {failure.Message} Nothing is saved there.");
        }
    }
}
