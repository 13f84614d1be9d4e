/*
 * Maps the engine's texture ids to OpenGL textures and keeps them in step with the engine's list
 * of changes. ApplyChanges creates, updates and deletes textures on the upload unit, while Bind
 * puts them on the drawing units and skips those already in place. The two share the handle table,
 * which is indexed by texture id, so a texture must be created before it is updated or bound.
 */
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Keeps the graphics card's copy of every texture that the game draws.</summary>
internal sealed unsafe class TextureStore
{
    // Textures are uploaded through a texture unit of their own, so that those bound for drawing stay bound.
    private const int UploadTextureUnit = DrawCommand.MaxTextures + 1;

    private readonly GL gl;
    private readonly BatchingStrategy batchingStrategy;
    /// <summary>
    /// What Bind last put on each drawing unit; 0 means no texture, as in OpenGL itself.
    /// </summary>
    private readonly uint[] boundHandles = new uint[DrawCommand.MaxTextures];
    private uint[] handles = new uint[256];

    public TextureStore(GL gl, BatchingStrategy way) => (this.gl, batchingStrategy) = (gl, way);

    public void ApplyChanges(List<TextureChange> changes)
    {
        if (changes.Count == 0)
            return;
        // Create and Update bind without telling boundHandles, so this unit must be active before
        // either runs.
        gl.ActiveTexture(TextureUnit.Texture0 + UploadTextureUnit);
        foreach (var change in changes)
        {
            switch (change.Kind)
            {
                case TextureChangeKind.Create:
                    Create(change.Texture!);
                    break;
                case TextureChangeKind.Update:
                    Update(change, change.Texture!);
                    break;
                case TextureChangeKind.Delete:
                    Delete(change.TextureId);
                    break;
            }
        }
    }

    public void Bind(int unit, int textureId)
    {
        var handle = handles[textureId];
        if (boundHandles[unit] == handle)
            return;
        boundHandles[unit] = handle;
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, handle);
    }

    private void Create(Engine.Texture texture)
    {
        // Doubling keeps resizes rare, and the larger value covers an id far ahead: with 256
        // places, id 256 gives 512 places and id 1000 gives 1001.
        if (texture.Id >= handles.Length)
            Array.Resize(ref handles, Math.Max(texture.Id + 1, handles.Length * 2));
        handles[texture.Id] = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, handles[texture.Id]);
        var wrap = (int)(texture.Repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        // OpenGL's default filter expects mipmaps, and a texture without them would count as
        // incomplete, so Linear is set explicitly.
        var filter = texture.HasMipmaps ? batchingStrategy.GetMinFilter(texture) : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)filter);
        fixed (byte* pixels = texture.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0,
                PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        if (texture.HasMipmaps)
            GenerateMipmaps(texture);
    }

    private void GenerateMipmaps(Engine.Texture texture)
    {
        // Both ways start from the full picture, so level 0 must be uploaded before this call.
        if (batchingStrategy.UsesMultipleTextures)
            gl.GenerateMipmap(TextureTarget.Texture2D);
        else
            SoftwareMipmaps.Upload(gl, texture.Pixels, texture.Width, texture.Height);
    }

    private void Update(in TextureChange change, Engine.Texture texture)
    {
        gl.BindTexture(TextureTarget.Texture2D, handles[texture.Id]);
        // The changed rectangle lies inside the full picture, so the driver must step a whole
        // texture row, not the rectangle's width, from one row to the next.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, texture.Width);
        // The first changed pixel, at 4 bytes each: in a texture 10 wide, X 2 and Y 3 give (3 * 10
        // + 2) * 4 = 128.
        fixed (byte* pixels = &texture.Pixels[(change.Y * texture.Width + change.X) * 4])
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, change.X, change.Y, (uint)change.Width, (uint)change.Height,
                PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        // This setting holds for later uploads as well; the smaller mipmaps and new textures would
        // be read with the wrong row length if it stayed.
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        if (texture.HasMipmaps)
            GenerateMipmaps(texture);
    }

    private void Delete(int id)
    {
        // The driver may give this texture's number to the next one, which would then count as bound already.
        for (var unit = 0; unit < boundHandles.Length; unit++)
            if (boundHandles[unit] == handles[id])
                boundHandles[unit] = 0;
        // OpenGL puts 0 on units of the current context where a deleted texture was bound, which
        // matches the zeros set above.
        gl.DeleteTexture(handles[id]);
        handles[id] = 0;
    }
}
