namespace Proj_pavik;

/// <summary>
/// Draws a text with an outline and, optionally, a shadow, in the same mesh: the quad of each glyph is enlarged, and a shader draws the outline in
/// the additional space. The text can also have a colour gradient and follow a curve.
/// </summary>
public sealed class MyOutline : MeshEffect
{
    private const string OutlineColorProperty = "_OutlineColor";
    private const string ShadowOutlineColorProperty = "_ShadowOutlineColor";

    private Material? material;
    private UiVertex[] shadowVertices = [];

    /// <summary>The colours of the text from top to bottom, if <see cref="BUseTextGradient"/> is true.</summary>
    [field: TemplateField]
    public Gradient TextGradient { get; set => SetAndInvalidateMesh(ref field, value); } = new();

    [field: TemplateField]
    public bool BUseTextGradient { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public Color OutlineColor { get; set => SetColor(OutlineColorProperty, ref field, value); } = Color.White;

    [field: TemplateField]
    public float OutlineWidth { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public bool BUseShadow { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>Whether the shadow keeps its opacity when the text fades.</summary>
    [field: TemplateField]
    public bool BShadowAlphaStand { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>Whether the shadow uses the whole gradient instead of only its first colour.</summary>
    [field: TemplateField]
    public bool BUseShadowGradient { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public Gradient ShadowGradient { get; set => SetAndInvalidateMesh(ref field, value); } = new();

    [field: TemplateField]
    public Color ShadowOutlineColor { get; set => SetColor(ShadowOutlineColorProperty, ref field, value); } = Color.White;

    [field: TemplateField]
    public Vector2 ShadowOutlineOffset { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public float ShadowOutlineWidth { get; set => SetAndInvalidateMesh(ref field, value); }

    [field: TemplateField]
    public bool UseCurve { get; set => SetAndInvalidateMesh(ref field, value); }

    /// <summary>The curve that the words follow: their height from the left to the right. Its last key is moved to the right edge of the text.</summary>
    [field: TemplateField]
    public Curve curve { get; set => SetAndInvalidateMesh(ref field, value); } = Curve.Line(0, 0, 1, 200);

    [field: TemplateField]
    public float curveMultiplier { get; set => SetAndInvalidateMesh(ref field, value); } = 1;

    public override void ModifyMesh(UiMesh mesh)
    {
        var count = mesh.CornerCount;
        if (BUseShadow)
        {
            Array.Resize(ref shadowVertices, count);
            mesh.Corners.CopyTo(shadowVertices);
            mesh.AddCorners(count);
            shadowVertices.CopyTo(mesh.Corners[count..]);
            shadowVertices.CopyTo(mesh.Corners);
        }

        var areas = new GlyphArea[mesh.CornerCount / 4];
        if (BUseShadow)
        {
            ExpandGlyphQuads(mesh.Corners[..count], ShadowOutlineWidth, areas, isShadow: true);
            CastShadow(mesh.Corners[..count]);
        }

        var words = mesh.Corners[^count..];
        ExpandGlyphQuads(words, OutlineWidth, areas.AsSpan()[^(count / 4)..], isShadow: false);
        if (UseCurve)
            BendAlongCurve(words);
        if (BUseTextGradient)
            ApplyGradient(words, TextGradient);
        mesh.GlyphAreas = areas;
    }

    protected override void OnCreated()
    {
        material = new Material(Name, ShaderNames.TextOutline);
        material.ShaderValues.SetColor(OutlineColorProperty, OutlineColor);
        material.ShaderValues.SetColor(ShadowOutlineColorProperty, ShadowOutlineColor);
        Graphic?.Material = material;
        FitCurve();
    }

    protected override void OnRectResized() => FitCurve();

    protected override void OnDestroyed() => Graphic?.Material = null;

    // The texture coordinates are moved as far as the corners, so that the glyph itself keeps its place and size.
    private static void ExpandGlyphQuads(Span<UiVertex> corners, float width, Span<GlyphArea> areas, bool isShadow)
    {
        for (var i = 0; i < areas.Length && i * 4 < corners.Length; i++)
        {
            var quad = corners.Slice(i * 4, 4);
            areas[i] = new GlyphArea(Vector2.Min(quad[0].Uv, quad[2].Uv), Vector2.Max(quad[0].Uv, quad[2].Uv), isShadow);
            var (right, up) = (GetCornerOffset(quad[0], quad[3], width), GetCornerOffset(quad[0], quad[1], width));
            MoveCorner(ref quad[0], -right, -up);
            MoveCorner(ref quad[1], -right, up);
            MoveCorner(ref quad[2], right, up);
            MoveCorner(ref quad[3], right, -up);
        }
    }

    private static CornerOffset GetCornerOffset(in UiVertex from, in UiVertex to, float width)
    {
        var way = to.Position - from.Position;
        var length = way.Length();
        return length > 0 ? new CornerOffset(way * (width / length), (to.Uv - from.Uv) * (width / length)) : default;
    }

    private static void MoveCorner(ref UiVertex corner, CornerOffset across, CornerOffset along)
    {
        corner.Position += across.Position + along.Position;
        corner.Uv += across.Uv + along.Uv;
    }

    private static void ApplyGradient(Span<UiVertex> corners, Gradient gradient)
    {
        var (top, bottom) = (float.MinValue, float.MaxValue);
        foreach (ref readonly var corner in corners)
            (top, bottom) = (MathF.Max(top, corner.Position.Y), MathF.Min(bottom, corner.Position.Y));
        foreach (ref var corner in corners)
            corner.Color = MultiplyAlpha(gradient.Evaluate(top > bottom ? (top - corner.Position.Y) / (top - bottom) : 0), corner.Color);
    }

    private static uint MultiplyAlpha(Color color, uint by) => color.WithAlpha(color.A * (by >> 24) / byte.MaxValue).PackedRgba;

    private void CastShadow(Span<UiVertex> corners)
    {
        var color = ShadowGradient.Keys[0].Color;
        foreach (ref var corner in corners)
        {
            corner.Position += new Vector3(ShadowOutlineOffset, 0);
            corner.Color = BShadowAlphaStand ? color.PackedRgba : MultiplyAlpha(color, corner.Color);
        }

        if (BUseShadowGradient)
            ApplyGradient(corners, ShadowGradient);
    }

    private void BendAlongCurve(Span<UiVertex> corners)
    {
        var left = SceneObject.RectTransform.Rect.X;
        foreach (ref var corner in corners)
            corner.Position.Y += curve.Evaluate(corner.Position.X - left) * curveMultiplier;
    }

    private void FitCurve()
    {
        curve.ReplaceKey(curve.Keys.Length - 1, curve.Keys[^1] with { Time = SceneObject.RectTransform.Rect.Width });
        Graphic?.InvalidateMesh();
    }

    private void SetColor(string name, ref Color field, Color value)
    {
        field = value;
        material?.ShaderValues.SetColor(name, value);
    }

    /// <summary>How far a corner moves, on the screen and in the texture.</summary>
    private readonly record struct CornerOffset(Vector3 Position, Vector2 Uv)
    {
        public static CornerOffset operator -(CornerOffset step) => new(-step.Position, -step.Uv);
    }
}
