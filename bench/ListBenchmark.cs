/*
 * Moves a list of 500 texts by one row per frame, down to its last row and back up. Prepare builds
 * the view and the list, binds the provider and runs one frame before it counts the cells. The
 * action that it returns centres the next row, runs a frame and throws if that count has changed,
 * so the figures hold only for a list that reuses its cells. CellWithCount shows the provider's
 * text for whatever index its cell is given.
 */
using Proj_pavik;
using UIComponent;

namespace Pavik.Bench;

/// <summary>Measures a long list of things, five side by side, each with a picture and a count, that is scrolled through its window.</summary>
internal static class ListBenchmark
{
    private const int EntryCount = 500;
    private const int CellsPerRow = 5;
    private const float CellSize = 180;

    private static readonly string[] EntryTexts = [.. Enumerable.Range(0, EntryCount).Select(static i => $"x{i}")];

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        DynamicItemPool.I.OnInit();
        var list = CreateList();
        var provider = new DynamicListProvider<string> { datas = [.. EntryTexts] };
        list.InitRendererList<CellWithCount, string>(provider);
        provider.UpdateList();
        runtime.RunFrame([]);
        // Counted after the first frame, and compared after each later one.
        var cells = list.Transform.ChildCount;
        var row = 0;
        var step = 1;
        return () =>
        {
            // Turns at both ends: rows run 1, 2 and so on to 99, then 98 down to 0, so the index
            // passed on stays between 0 and 495.
            step = row switch { 0 => 1, EntryCount / CellsPerRow - 1 => -1, _ => step };
            row += step;
            provider.CenteredWithIndex(row * CellsPerRow, 0);
            runtime.RunFrame([]);
            if (list.Transform.ChildCount != cells)
                throw new InvalidOperationException("The list made another cell while it scrolled.");
        };
    }

    private static DynamicList CreateList()
    {
        var view = new SceneObject("view", new SceneObject("canvas", hasRect: true).AddComponent<Canvas>().Transform, hasRect: true);
        view.RectTransform.SizeDelta = new Vector2(1000, 1400);
        var content = new SceneObject("content", view.Transform, hasRect: true);
        // Stays inactive until the list has its template, spacing and scroll view, so that nothing
        // started by activation finds them unset.
        content.SetActive(false);
        // Anchors and pivot stretch the content over the view's width and hang it from the top
        // edge.
        content.RectTransform.AnchorMin = Vector2.UnitY;
        content.RectTransform.AnchorMax = Vector2.One;
        content.RectTransform.Pivot = new Vector2(0.5f, 1);
        var list = content.AddComponent<DynamicList>();
        list.prefabItem = CreateCellTemplate();
        list.SpacingSize = new Vector2(20);
        list.mScrollRect = view.AddComponent<ScrollView>();
        list.mScrollRect.Content = content.RectTransform;
        content.SetActive(true);
        return list;
    }

    private static SceneObject CreateCellTemplate()
    {
        var cell = SceneObject.CreateTemplate("cell", hasRect: true);
        cell.RectTransform.SizeDelta = new Vector2(CellSize);
        cell.AddComponent<UIOutlet>();
        cell.AddComponent<Image>();
        new SceneObject("icon", cell.Transform, hasRect: true).AddComponent<Image>();
        // CellWithCount finds this child by its name, so both must change together.
        new SceneObject("count", cell.Transform, hasRect: true).AddComponent<Text>();
        return cell;
    }

    private sealed class CellWithCount : DynamicBaseItem
    {
        private DynamicListProvider<string> provider = null!;
        private Text countText = null!;

        /// <summary>
        /// The cast fails for any provider but one of strings, which is what Prepare binds.
        /// </summary>
        public override void OnCreate(IDynamicListProvider provider) => this.provider = (DynamicListProvider<string>)provider;

        public override void OnRenderer(int index) => countText.Content = provider.GetData(index);

        protected override void InitializeComponent() => countText = transform.Find("count")!.GetComponent<Text>()!;
    }
}
