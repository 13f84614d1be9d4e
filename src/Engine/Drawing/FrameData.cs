namespace Pavik.Engine;

/// <summary>A whole frame as plain data: everything that the desktop program needs to draw the picture and to play the sounds.</summary>
public sealed class FrameData
{
    /// <summary>The size of the picture that the game draws, whatever the size of the window is.</summary>
    public const int Width = 1080;
    public const int Height = 1920;

    /// <summary>How many vectors the shader values of a corner take.</summary>
    public const int VectorsPerShaderBlock = 4;

    /// <summary>Scaled seconds since the scene was loaded, for shaders that move by themselves.</summary>
    public float Time;

    /// <summary>The corners, four for each quad, which is drawn as the triangles 0-1-2 and 2-3-0. A single triangle repeats its last corner.</summary>
    public Vertex[] Vertices = PrefaultedArray.Create<Vertex>(16_384);
    public int VertexCount;

    /// <summary>The shader values to which the corners refer.</summary>
    public Vector4[] ShaderVectors = new Vector4[256];
    public int ShaderVectorCount;

    public readonly List<CameraView> Cameras = [];
    public readonly List<DrawCommand> Commands = [];
    public readonly List<int> TextureIds = [];
    public readonly List<TextureChange> TextureChanges = [];
    public readonly List<SoundCommand> SoundCommands = [];

    /// <summary>Set if the game wants a picture of this frame. The program that shows the frame finishes the operation, on the main thread.</summary>
    public Operation<Texture>? CaptureOperation;

    internal void Clear()
    {
        // The next frame is about to be written, so the program that shows frames has taken the picture and the textures of the last one.
        // Without such a program, the operation ends without a picture.
        if (CaptureOperation is not null)
            Runtime.Current.MainThread.Post(static unseen => ((Operation<Texture>)unseen!).Finish(null), CaptureOperation);
        CaptureOperation = null;
        foreach (var change in TextureChanges)
            change.Texture?.ReleaseReloadablePixels();
        Time = Engine.Time.SecondsSinceSceneLoad;
        VertexCount = 0;
        ShaderVectorCount = 0;
        Cameras.Clear();
        Commands.Clear();
        TextureIds.Clear();
        TextureChanges.Clear();
        SoundCommands.Clear();
        AddShaderValues([default, default, default, default]);
    }

    /// <summary>Adds one block of shader values and returns where it begins.</summary>
    internal uint AddShaderValues(ReadOnlySpan<Vector4> block)
    {
        if (ShaderVectorCount + VectorsPerShaderBlock > ShaderVectors.Length)
            Array.Resize(ref ShaderVectors, ShaderVectors.Length * 2);
        block.CopyTo(ShaderVectors.AsSpan(ShaderVectorCount));
        ShaderVectorCount += VectorsPerShaderBlock;
        return (uint)(ShaderVectorCount - VectorsPerShaderBlock);
    }
}
