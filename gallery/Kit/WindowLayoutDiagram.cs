/*
 * Builds a sample sized to the whole screen at three tenths scale. The callback given to the
 * sample paints the background and then adds one coloured, labelled box for each part, so callers
 * state positions in full screen units and scaling happens only here.
 */
namespace Pavik.Gallery;

/// <summary>Draws a small plan that shows where the parts of a window stand.</summary>
internal static class WindowLayoutDiagram
{
    private const float Scale = 0.3f;

    private static readonly Color BackgroundColor = Color.FromBytes(13, 20, 64);
    private static readonly Color PartColor = Color.FromBytes(38, 53, 124);
    private static readonly Color MainButtonColor = Color.FromBytes(255, 192, 68);
    private static readonly Color MainButtonTextColor = Color.FromBytes(58, 24, 0);

    /// <param name="parts">Left, top, width and height on the screen, and what stands there.</param>
    public static KitSample Create(string name, string detail, params (int Left, int Top, int Width, int Height, string Words)[] parts)
        => new(name, detail, new Vector2(FrameData.Width, FrameData.Height) * Scale, place =>
        {
            place.AddComponent<Image>().Color = BackgroundColor;
            foreach (var part in parts)
                AddPart(place, part);
        });

    private static void AddPart(RectTransform place, (int Left, int Top, int Width, int Height, string Words) part)
    {
        var isMain = part.Words is "main" or "yes";
        // Turns a left and top corner, measured from the upper left, into the offset of the part's
        // middle from the screen's middle, with y growing upwards. A part as large as the screen
        // at 0, 0 gives 0, 0; raising Top by 10 lowers the middle by 10, which is 3 after scaling.
        var middle = new Vector2(part.Left + ((part.Width - FrameData.Width) / 2f), ((FrameData.Height - part.Height) / 2f) - part.Top);
        var added = KitSample.AddObject(place, part.Words, new Vector2(part.Width, part.Height) * Scale, middle * Scale);
        added.AddComponent<Image>().Color = isMain ? MainButtonColor : PartColor;
        var words = KitSample.AddTemplateCopy("UI/Kit/Label", added).GetComponent<Text>()!;
        words.Content = part.Words;
        words.Color = isMain ? MainButtonTextColor : Color.White;
    }
}
