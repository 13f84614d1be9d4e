/*
 * Compares the text's number of laid-out characters in each frame, and when it has changed,
 * replaces the underlines with one new child image per line. The button added at the start passes
 * clicks on to ClickEvent, while the pointer handlers only dim and restore the underlines.
 */
namespace Proj_pavik;

/// <summary>Turns a text into a link: underlines each line, and reacts to clicks on any of them.</summary>
public sealed class MultipleLinkButton : Component, IPointerDownListener, IPointerUpListener
{
    private const float PressedAlpha = 0.7f;
    private const int FontSizePerThickness = 10;

    private readonly List<Image> underlines = [];
    private Text text = null!;
    /// <summary>
    /// Starts at 0, which no layout has, so even an empty text is processed in the first frame.
    /// </summary>
    private int underlinedCharacterCount;

    public Action? ClickEvent { get; set; }

    public void OnPointerDown(PointerEvent pointer) => SetUnderlineAlpha(PressedAlpha);

    public void OnPointerUp(PointerEvent pointer) => SetUnderlineAlpha(1);

    protected override void OnStarted()
    {
        text = GetComponent<Text>()!;
        // ClickEvent is read at each click, so it can be set or replaced later; while it is null,
        // clicks do nothing.
        SceneObject.AddComponent<Button>().Clicked.Add(() => ClickEvent?.Invoke());
    }

    protected override void OnFrame()
    {
        // The layout always has one more character than the text, for the cursor behind its end.
        var characters = text.Layout.CharacterPlacements.Length;
        if (characters == underlinedCharacterCount)
            return;
        underlinedCharacterCount = characters;
        RebuildUnderlines(text.Layout);
    }

    private void RebuildUnderlines(TextLayout layout)
    {
        foreach (var old in underlines)
            old.SceneObject.Destroy();
        underlines.Clear();
        foreach (var line in layout.Lines)
        {
            var left = layout.CharacterPlacements[line.FirstIndex].CursorPosition.X;
            var width = line.EndIndex > line.FirstIndex ? layout.CharacterPlacements[line.EndIndex - 1].CursorPosition.X - left : 0;
            AddUnderline(left, line.Top - line.Height, width);
        }

        SetUnderlineAlpha(1);
    }

    private void AddUnderline(float left, float bottom, float width)
    {
        // Reads the alignment as a cell of a 3×3 grid: 5 gives row 1, column 2, and so the pivot
        // (1, 0.5).
        var (row, column) = Math.DivRem((int)text.Alignment, 3);
        var underline = new SceneObject("underline" + underlines.Count, Transform, hasRect: true).AddComponent<Image>();
        var rect = underline.RectTransform;
        rect.Pivot = new Vector2(column, 2 - row) / 2;
        rect.SizeDelta = new Vector2((int)width, Math.Max(1, text.FontSize / FontSizePerThickness));
        // X has to be where the pivot is: the line's left end, 0 for centred text, or its right
        // end.
        rect.LocalPosition = new Vector3(column switch { 0 => left, 1 => 0, _ => left + width }, bottom, 0);
        underlines.Add(underline);
    }

    private void SetUnderlineAlpha(float alpha)
    {
        // Starts from the text's own alpha, so repeated presses don't add up: 0.5 becomes 0.35,
        // then 0.5 again.
        foreach (var underline in underlines)
            underline.Color = text.Color with { A = text.Color.A * alpha };
    }
}
