namespace Pavik.Engine;

/// <summary>Collects a camera's quads in drawing order and cuts them into as few draw commands as their textures allow.</summary>
public sealed class DrawList
{
    private readonly FrameData frame;

    internal DrawList(FrameData frame) => this.frame = frame;

    /// <summary>Room for the corners of so many quads, to be filled in world space before the next call.</summary>
    public Span<Vertex> AddQuads(int count, Texture texture, Material? material, ShaderValues? values)
        => throw new NotImplementedException();
}
