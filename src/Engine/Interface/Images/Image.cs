namespace Pavik.Engine;

/// <summary>Shows a sprite, or plain colour without one.</summary>
public class Image : Graphic, ILayoutElement
{
    // If a sprite has this many pixels per unit, each of its pixels takes one unit of the interface.
    private const float DefaultPixelsPerUnit = 100;

    [field: TemplateField]
    public Sprite? Sprite
    {
        get;
        set
        {
            if (field == value)
                return;
            var size = NativeSize;
            field = value;
            InvalidateMesh();
            if (NativeSize != size)
                RectTransform.InvalidateLayout();
        }
    }

    /// <summary>The sprite that is shown in place of <see cref="Sprite"/>, for example while a control is pressed. Layouts ignore its size.</summary>
    public Sprite? StateSprite { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public ImageKind Kind { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>For simple and filled images: whether room is left at the sides, instead of distorting the sprite.</summary>
    [field: TemplateField]
    public bool PreservesAspect { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>Whether a sliced or tiled image shows its middle, too, and not only its border.</summary>
    [field: TemplateField]
    public bool FillsCenter { get; set => SetAndInvalidateMesh(ref field, value); } = true;

    [field: TemplateField]
    public ImageFillMethod FillMethod { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public FillOrigin FillOrigin { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public bool IsClockwise { get; set => SetAndInvalidateMesh(ref field, value); } = true;

    /// <summary>The share of a filled image that is shown, from 0 to 1. A sliced image gets shorter instead, and keeps both ends.</summary>
    [field: TemplateField]
    public float FillAmount { get; set => SetAndInvalidateMesh(ref field, Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>The least opacity of the sprite, from 0 to 1, at which pointers hit the image. If this is 0, they hit the whole rectangle.</summary>
    [field: TemplateField]
    public float AlphaHitThreshold { get; set; }

    /// <summary>The size at which the sprite is neither stretched nor shrunk.</summary>
    public Vector2 NativeSize => Sprite is null ? Vector2.Zero : Sprite.Size * GetCanvasUnitsPerPixel(Sprite);

    public override Texture? MainTexture => DisplayedSprite?.Texture;

    public float PreferredWidth => PreferredSize.X;

    public float PreferredHeight => PreferredSize.Y;

    // A sliced or tiled sprite can be drawn at any size, so it asks only for the room that its borders need.
    private Vector2 PreferredSize => Sprite is not null && Kind is ImageKind.Sliced or ImageKind.Tiled
        ? new Vector2(Sprite!.Border.X + Sprite.Border.Z, Sprite.Border.Y + Sprite.Border.W) * GetCanvasUnitsPerPixel(Sprite)
        : NativeSize;

    // The part of the object's rectangle that the sprite covers.
    private Rect DrawnArea
    {
        get
        {
            var rect = RectTransform.Rect;
            if (Kind == ImageKind.Sliced && FillAmount < 1)
                return rect with { Width = Math.Max(rect.Width * FillAmount, Math.Min(rect.Width, rect.Height)) };
            var native = NativeSize;
            if (!PreservesAspect || Kind is ImageKind.Sliced or ImageKind.Tiled || native.X <= 0 || native.Y <= 0)
                return rect;
            var size = native * Math.Min(rect.Width / native.X, rect.Height / native.Y);
            var corner = rect.Min + (rect.Size - size) * RectTransform.Pivot;
            return new Rect(corner.X, corner.Y, size.X, size.Y);
        }
    }

    private Sprite? DisplayedSprite => StateSprite ?? Sprite;

    private ImageShape Shape => new(DisplayedSprite, DrawnArea, DefaultPixelsPerUnit, Color)
    {
        Kind = Kind,
        FillsCenter = FillsCenter,
        FillMethod = FillMethod,
        FillOrigin = FillOrigin,
        IsClockwise = IsClockwise,
        FillAmount = FillAmount,
    };

    public void SetNativeSize()
    {
        if (Sprite is null)
            return;
        RectTransform.Width = NativeSize.X;
        RectTransform.Height = NativeSize.Y;
    }

    public override bool IsHit(Vector2 localPoint)
    {
        if (AlphaHitThreshold <= 0 || DisplayedSprite is not { } sprite)
            return true;
        return FindTextureCoordinate(localPoint, 0) is { } u
            && FindTextureCoordinate(localPoint, 1) is { } v
            && GetAlpha(sprite.Texture, u, v) >= AlphaHitThreshold;
    }

    protected override void BuildMesh(UiMesh mesh) => Shape.BuildMesh(mesh);

    private static float GetCanvasUnitsPerPixel(Sprite sprite) => DefaultPixelsPerUnit / sprite.PixelsPerUnit;

    private static float GetAlpha(Texture texture, float u, float v)
    {
        var x = Math.Clamp((int)(u * texture.Width), 0, texture.Width - 1);
        var y = Math.Clamp((int)(v * texture.Height), 0, texture.Height - 1);
        return texture.Pixels[(y * texture.Width + x) * 4 + 3] / 255f;
    }

    private float? FindTextureCoordinate(Vector2 point, int axis)
    {
        Span<ImageBand> bands = stackalloc ImageBand[ImageBand.MaxCount];
        foreach (var band in bands[..ImageBand.SplitIntoBands(bands, Shape, axis)])
            if (point[axis] >= band.Start && point[axis] < band.End)
                return float.Lerp(band.UvStart, band.UvEnd, (point[axis] - band.Start) / (band.End - band.Start));
        return null;
    }
}
