/*
 * Builds a content folder with one window prefab and returns an action that opens that window from
 * its bundle. Prepare writes the XML, runs the content build and starts the runtime once. Each
 * call of the action then opens the bundle, loads and clones the window, shows it for a frame, and
 * unloads all of it, so that the next call opens it anew.
 */
using System.Text;
using Pavik.ContentBuilder;

namespace Pavik.Bench;

internal static class TemplateMeasurement
{
    private const int Objects = 300;

    public static Action Prepare()
    {
        var folder = Path.Combine(AppContext.BaseDirectory, "window");
        var source = Directory.CreateDirectory(Path.Combine(folder, "source", "bundles")).Parent!.FullName;
        File.WriteAllText(Path.Combine(source, "bundles", "Window.prefab.xml"), WriteWindow());
        new ContentBuild(source, folder, Console.Error.WriteLine).Run();

        var runtime = new Runtime(new RuntimeOptions { StepsPerSecond = 60, Seed = 1, ContentFolder = folder });
        return () =>
        {
            // With fixed steps a frame waits for the reading as well, so this is more than any frame of a real game takes.
            var opening = Bundle.OpenAsync("window.prefab.strova3d");
            runtime.RunFrame([]);
            // The result exists only once a frame has run after the request, so the order of
            // requests and frames matters.
            var loading = opening.Result!.LoadAsync<SceneObject>("Window");
            runtime.RunFrame([]);
            var window = loading.Result!.Clone();
            runtime.RunFrame([]);
            window.Destroy();
            opening.Result.Unload();
        };
    }

    private static string WriteWindow()
    {
        var text = new StringBuilder("<Object Name='Window' Rect='stretch'>");
        // Starts at 1 because the window itself counts as the first of the 300 objects.
        for (var i = 1; i < Objects; i++)
            text.Append($"<Object Name='Part {i}' Rect='top-left at={i},-{i} size=80x40' Outlet='Part {i}'><WindowPart Number='{i}' Text='part {i}' Tint='#80C0FF' Target='..'/></Object>");
        return text.Append("</Object>").ToString();
    }
}
