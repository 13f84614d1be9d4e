namespace Proj_pavik;

/// <summary>Builds a mesh of all lights on a planet of diameter 1. Each light is a small rectangle on the ground, with a part of the texture "Planets/Lights". Places are vectors of length 1 from the centre of the planet.</summary>
internal sealed class LightMesh
{
    public const float SmallLamp = 0.006f;
    public const float StreetLamp = 0.014f;
    public const float LargeLamp = 0.035f;

    private const float Height = 0.5015f;
    private const float PoolSize = 0.14f;
    private const float DarkLamp = 0.007f;
    private const float Dot = 0.0065f;
    private const float StreetWidth = 0.0035f;

    // The parts of the texture, one for each kind of light.
    private static readonly Rect PoolPart = new(0, 0, 0.25f, 1);
    private static readonly Rect LampPart = new(0.25f, 0, 0.25f, 1);
    private static readonly Rect DarkLampPart = new(0.5f, 0, 0.25f, 1);
    private static readonly Rect StreetPart = new(0.75f, 0.5f, 0.125f, 0);
    private static readonly Rect DarkStreetPart = new(0.875f, 0.5f, 0.125f, 0);

    private readonly List<Vector3> positions = [];
    private readonly List<Vector2> uvs = [];

    /// <summary>Adds the light that a town throws on the land around it.</summary>
    public void AddPool(Vector3 place) => AddRound(place, PoolSize, PoolPart);

    public void AddLamp(Vector3 place, float size) => AddRound(place, size, LampPart);

    public void AddDarkLamp(Vector3 place) => AddRound(place, DarkLamp, DarkLampPart);

    /// <summary>Adds a dot of the dotted line that leads from one town to the next.</summary>
    public void AddDot(Vector3 place, bool isLit) => AddRound(place, Dot, isLit ? LampPart : DarkLampPart);

    public void AddStreet(Vector3 from, Vector3 to, bool isLit)
        => Add(from, to, Vector3.Normalize(Vector3.Cross(to - from, from)) * StreetWidth, isLit ? StreetPart : DarkStreetPart);

    public Mesh Finish() => new()
    {
        Positions = [.. positions],
        Uvs = [.. uvs],
        Quads = [.. Enumerable.Range(0, positions.Count)],
    };

    private void AddRound(Vector3 place, float radius, Rect part)
    {
        var side = Vector3.Normalize(Vector3.Cross(place, MathF.Abs(place.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(side, place) * radius / Height;
        Add(place - up, place + up, side * radius, part);
    }

    private void Add(Vector3 from, Vector3 to, Vector3 side, Rect part)
    {
        positions.AddRange([from * Height - side, to * Height - side, to * Height + side, from * Height + side]);
        uvs.AddRange([part.Min, new Vector2(part.Min.X, part.Max.Y), part.Max, new Vector2(part.Max.X, part.Min.Y)]);
    }
}
