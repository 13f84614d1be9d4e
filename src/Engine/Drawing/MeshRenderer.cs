namespace Pavik.Engine;

/// <summary>
/// Draws a 3D surface. It hides everything behind it, unless its material only adds light.
/// A plane is drawn like a sprite: it covers only what is drawn before it.
/// </summary>
public sealed class MeshRenderer : Renderer
{
    private Mesh? shapeMesh;
    private uint[] shaderValueIndices = [];

    /// <summary>The mesh to draw if no <see cref="Shape"/> is set.</summary>
    [field: TemplateField]
    public Mesh? Mesh { get; set; }

    [field: TemplateField]
    public MeshShape Shape { get; set => SetAndInvalidateShape(ref field, value); }

    /// <summary>The part of the shape that is shown, in shares of its texture from the lower left.</summary>
    [field: TemplateField]
    public Rect ShownPart { get; set => SetAndInvalidateShape(ref field, value); } = new(0, 0, 1, 1);

    [field: TemplateField]
    public Color Color { get; set; } = Color.White;

    internal override void Draw(DrawList list, in Matrix4x4 world)
    {
        var mesh = Shape == MeshShape.None ? Mesh : shapeMesh ??= MeshMaker.Create(Shape, ShownPart);
        if (mesh is null || mesh.QuadIndices.Length < 4)
            return;
        var material = PackedMaterial;
        var depth = material.IsAdditive ? DepthMode.TestOnly : DepthMode.TestAndWrite;
        // A plane does not use the depth buffer, because a frame that uses it may need several samples for each pixel, which takes longer.
        if (Shape == MeshShape.Plane)
            depth = DepthMode.None;
        list.DrawState = list.DrawState with { DepthMode = depth };
        var corners = list.AddQuads(mesh.QuadIndices.Length / 4, null, material);
        list.DrawState = list.DrawState with { DepthMode = DepthMode.None };
        var color = Color.PackedRgba;
        for (var i = 0; i < corners.Length; i++)
        {
            var point = mesh.QuadIndices[i];
            corners[i].Position = Vector3.Transform(mesh.Positions[point], world);
            corners[i].Uv = mesh.Uvs[point];
            corners[i].Color = color;
        }

        if (material.EngineInput == EngineShaderInput.RendererValues && mesh.Normals.Length == mesh.Positions.Length)
            AddNormals(mesh, corners, material, world, list);
    }

    // Gives each corner the normal of its point. Corners at the same point share one block of shader values.
    private void AddNormals(Mesh mesh, Span<Vertex> corners, PackedMaterial material, in Matrix4x4 world, DrawList list)
    {
        if (shaderValueIndices.Length != mesh.Normals.Length)
            shaderValueIndices = new uint[mesh.Normals.Length];
        for (var i = 0; i < shaderValueIndices.Length; i++)
            list.AddShaderValues(material, new Vector4(Vector3.TransformNormal(mesh.Normals[i], world), 0), out shaderValueIndices[i]);
        for (var i = 0; i < corners.Length; i++)
            corners[i].ValuesIndex = shaderValueIndices[mesh.QuadIndices[i]];
    }

    private void SetAndInvalidateShape<T>(ref T field, T value)
    {
        field = value;
        shapeMesh = null;
    }
}
