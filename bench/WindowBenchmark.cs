/*
 * Measures opening a window, filling its list and changing one of its texts. Each Prepare method
 * starts a runtime and clones windows from the template that CreateWindowTemplate builds. The
 * opening and filling actions destroy their clone at the end, so each call starts from the same
 * state, while the text change keeps one window for all calls.
 */
namespace Pavik.Bench;

/// <summary>Measures a window of 300 objects: rows of pictures and texts in nested groups, in a list that scrolls and is as high as its rows.</summary>
internal static class WindowBenchmark
{
    private const int RowCount = 37;
    private const int CellsPerRow = 3;

    public static Action PrepareOpening()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        var canvas = CreateCanvas();
        var template = CreateWindowTemplate();
        return () =>
        {
            var window = template.Clone(canvas);
            // The value isn't needed; reading the height before the frame is part of the measured
            // work.
            _ = window.GetComponentInChildren<ScrollView>()!.Content!.Height;
            runtime.RunFrame([]);
            window.Destroy();
        };
    }

    /// <summary>Fills the list row by row, and reads its height after each row.</summary>
    public static Action PrepareListFilling()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        var canvas = CreateCanvas();
        var template = CreateWindowTemplate();
        return () =>
        {
            var window = template.Clone(canvas);
            var list = window.GetComponentInChildren<ScrollView>()!.Content!;
            // The first row of the fresh clone serves as the pattern for the new rows. The clone
            // already has 37 rows, so the list grows to 74.
            var row = list.FirstChild!.SceneObject;
            for (var i = 0; i < RowCount; i++)
            {
                var copy = row.Clone(list);
                copy.GetComponentInChildren<Text>()!.Content = "new";
                // Read inside the loop on purpose: the height is asked for 37 times, each time
                // with one more row.
                _ = list.Height;
            }

            runtime.RunFrame([]);
            window.Destroy();
        };
    }

    public static Action PrepareTextChange()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        var text = CreateWindowTemplate().Clone(CreateCanvas()).GetComponentInChildren<Text>()!;
        return () =>
        {
            // Alternates so that each call sets a different text. The first call finds "Cell 0, 0"
            // and sets "one".
            text.Content = text.Content == "one" ? "two" : "one";
            runtime.RunFrame([]);
        };
    }

    private static Transform CreateCanvas() => new SceneObject("canvas", hasRect: true).AddComponent<Canvas>().Transform;

    /// <summary>
    /// Builds the window once, as a template to clone. A row is 7 objects: itself, three cells and
    /// a text in each.
    /// </summary>
    private static SceneObject CreateWindowTemplate()
    {
        var window = SceneObject.CreateTemplate("window", hasRect: true);
        window.RectTransform.SizeDelta = new Vector2(1000, 1600);
        var list = new SceneObject("list", window.Transform, hasRect: true);
        // Both anchors lie on the top edge, from the left corner to the right one, so the list is
        // as wide as the window and its height comes from the fitter below.
        list.RectTransform.AnchorMin = new Vector2(0, 1);
        list.RectTransform.AnchorMax = Vector2.One;
        var column = list.AddComponent<VerticalLayoutGroup>();
        column.ControlsWidth = column.ControlsHeight = column.ExpandsWidth = true;
        list.AddComponent<ContentSizeFitter>().HeightMode = FitMode.Preferred;
        // The actions find the list through this reference, so it must be set before the template
        // is cloned.
        window.AddComponent<ScrollView>().Content = list.RectTransform;
        for (var i = 0; i < RowCount; i++)
        {
            var row = new SceneObject("row", list.Transform, hasRect: true);
            row.AddComponent<Image>();
            var cells = row.AddComponent<HorizontalLayoutGroup>();
            cells.ControlsWidth = cells.ControlsHeight = cells.ExpandsWidth = true;
            for (var j = 0; j < CellsPerRow; j++)
            {
                var cell = new SceneObject("cell", row.Transform, hasRect: true);
                cell.AddComponent<VerticalLayoutGroup>().ControlsHeight = true;
                new SceneObject("text", cell.Transform, hasRect: true).AddComponent<Text>().Content = $"Cell {i}, {j}";
            }
        }

        return window;
    }
}
