/*
 * Builds one page of kit samples as nested layout groups: a list of sections, in each a heading
 * and rows, in each row a column per sample with its name and detail below. The constructor does
 * all of this at once, but Height depends on the layout, so KitExhibit runs frames before reading
 * it. The caller has to close the page before it shows the next one.
 */
namespace Pavik.Gallery;

/// <summary>Shows sections of the kit below each other on the screen, at half their size and with the names of the parts.</summary>
internal sealed class KitPage
{
    private const float Scale = 0.5f;
    private const float Margin = 70;
    private const float SpaceBetweenSections = 74;
    private const float SpaceBetweenRows = 44;
    private const float SpaceAboveNames = 26;
    private const float HeadingHeight = 52;

    /// <summary>
    /// Divided by Scale because the page is shrunk afterwards: a screen of 1080 x 1920 gives 2160 x
    /// 3840 units, which cover it again at half size.
    /// </summary>
    private static readonly Vector2 Size = new Vector2(FrameData.Width, FrameData.Height) / Scale;
    private static readonly Color BackgroundColor = Color.FromBytes(21, 32, 92);

    private readonly RectTransform page;
    private readonly VerticalLayoutGroup sectionList;

    public KitPage(IEnumerable<KitSection> shelves)
    {
        page = KitSample.AddObject((RectTransform)FerroxEntry.GetModule<UIModule>()._GetUINode(nameof(EUINode.UIMessage))!, "Kit", Size);
        page.LocalScale = new Vector3(Scale);
        page.AddComponent<Image>().Color = BackgroundColor;
        sectionList = AddGroup<VerticalLayoutGroup>(page, "Shelves", SpaceBetweenSections);
        ((RectTransform)sectionList.Transform).SizeDelta = Size - new Vector2(2 * Margin);
        sectionList.ExpandsWidth = true;
        foreach (var shelf in shelves)
            AddSection(shelf);
    }

    /// <summary>The height of the screen's upper part that the sections cover.</summary>
    public float Height => (sectionList.PreferredHeight + 2 * Margin) * Scale;

    public void Close() => page.SceneObject.DestroyNow();

    /// <summary>
    /// The object starts without a size, because the group above it sets one. Only the section list
    /// has no such group, so the constructor sizes it.
    /// </summary>
    private static T AddGroup<T>(Transform parent, string name, float spacing) where T : LinearLayoutGroup, new()
    {
        var group = KitSample.AddObject((RectTransform)parent, name, Vector2.Zero).AddComponent<T>();
        group.Spacing = spacing;
        group.ControlsWidth = true;
        group.ControlsHeight = true;
        return group;
    }

    private static void AddText(string template, string words, Transform parent)
    {
        var text = KitSample.AddTemplateCopy(template, (RectTransform)parent).GetComponent<Text>()!;
        text.Content = words;
        // Captions keep the text size of their template and stay on one line, even if they are
        // wider than the sample.
        text.BestFit = false;
        text.Wraps = false;
    }

    private void AddSection(KitSection shelf)
    {
        var place = AddGroup<VerticalLayoutGroup>(sectionList.Transform, shelf.Title, SpaceBetweenRows);
        place.ExpandsWidth = true;
        var heading = KitSample.AddTemplateCopy("UI/Kit/Section", (RectTransform)place.Transform);
        heading.GetComponentInChildren<Text>()!.Content = shelf.Title;
        // The group controls heights, so the heading has to ask for its own through a layout
        // element.
        heading.AddComponent<LayoutElement>().PreferredHeight = HeadingHeight;
        foreach (var figures in shelf.Rows)
        {
            var row = AddGroup<HorizontalLayoutGroup>(place.Transform, "Row", 0);
            // Samples of different heights stand on a common lower line, which keeps their
            // captions level.
            row.ChildAlignment = Alignment.LowerCenter;
            row.ExpandsWidth = true;
            foreach (var figure in figures)
                AddSample(figure, row.Transform);
        }
    }

    private static void AddSample(KitSample figure, Transform row)
    {
        var column = AddGroup<VerticalLayoutGroup>(row, figure.Name, 0);
        column.ChildAlignment = Alignment.UpperCenter;
        var slot = KitSample.AddObject((RectTransform)column.Transform, "Slot", Vector2.Zero);
        var room = slot.AddComponent<LayoutElement>();
        (room.PreferredWidth, room.PreferredHeight) = (figure.Size.X, figure.Size.Y + SpaceAboveNames);
        // Moved up by half the extra space, so that all of it lies below the sample: one 110 high
        // gets a slot of 136 and fills it from 26 to 136.
        var place = KitSample.AddObject(slot, "Place", figure.Size, new Vector2(0, SpaceAboveNames / 2));
        // The place needs its final size by now, because fills read SizeDelta to fit their parts.
        figure.Fill(place);
        AddText("UI/Kit/Sentence", figure.Name, column.Transform);
        AddText("UI/Kit/Label", figure.Detail, column.Transform);
    }
}
