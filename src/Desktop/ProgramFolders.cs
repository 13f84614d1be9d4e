namespace Pavik.Desktop;

/// <summary>Where the program finds what the game shows and keeps what it saves.</summary>
internal static class ProgramFolders
{
    /// <summary>The user's own place for the data of programs.</summary>
    public static string DefaultData => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Pavik");

    public static string FindContent()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "content");
        return Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any()
            ? folder
            : throw new StartFailure($"The game's content is missing from '{folder}'. Build it with './play', or with 'dotnet run --project src/Desktop'.");
    }

    /// <summary>Falls back to a folder for this run alone, so that a full or locked disk does not keep anybody from playing.</summary>
    public static string MakeData(string folder)
    {
        try
        {
            return Directory.CreateDirectory(folder).FullName;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            var other = Directory.CreateTempSubdirectory("pavik").FullName;
            Log.Error($"The data folder cannot be used, this run saves to '{other}': {failure.Message}");
            return other;
        }
    }
}
