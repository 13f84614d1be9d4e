/*
 * Measures the children into a list, then places them from it, centred on the shared anchor. A
 * changed text repeats both steps through its callback. A changed interval repeats only the
 * placement, with the stored widths.
 */
namespace Proj_pavik;

/// <summary>Centres a row of texts and pictures, whatever the length of the texts.</summary>
public sealed class PhotoText : Component
{
    /// <summary>The distance between two neighbours.</summary>
    public float interval;

    /// <summary>Whether all parts are placed at the same height.</summary>
    public bool AlignVertical;

    public Vector2 anchor = new(0.5f);

    private readonly List<(RectTransform Part, float Width)> measuredParts = [];
    private float lastInterval;

    /// <summary>
    /// Must be called again after a child is added, removed or resized, as only texts and the
    /// interval are watched.
    /// </summary>
    public void StartCenter()
    {
        measuredParts.Clear();
        for (var child = Transform.FirstChild; child is not null; child = child.NextSibling)
            measuredParts.Add(((RectTransform)child, PrepareAndMeasurePart((RectTransform)child)));
        LayoutRow();
    }

    protected override void OnCreated() => StartCenter();

    protected override void OnFrame()
    {
        if (interval != lastInterval)
            LayoutRow();
    }

    private float PrepareAndMeasurePart(RectTransform part)
    {
        // A part with neither text nor picture has width 0, but still takes up an interval.
        if (part.GetComponent<Text>() is not { } text)
            return part.GetComponent<Image>() is null ? 0 : part.Rect.Width * part.LocalScale.X;
        const int Columns = 3;
        // Integer division keeps the group of three and + 1 picks its middle value, so 8 becomes
        // 7.
        text.Alignment = (Alignment)((int)text.Alignment / Columns * Columns + 1);
        (part.GetComponent<OnTextValueChanged>() ?? part.AddComponent<OnTextValueChanged>()).SetValueChanged(StartCenter);
        return text.PreferredWidth;
    }

    private void LayoutRow()
    {
        lastInterval = interval;
        // Widths 100 and 50 with interval 10 start at -80, which puts the centres at -30 and 55.
        var x = -(measuredParts.Sum(static one => one.Width) + (measuredParts.Count - 1) * interval) / 2;
        foreach (var (part, width) in measuredParts)
        {
            part.AnchorMin = part.AnchorMax = part.Pivot = anchor;
            part.AnchoredPosition = new Vector2(x + width / 2, AlignVertical ? 0 : part.AnchoredPosition.Y);
            x += width + interval;
        }
    }
}
