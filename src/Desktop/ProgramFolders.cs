namespace Pavik.Desktop;

/// <summary>Where the program finds what the game shows, and keeps what it saves unless it is told otherwise.</summary>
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
            : throw new StartFailure($"The game's content is missing from '{folder}'. Build it with './play', or with 'dotnet run -c Release --project src/Desktop'.");
    }
}
