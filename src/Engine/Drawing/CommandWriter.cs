using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Pavik.Engine;

/// <summary>Copies quads into the frame and begins a new draw command only when the last one cannot take them.</summary>
internal sealed class CommandWriter(FrameData frame)
{
    private const int SlotBits = 4;
    private const int NoSlot = 255;

    private readonly TextureChanges textures = Runtime.Current.Textures;

    // Indexed by a texture's place in the list of textures. The lowest bits are the texture's slot, the others the number of the draw command in which it has this slot.
    private int[] slots = new int[64];
    private int commandNumber;
    private DrawCommand command;
    private DrawState state;

    public void BeginFrame()
    {
        slots.AsSpan().Clear();
        commandNumber = 0;
    }

    public void BeginView() => BeginCommand(default);

    public void EndView() => EndCommand();

    /// <summary>Writes the first pictures of a list, as many as one draw command can take.</summary>
    /// <returns>How many pictures were written: at least one.</returns>
    public int Write(ReadOnlySpan<SortKeys.Entry> things, Picture[] pictures)
    {
        var first = pictures[things[0].Thing].Texture;
        if (state != default || !HasSlot(first))
            MakeRoom(default, first, -1);
        var corners = RoomFor(things.Length * 4);
        var written = 0;
        for (; written < things.Length && things[written].Thing >= 0; written++)
        {
            if (written + Prefetch.Steps < things.Length && things[written + Prefetch.Steps].Thing is >= 0 and var next)
                pictures[next].Fetch();
            ref readonly var picture = ref pictures[things[written].Thing];
            if (!HasSlot(picture.Texture))
                break;
            picture.Expand(corners.Slice(written * 4, 4), picture.Kind | SlotOf(picture.Texture), 0);
        }

        frame.VertexCount += written * 4;
        return written;
    }

    public void Write(in QuadRun run, Vertex[] vertices)
    {
        if (run.State != state || !HasSlot(run.Texture) || !HasSlot(run.SecondTexture))
            MakeRoom(run.State, run.Texture, run.SecondTexture);
        var values = run.SecondTexture < 0 ? run.Values : AddSecondSlot(run.Values, SlotOf(run.SecondTexture));

        // A vertex is eight 32-bit numbers. The seventh (Kind) becomes that of the run, and so does the eighth (Values), unless each corner has its own.
        var from = MemoryMarshal.Cast<Vertex, Vector256<uint>>(vertices.AsSpan(run.FirstVertex, run.VertexCount));
        var to = MemoryMarshal.Cast<Vertex, Vector256<uint>>(AddVertices(run.VertexCount));
        var common = Vector256.Create(0, 0, 0, 0, 0, 0, run.Kind | SlotOf(run.Texture), values);
        var kept = Vector256.Create(~0u, ~0u, ~0u, ~0u, ~0u, ~0u, 0, run.HasCornerValues ? ~0u : 0);
        for (var i = 0; i < from.Length; i++)
            to[i] = Vector256.ConditionalSelect(kept, from[i], common);
    }

    private Span<Vertex> AddVertices(int count)
    {
        var added = RoomFor(count);
        frame.VertexCount += count;
        return added;
    }

    private Span<Vertex> RoomFor(int count)
    {
        var first = frame.VertexCount;
        if (first + count > frame.Vertices.Length)
            Array.Resize(ref frame.Vertices, Math.Max(first + count, frame.Vertices.Length * 2));
        return frame.Vertices.AsSpan(first, count);
    }

    private bool HasSlot(int texture) => texture < 0 || (texture < slots.Length && slots[texture] >> SlotBits == commandNumber);

    private uint SlotOf(int texture) => texture < 0 ? NoSlot : (uint)slots[texture] & ((1 << SlotBits) - 1);

    private void MakeRoom(DrawState next, int texture, int second)
    {
        var missing = HasSlot(texture) ? 0 : 1;
        if (!HasSlot(second) && second != texture)
            missing++;
        if (next != state || command.TextureCount + missing > DrawCommand.MostTextures)
        {
            EndCommand();
            BeginCommand(next);
        }

        GiveSlot(texture);
        GiveSlot(second);
    }

    private void GiveSlot(int texture)
    {
        if (HasSlot(texture))
            return;
        if (texture >= slots.Length)
            Array.Resize(ref slots, texture * 2);
        slots[texture] = commandNumber << SlotBits | command.TextureCount;
        command.TextureCount++;
        frame.Textures.Add(textures.IdOf(texture));
    }

    // The second texture's slot depends on the draw command, so each run gets its own copy of the shader values, which contains the slot.
    private uint AddSecondSlot(uint values, uint slot)
    {
        var copy = frame.AddValues(frame.Values.AsSpan((int)values, FrameData.ValuesPerBlock));
        frame.Values[copy + FrameData.ValuesPerBlock - 1].W = slot;
        return copy;
    }

    private void BeginCommand(DrawState next)
    {
        state = next;
        commandNumber++;
        command = new DrawCommand
        {
            FirstQuad = frame.VertexCount / 4,
            Camera = frame.Cameras.Count - 1,
            FirstTexture = frame.Textures.Count,
            Stencil = next.Stencil,
            StencilReference = next.Reference,
            StencilMask = next.Mask,
            Depth = next.Depth,
        };
    }

    private void EndCommand()
    {
        command.QuadCount = frame.VertexCount / 4 - command.FirstQuad;
        if (command.QuadCount > 0)
            frame.Commands.Add(command);
    }
}
