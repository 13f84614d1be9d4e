namespace Pavik.Engine;

/// <summary>Collects what one camera sees, in any order, and writes it to the frame in the drawing order.</summary>
public sealed class DrawList
{
    private const int NoTexture = -1;

    private readonly FrameData frame;
    private readonly TextureChanges textures = Runtime.Current.Textures;
    private readonly CommandWriter writer;
    private readonly SceneMasks masks;
    private readonly SortKeys order = new();
    private readonly List<PackedMaterial> materials = [];
    private Picture[] pictures = new Picture[1024];
    private int pictureCount;
    private QuadRun[] runs = new QuadRun[256];
    private int runCount;
    private Vertex[] vertices = ReadyArray.Make<Vertex>(16_384);
    private int vertexCount;
    private PackedMaterial unfinished = PackedMaterial.Plain;
    private ulong key;
    private int group;

    internal DrawList(FrameData frame)
    {
        this.frame = frame;
        writer = new CommandWriter(frame);
        masks = new SceneMasks(writer);
    }

    /// <summary>The camera whose view is being drawn; null for the screen itself.</summary>
    internal Camera? Camera { get; private set; }

    /// <summary>How the quads added from now on use stencil and depth.</summary>
    internal DrawState State { get; set; }

    /// <summary>The transform in whose space shaders get the places of corners; null for world space.</summary>
    internal Transform? Origin
    {
        get;
        set
        {
            FinishRun();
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
        FinishRun();
        if (runCount == runs.Length)
            Array.Resize(ref runs, runCount * 2);
        var size = count * 4;
        if (vertexCount + size > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertexCount + size, vertices.Length * 2));
        order.Add(key, ~runCount, group);
        runs[runCount++] = new QuadRun
        {
            FirstVertex = vertexCount,
            VertexCount = size,
            Texture = PlaceOf(texture ?? material.MainTexture),
            SecondTexture = PlaceOf(material.SecondTexture),
            Kind = material.Kind,
            Values = ValuesOf(material),
            HasCornerValues = material.CornerData is CornerData.Own or CornerData.Place,
            State = State,
        };
        unfinished = material;
        var added = vertices.AsSpan(vertexCount, size);
        vertexCount += size;

        // The material's values, for corners into which the renderer writes none of its own.
        if (material.CornerData == CornerData.Own)
            foreach (ref var corner in added)
                corner.Values = material.FrameValues;
        return added;
    }

    /// <summary>Adds a mesh of quads at the place that <paramref name="world"/> gives it.</summary>
    internal Span<Vertex> AddMesh(UiMesh mesh, in Matrix4x4 world, Texture? texture, PackedMaterial material)
    {
        if (mesh.IsClear && material.FadesOut)
        {
            Await(texture ?? material.MainTexture);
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
    internal void AddPicture(in Matrix4x4 world, in LocalPicture local, Texture texture, PackedMaterial material)
    {
        if (PackedColor.IsClear(local.Color) && material.FadesOut)
        {
            Await(texture);
            return;
        }

        if (!material.IsPlain || State != default)
        {
            AddQuad(world, local, texture, material);
            return;
        }

        if (pictureCount == pictures.Length)
            Array.Resize(ref pictures, pictureCount * 2);
        order.Add(key, pictureCount, group);
        ref var added = ref pictures[pictureCount++];
        added.Set(world, local);
        added.Texture = textures.Use(texture);
        added.Kind = material.Kind;
    }

    /// <summary>Adds the shape of a sprite mask, which affects everything that is drawn between two places in the drawing order.</summary>
    internal void AddMask(in Matrix4x4 world, in LocalPicture local, Texture texture, ulong begin, ulong end)
    {
        MoveTo(begin, SortingGroups.None);
        AddQuad(world, local, texture, PackedMaterial.Shape);
        var mask = runCount - 1;
        runs[mask].IsMask = true;
        order.Add(end, ~mask, SortingGroups.None);
    }

    /// <summary>Adds a copy of the material's vectors in which the first one is replaced, and returns it.</summary>
    internal Span<Vector4> AddValues(PackedMaterial material, Vector4 first, out uint place)
    {
        place = frame.AddValues(material.Vectors);
        var added = frame.Values.AsSpan((int)place, FrameData.ValuesPerBlock);
        added[0] = first;
        return added;
    }

    internal void BeginFrame()
    {
        writer.BeginFrame();
        materials.Clear();
    }

    internal void BeginView(Camera? camera)
    {
        Camera = camera;
        pictureCount = runCount = vertexCount = 0;
        order.Clear();
        writer.BeginView();
    }

    /// <summary>Sets the place in the drawing order for everything that is added from now on.</summary>
    internal void MoveTo(ulong newKey, int newGroup)
    {
        key = newKey;
        group = newGroup;
    }

    internal void EndView(SortingGroups groups)
    {
        FinishRun();
        order.Sort();
        groups.Sort(order);
        for (var left = order.Entries; left.Length > 0;)
        {
            var count = 1;
            if (left[0].Thing >= 0)
                count = writer.Write(left, pictures);
            else
                Write(~left[0].Thing);
            left = left[count..];
        }

        masks.Refresh(runs, vertices);
        writer.EndView();
    }

    private void Write(int index)
    {
        ref readonly var run = ref runs[index];
        if (run.IsMask)
        {
            masks.Switch(index);
            return;
        }

        if (run.State.Mask == SceneMasks.Bit)
            masks.Refresh(runs, vertices);
        writer.Write(run, vertices);
    }

    private void AddQuad(in Matrix4x4 world, in LocalPicture local, Texture texture, PackedMaterial material)
    {
        var picture = new Picture();
        picture.Set(world, local);
        picture.Expand(AddQuads(1, texture, material), 0, material.FrameValues);
    }

    // A fully transparent picture is not drawn, but its texture already goes to the graphics card, so that no frame waits for it when the picture appears.
    private void Await(Texture? texture) => PlaceOf(texture);

    private int PlaceOf(Texture? texture) => texture is null ? NoTexture : textures.Use(texture);

    private uint ValuesOf(PackedMaterial material)
    {
        if (!material.HasVectors)
            return 0;
        if (material.FramePlace >= materials.Count || materials[material.FramePlace] != material)
        {
            material.FramePlace = materials.Count;
            material.FrameValues = frame.AddValues(material.Vectors);
            materials.Add(material);
        }

        return material.FrameValues;
    }

    // Applies the material to the corners, after the renderer has written them.
    private void FinishRun()
    {
        var material = unfinished;
        if (!material.ChangesCorners)
            return;
        unfinished = PackedMaterial.Plain;
        ref var run = ref runs[runCount - 1];
        var corners = vertices.AsSpan(run.FirstVertex, run.VertexCount);
        material.ChangeCorners(corners);
        if (material.CornerData == CornerData.TextureArea)
            AddValues(material, TextureAreaOf(corners), out run.Values);
        else if (material.CornerData == CornerData.Place)
            foreach (ref var corner in corners)
                AddValues(material, new Vector4(Origin?.ToLocalPoint(corner.Position) ?? corner.Position, 0), out corner.Values);
    }

    // The lower left and the upper right corner in the texture. Its coordinates count down from the top, so the lower corner has the larger y.
    private static Vector4 TextureAreaOf(ReadOnlySpan<Vertex> corners)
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
