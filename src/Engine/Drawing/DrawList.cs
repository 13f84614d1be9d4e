namespace Pavik.Engine;

/// <summary>Collects what one camera sees, in any order, and writes it to the frame in the drawing order.</summary>
public sealed class DrawList
{
    private const int NoTextureIndex = -1;

    private readonly FrameData frameData;
    private readonly GpuTextureTracker textureTracker = Runtime.Current.GpuTextureTracker;
    private readonly DrawCommandWriter commandWriter;
    private readonly SpriteMaskPainter maskPainter;
    private readonly RadixSorter sorter = new();
    private readonly List<PackedMaterial> materials = [];
    private PictureQuad[] pictures = new PictureQuad[1024];
    private int pictureCount;
    private QuadRun[] quadRuns = new QuadRun[256];
    private int quadRunCount;
    private Vertex[] vertices = PrefaultedArray.Create<Vertex>(16_384);
    private int vertexCount;
    private PackedMaterial pendingMaterial = PackedMaterial.Plain;
    private ulong sortKey;
    private int sortingGroupIndex;

    internal DrawList(FrameData frame)
    {
        this.frameData = frame;
        commandWriter = new DrawCommandWriter(frame);
        maskPainter = new SpriteMaskPainter(commandWriter);
    }

    /// <summary>The camera whose view is being drawn; null for the screen itself.</summary>
    internal Camera? Camera { get; private set; }

    /// <summary>How the quads added from now on use stencil and depth.</summary>
    internal DrawState DrawState { get; set; }

    /// <summary>The transform in whose space shaders get the places of corners; null for world space.</summary>
    internal Transform? ShaderSpaceTransform
    {
        get;
        set
        {
            ApplyPendingMaterial();
            field = value;
        }
    }

    /// <summary>Adds quads and returns their corners. The caller must fill in position, texture coordinates and colour before the next call.</summary>
    /// <param name="texture">If this is null, the material's main texture is used, or plain white.</param>
    public Span<Vertex> AddQuads(int count, Texture? texture, Material? material, ShaderValues? values)
        => AddQuads(count, texture, PackedMaterial.Of(material, values));

    internal Span<Vertex> AddQuads(int count, Texture? texture, PackedMaterial material)
    {
        if (count == 0)
            return [];
        ApplyPendingMaterial();
        if (quadRunCount == quadRuns.Length)
            Array.Resize(ref quadRuns, quadRunCount * 2);
        var size = count * 4;
        if (vertexCount + size > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertexCount + size, vertices.Length * 2));
        sorter.Add(sortKey, ~quadRunCount, sortingGroupIndex);
        quadRuns[quadRunCount++] = new QuadRun
        {
            FirstVertexIndex = vertexCount,
            VertexCount = size,
            TextureIndex = GetTextureIndex(texture ?? material.MainTexture),
            SecondTextureIndex = GetTextureIndex(material.SecondTexture),
            Kind = material.VertexKind,
            ValuesIndex = GetOrAddShaderValues(material),
            HasCornerValues = material.EngineInput is EngineShaderInput.RendererValues or EngineShaderInput.Position,
            DrawState = DrawState,
        };
        pendingMaterial = material;
        var added = vertices.AsSpan(vertexCount, size);
        vertexCount += size;

        // The material's values, for corners into which the renderer writes none of its own.
        if (material.EngineInput == EngineShaderInput.RendererValues)
            foreach (ref var corner in added)
                corner.ValuesIndex = material.FrameShaderValuesIndex;
        return added;
    }

    /// <summary>Adds a mesh of quads at the place that <paramref name="world"/> gives it.</summary>
    internal Span<Vertex> AddMesh(UiMesh mesh, in Matrix4x4 world, Texture? texture, PackedMaterial material)
    {
        if (mesh.IsFullyTransparent && material.SkipsTransparentQuads)
        {
            PreloadTexture(texture ?? material.MainTexture);
            return [];
        }

        var from = mesh.Corners;
        var to = AddQuads(from.Length / 4, texture, material);
        for (var i = 0; i < from.Length && i < to.Length; i++)
        {
            ref readonly var source = ref from[i];
            ref var target = ref to[i];
            target.Position = Vector3.Transform(source.Position, world);
            target.Uv = source.Uv;
            target.Color = source.Color;
        }

        return to;
    }

    /// <summary>Adds a single flat quad.</summary>
    internal void AddPicture(in Matrix4x4 world, in LocalQuad local, Texture texture, PackedMaterial material)
    {
        if (PackedColor.IsTransparent(local.Color) && material.SkipsTransparentQuads)
        {
            PreloadTexture(texture);
            return;
        }

        if (!material.IsPlain || DrawState != default)
        {
            AddQuad(world, local, texture, material);
            return;
        }

        if (pictureCount == pictures.Length)
            Array.Resize(ref pictures, pictureCount * 2);
        sorter.Add(sortKey, pictureCount, sortingGroupIndex);
        ref var added = ref pictures[pictureCount++];
        added.SetFromLocalQuad(world, local);
        added.TextureIndex = textureTracker.MarkAsUsed(texture);
        added.Kind = material.VertexKind;
    }

    /// <summary>Adds the shape of a sprite mask, which affects everything that is drawn between two places in the drawing order.</summary>
    internal void AddSpriteMask(in Matrix4x4 world, in LocalQuad local, Texture texture, ulong begin, ulong end)
    {
        SetSortKey(begin, SortingGroups.None);
        AddQuad(world, local, texture, PackedMaterial.ForMaskShapes);
        var mask = quadRunCount - 1;
        quadRuns[mask].IsSpriteMask = true;
        sorter.Add(end, ~mask, SortingGroups.None);
    }

    /// <summary>Adds a copy of the material's vectors in which the first one is replaced, and returns it.</summary>
    internal Span<Vector4> AddShaderValues(PackedMaterial material, Vector4 first, out uint place)
    {
        place = frameData.AddShaderValues(material.ShaderVectors);
        var added = frameData.ShaderVectors.AsSpan((int)place, FrameData.VectorsPerShaderBlock);
        added[0] = first;
        return added;
    }

    internal void BeginFrame()
    {
        commandWriter.BeginFrame();
        materials.Clear();
    }

    internal void BeginView(Camera? camera)
    {
        Camera = camera;
        pictureCount = quadRunCount = vertexCount = 0;
        sorter.Clear();
        commandWriter.BeginView();
    }

    /// <summary>Sets the place in the drawing order for everything that is added from now on.</summary>
    internal void SetSortKey(ulong newKey, int newGroup)
    {
        sortKey = newKey;
        sortingGroupIndex = newGroup;
    }

    internal void EndView(SortingGroups groups)
    {
        ApplyPendingMaterial();
        sorter.Sort();
        groups.MoveEntriesToGroups(sorter);
        for (var left = sorter.Entries; left.Length > 0;)
        {
            var count = 1;
            if (left[0].Value >= 0)
                count = commandWriter.WritePictures(left, pictures);
            else
                WriteQuadRun(~left[0].Value);
            left = left[count..];
        }

        maskPainter.UpdateStencil(quadRuns, vertices);
        commandWriter.EndView();
    }

    private void WriteQuadRun(int index)
    {
        ref readonly var run = ref quadRuns[index];
        if (run.IsSpriteMask)
        {
            maskPainter.ToggleMask(index);
            return;
        }

        if (run.DrawState.StencilMask == SpriteMaskPainter.StencilBit)
            maskPainter.UpdateStencil(quadRuns, vertices);
        commandWriter.WriteQuadRun(run, vertices);
    }

    private void AddQuad(in Matrix4x4 world, in LocalQuad local, Texture texture, PackedMaterial material)
    {
        var picture = new PictureQuad();
        picture.SetFromLocalQuad(world, local);
        picture.WriteCorners(AddQuads(1, texture, material), 0, material.FrameShaderValuesIndex);
    }

    // A fully transparent picture is not drawn, but its texture already goes to the graphics card, so that no frame waits for it when the picture appears.
    private void PreloadTexture(Texture? texture) => GetTextureIndex(texture);

    private int GetTextureIndex(Texture? texture) => texture is null ? NoTextureIndex : textureTracker.MarkAsUsed(texture);

    private uint GetOrAddShaderValues(PackedMaterial material)
    {
        if (!material.HasShaderVectors)
            return 0;
        if (material.FrameMaterialIndex >= materials.Count || materials[material.FrameMaterialIndex] != material)
        {
            material.FrameMaterialIndex = materials.Count;
            material.FrameShaderValuesIndex = frameData.AddShaderValues(material.ShaderVectors);
            materials.Add(material);
        }

        return material.FrameShaderValuesIndex;
    }

    // Applies the material to the corners, after the renderer has written them.
    private void ApplyPendingMaterial()
    {
        var material = pendingMaterial;
        if (!material.ChangesCorners)
            return;
        pendingMaterial = PackedMaterial.Plain;
        ref var run = ref quadRuns[quadRunCount - 1];
        var corners = vertices.AsSpan(run.FirstVertexIndex, run.VertexCount);
        material.ApplyToCorners(corners);
        if (material.EngineInput == EngineShaderInput.TextureArea)
            AddShaderValues(material, GetTextureArea(corners), out run.ValuesIndex);
        else if (material.EngineInput == EngineShaderInput.Position)
            foreach (ref var corner in corners)
                AddShaderValues(material, new Vector4(ShaderSpaceTransform?.ToLocalPoint(corner.Position) ?? corner.Position, 0), out corner.ValuesIndex);
    }

    // The lower left and the upper right corner in the texture. Its coordinates count down from the top, so the lower corner has the larger y.
    private static Vector4 GetTextureArea(ReadOnlySpan<Vertex> corners)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        foreach (ref readonly var corner in corners)
        {
            min = Vector2.Min(min, corner.Uv);
            max = Vector2.Max(max, corner.Uv);
        }

        return new Vector4(min.X, max.Y, max.X, min.Y);
    }
}
