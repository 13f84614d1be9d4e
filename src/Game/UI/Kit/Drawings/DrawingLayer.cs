namespace Proj_pavik;

/// <summary>One layer of a <see cref="LargeDrawing"/>: a solid part, or a light that flickers.</summary>
internal sealed class DrawingLayer
{
    // The width and height of every whole drawing; the sprite of a layer is only the part that isn't empty.
    private const float DrawingSize = 1024;

    private static readonly Material LightMaterial = new("Light of a drawing", ShaderNames.Additive);

    private readonly Image image;
    private readonly bool isEngine;
    private readonly int firstAppearanceNumber;

    public DrawingLayer(Sprite sprite, Transform drawing, int place)
    {
        var name = sprite.Name;
        isEngine = name.StartsWith("engines", StringComparison.Ordinal);
        IsLight = isEngine || name.StartsWith("lamps", StringComparison.Ordinal);
        firstAppearanceNumber = char.IsAsciiDigit(name[^1]) ? name[^1] - '0' : 1;

        image = new SceneObject(name, drawing, hasRect: true) { Layer = drawing.SceneObject.Layer }.AddComponent<Image>();
        image.Sprite = sprite;
        image.IsPointerTarget = false;
        if (IsLight)
            image.Material = LightMaterial;

        // The layer is placed only by its anchors, so that it scales together with the drawing.
        var size = image.NativeSize / DrawingSize;
        var rect = image.RectTransform;
        rect.SiblingIndex = place;
        rect.AnchorMin = new Vector2(0.5f) - sprite.Pivot * size;
        rect.AnchorMax = rect.AnchorMin + size;
        rect.SizeDelta = Vector2.Zero;

        // An engine's fire stretches from this pivot: most of it downwards from the nozzle, a little glow upwards.
        rect.Pivot = isEngine ? new Vector2(0.5f, 0.8f) : new Vector2(0.5f);
    }

    public bool IsLight { get; }

    public void UpdateVisibility(int reached) => image.Enabled = firstAppearanceNumber <= reached;

    /// <param name="time">The present time in seconds, for lights that flicker.</param>
    /// <param name="thrust">The factor for the length of the engines' fire.</param>
    public void Animate(Color color, float time, float thrust)
    {
        if (isEngine)
        {
            var fire = MathF.Sin(time * 31) * 0.5f + MathF.Sin(time * 47 + 1) * 0.3f + MathF.Sin(time * 13 + 2) * 0.2f;
            image.Transform.LocalScale = new Vector3(1, thrust * (1 + 0.06f * fire), 1);
            color = color.WithAlpha(color.A * (0.9f + 0.1f * fire));
        }
        else if (IsLight)
        {
            color = color.WithAlpha(color.A * (0.9f + 0.1f * MathF.Sin(time * 2.4f)));
        }

        image.Tint = color;
    }

    public void Destroy() => image.SceneObject.Destroy();
}
