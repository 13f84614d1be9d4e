using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>How quads come to their textures, and so how many of them one draw can take.</summary>
internal sealed class PaintingWay
{
    /// <summary>The effect that every driver must be able to paint.</summary>
    public const int PlainEffect = 0;

    private const int ToneEffect = 1;

    /// <summary>For graphics cards, to which each draw is a burden: a quad chooses among all textures of its command.</summary>
    public static readonly PaintingWay FewDraws = new(choosesTexture: true);

    /// <summary>For drivers that paint by themselves: they would read every texture that a quad can choose, for each pixel, so a draw has but one.</summary>
    public static readonly PaintingWay FewReads = new(choosesTexture: false);

    private static readonly string[] SoftwareDrivers = ["llvmpipe", "softpipe", "swrast", "SWR", "SwiftShader", "Software", "Basic Render"];

    private PaintingWay(bool choosesTexture) => ChoosesTexture = choosesTexture;

    public bool ChoosesTexture { get; }

    /// <summary>Whether the window shows meshes with smooth edges. Drivers that paint by themselves would take nearly twice as long for the whole picture.</summary>
    public bool SmoothsEdges => ChoosesTexture;

    public static PaintingWay Of(GL gl) => Of(gl.GetStringS(StringName.Renderer), gl.GetInteger(GetPName.MaxTextureImageUnits));

    /// <param name="renderer">What the driver calls itself.</param>
    /// <param name="units">How many textures a shader can read with it.</param>
    public static PaintingWay Of(string? renderer, int units)
    {
        var isSoftware = Array.Exists(SoftwareDrivers, name => renderer?.Contains(name, StringComparison.OrdinalIgnoreCase) == true);
        return isSoftware || units < DrawCommand.MostTextures ? FewReads : FewDraws;
    }

    /// <summary>How a texture with smaller copies is read: a mixture of two of them takes twice the reads, and nobody misses it in backgrounds, which cover the screen.</summary>
    public TextureMinFilter FilterOf(Engine.Texture texture)
        => texture.Repeats && !ChoosesTexture ? TextureMinFilter.LinearMipmapNearest : TextureMinFilter.LinearMipmapLinear;

    /// <summary>How far the draw goes that begins with the quad <paramref name="first"/>.</summary>
    public int EndOfDraw(FrameData frame, int first, int endOfCommand)
    {
        var wanted = LookOf(frame, first);
        var end = first + 1;
        while (end < endOfCommand && LookOf(frame, end) == wanted)
            end++;
        return end;
    }

    public int CountDraws(FrameData frame)
    {
        var draws = 0;
        foreach (var command in frame.Commands)
        {
            var end = command.FirstQuad + command.QuadCount;
            for (var quad = command.FirstQuad; quad < end; quad = EndOfDraw(frame, quad, end))
                draws++;
        }

        return draws;
    }

    /// <summary>The effect whose program paints these quads. Battles mix plain pictures with the tones of figures, so a graphics card gets both in one.</summary>
    public int ProgramOf(uint kind)
    {
        var effect = (int)(kind >> 8 & byte.MaxValue);
        return ChoosesTexture && effect == ToneEffect ? PlainEffect : effect;
    }

    // What quads of one draw share: their program, and the slot of their texture unless they choose it.
    private (int Program, uint Slot) LookOf(FrameData frame, int quad)
    {
        var kind = frame.Vertices[quad * QuadStream.CornersAQuad].Kind;
        return (ProgramOf(kind), ChoosesTexture ? 0 : kind & byte.MaxValue);
    }
}
