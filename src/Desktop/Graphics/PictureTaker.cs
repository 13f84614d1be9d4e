/*
 * Makes a framebuffer of the area's size once and uses it again for later pictures. Take lets the
 * painter draw into it, reads the pixels back and reverses the order of the rows, because OpenGL
 * counts them from the bottom. Save writes what Take returns to a PNG file.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Draws frames into a framebuffer of any size, not into the window, and reads back their pixels.</summary>
internal sealed unsafe class PictureTaker
{
    private const int BytesAPixel = 4;

    private readonly GL gl;
    private readonly FramePainter painter;
    private readonly PictureArea area;
    private readonly uint target;

    public PictureTaker(GL gl, FramePainter painter, PictureArea area)
    {
        this.gl = gl;
        this.painter = painter;
        this.area = area;
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target = gl.GenFramebuffer());
        Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        Attach(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8);
        // Makes the window the target again, so that later drawing does not land in this
        // framebuffer.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    public Engine.Texture Take(FrameData frame)
    {
        var row = area.TargetWidth * BytesAPixel;
        var fromBelow = new byte[row * area.TargetHeight];
        painter.Draw(frame, area, target);
        gl.ReadPixels<byte>(0, 0, (uint)area.TargetWidth, (uint)area.TargetHeight, PixelFormat.Rgba, PixelType.UnsignedByte, fromBelow);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);

        var pixels = new byte[fromBelow.Length];
        // The source moves against the destination: with rows of 8 bytes and 24 bytes in all, at 0
        // takes the row from byte 16, at 8 from byte 8 and at 16 from byte 0.
        for (var at = 0; at < pixels.Length; at += row)
            fromBelow.AsSpan(pixels.Length - row - at, row).CopyTo(pixels.AsSpan(at));
        return new Engine.Texture("screen", area.TargetWidth, area.TargetHeight, pixels);
    }

    /// <summary>Saves a picture of the frame as a PNG file; if this fails, it is logged.</summary>
    public void Save(FrameData frame, string file)
    {
        try
        {
            // Drawing and encoding also run inside the try, but only input/output and access
            // errors are logged; other exceptions reach the caller.
            File.WriteAllBytes(file, Take(frame).ToPng());
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The game cannot save the picture '{file}': {failure.Message}");
        }
    }

    private void Attach(FramebufferAttachment place, InternalFormat format)
    {
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        // The storage keeps the size of the constructor's area, so a picture of another size needs
        // another PictureTaker.
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)area.TargetWidth, (uint)area.TargetHeight);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
    }
}
