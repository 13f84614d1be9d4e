/*
 * Runs a frame's drawing in DrawFrame: it brings positions and order up to date, then builds one
 * view for each camera that still matters and a last one for the screen itself. DrawView sets up
 * the sort keys of a view, puts sky, renderers, canvases and GUI into the shared DrawList, and
 * closes with EndView, which sorts them and writes them to the frame. Renderers and canvases may
 * therefore be added separately, as their keys decide how they interleave. A renderer that throws
 * is switched off, and the rest are still drawn.
 */
namespace Pavik.Engine;

/// <summary>Turns all cameras, renderers and canvases into the frame's draw list.</summary>
internal sealed class DrawingSystem
{
    // Tests and other runs without a player draw only every tenth frame, which is enough to find errors in drawing.
    private const int HeadlessDrawInterval = 10;

    private readonly List<Camera> cameras = [];
    private DrawList? drawList;
    /// <summary>
    /// A field and not a local variable, so that DrawRenderers knows after an exception which
    /// renderer failed and where to go on.
    /// </summary>
    private int nextRendererRank;
    private int headlessFrameCount;

    public DrawingSystem() => SortingGroups = new SortingGroups(SortedComponents);

    /// <summary>All running cameras, in the order in which they draw.</summary>
    public List<Camera> Cameras
    {
        get
        {
            // Sorted at every read, since depth and hierarchy can change in between. Equal depths
            // are settled by hierarchy, because List.Sort does not keep the order of equal items.
            cameras.Sort(static (left, right) => left.Depth != right.Depth
                ? left.Depth.CompareTo(right.Depth)
                : left.Transform.HierarchyOrder.CompareTo(right.Transform.HierarchyOrder));
            return cameras;
        }
    }

    public SortedComponents SortedComponents { get; } = new();

    public SortingGroups SortingGroups { get; }

    public Vector3? SortAxis { get; set; }

    public Material? SkyMaterial { get; set; }

    /// <summary>Set if a picture of the next drawn frame is wanted.</summary>
    public Operation<Texture>? CaptureOperation { get; set; }

    public void AddCamera(Camera camera) => cameras.Add(camera);

    public void RemoveCamera(Camera camera) => cameras.Remove(camera);

    /// <summary>The camera's place in the order of depth; the screen itself comes last.</summary>
    public int GetCameraRank(Camera? camera) => camera is null ? int.MaxValue : Cameras.IndexOf(camera);

    public SortKeyCalculator CreateSortKeyCalculator(Camera? camera, bool hasRanks = true)
        => new(SortAxis ?? camera?.Transform.Forward ?? Vector3.UnitZ, camera?.Transform.Position ?? Vector3.Zero, hasRanks);

    public void DrawFrame(FrameData frame)
    {
        // World matrices are calculated after the canvases have been placed and before anything
        // below reads them. These three steps also run in headless frames that draw nothing.
        Runtime.Current.CanvasSystem.PlaceCanvases();
        Runtime.Current.Transforms.UpdateWorldMatrices();
        SortedComponents.UpdateOrder();
        if (Runtime.Current.Options.IsHeadless && CaptureOperation is null)
        {
            // Counts 0, 10, 20 and so on are drawn, so the first headless frame is too. A wanted
            // capture skips this check and leaves the count as it is.
            var isLeftOut = headlessFrameCount % HeadlessDrawInterval != 0;
            headlessFrameCount++;
            if (isLeftOut)
                return;
        }

        SortingGroups.UpdateGroupIndices();
        var canvases = Runtime.Current.CanvasSystem.CanvasesBackToFront;
        // The list keeps the frame it was built with, so each call must pass the same FrameData.
        drawList ??= new DrawList(frame);
        drawList.BeginFrame();

        // A loop by index, because graphics that are built in it may read Cameras, which sorts the list; a foreach loop would then throw an exception.
        var views = Cameras;
        // Drawing starts at the last camera that covers the screen. If the second and fourth of
        // five do, only the fourth and fifth are drawn; if none does, the index of -1 becomes 0.
        var first = Math.Max(0, views.FindLastIndex(static camera => camera.CoversScreen));
        for (var i = first; i < views.Count; i++)
        {
            // Must be added before DrawView, because draw commands take the index of the last
            // camera in the frame as theirs.
            frame.Cameras.Add(CreateCameraView(views[i], isFirst: i == first));
            DrawView(drawList, views[i], canvases);
        }

        frame.Cameras.Add(CreateOverlayView(isFirst: frame.Cameras.Count == 0));
        DrawView(drawList, null, canvases);
        // Handed over once, so that one request is answered by one frame.
        frame.CaptureOperation = CaptureOperation;
        CaptureOperation = null;
    }

    private static CameraView CreateCameraView(Camera camera, bool isFirst) => new()
    {
        ViewProjection = camera.GetViewProjection(),
        Viewport = camera.Viewport,
        // The first camera always clears, because there is no earlier picture to keep.
        ClearsColor = isFirst || camera.Background != CameraBackground.None,
        ClearsDepth = true,
        BackgroundColor = camera.BackgroundColor,
    };

    /// <summary>
    /// Maps pixels to the range from -1 to 1: at a width of 1920, x = 0 becomes -960 and then -1,
    /// while x = 1920 becomes 1. The depth scale of 0 puts everything on one plane.
    /// </summary>
    private static CameraView CreateOverlayView(bool isFirst) => new()
    {
        ViewProjection = Matrix4x4.CreateTranslation(-Screen.Width / 2f, -Screen.Height / 2f, 0)
            * Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, 0),
        Viewport = new Rect(0, 0, 1, 1),
        ClearsColor = isFirst,
        BackgroundColor = Color.Black,
    };

    private void DrawView(DrawList to, Camera? camera, List<Canvas> canvases)
    {
        // Renderers are added in the order of their ranks, but canvases come after all of them, so
        // only a rank in the key can put a canvas between renderers of equal priority and
        // distance.
        var order = CreateSortKeyCalculator(camera, hasRanks: SortingGroups.HasGroups || SeesAnyCanvas(camera, canvases));
        SortingGroups.UpdateSortKeys(order);
        to.BeginView(camera);
        if (camera is not null)
        {
            if (camera.Background == CameraBackground.Sky && (camera.SkyMaterial ?? SkyMaterial) is { } sky)
                SkyPainter.Draw(to, camera, sky);
            DrawRenderers(to, camera.LayerMask, order);
        }

        for (var i = 0; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            if (!canvas.IsSeenBy(camera))
                continue;
            to.SetSortKey(order.GetSortKey(canvas.Priority, canvas.Transform.WorldMatrix, canvas.Rank), SortingGroups.GetGroupIndex(canvas.Rank));
            CanvasPainter.Draw(canvas, to);
        }

        if (camera is null)
        {
            // The highest possible key, so that the GUI comes after the canvases.
            to.SetSortKey(ulong.MaxValue, SortingGroups.None);
            Runtime.Current.GuiSystem.Draw(to);
        }

        to.EndView(SortingGroups);
    }

    private static bool SeesAnyCanvas(Camera? camera, List<Canvas> canvases)
    {
        foreach (var canvas in canvases)
            if (canvas.IsSeenBy(camera))
                return true;
        return false;
    }

    private void DrawRenderers(DrawList to, int layerMask, SortKeyCalculator order)
    {
        // Goes round again only after an exception. Each pass moves at least one rank on, so the
        // loop ends even if every renderer fails.
        for (nextRendererRank = 0; nextRendererRank < SortedComponents.Count;)
        {
            try
            {
                DrawRemainingRenderers(to, layerMask, order);
            }
            catch (Exception failure)
            {
                // Switched off, because this renderer would fail again in every frame.
                var broken = SortedComponents[SortedComponents.GetSlot(nextRendererRank - 1)].Renderer!;
                Log.Exception(failure, $"{broken} could not be drawn and has been switched off");
                broken.Enabled = false;
                // The exception may have come before DrawRenderer could reset this, and the next
                // renderers would then be masked as well.
                to.DrawState = default;
            }
        }
    }

    // A method of its own, because loops within a try block run slower.
    private void DrawRemainingRenderers(DrawList to, int layerMask, in SortKeyCalculator order)
    {
        while (nextRendererRank < SortedComponents.Count)
        {
            // Moved on before drawing, so that a failing renderer is not tried again and its rank
            // is nextRendererRank - 1.
            var rank = nextRendererRank++;
            var slot = SortedComponents.GetSlot(rank);
            if ((SortedComponents[slot].LayerBit & layerMask) != 0)
                DrawComponent(slot, rank, to, order);
        }
    }

    private void DrawComponent(int slot, int rank, DrawList to, in SortKeyCalculator order)
    {
        ref readonly var entry = ref SortedComponents[slot];
        ref readonly var world = ref Runtime.Current.Transforms.GetWorldMatrix(entry.TransformRow);
        to.SetSortKey(order.GetSortKey(entry.Priority, world, rank), SortingGroups.GetGroupIndex(rank));
        ref readonly var picture = ref SortedComponents.GetPictureRef(slot);
        // A picture with a texture goes straight into the list, without a call to the renderer's
        // own Draw.
        if (picture.Texture is not null)
            to.AddPicture(world, picture.LocalQuad, picture.Texture, PackedMaterial.Of(picture.Material, null));
        else
            DrawRenderer(entry.Renderer!, to, world);
    }

    private static void DrawRenderer(Renderer renderer, DrawList to, in Matrix4x4 world)
    {
        if (renderer.MaskInteraction == MaskInteraction.None)
        {
            renderer.Draw(to, world);
            return;
        }

        // Each run of quads copies the state when it is added, so it has to be set before Draw and
        // can be reset right after. The mask bit in it also makes the list bring the stencil up to
        // date before it writes the run.
        to.DrawState = renderer.MaskInteraction == MaskInteraction.Inside
            ? DrawState.ForInsideMasks(SpriteMaskPainter.StencilBit)
            : DrawState.ForOutsideMasks(SpriteMaskPainter.StencilBit);
        renderer.Draw(to, world);
        to.DrawState = default;
    }
}
