namespace Pavik.Engine;

/// <summary>Turns all cameras, renderers and canvases into the frame's draw list.</summary>
internal sealed class DrawingSystem
{
    private readonly List<Camera> cameras = [];
    private Entry[] renderers = new Entry[256];
    private int rendererCount;
    private DrawList? list;

    public IReadOnlyList<Camera> Cameras
    {
        get
        {
            SortCameras();
            return cameras;
        }
    }

    public SortingGroups Groups { get; } = new();

    public Vector3? SortAxis { get; set; }

    public Material? Sky { get; set; }

    public void Add(Camera camera) => cameras.Add(camera);

    public void Remove(Camera camera) => cameras.Remove(camera);

    public void Add(Renderer renderer)
    {
        if (rendererCount == renderers.Length)
            Array.Resize(ref renderers, rendererCount * 2);
        renderer.Slot = rendererCount;
        renderers[rendererCount++] = new Entry(renderer);
    }

    public void Remove(Renderer renderer)
    {
        ref var last = ref renderers[--rendererCount];
        last.Renderer.Slot = renderer.Slot;
        renderers[renderer.Slot] = last;
        last = default;
    }

    public void LayerChanged(Renderer renderer) => renderers[renderer.Slot] = new Entry(renderer);

    /// <summary>The camera's place in the order of depth; the screen itself comes last.</summary>
    public int RankOf(Camera? camera) => camera is null ? int.MaxValue : cameras.IndexOf(camera);

    public DrawOrder OrderFor(Camera? camera)
        => new(SortAxis ?? camera?.Transform.Forward ?? Vector3.UnitZ, camera?.Transform.Position ?? Vector3.Zero);

    public void DrawFrame(FrameData frame)
    {
        var scenes = Runtime.Current.Scenes;
        scenes.RefreshOrder();
        Groups.BeginFrame(scenes);
        SortCameras();
        Runtime.Current.Canvases.PlaceAll();
        var canvases = Runtime.Current.Canvases.BackToFront;
        list ??= new DrawList(frame);
        list.BeginFrame();
        foreach (var camera in cameras)
        {
            frame.Cameras.Add(ViewOf(camera, isFirst: frame.Cameras.Count == 0));
            list.BeginView(camera);
            if (camera.Background == CameraBackground.Sky && Sky is not null)
                SkyPainter.Draw(list, camera, Sky);
            var order = OrderFor(camera);
            Groups.BeginView(order);
            DrawRenderers(camera.LayerMask, order);
            DrawCanvases(canvases, camera);
            list.EndView(Groups);
        }

        frame.Cameras.Add(OverlayView(isFirst: frame.Cameras.Count == 0));
        list.BeginView(null);
        DrawCanvases(canvases, null);
        list.MoveTo(ulong.MaxValue, SortingGroups.None);
        Runtime.Current.Gui.Draw(list);
        list.EndView(Groups);
    }

    private static CameraView ViewOf(Camera camera, bool isFirst) => new()
    {
        ViewProjection = camera.ViewProjection(),
        Viewport = camera.Viewport,
        // What nobody has drawn yet cannot be kept.
        ClearsColor = isFirst || camera.Background != CameraBackground.None,
        ClearsDepth = true,
        Background = camera.BackgroundColor,
    };

    private static CameraView OverlayView(bool isFirst) => new()
    {
        ViewProjection = Matrix4x4.CreateTranslation(-Screen.Width / 2f, -Screen.Height / 2f, 0)
            * Matrix4x4.CreateScale(2f / Screen.Width, 2f / Screen.Height, 0),
        Viewport = new Rect(0, 0, 1, 1),
        ClearsColor = isFirst,
        Background = Color.Black,
    };

    private void DrawRenderers(int layerMask, DrawOrder order)
    {
        for (var i = 0; i < rendererCount; i++)
        {
            ref readonly var entry = ref renderers[i];
            if ((entry.LayerBit & layerMask) == 0)
                continue;
            var renderer = entry.Renderer;
            list!.MoveTo(order.KeyOf(renderer.Priority, renderer.Place), Groups.GroupOf(renderer.Place));
            if (renderer.MaskInteraction == MaskInteraction.None)
            {
                renderer.Draw(list);
                continue;
            }

            list.State = renderer.MaskInteraction == MaskInteraction.Inside ? DrawState.Inside(SceneMasks.Bit) : DrawState.Outside(SceneMasks.Bit);
            renderer.Draw(list);
            list.State = default;
        }
    }

    private void DrawCanvases(IReadOnlyList<Canvas> canvases, Camera? camera)
    {
        for (var i = 0; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            if (!canvas.IsSeenBy(camera))
                continue;
            list!.MoveTo(canvas.Key, Groups.GroupOf(canvas.Transform));
            CanvasPainter.Draw(canvas, list);
        }
    }

    private void SortCameras() => cameras.Sort(static (left, right) => left.Depth != right.Depth
        ? left.Depth.CompareTo(right.Depth)
        : left.Transform.HierarchyOrder - right.Transform.HierarchyOrder);

    private struct Entry(Renderer renderer)
    {
        public Renderer Renderer = renderer;
        public int LayerBit = 1 << renderer.SceneObject.Layer;
    }
}
