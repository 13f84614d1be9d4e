/*
 * Holds an off-screen framebuffer whose color and depth-stencil renderbuffers share one size.
 * FrameRenderer calls BeginDrawing before it draws a frame with meshes, and CopyTo after the last
 * quad to merge the samples into the real target. The size stored by BeginDrawing decides both
 * when storage is made anew and which rectangle CopyTo copies, so BeginDrawing must come first.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>The framebuffer into which frames with meshes are drawn first. Its several samples for each pixel make the meshes' edges smooth.</summary>
internal sealed class MultisampleTarget
{
    public const int SampleCount = 4;

    private readonly GL gl;
    private readonly uint framebuffer;
    private readonly uint colorBuffer;
    private readonly uint depthStencilBuffer;
    /// <summary>
    /// Starts as zero by zero, so the first BeginDrawing with a real area allocates the storage.
    /// </summary>
    private (int Width, int Height) size;

    public MultisampleTarget(GL gl)
    {
        this.gl = gl;
        framebuffer = gl.GenFramebuffer();
        colorBuffer = gl.GenRenderbuffer();
        depthStencilBuffer = gl.GenRenderbuffer();
    }

    public void BeginDrawing(LetterboxArea area)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        if (size == (area.TargetWidth, area.TargetHeight))
            return;
        size = (area.TargetWidth, area.TargetHeight);
        AttachRenderbuffer(FramebufferAttachment.ColorAttachment0, colorBuffer, InternalFormat.Rgba8);
        AttachRenderbuffer(FramebufferAttachment.DepthStencilAttachment, depthStencilBuffer, InternalFormat.Depth24Stencil8);
    }

    /// <summary>Copies the finished picture to another framebuffer.</summary>
    public void CopyTo(uint target)
    {
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, target);
        // The scissor test limits blits too, and the last camera may have left a smaller
        // rectangle.
        gl.Scissor(0, 0, (uint)size.Width, (uint)size.Height);
        gl.BlitFramebuffer(0, 0, size.Width, size.Height, 0, 0, size.Width, size.Height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        // Binds the target for reading as well: ScreenshotRenderer reads its pixels right after
        // drawing, which OpenGL refuses for a multisampled framebuffer.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
    }

    private void AttachRenderbuffer(FramebufferAttachment place, uint buffer, InternalFormat format)
    {
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, SampleCount, format, (uint)size.Width, (uint)size.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }
}
