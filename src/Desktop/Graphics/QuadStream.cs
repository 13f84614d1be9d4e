/*
 * Owns a vertex array with a corner buffer and an index buffer, plus a buffer of values that
 * shaders read as a texture. Upload must run before a frame's Draw calls, since Draw only names a
 * range of quads in what was last sent. The index pattern is the same for every quad, so it is
 * written again only when a frame has more quads than it covers. The constructor binds the vertex
 * array, and both methods rely on it staying bound.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Pavik.Desktop;

/// <summary>Sends each frame's corners and shader values to the graphics card and draws runs of quads from them.</summary>
internal sealed unsafe class QuadStream
{
    /// <summary>
    /// The command's textures take the units from 0 to MaxTextures - 1, so this is the first unit
    /// that they leave free.
    /// </summary>
    public const int ShaderValueTextureUnit = DrawCommand.MaxTextures;
    public const int VerticesPerQuad = 4;

    private const int IndicesPerQuad = 6;

    private readonly GL gl;
    private readonly uint vertexBuffer;
    private readonly uint shaderValueBuffer;
    private int indexedQuadCount;

    public QuadStream(GL gl)
    {
        this.gl = gl;
        gl.BindVertexArray(gl.GenVertexArray());
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer = gl.GenBuffer());
        // The vertex array remembers this binding, which is why FillIndexBuffer and Draw need not
        // bind the index buffer.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, gl.GenBuffer());
        DefineVertexAttribute(0, 3, VertexAttribPointerType.Float, nameof(Vertex.Position));
        DefineVertexAttribute(1, 2, VertexAttribPointerType.Float, nameof(Vertex.Uv));
        DefineVertexAttribute(2, 4, VertexAttribPointerType.UnsignedByte, nameof(Vertex.Color));
        DefineVertexAttribute(3, 1, VertexAttribPointerType.UnsignedInt, nameof(Vertex.Kind));
        DefineVertexAttribute(4, 1, VertexAttribPointerType.UnsignedInt, nameof(Vertex.ValuesIndex));

        gl.BindBuffer(BufferTargetARB.TextureBuffer, shaderValueBuffer = gl.GenBuffer());
        gl.ActiveTexture(TextureUnit.Texture0 + ShaderValueTextureUnit);
        gl.BindTexture(TextureTarget.TextureBuffer, gl.GenTexture());
        // The texture refers to the buffer object itself, so it needs no new attachment when
        // UploadBuffer gives that buffer new memory.
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, shaderValueBuffer);
    }

    public void Upload(FrameData frame)
    {
        UploadBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer, frame.Vertices.AsSpan(0, frame.VertexCount));
        UploadBuffer(BufferTargetARB.TextureBuffer, shaderValueBuffer, frame.ShaderVectors.AsSpan(0, frame.ShaderVectorCount));
        // The index buffer is sized for the whole array and not only its used part, so later
        // frames that fit into the same array need no refill.
        if (frame.VertexCount > indexedQuadCount * VerticesPerQuad)
            FillIndexBuffer(frame.Vertices.Length / VerticesPerQuad);
    }

    /// <summary>
    /// OpenGL takes the start as a byte offset into the index buffer: quad 2 begins at index 12,
    /// which is byte 48.
    /// </summary>
    public void Draw(int firstQuad, int count) => gl.DrawElements(
        PrimitiveType.Triangles, (uint)(count * IndicesPerQuad), DrawElementsType.UnsignedInt, (void*)(firstQuad * IndicesPerQuad * sizeof(uint)));

    /// <summary>Sends data to the graphics card, always into new memory; otherwise the driver would wait for the frame that is still being drawn.</summary>
    private void UploadBuffer<T>(BufferTargetARB target, uint buffer, ReadOnlySpan<T> data) where T : unmanaged
    {
        if (data.IsEmpty)
            return;
        gl.BindBuffer(target, buffer);
        gl.BufferData(target, data, BufferUsageARB.StreamDraw);
    }

    private void FillIndexBuffer(int count)
    {
        indexedQuadCount = count;
        var indices = new uint[count * IndicesPerQuad];
        ReadOnlySpan<uint> pattern = [0, 1, 2, 2, 3, 0];
        // Each quad becomes two triangles that share the diagonal from corner 0 to corner 2. For i
        // = 8, the quad is 8 / 6 = 1, its first corner is 4 and pattern[2] adds 2, which gives 6.
        for (var i = 0; i < indices.Length; i++)
            indices[i] = (uint)(i / IndicesPerQuad * VerticesPerQuad) + pattern[i % IndicesPerQuad];
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
    }

    private void DefineVertexAttribute(uint place, int count, VertexAttribPointerType type, string field)
    {
        var offset = (void*)Marshal.OffsetOf<Vertex>(field);
        var stride = (uint)sizeof(Vertex);
        gl.EnableVertexAttribArray(place);
        // Integers need the call with I, because the other one would turn them into floats and
        // their packed bits could not be taken apart. The color's bytes become values from 0 to 1.
        if (type == VertexAttribPointerType.UnsignedInt)
            gl.VertexAttribIPointer(place, count, VertexAttribIType.UnsignedInt, stride, offset);
        else
            gl.VertexAttribPointer(place, count, type, normalized: type == VertexAttribPointerType.UnsignedByte, stride, offset);
    }
}
