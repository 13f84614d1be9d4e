namespace Proj_pavik;

/// <summary>One layer of a <see cref="LargeDrawing"/>: plates, or light that never stays the same.</summary>
internal sealed class DrawingLayer
{
    // The side of every drawing, from which a layer is cut where it shows anything.
    private const float DrawingSide = 1024;

    private static readonly Material Light = new("Light of a drawing", ShaderNames.Additive);

    private readonly Image image;
    private readonly bool isEngine;
    private readonly int form;

    public DrawingLayer(Sprite sprite, Transform drawing, int place)
    {
        var name = sprite.Name;
        isEngine = name.StartsWith("engines", StringComparison.Ordinal);
        IsLight = isEngine || name.StartsWith("lamps", StringComparison.Ordinal);
        form = char.IsAsciiDigit(name[^1]) ? name[^1] - '0' : 1;

        image = new SceneObject(name, drawing, hasRect: true) { Layer = drawing.SceneObject.Layer }.AddComponent<Image>();
        image.Sprite = sprite;
        image.IsPointerTarget = false;
        if (IsLight)
            image.Material = Light;

        // Anchors alone place it, so that it follows the drawing to any size.
        var size = image.NativeSize / DrawingSide;
        var rect = image.RectTransform;
        rect.SiblingIndex = place;
        rect.AnchorMin = new Vector2(0.5f) - sprite.Pivot * size;
        rect.AnchorMax = rect.AnchorMin + size;
        rect.SizeDelta = Vector2.Zero;

        // Fire burns from the nozzles down, and its glow reaches a little above them.
        rect.Pivot = isEngine ? new Vector2(0.5f, 0.8f) : new Vector2(0.5f);
    }

    public bool IsLight { get; }

    public void ShowForm(int reached) => image.Enabled = form <= reached;

    /// <param name="time">In seconds, for light that changes.</param>
    /// <param name="thrust">Times the length of fire.</param>
    public void Draw(Color color, float time, float thrust)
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
