/*
 * Remembers the stencil and depth settings last sent to OpenGL, so that Apply makes calls only for
 * those that a draw command changes. Reset brings OpenGL and the remembered values to a common
 * start. The comparison holds only as long as other code leaves these settings alone or Reset
 * follows.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Sets OpenGL's stencil and depth tests as each draw command needs them, and changes only what differs from the command before.</summary>
internal sealed class StencilAndDepth(GL gl)
{
    private (StencilUse Use, byte Reference, byte Mask) stencil;
    private DepthUse depth;

    /// <summary>Switches both tests off, because clearing the picture only works where drawing is allowed.</summary>
    public void Reset()
    {
        stencil = default;
        depth = DepthUse.None;
        gl.Disable(EnableCap.StencilTest);
        gl.Disable(EnableCap.DepthTest);
        gl.DepthMask(true);
        gl.StencilMask(byte.MaxValue);
        gl.ColorMask(true, true, true, true);
    }

    public void Apply(in DrawCommand command)
    {
        var wanted = (command.Stencil, command.StencilReference, command.StencilMask);
        if (stencil != wanted)
            SetStencil(stencil = wanted);
        if (depth == command.Depth)
            return;
        depth = command.Depth;
        // With the test off, OpenGL writes no depth either, whatever the mask says. Hidden keeps
        // the test but leaves the stored depth as it is.
        Switch(EnableCap.DepthTest, depth != DepthUse.None);
        gl.DepthMask(depth != DepthUse.Hidden);
    }

    private void SetStencil((StencilUse Use, byte Reference, byte Mask) wanted)
    {
        Switch(EnableCap.StencilTest, wanted.Use != StencilUse.None);
        var compare = wanted.Use switch
        {
            StencilUse.WhereEqual => StencilFunction.Equal,
            StencilUse.WhereDifferent => StencilFunction.Notequal,
            _ => StencilFunction.Always,
        };
        var writes = wanted.Use is StencilUse.Write or StencilUse.WriteVisibly;
        // The mask applies to both sides: for WhereEqual with reference 1 and mask 1, a stored 3
        // passes (3 & 1 = 1) and a stored 2 does not.
        gl.StencilFunc(compare, wanted.Reference, wanted.Mask);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, writes ? StencilOp.Replace : StencilOp.Keep);
        gl.StencilMask(wanted.Mask);
        // Write changes only the stencil; its shapes leave no colour.
        var shows = wanted.Use != StencilUse.Write;
        gl.ColorMask(shows, shows, shows, shows);
    }

    private void Switch(EnableCap what, bool on)
    {
        if (on)
            gl.Enable(what);
        else
            gl.Disable(what);
    }
}
