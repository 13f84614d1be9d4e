/*
 * Draws frames into multisampled renderbuffers and resolves them into an ordinary framebuffer
 * afterwards. Begin binds the framebuffer and gives its colour and depth-stencil buffers new
 * storage whenever the picture's size has changed; CopyTo then copies the colours out. CopyTo
 * relies on the binding and the size that Begin leaves behind, so Begin has to come first.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>The framebuffer into which frames with meshes are drawn first. It has several samples for each pixel, which makes the edges of the meshes smooth.</summary>
internal sealed class SmoothTarget
{
    public const int Samples = 4;

    private readonly GL gl;
    private readonly uint frame;
    private readonly uint color;
    private readonly uint depth;
    private (int Width, int Height) size;

    public SmoothTarget(GL gl)
    {
        this.gl = gl;
        frame = gl.GenFramebuffer();
        color = gl.GenRenderbuffer();
        depth = gl.GenRenderbuffer();
    }

    public void Begin(PictureArea area)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        if (size == (area.TargetWidth, area.TargetHeight))
            return;
        // Attach takes the size from this field, so it must be set before the two calls.
        size = (area.TargetWidth, area.TargetHeight);
        Attach(FramebufferAttachment.ColorAttachment0, color, InternalFormat.Rgba8);
        Attach(FramebufferAttachment.DepthStencilAttachment, depth, InternalFormat.Depth24Stencil8);
    }

    /// <summary>Copies the finished picture to another framebuffer.</summary>
    public void CopyTo(uint target)
    {
        // Only the drawing side is rebound; the copy still reads from the framebuffer that Begin
        // bound.
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        // The scissor rectangle cuts blits too, so a smaller one left from drawing would cut the
        // copy.
        gl.Scissor(0, 0, (uint)size.Width, (uint)size.Height);
        gl.BlitFramebuffer(0, 0, size.Width, size.Height, 0, 0, size.Width, size.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
    }

    private void Attach(FramebufferAttachment place, uint buffer, InternalFormat format)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples, format, (uint)size.Width, (uint)size.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }
}
