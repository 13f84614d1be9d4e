/*
 * Gives derived effects AddCopies, which puts one tinted, shifted copy of the corners into the
 * mesh for each offset and keeps the graphic itself at the end.
 */
namespace Pavik.Engine;

/// <summary>Puts coloured copies of the graphic behind it.</summary>
public abstract class CopyEffect : MeshEffect
{
    [TemplateField] private Color color = new(0, 0, 0, 0.5f);

    /// <summary>The copies fade together with the graphic.</summary>
    public Color Color
    {
        get => color;
        set => Set(ref color, value);
    }

    protected void AddCopies(UiMesh mesh, ReadOnlySpan<Vector2> offsets)
    {
        var count = mesh.Count;
        mesh.Add(count * offsets.Length);
        var corners = mesh.Corners;
        var graphic = corners[^count..];
        // The graphic moves to the end first, because the loop overwrites the start. With 4
        // corners and 2 offsets, copies fill 0 to 7 and the graphic 8 to 11.
        corners[..count].CopyTo(graphic);
        var tint = color.Packed;
        for (var copy = 0; copy < offsets.Length; copy++)
        {
            var copied = corners.Slice(copy * count, count);
            for (var i = 0; i < count; i++)
            {
                copied[i] = graphic[i];
                copied[i].Position += new Vector3(offsets[copy], 0);
                copied[i].Color = PackedColor.Fade(tint, graphic[i].Color);
            }
        }
    }
}
