/*
 * Measures frames during which a window is read from bundles and opened. BuildContent writes the
 * sources and builds the bundles, and has to run before Prepare, whose runtime reads the same
 * folder. Prepare shows a small first screen and starts the OpenWindow routine, which goes on
 * while the returned action runs frame after frame. The action fails if the window isn't there by
 * the last measured frame.
 */
using System.Collections;
using System.Text;
using Pavik.ContentBuilder;

namespace Pavik.Bench;

/// <summary>Measures the first window that a player opens: 300 objects with pictures, texts and groups, read from bundles while frames go on.</summary>
internal static class WindowLoadingBenchmark
{
    /// <summary>The number of measured frames, within which the window must open.</summary>
    public const int FrameCount = 60;

    private const int RowCount = 37;
    private const int DrawingCount = 20;

    private static readonly string WindowContentFolder = Path.Combine(AppContext.BaseDirectory, "window");

    public static void BuildContent()
    {
        var source = Path.Combine(WindowContentFolder, "source");
        WriteFile("UIAtlas/Window/bundle.xml", "<SpriteAtlas/>");
        // The radius grows from 60 to 79, so no two drawings are the same, and each circle still
        // fits into its 200 by 200 picture.
        for (var i = 0; i < DrawingCount; i++)
            WriteFile(
                $"UIAtlas/Window/Drawing{i}.svg",
                "<svg xmlns='http://www.w3.org/2000/svg' width='200' height='200' data-border='40'>"
                    + $"<circle cx='100' cy='100' r='{60 + i}' fill='orange'/></svg>");
        WriteFile("Window.prefab.xml", CreateWindowXml());
        using var built = new BuildOutputFolder(WindowContentFolder);
        new ContentBuild(source, built, Console.Error.WriteLine).Run();

        // Takes a path relative to the bundles folder, creates the folders on the way and
        // overwrites a file from an earlier run.
        void WriteFile(string path, string text)
        {
            var file = Path.Combine(source, "bundles", path);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
    }

    public static Action Prepare()
    {
        // No frame rate is fixed here, because with fixed steps a frame would wait for the reading
        // and the loading wouldn't spread over frames.
        var runtime = new Runtime(new RuntimeOptions { Seed = 1, ContentFolder = WindowContentFolder });
        var canvas = new SceneObject("canvas", hasRect: true).AddComponent<Canvas>();
        new SceneObject("title", canvas.Transform, hasRect: true).AddComponent<Text>().Content = "Pavik";
        // Runs before the routine starts, so the first frame with a canvas and a text isn't among
        // the measured ones.
        runtime.RunFrame([]);
        canvas.StartRoutine(OpenWindow(canvas.Transform));
        var frame = 0;
        return () =>
        {
            runtime.RunFrame([]);
            // Checks once, in frame 60. The window is found by its name, so the name in the XML,
            // in OpenWindow and here must agree.
            if (++frame == FrameCount && canvas.Transform.Find("Window") is null)
                throw new InvalidOperationException("The window did not open in time.");
        };
    }

    private static IEnumerator OpenWindow(Transform canvas)
    {
        // Waits by the clock, not by frames, so how many frames pass before the opening depends on
        // their speed.
        yield return Wait.RealSeconds(0.5f);
        var opening = Bundle.OpenAsync("window.prefab.strova3d");
        // Hands control back until the bundle is open; only then may its result be read. The same
        // holds for the loading below.
        yield return opening;
        var loading = opening.Result!.LoadAsync<SceneObject>("Window");
        yield return loading;
        loading.Result!.Clone(canvas);
    }

    private static string CreateWindowXml()
    {
        var text = new StringBuilder("""
            <Object Name='Window' Rect='stretch'>
              <Image Sprite='Window/Drawing0' Kind='Sliced'/>
              <ScrollView Content='List'/>
              <Object Name='List' Rect='stretch-top'>
                <VerticalLayoutGroup ControlsWidth='true' ControlsHeight='true' ExpandsWidth='true' Spacing='8'/>
                <ContentSizeFitter HeightMode='Preferred'/>
            """);
        // The drawings wrap around after 20, with a different offset for the row, its icon and its
        // button: row 15 uses 15, 2 and 18. Neighbouring images therefore differ, and all drawings
        // are in use.
        for (var i = 0; i < RowCount; i++)
            text.Append($"""
                <Object Name='Row {i}' Outlet='Row {i}' Rect='center'>
                  <Image Sprite='Window/Drawing{i % DrawingCount}' Kind='Sliced'/>
                  <HorizontalLayoutGroup ControlsWidth='true' ControlsHeight='true' PaddingLeft='20' Spacing='12'/>
                  <Object Name='Icon' Rect='center'> <Image Sprite='Window/Drawing{(i + 7) % DrawingCount}'/> </Object>
                  <Object Name='Words' Rect='center'>
                    <VerticalLayoutGroup ControlsWidth='true' ControlsHeight='true'/>
                    <Object Name='Title' Rect='center'> <Text Content='Fighter number {i}' FontSize='36' Style='Bold'/> </Object>
                    <Object Name='Story' Rect='center'> <Text Content='It flies {i * 13} miles and comes home for tea.'/> </Object>
                  </Object>
                  <Object Name='Buy' Outlet='Buy {i}' Rect='center'>
                    <Image Sprite='Window/Drawing{(i + 3) % DrawingCount}' Kind='Sliced'/>
                    <Button/>
                    <Object Name='Price' Rect='stretch'> <Text Content='{i * 250}' Alignment='MiddleCenter'/> <Outline/> </Object>
                  </Object>
                </Object>
                """);
        // Closes the list and the window, which the opening text left open for the rows.
        return text.Append("</Object></Object>").ToString();
    }
}
