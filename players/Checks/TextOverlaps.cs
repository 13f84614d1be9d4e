namespace Pavik.Players;

/// <summary>Finds texts of a window that lie over other texts. Something solid between two texts, such as a button, hides the lower one.</summary>
public static class TextOverlaps
{
    // How far letters reach above and below their baseline, as shares of the font size.
    private const float Ascent = 0.74f;
    private const float Descent = 0.1f;

    // Letters seem to touch if they overlap by more than MinOverlap. Texts paler than MinReadableAlpha can't be read,
    // and graphics from MinCoveringAlpha on hide what is below.
    private const float MinOverlap = 2;
    private const float MinReadableAlpha = 0.2f;
    private const float MinCoveringAlpha = 0.7f;

    // The name of a picture that only darkens what is below it, but doesn't hide it.
    private const string ShadeSpriteName = "HudShade";

    public static IEnumerable<(Text Upper, Text Lower)> Find(SceneObject shown)
    {
        var texts = new List<(Text Text, Rect Line, int CoversBelow)>();
        var covers = new List<Rect>();
        // The graphics come in the order in which they are drawn.
        foreach (var graphic in shown.GetComponentsInChildren<Graphic>().Where(static graphic => graphic.IsRunning))
        {
            if (graphic is not Text text)
            {
                if (HidesGraphicsBelow(graphic))
                    covers.Add(GetVisibleArea(graphic, graphic.RectTransform.Rect));
                continue;
            }

            if (GetEffectiveAlpha(text) < MinReadableAlpha)
                continue;
            var lines = GetLineAreas(text);
            var below = texts.Where(lower => lines.Exists(line => OverlapVisibly(line, lower.Line, covers[lower.CoversBelow..])));
            foreach (var lower in below.Select(static lower => lower.Text).Distinct())
                yield return (text, lower);
            texts.AddRange(lines.Select(line => (text, line, covers.Count)));
        }
    }

    private static bool OverlapVisibly(Rect upper, Rect lower, List<Rect> between)
        => upper.Intersect(lower) is { Width: > MinOverlap, Height: > MinOverlap } shared
            && !between.Exists(cover => cover.Contains(shared.Min) && cover.Contains(shared.Max));

    private static List<Rect> GetLineAreas(Text text)
    {
        var layout = text.Layout;
        var lines = new List<Rect>();
        var height = (Ascent + Descent) * layout.FontSize;
        foreach (var line in layout.Lines)
        {
            if (line.Width <= 0)
                continue;
            var left = layout.CharacterPlacements[line.FirstIndex].CursorPosition.X;
            var bottom = line.Baseline - (Descent * layout.FontSize);
            lines.Add(GetVisibleArea(text, new Rect(left, bottom, line.Width, height)));
        }

        return lines;
    }

    private static bool HidesGraphicsBelow(Graphic graphic)
        => graphic.Material is null && GetEffectiveAlpha(graphic) >= MinCoveringAlpha
            && graphic is Image { Sprite: null } or Image { Kind: ImageKind.Sliced, Sprite.Name: not ShadeSpriteName }
            && graphic.GetComponent<Mask>() is not { ShowsGraphic: false };

    private static float GetEffectiveAlpha(Graphic graphic)
    {
        var alpha = graphic.Color.A * graphic.Tint.A;
        for (var at = graphic.Transform; at is not null; at = at.Parent)
            if (at.GetComponent<CanvasGroup>() is { } group)
                alpha *= group.Alpha;
        return alpha;
    }

    // The rectangle that the part covers on the interface, without what the masks around it cut off.
    private static Rect GetVisibleArea(Graphic graphic, Rect part)
    {
        var area = GetWorldArea(graphic.Transform, part);
        for (var at = graphic.Transform.Parent; at is not null; at = at.Parent)
            if (at.GetComponent<Mask>() is { IsRunning: true } && at is RectTransform mask)
                area = area.Intersect(GetWorldArea(mask, mask.Rect));
        return area;
    }

    private static Rect GetWorldArea(Transform place, Rect part)
    {
        var (one, other) = (Vector3.Transform(new Vector3(part.Min, 0), place.WorldMatrix), Vector3.Transform(new Vector3(part.Max, 0), place.WorldMatrix));
        var (low, high) = (Vector3.Min(one, other), Vector3.Max(one, other));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }
}
