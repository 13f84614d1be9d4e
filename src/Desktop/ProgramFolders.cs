namespace Pavik.Desktop;

/// <summary>The folders of the game's content and, unless the command line names another one, of its saved data.</summary>
internal static class ProgramFolders
{
    /// <summary>The usual folder for saved data, in the user's own place for the data of programs.</summary>
    public static string DefaultDataFolder => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Pavik");

    public static string FindContentFolder()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder).Any())
            return folder;
        throw new StartupException($"The game's content is missing from '{folder}'. "
            + "Build it with './play', or with 'dotnet run -c Release --project src/Desktop'.");
    }
}
