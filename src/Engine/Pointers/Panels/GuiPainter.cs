namespace Pavik.Engine;

/// <summary>Draws the backgrounds, icons and texts of panels, and cuts off what lies outside their visible part.</summary>
internal sealed class GuiPainter
{
    private readonly UiMesh mesh = new();

    public DrawList DrawList { get; set; } = null!;

    public void AddBackground(GuiNode node, bool isLit) => AddBox(node.Style, node.ScreenArea, node.ClipArea, node.Scale, isLit);

    /// <summary>Draws the background that a style gives an area of the screen.</summary>
    public void AddBox(GuiStyle style, Rect area, Rect clip, float scale, bool isLit)
    {
        var color = isLit && style.PressedBackgroundColor.A > 0 ? style.PressedBackgroundColor : style.BackgroundColor;
        if ((isLit ? style.PressedBackgroundSprite ?? style.BackgroundSprite : style.BackgroundSprite) is { } picture)
            AddPicture(new ImageShape(picture, area, picture.PixelsPerUnit * scale, color) { Kind = ImageKind.Sliced }, clip);
        else
            AddFilledRect(color, area, clip);
    }

    /// <summary>Draws the thumb of a slider or scroll bar, which the player drags. Its padding keeps the thumb away from the edges of its groove.</summary>
    public void AddSliderThumb(GuiStyle style, GuiNode node, Rect area, bool isLit)
    {
        var (min, max) = (area.Min + style.Padding, area.Max - style.Padding);
        AddBox(style, node.ToScreen(Rect.Between(min, Vector2.Max(min, max))), node.ClipArea, node.Scale, isLit);
    }

    public void AddFilledRect(Color color, Rect area, Rect clip)
    {
        if (color.A <= 0)
            return;
        mesh.Clear();
        mesh.AddQuad(area, Vector2.Zero, Vector2.Zero, color);
        AddVisibleQuads(mesh.Corners, Vector2.Zero, 1, clip, null);
    }

    /// <summary>Draws an icon in the middle of the area, as large as fits.</summary>
    public void AddIcon(Sprite icon, Rect area, Rect clip, Color tint)
    {
        var size = icon.Size * Math.Min(area.Width / icon.Size.X, area.Height / icon.Size.Y);
        var corner = area.Center - size / 2;
        AddPicture(new ImageShape(icon, new Rect(corner.X, corner.Y, size.X, size.Y), 1, tint), clip);
    }

    /// <param name="corner">The upper left of the text's room, from the node's upper left.</param>
    public void AddText(GuiText text, GuiNode node, Vector2 corner, Rect clip)
    {
        // Rounded to whole pixels; otherwise the letters would be blurred.
        var place = new Vector2(MathF.Round(node.ScreenArea.X + corner.X * node.Scale), MathF.Round(node.ScreenArea.MaxY - corner.Y * node.Scale));
        AddVisibleQuads(text.MeshCorners, place, node.Scale, clip, Runtime.Current.TextSystem.Atlas.Texture);
    }

    private void AddPicture(in ImageShape image, Rect clip)
    {
        mesh.Clear();
        image.BuildMesh(mesh);
        AddVisibleQuads(mesh.Corners, Vector2.Zero, 1, clip, image.Sprite!.Texture);
    }

    private void AddVisibleQuads(ReadOnlySpan<UiVertex> corners, Vector2 origin, float scale, Rect clip, Texture? texture)
    {
        // Leaves out the lines of a long text before the first visible one and after the last.
        while (corners.Length > 0 && !IsQuadVisible(corners[0], corners[2], origin, scale, clip))
            corners = corners[4..];
        while (corners.Length > 0 && !IsQuadVisible(corners[^4], corners[^2], origin, scale, clip))
            corners = corners[..^4];
        var added = DrawList.AddQuads(corners.Length / 4, texture, PackedMaterial.Plain);
        for (var i = 0; i < added.Length; i += 4)
        {
            var (lower, upper) = (corners[i], corners[i + 2]);
            var (from, to) = (MapToScreen(lower, origin, scale), MapToScreen(upper, origin, scale));
            var (min, max) = (Vector2.Clamp(from, clip.Min, clip.Max), Vector2.Clamp(to, clip.Min, clip.Max));
            var (uvMin, uvMax) = (lower.Uv, upper.Uv);
            if ((min, max) != (from, to))
            {
                var perUnit = (uvMax - uvMin) / Vector2.Max(to - from, new Vector2(1e-6f));
                (uvMin, uvMax) = (uvMin + (min - from) * perUnit, uvMax + (max - to) * perUnit);
            }

            added[i] = new Vertex { Position = new(min, 0), Uv = uvMin, Color = lower.Color };
            added[i + 1] = new Vertex { Position = new(min.X, max.Y, 0), Uv = new(uvMin.X, uvMax.Y), Color = lower.Color };
            added[i + 2] = new Vertex { Position = new(max, 0), Uv = uvMax, Color = lower.Color };
            added[i + 3] = new Vertex { Position = new(max.X, min.Y, 0), Uv = new(uvMax.X, uvMin.Y), Color = lower.Color };
        }
    }

    private static bool IsQuadVisible(in UiVertex lower, in UiVertex upper, Vector2 origin, float scale, Rect clip)
        => Rect.Between(MapToScreen(lower, origin, scale), MapToScreen(upper, origin, scale)).Overlaps(clip);

    private static Vector2 MapToScreen(in UiVertex corner, Vector2 origin, float scale) => origin + new Vector2(corner.Position.X, corner.Position.Y) * scale;
}
