/*
 * Draws a frame off screen and returns it as a texture or saves it as a PNG file. The constructor
 * makes a framebuffer of a fixed size; Take passes it to FrameRenderer, which draws there and
 * leaves it bound, so that the pixels can be read at once. Take then turns the rows over, since
 * OpenGL delivers the lowest one first.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Draws frames into a framebuffer of any size, not into the window, and reads back their pixels.</summary>
internal sealed unsafe class ScreenshotRenderer
{
    /// <summary>
    /// Matches the Rgba and UnsignedByte format of ReadPixels. Rows are thus multiples of 4 bytes,
    /// and OpenGL's default alignment adds no padding between them.
    /// </summary>
    private const int BytesPerPixel = 4;

    private readonly GL gl;
    private readonly FrameRenderer renderer;
    private readonly LetterboxArea area;
    private readonly uint framebuffer;

    public ScreenshotRenderer(GL gl, FrameRenderer renderer, LetterboxArea area)
    {
        this.gl = gl;
        this.renderer = renderer;
        this.area = area;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer = gl.GenFramebuffer());
        AttachRenderbuffer(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        AttachRenderbuffer(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public Engine.Texture Take(FrameData frame)
    {
        var row = area.TargetWidth * BytesPerPixel;
        var fromBelow = new byte[row * area.TargetHeight];
        // As the framebuffer is not 0, frames with meshes get smooth edges here even when the
        // window shows none.
        renderer.Draw(frame, area, framebuffer);
        gl.ReadPixels<byte>(0, 0, (uint)area.TargetWidth, (uint)area.TargetHeight, PixelFormat.Rgba, PixelType.UnsignedByte, fromBelow);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);

        var pixels = new byte[fromBelow.Length];
        // With two rows of 4 bytes, at 0 copies from byte 4 and at 4 copies from byte 0, so the
        // last row read becomes the first.
        for (var at = 0; at < pixels.Length; at += row)
            fromBelow.AsSpan(pixels.Length - row - at, row).CopyTo(pixels.AsSpan(at));
        return new Engine.Texture("screen", area.TargetWidth, area.TargetHeight, pixels);
    }

    /// <summary>Saves a picture of the frame as a PNG file; if this fails, it is logged.</summary>
    public void Save(FrameData frame, string file)
    {
        try
        {
            File.WriteAllBytes(file, Take(frame).ToPng());
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The game cannot save the picture '{file}': {failure.Message}");
        }
    }

    private void AttachRenderbuffer(FramebufferAttachment place, InternalFormat format)
    {
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)area.TargetWidth, (uint)area.TargetHeight);
        // Attaches to whichever framebuffer is bound, so the constructor must bind its own before
        // it calls this.
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }
}
