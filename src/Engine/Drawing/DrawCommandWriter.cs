using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Pavik.Engine;

/// <summary>Copies quads into the frame and begins a new draw command only when the last one cannot take them.</summary>
internal sealed class DrawCommandWriter(FrameData frame)
{
    private const int TextureSlotBitCount = 4;
    private const int NoTextureSlot = 255;

    private readonly GpuTextureTracker textureTracker = Runtime.Current.GpuTextureTracker;

    // Indexed by a texture's place in the list. The lowest bits are the texture's slot, the others the number of the draw command for which it holds.
    private int[] textureSlots = new int[64];
    private int commandNumber;
    private DrawCommand command;
    private DrawState state;

    public void BeginFrame()
    {
        textureSlots.AsSpan().Clear();
        commandNumber = 0;
    }

    public void BeginView() => BeginCommand(default);

    public void EndView() => EndCommand();

    /// <summary>Writes the first pictures of a list, as many as one draw command can take.</summary>
    /// <returns>How many pictures were written: at least one.</returns>
    public int WritePictures(ReadOnlySpan<RadixSorter.Entry> things, PictureQuad[] pictures)
    {
        var first = pictures[things[0].Value].TextureIndex;
        if (state != default || !HasTextureSlot(first))
            BeginCommandIfNeeded(default, first, -1);
        var corners = ReserveVertices(things.Length * 4);
        var written = 0;
        for (; written < things.Length && things[written].Value >= 0; written++)
        {
            if (written + Prefetch.StepsAhead < things.Length && things[written + Prefetch.StepsAhead].Value is >= 0 and var next)
                pictures[next].PrefetchMemory();
            ref readonly var picture = ref pictures[things[written].Value];
            if (!HasTextureSlot(picture.TextureIndex))
                break;
            picture.WriteCorners(corners.Slice(written * 4, 4), picture.Kind | GetTextureSlot(picture.TextureIndex), 0);
        }

        frame.VertexCount += written * 4;
        return written;
    }

    public void WriteQuadRun(in QuadRun run, Vertex[] vertices)
    {
        if (run.DrawState != state || !HasTextureSlot(run.TextureIndex) || !HasTextureSlot(run.SecondTextureIndex))
            BeginCommandIfNeeded(run.DrawState, run.TextureIndex, run.SecondTextureIndex);
        var values = run.SecondTextureIndex < 0 ? run.ValuesIndex : AddShaderValuesWithTextureSlot(run.ValuesIndex, GetTextureSlot(run.SecondTextureIndex));

        // A vertex is eight 32-bit numbers. The seventh (Kind) becomes that of the run, and so does the eighth (Values), unless each corner has its own.
        var from = MemoryMarshal.Cast<Vertex, Vector256<uint>>(vertices.AsSpan(run.FirstVertexIndex, run.VertexCount));
        var to = MemoryMarshal.Cast<Vertex, Vector256<uint>>(AddVertices(run.VertexCount));
        var common = Vector256.Create(0, 0, 0, 0, 0, 0, run.Kind | GetTextureSlot(run.TextureIndex), values);
        var kept = Vector256.Create(~0u, ~0u, ~0u, ~0u, ~0u, ~0u, 0, run.HasCornerValues ? ~0u : 0);
        for (var i = 0; i < from.Length; i++)
            to[i] = Vector256.ConditionalSelect(kept, from[i], common);
    }

    private Span<Vertex> AddVertices(int count)
    {
        var added = ReserveVertices(count);
        frame.VertexCount += count;
        return added;
    }

    private Span<Vertex> ReserveVertices(int count)
    {
        var first = frame.VertexCount;
        if (first + count > frame.Vertices.Length)
            Array.Resize(ref frame.Vertices, Math.Max(first + count, frame.Vertices.Length * 2));
        return frame.Vertices.AsSpan(first, count);
    }

    private bool HasTextureSlot(int texture) => texture < 0 || (texture < textureSlots.Length && textureSlots[texture] >> TextureSlotBitCount == commandNumber);

    private uint GetTextureSlot(int texture) => texture < 0 ? NoTextureSlot : (uint)textureSlots[texture] & ((1 << TextureSlotBitCount) - 1);

    private void BeginCommandIfNeeded(DrawState next, int texture, int second)
    {
        var missing = HasTextureSlot(texture) ? 0 : 1;
        if (!HasTextureSlot(second) && second != texture)
            missing++;
        if (next != state || command.TextureCount + missing > DrawCommand.MaxTextures)
        {
            EndCommand();
            BeginCommand(next);
        }

        AssignTextureSlot(texture);
        AssignTextureSlot(second);
    }

    private void AssignTextureSlot(int texture)
    {
        if (HasTextureSlot(texture))
            return;
        if (texture >= textureSlots.Length)
            Array.Resize(ref textureSlots, texture * 2);
        textureSlots[texture] = commandNumber << TextureSlotBitCount | command.TextureCount;
        command.TextureCount++;
        frame.TextureIds.Add(textureTracker.GetTextureId(texture));
    }

    // The second texture's slot depends on the draw command, so each run gets its own copy of the shader values, which contains the slot.
    private uint AddShaderValuesWithTextureSlot(uint values, uint slot)
    {
        var copy = frame.AddShaderValues(frame.ShaderVectors.AsSpan((int)values, FrameData.VectorsPerShaderBlock));
        frame.ShaderVectors[copy + FrameData.VectorsPerShaderBlock - 1].W = slot;
        return copy;
    }

    private void BeginCommand(DrawState next)
    {
        state = next;
        commandNumber++;
        command = new DrawCommand
        {
            FirstQuadIndex = frame.VertexCount / 4,
            CameraIndex = frame.Cameras.Count - 1,
            FirstTextureIndex = frame.TextureIds.Count,
            StencilMode = next.StencilMode,
            StencilReference = next.StencilReference,
            StencilMask = next.StencilMask,
            DepthMode = next.DepthMode,
        };
    }

    private void EndCommand()
    {
        command.QuadCount = frame.VertexCount / 4 - command.FirstQuadIndex;
        if (command.QuadCount > 0)
            frame.Commands.Add(command);
    }
}
