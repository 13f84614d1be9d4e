namespace Pavik.Desktop;

/// <summary>Where the upright picture lies in a window or image of any size: in the middle, as large as fits, with bars around it.</summary>
internal readonly record struct LetterboxArea(int TargetWidth, int TargetHeight)
{
    /// <summary>How many pixels of the window or image are needed for one pixel of the game's picture.</summary>
    public float Scale => Math.Min(TargetWidth / (float)FrameData.Width, TargetHeight / (float)FrameData.Height);

    private Vector2 PictureSize => new Vector2(FrameData.Width, FrameData.Height) * Scale;

    private Vector2 PictureCorner => (new Vector2(TargetWidth, TargetHeight) - PictureSize) / 2;

    /// <summary>Converts a point of the window or image, from its upper left, to units of the play field; the result can lie outside the field.</summary>
    public Vector2 ToPicturePoint(Vector2 point) => (point - PictureCorner) / Scale;

    /// <summary>Converts a part of the picture, given in shares of its size, to pixels of the window or image; both count from the lower left.</summary>
    public (int X, int Y, int Width, int Height) GetPixelRect(Rect share)
    {
        var low = PictureCorner + share.Min * PictureSize;
        var high = PictureCorner + share.Max * PictureSize;
        var (x, y) = ((int)MathF.Round(low.X), (int)MathF.Round(low.Y));
        return (x, y, (int)MathF.Round(high.X) - x, (int)MathF.Round(high.Y) - y);
    }
}
