/*
 * Photographs the debugger's icon first and then each window that can be reached from its root
 * group. HideConsole finds the console's object and keeps it in a static field, and TakePictures
 * switches that same object on, so HideConsole must have found it before the first picture is
 * taken.
 */
using CommonGameModule.Debugger;

namespace Pavik.Gallery;

/// <summary>The developers' console: its icon, and each of its windows.</summary>
internal sealed class ConsoleExhibit() : Exhibit(Title, Title)
{
    public const string Title = "console";

    private const int FramesUntilFilled = 90;

    private static SceneObject? console;

    public override bool FillsWholeSheets => true;

    /// <summary>Hides the console, which would lie over all other exhibits.</summary>
    public static void HideConsole()
    {
        console ??= DebuggerSystem.I?.SceneObject;
        console?.SetActive(false);
    }

    public override IEnumerable<Picture> TakePictures(Studio studio)
    {
        console!.SetActive(true);
        var system = DebuggerSystem.I!;
        studio.RunFrames(FramesUntilFilled);
        yield return new Picture(Name, "", studio.TakePicture());
        system.ShowFullWindow = true;
        foreach (var path in GetWindowPaths(system.DebuggerWindowRoot))
        {
            system.SelectDebuggerWindow(path);
            studio.RunFrames(FramesUntilFilled);
            yield return new Picture(path, "", studio.TakePicture());
        }

        system.ShowFullWindow = false;
        HideConsole();
    }

    /// <summary>
    /// Walks the tree of windows depth first. A group gives no path of its own, only those of its
    /// inner windows with its name in front: window "B" in group "A" becomes "A/B".
    /// </summary>
    private static IEnumerable<string> GetWindowPaths(IDebuggerWindowGroup group)
        => group.GetDebuggerWindowNames().SelectMany(name => group.GetDebuggerWindow(name) is IDebuggerWindowGroup inner
            ? GetWindowPaths(inner).Select(path => $"{name}/{path}")
            : [name]);
}
