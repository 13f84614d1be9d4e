namespace Pavik.Engine;

/// <summary>Draws a canvas: its graphics' meshes where they stand, faded by their groups and cut by their masks.</summary>
internal static class CanvasPainter
{
    public static void Draw(Canvas canvas, DrawList list)
    {
        list.ShaderSpaceTransform = canvas.Root.Transform;
        foreach (var part in canvas.DrawSteps)
        {
            // Windows are hidden by a scale of 0. Their graphics are skipped here, before their meshes would be built.
            var world = part.Graphic.Transform.WorldMatrix;
            if (world.X == Vector4.Zero || world.Y == Vector4.Zero)
                continue;
            if (part.Kind == CanvasDrawStepKind.Graphic)
                DrawGraphic(part, list);
            else
                DrawMask(part, list);
        }

        list.DrawState = default;
        list.ShaderSpaceTransform = null;
    }

    private static void DrawGraphic(CanvasDrawStep part, DrawList list)
    {
        var graphic = part.Graphic;
        var tint = graphic.Tint;
        if (part.Group is { } group)
            tint = tint with { A = tint.A * group.TotalAlpha };
        if (tint.A <= 0)
            return;
        list.DrawState = default;
        if (part.MaskBits != 0 && graphic.IsMaskable)
            list.DrawState = graphic.ShowsOutsideMasks ? DrawState.ForOutsideMasks(part.MaskBits) : DrawState.ForInsideMasks(part.MaskBits);
        var mesh = graphic.Mesh;
        if (mesh.CornerCount == 0)
            return;
        var material = PackedMaterial.Of(graphic.FinalMaterial, null);
        var corners = list.AddMesh(mesh, graphic.Transform.WorldMatrix, graphic.MainTexture, material);
        if (tint != Color.White)
            TintCorners(corners, tint.PackedRgba);

        if (mesh.GlyphAreas.Length > 0 && material.EngineInput == EngineShaderInput.RendererValues)
            GlyphShaderValues.Add(mesh.GlyphAreas, corners, material, list);
    }

    private static void TintCorners(Span<Vertex> corners, uint tint)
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

    private static void DrawMask(CanvasDrawStep part, DrawList list)
    {
        var value = part.Kind == CanvasDrawStepKind.MaskBegin ? part.MaskBits : (byte)0;
        list.DrawState = new DrawState(StencilMode.Write, value, part.MaskBits, DepthMode.None);
        if (part.Graphic.Mesh is { CornerCount: > 0 } mesh)
            list.AddMesh(mesh, part.Graphic.Transform.WorldMatrix, part.Graphic.MainTexture, PackedMaterial.ForMaskShapes);
    }
}
