namespace Pavik.Engine;

/// <summary>Draws a canvas: its graphics' meshes where they stand, faded by their groups and cut by their masks.</summary>
internal static class CanvasPainter
{
    public static void Draw(Canvas canvas, DrawList list)
    {
        list.ShaderSpaceTransform = canvas.Root.Transform;
        foreach (var part in canvas.Parts)
        {
            // Windows are hidden by a scale of 0. Their graphics are skipped here, before their meshes would be built.
            var world = part.Graphic.Transform.World;
            if (world.X == Vector4.Zero || world.Y == Vector4.Zero)
                continue;
            if (part.Kind == CanvasPartKind.Graphic)
                DrawGraphic(part, list);
            else
                DrawMask(part, list);
        }

        list.State = default;
        list.ShaderSpaceTransform = null;
    }

    private static void DrawGraphic(CanvasPart part, DrawList list)
    {
        var graphic = part.Graphic;
        var tint = graphic.Tint;
        if (part.Group is { } group)
            tint = tint with { A = tint.A * group.TotalAlpha };
        if (tint.A <= 0)
            return;
        list.State = default;
        if (part.Masks != 0 && graphic.IsMaskable)
            list.State = graphic.ShowsOutsideMasks ? DrawState.OutsideMasks(part.Masks) : DrawState.InsideMasks(part.Masks);
        var mesh = graphic.Mesh;
        if (mesh.Count == 0)
            return;
        var material = PackedMaterial.Of(graphic.FinalMaterial, null);
        var corners = list.AddMesh(mesh, graphic.Transform.World, graphic.MainTexture, material);
        if (tint != Color.White)
            Multiply(corners, tint.PackedRgba);

        if (mesh.GlyphAreas.Length > 0 && material.EngineInput == EngineShaderInput.Own)
            GlyphShaderValues.Add(mesh.GlyphAreas, corners, material, list);
    }

    private static void Multiply(Span<Vertex> corners, uint tint)
    {
        // Most corners of a mesh have the same colour, so the last product is kept and not calculated for each corner.
        var color = 0u;
        var product = 0u;
        foreach (ref var corner in corners)
        {
            if (corner.Color != color)
            {
                color = corner.Color;
                product = PackedColor.Multiply(corner.Color, tint);
            }

            corner.Color = product;
        }
    }

    private static void DrawMask(CanvasPart part, DrawList list)
    {
        var value = part.Kind == CanvasPartKind.MaskBegin ? part.Masks : (byte)0;
        list.State = new DrawState(StencilMode.Write, value, part.Masks, DepthMode.None);
        if (part.Graphic.Mesh is { Count: > 0 } mesh)
            list.AddMesh(mesh, part.Graphic.Transform.World, part.Graphic.MainTexture, PackedMaterial.Shape);
    }
}
