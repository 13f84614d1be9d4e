/*
 * Translates the stencil and depth modes of draw commands into OpenGL state, and skips the calls
 * for a mode that is already set. Apply compares each command with the two remembered values,
 * which Reset sets together with the driver's state. Code that changes these settings elsewhere
 * makes the remembered values wrong until the next Reset.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Sets OpenGL's stencil and depth tests as each draw command needs them, and changes only what differs from the command before.</summary>
internal sealed class StencilDepthState(GL gl)
{
    private (StencilMode Use, byte Reference, byte Mask) currentStencil;
    private DepthMode currentDepthMode;

    /// <summary>Switches both tests off and allows writing everywhere, because a picture is only cleared where writing is allowed.</summary>
    public void Reset()
    {
        currentStencil = default;
        currentDepthMode = DepthMode.None;
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.StencilMask(byte.MaxValue);
        gl.ColorMask(true, true, true, true);
    }

    public void Apply(in DrawCommand command)
    {
        var wanted = (command.StencilMode, command.StencilReference, command.StencilMask);
        // The whole tuple is compared, so a new reference or mask alone also sends the stencil
        // state again.
        if (currentStencil != wanted)
            SetStencil(currentStencil = wanted);
        if (currentDepthMode == command.DepthMode)
            return;
        currentDepthMode = command.DepthMode;
        SetEnabled(EnableCap.DepthTest, currentDepthMode != DepthMode.None);
        // TestOnly compares with the stored depth without changing it, so what is drawn this way
        // hides nothing drawn later.
        gl.DepthMask(currentDepthMode != DepthMode.TestOnly);
    }

    private void SetStencil((StencilMode Use, byte Reference, byte Mask) wanted)
    {
        SetEnabled(EnableCap.StencilTest, wanted.Use != StencilMode.None);
        var compare = wanted.Use switch
        {
            StencilMode.DrawWhereEqual => StencilFunction.Equal,
            StencilMode.DrawWhereDifferent => StencilFunction.Notequal,
            _ => StencilFunction.Always,
        };
        var writes = wanted.Use is StencilMode.Write or StencilMode.WriteAndDraw;
        gl.StencilFunc(compare, wanted.Reference, wanted.Mask);
        // The reference is stored only where the stencil and depth tests both pass, and only in
        // the bits that the mask below lets through.
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, writes ? StencilOp.Replace : StencilOp.Keep);
        gl.StencilMask(wanted.Mask);
        var shows = wanted.Use != StencilMode.Write;
        gl.ColorMask(shows, shows, shows, shows);
    }

    private void SetEnabled(EnableCap what, bool on)
    {
        if (on)
            gl.Enable(what);
        else
            gl.Disable(what);
    }
}
