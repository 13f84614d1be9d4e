namespace Pavik.Engine;

/// <summary>A whole frame as plain data: everything the desktop program needs to show it and let it sound.</summary>
public sealed class FrameData
{
    /// <summary>The picture that the game sees, whatever the window's size.</summary>
    public const int Width = 1080;
    public const int Height = 1920;

    /// <summary>Vectors that a corner's values take.</summary>
    public const int ValuesPerBlock = 4;

    /// <summary>Scaled seconds since the scene was loaded, for shaders that move by themselves.</summary>
    public float Time;

    /// <summary>Four a quad: two triangles 0-1-2 and 2-3-0; a triangle repeats its last corner.</summary>
    public Vertex[] Vertices = ReadyArray.Make<Vertex>(16_384);
    public int VertexCount;

    /// <summary>The shader values that corners point into.</summary>
    public Vector4[] Values = new Vector4[256];
    public int ValueCount;

    public readonly List<CameraView> Cameras = [];
    public readonly List<DrawCommand> Commands = [];
    public readonly List<int> Textures = [];
    public readonly List<TextureChange> TextureChanges = [];
    public readonly List<SoundOrder> Sounds = [];

    /// <summary>Waits for the picture of this frame; who shows the frame finishes it, on the main thread.</summary>
    public Operation<Texture>? Capture;

    internal void Clear()
    {
        // Whoever shows frames has answered by now, and given the textures to the graphics card.
        if (Capture is not null)
            Runtime.Current.MainThread.Post(static unseen => ((Operation<Texture>)unseen!).Finish(null), Capture);
        Capture = null;
        foreach (var change in TextureChanges)
            change.Texture?.LetPixelsGo();
        Time = Engine.Time.SinceSceneLoaded;
        VertexCount = 0;
        ValueCount = 0;
        Cameras.Clear();
        Commands.Clear();
        Textures.Clear();
        TextureChanges.Clear();
        Sounds.Clear();
        AddValues([default, default, default, default]);
    }

    /// <summary>Adds one block and says where it begins.</summary>
    internal uint AddValues(ReadOnlySpan<Vector4> block)
    {
        if (ValueCount + ValuesPerBlock > Values.Length)
            Array.Resize(ref Values, Values.Length * 2);
        block.CopyTo(Values.AsSpan(ValueCount));
        ValueCount += ValuesPerBlock;
        return (uint)(ValueCount - ValuesPerBlock);
    }
}
