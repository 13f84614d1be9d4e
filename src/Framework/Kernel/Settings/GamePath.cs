namespace Ferrox;

/// <summary>The folders of the game's files. Each path ends with a slash, and is empty as long as there is no such folder.</summary>
public sealed class GamePath
{
    private static GamePath? instance;

    private GamePath()
    {
        if (AppSetting.SavedDataFolder.Length == 0)
            return;
        RootPath = $"{AppSetting.SavedDataFolder}/{SavedFiles.GameFolderName}/";
        LogPath = RootPath + "Log/";
        AssetsDataPath = RootPath + "AssetsData/";
        UserDataPath = RootPath + "UserData/";
        foreach (var folder in (ReadOnlySpan<string>)[RootPath, LogPath, UserDataPath, AssetsDataPath])
            TryCreateFolder(folder);
    }

    public static GamePath Instance => instance ??= new GamePath();

    public string RootPath { get; } = "";

    public string LogPath { get; } = "";

    public string UserDataPath { get; } = "";

    /// <summary>The address of the files that ship with the game, without a slash at its end.</summary>
    public string StreamingAssetsPath { get; } = (OperatingSystem.IsWindows() ? "file://" : "") + AppSetting.StreamingAssetsFolder;

    /// <summary>The folder of the player who is logged in. If nobody is logged in, this is <see cref="MineGameDataBasePath"/>.</summary>
    public string MineGameDataPath { get; private set; } = "";

    public string MineGameDataBasePath { get; private set; } = "";

    public string PatchMainfestPath { get; private set; } = "";

    public string PatchAseetsPath { get; private set; } = "";

    public string PlatformFolder => AppSetting.PlatformName;

    private string AssetsDataPath { get; } = "";

    /// <summary>Updates the paths after a change of the game or the player, without creating folders.</summary>
    public void ReshMineGameDataPath()
    {
        MineGameDataBasePath = GetSafePath(RootPath, AppSetting.MineGameName, "/");
        MineGameDataPath = GlobalData.LoginUserID is { Length: > 0 } user ? GetSafePath(MineGameDataBasePath, user, "/") : MineGameDataBasePath;
    }

    /// <summary>As <see cref="ReshMineGameDataPath"/>, but also creates the folders.</summary>
    public void FindMineGamePath()
    {
        ReshMineGameDataPath();
        PatchMainfestPath = GetSafePath(AssetsDataPath, AppSetting.MineGameName, "/");
        PatchAseetsPath = GetSafePath(AssetsDataPath, AppSetting.MineGameName, "/Data/");
        foreach (var folder in (ReadOnlySpan<string>)[MineGameDataPath, MineGameDataBasePath, PatchMainfestPath, PatchAseetsPath])
            TryCreateFolder(folder);
    }

    public void CreateUserFolder(string? userId)
    {
        if (string.IsNullOrEmpty(userId))
            CLog.FrameworkLog("创建用户文件夹失败，用户ID为空");
        else
            TryCreateFolder(GetSafePath(GetSafePath(RootPath, AppSetting.MineGameName, "/"), userId, "/"));
    }

    public static string? GetXcodeIosPath()
    {
        CLog.Warning("当前平台不是IOS，此方法返回null");
        return null;
    }

    /// <summary>Returns a path inside the folder; empty for a name that might lead out of it, because some names come from servers or platforms.</summary>
    internal static string GetSafePath(string folder, string name, string ending)
        => folder.Length > 0 && name.Length > 0 && IsSafeName(name) ? folder + name + ending : "";

    /// <summary>Whether the name is safe as a part of a path, and cannot lead to another folder.</summary>
    internal static bool IsSafeName(string name) => name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '-');

    // If the folder cannot be created, for example on a full disk, the game still starts. Each save tries again and tells the player.
    private static void TryCreateFolder(string folder)
    {
        try
        {
            if (folder.Length > 0)
                Directory.CreateDirectory(folder);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            CLog.Error($"The game could not create the folder '{folder}' and tries again at each save: {failure.Message}");
        }
    }
}
