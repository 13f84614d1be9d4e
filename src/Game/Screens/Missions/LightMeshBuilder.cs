namespace Proj_pavik;

/// <summary>
/// Builds a mesh of all lights on a planet of diameter 1: small rectangles with parts of the texture "Planets/Lights".
/// Places are vectors of length 1 from the centre of the planet.
/// </summary>
internal sealed class LightMeshBuilder
{
    public const float SmallLampSize = 0.006f;
    public const float StreetLampSize = 0.014f;
    public const float LargeLampSize = 0.035f;

    private const float SurfaceRadius = 0.5015f;
    private const float TownGlowSize = 0.14f;
    private const float DarkLampSize = 0.007f;
    private const float PathDotSize = 0.0065f;
    private const float StreetWidth = 0.0035f;

    // The parts of the texture, one for each kind of light.
    private static readonly Rect TownGlowUv = new(0, 0, 0.25f, 1);
    private static readonly Rect LampUv = new(0.25f, 0, 0.25f, 1);
    private static readonly Rect DarkLampUv = new(0.5f, 0, 0.25f, 1);
    private static readonly Rect StreetUv = new(0.75f, 0.5f, 0.125f, 0);
    private static readonly Rect DarkStreetUv = new(0.875f, 0.5f, 0.125f, 0);

    private readonly List<Vector3> positions = [];
    private readonly List<Vector2> uvs = [];

    /// <summary>Adds the light that a town throws on the land around it.</summary>
    public void AddTownGlow(Vector3 place) => AddLight(place, TownGlowSize, TownGlowUv);

    public void AddLamp(Vector3 place, float size) => AddLight(place, size, LampUv);

    public void AddDarkLamp(Vector3 place) => AddLight(place, DarkLampSize, DarkLampUv);

    /// <summary>Adds a dot of the dotted line that leads from one town to the next.</summary>
    public void AddPathDot(Vector3 place, bool isLit) => AddLight(place, PathDotSize, isLit ? LampUv : DarkLampUv);

    public void AddStreet(Vector3 from, Vector3 to, bool isLit)
        => AddQuad(from, to, Vector3.Normalize(Vector3.Cross(to - from, from)) * StreetWidth, isLit ? StreetUv : DarkStreetUv);

    public Mesh CreateMesh() => new()
    {
        Positions = [.. positions],
        Uvs = [.. uvs],
        QuadIndices = [.. Enumerable.Range(0, positions.Count)],
    };

    private void AddLight(Vector3 place, float radius, Rect part)
    {
        var side = Vector3.Normalize(Vector3.Cross(place, MathF.Abs(place.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(side, place) * radius / SurfaceRadius;
        AddQuad(place - up, place + up, side * radius, part);
    }

    private void AddQuad(Vector3 from, Vector3 to, Vector3 side, Rect part)
    {
        positions.AddRange([from * SurfaceRadius - side, to * SurfaceRadius - side, to * SurfaceRadius + side, from * SurfaceRadius + side]);
        uvs.AddRange([part.Min, new Vector2(part.Min.X, part.Max.Y), part.Max, new Vector2(part.Max.X, part.Min.Y)]);
    }
}
