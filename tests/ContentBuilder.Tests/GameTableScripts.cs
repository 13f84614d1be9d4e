namespace Pavik.ContentBuilder.Tests;

/// <summary>The scripts of the game's own tables, by their paths in its folder of data.</summary>
internal static class GameTableScripts
{
    public static IEnumerable<string> ScriptPaths => typeof(GameTableScripts).Assembly.GetManifestResourceNames().Where(static name => name.EndsWith(".js"));

    public static string Read(string path) => new StreamReader(typeof(GameTableScripts).Assembly.GetManifestResourceStream(path)!).ReadToEnd();
}
