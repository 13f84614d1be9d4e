/*
 * Compiles and links one effect's program, then sets the uniforms that stay the same.
 * FrameRenderer creates it when the effect is first needed, calls Use when the effect changes and
 * SelectTexture before each draw. A compile or link failure throws a StartupException, upon which
 * FrameRenderer takes the plain program instead, unless the plain one itself failed.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>The program that draws quads with one effect, built from the GLSL texts inside the assembly.</summary>
internal sealed class ShaderProgram
{
    private readonly GL gl;
    private readonly uint program;
    private readonly int textureUniform;
    /// <summary>
    /// OpenGL keeps uniforms per program, so each instance remembers its own slot. Sampler uniforms
    /// start at 0 after linking, as this field does.
    /// </summary>
    private int currentTextureSlot;

    public ShaderProgram(GL gl, int effect, BatchingStrategy way)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        AttachShader(ShaderType.VertexShader, ReadResource("Quad.vert"));
        var settings = $"#define EFFECT {effect}\n#define CHOOSES_TEXTURE {(way.UsesMultipleTextures ? 1 : 0)}\n";
        // Core GLSL has no include directive, so the text is inserted here; the line in Quad.frag
        // must match this string exactly.
        AttachShader(ShaderType.FragmentShader, settings + ReadResource("Quad.frag").Replace("#include \"Effects.glsl\"", ReadResource("Effects.glsl")));
        gl.LinkProgram(program);
        if (gl.GetProgram(program, ProgramPropertyARB.LinkStatus) == 0)
            throw new StartupException("The graphics driver cannot link the game's shaders; a newer driver may help. "
                + $"It says: {gl.GetProgramInfoLog(program)}");
        // Uniform1 changes the program in use, so this must come before the uniforms are set.
        gl.UseProgram(program);
        textureUniform = gl.GetUniformLocation(program, "Picture");
        gl.Uniform1(gl.GetUniformLocation(program, "Values"), QuadStream.ShaderValueTextureUnit);
        for (var unit = 0; unit < DrawCommand.MaxTextures; unit++)
            gl.Uniform1(gl.GetUniformLocation(program, $"Textures[{unit}]"), unit);
    }

    public void Use() => gl.UseProgram(program);

    /// <summary>Sets which of the command's textures the next quads show, while this program is in use; quads that choose their own ignore this.</summary>
    public void SelectTexture(int wanted)
    {
        // A slot beyond the last texture is ignored and leaves the earlier choice in place; an
        // unchanged slot saves a call to the driver.
        if (wanted >= DrawCommand.MaxTextures || wanted == currentTextureSlot)
            return;
        currentTextureSlot = wanted;
        gl.Uniform1(textureUniform, currentTextureSlot);
    }

    private static string ReadResource(string name)
    {
        using var reader = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }

    private void AttachShader(ShaderType type, string text)
    {
        var shader = gl.CreateShader(type);
        // GLSL demands the version before all other code, so it is put in front of the settings
        // too.
        gl.ShaderSource(shader, $"#version 330 core\n{text}");
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            throw new StartupException($"The graphics driver cannot compile the game's {type}; a newer driver may help. "
                + $"It says: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(program, shader);
        // OpenGL only marks an attached shader for deletion, so the program can still be linked
        // with it.
        gl.DeleteShader(shader);
    }
}
