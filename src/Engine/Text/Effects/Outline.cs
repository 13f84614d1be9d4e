namespace Pavik.Engine;

/// <summary>A rim around the graphic, made of copies in all directions.</summary>
public sealed class Outline : CopyEffect
{
    private const float Diagonal = 0.7071f;

    private static readonly Vector2[] Directions =
    [
        new(1, 0), new(Diagonal, Diagonal), new(0, 1), new(-Diagonal, Diagonal),
        new(-1, 0), new(-Diagonal, -Diagonal), new(0, -1), new(Diagonal, -Diagonal),
    ];

    [TemplateField] private float width = 2;

    public float Width
    {
        get => width;
        set => Set(ref width, value);
    }

    public override void Modify(UiMesh mesh)
    {
        Span<Vector2> offsets = stackalloc Vector2[Directions.Length];
        for (var i = 0; i < offsets.Length; i++)
            offsets[i] = Directions[i] * width;
        AddCopies(mesh, offsets);
    }
}
