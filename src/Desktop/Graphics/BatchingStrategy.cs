using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>The way of drawing that is fastest with a driver: several textures in one draw call, or only one.</summary>
internal sealed class BatchingStrategy
{
    /// <summary>The effect that every driver must be able to paint.</summary>
    public const int PlainEffectId = 0;

    private const int ToneEffectId = 1;

    /// <summary>The way for graphics cards: the quads of one draw call can have different textures. This saves draw calls, which are expensive there.</summary>
    public static readonly BatchingStrategy MultiTexture = new(usesMultipleTextures: true);

    /// <summary>
    /// The way for software drivers: all quads of a draw call have the same texture.
    /// If quads could choose among several, these drivers would read all of them for each pixel.
    /// </summary>
    public static readonly BatchingStrategy SingleTexture = new(usesMultipleTextures: false);

    private static readonly string[] SoftwareDriverNames = ["llvmpipe", "softpipe", "swrast", "SWR", "SwiftShader", "Software", "Basic Render"];

    private BatchingStrategy(bool usesMultipleTextures) => UsesMultipleTextures = usesMultipleTextures;

    public bool UsesMultipleTextures { get; }

    /// <summary>Whether the window shows meshes with smooth edges. Software drivers would take nearly twice as long for the whole picture.</summary>
    public bool UsesMultisampling => UsesMultipleTextures;

    public static BatchingStrategy Choose(GL gl) => Choose(gl.GetStringS(StringName.Renderer), gl.GetInteger(GetPName.MaxTextureImageUnits));

    /// <param name="renderer">The name that the driver gives itself.</param>
    /// <param name="units">How many textures a shader can read with this driver.</param>
    public static BatchingStrategy Choose(string? renderer, int units)
    {
        var isSoftware = Array.Exists(SoftwareDriverNames, name => renderer?.Contains(name, StringComparison.OrdinalIgnoreCase) == true);
        return isSoftware || units < DrawCommand.MaxTextures ? SingleTexture : MultiTexture;
    }

    /// <summary>
    /// Returns how a texture with mipmaps is filtered. Software drivers don't mix two mipmaps for repeating textures, which takes twice as long:
    /// these textures are backgrounds, which cover the whole screen and look no worse without it.
    /// </summary>
    public TextureMinFilter GetMinFilter(Engine.Texture texture)
        => texture.Repeats && !UsesMultipleTextures ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.LinearMipmapLinear;

    /// <summary>Returns the index of the first quad that does not fit into the draw call that begins with <paramref name="first"/>.</summary>
    public int GetDrawCallEnd(FrameData frame, int first, int endOfCommand)
    {
        var wanted = GetBatchKey(frame, first);
        var end = first + 1;
        while (end < endOfCommand && GetBatchKey(frame, end) == wanted)
            end++;
        return end;
    }

    public int CountDrawCalls(FrameData frame)
    {
        var draws = 0;
        foreach (var command in frame.Commands)
        {
            var end = command.FirstQuadIndex + command.QuadCount;
            for (var quad = command.FirstQuadIndex; quad < end; quad = GetDrawCallEnd(frame, quad, end))
                draws++;
        }

        return draws;
    }

    /// <summary>
    /// Returns the effect whose program draws these quads. On graphics cards, the plain program also draws the Tone effect of ships:
    /// battles mix both, and each change of program would need another draw call.
    /// </summary>
    public int GetProgramIndex(uint kind)
    {
        var effect = (int)(kind >> 8 & byte.MaxValue);
        return UsesMultipleTextures && effect == ToneEffectId ? PlainEffectId : effect;
    }

    // What quads must have in common to share a draw call: the program, and the texture's slot unless each quad chooses its own.
    private (int Program, uint Slot) GetBatchKey(FrameData frame, int quad)
    {
        var kind = frame.Vertices[quad * QuadStream.VerticesPerQuad].Kind;
        return (GetProgramIndex(kind), UsesMultipleTextures ? 0 : kind & byte.MaxValue);
    }
}
