namespace Proj_pavik;

/// <summary>
/// Draws a town for each mission of a planet, and the way between them.
/// A won mission lights its town, and a win on a harder track makes the town larger.
/// </summary>
public sealed class PlanetLights : Component
{
    private const int DarkStreetCount = 9;
    private const float DegreesToRadians = MathF.PI / 180;
    private const float DotSpacingDegrees = 1.9f;
    private const float TownSizeDegrees = 6;

    // How many streets each track adds to a town, and how far from the middle of the town they begin, in degrees.
    private static readonly (int Streets, float Width)[] StreetsPerTrack = [(15, 6), (7, 8), (7, 10)];

    public MeshRenderer LightsRenderer = null!;

    public void Show(Chapter chapter)
    {
        var lights = new LightMeshBuilder();
        for (var place = 0; place < chapter.Missions.Length; place++)
        {
            var mission = chapter.Missions[place];
            AddTown(lights, mission);
            if (place > 0)
                AddTownPath(lights, chapter.Missions[place - 1], mission);
        }

        LightsRenderer.Mesh = lights.CreateMesh();
    }

    private static bool IsWon(int mission, MissionMode track)
        => PlayDataManager.Instance.GetMissionFinishState(PlayDataManager.GetMissionIdByMode(mission, track)) >= MissionFinishState.Pass;

    private static void AddTown(LightMeshBuilder lights, int mission)
    {
        // The mission is the seed, so that its town has the same streets every time.
        var dice = new SeededRandom((ulong)mission);
        var ground = Quaternion.Conjugate(Planet.GetRotationForMission(mission));
        var isWon = IsWon(mission, MissionMode.Normal);
        if (isWon)
            lights.AddTownGlow(GetSurfacePoint(ground, Vector2.Zero));
        foreach (var (track, (streets, width)) in StreetsPerTrack.Index())
        {
            var isLit = IsWon(mission, (MissionMode)track);
            if (isLit)
                lights.AddLamp(GetSurfacePoint(ground, 2.4f * track * Vector2.UnitY), LightMeshBuilder.LargeLampSize);
            for (var i = 0; i < streets; i++)
                AddStreet(lights, ground, dice, width, isLit, isSeen: isLit || (track == 0 && i < DarkStreetCount));
        }
    }

    // Adds a street. Streets cross one another roughly at right angles.
    private static void AddStreet(LightMeshBuilder lights, Quaternion ground, SeededRandom dice, float width, bool isLit, bool isSeen)
    {
        var way = dice.Range(0, 4) * MathF.PI / 2 + dice.Range(-0.3f, 0.3f);
        var corner = new Vector2(GetRandomOffset(dice) * width, GetRandomOffset(dice) * width * 0.8f);
        var last = Vector3.Zero;
        for (var left = dice.Range(2, 7); left > 0; left--)
        {
            way += dice.Range(-1, 2) * MathF.PI / 2;
            corner += dice.Range(2.2f, 4.2f) * new Vector2(MathF.Cos(way), MathF.Sin(way) * 0.8f);
            var size = dice.Range(LightMeshBuilder.SmallLampSize, LightMeshBuilder.StreetLampSize);
            if (!isSeen)
                continue;
            var place = GetSurfacePoint(ground, corner);
            if (last != Vector3.Zero)
                lights.AddStreet(last, place, isLit);
            if (isLit)
                lights.AddLamp(place, size);
            else
                lights.AddDarkLamp(place);
            last = place;
        }
    }

    // Adds the dots of the way between two towns.
    private static void AddTownPath(LightMeshBuilder lights, int from, int to)
    {
        var start = GetSurfacePoint(Quaternion.Conjugate(Planet.GetRotationForMission(from)), Vector2.Zero);
        var end = GetSurfacePoint(Quaternion.Conjugate(Planet.GetRotationForMission(to)), Vector2.Zero);
        var degrees = MathF.Acos(Math.Clamp(Vector3.Dot(start, end), -1, 1)) / DegreesToRadians;
        var isOpen = PlayDataManager.Instance.GetMissionFinishState(to) >= MissionFinishState.Unlock;
        for (var at = TownSizeDegrees / 2; at < degrees - TownSizeDegrees / 2; at += DotSpacingDegrees)
            lights.AddPathDot(Vector3.Normalize(Vector3.Lerp(start, end, at / degrees)), isOpen);
    }

    // Returns a random number that is mostly near 0, and hardly ever beyond 2 or -2.
    private static float GetRandomOffset(SeededRandom dice) => dice.Range(-1f, 1) + dice.Range(-1f, 1) + dice.Range(-0.5f, 0.5f);

    /// <param name="degrees">The distance from the middle of the land, to the right and upwards.</param>
    private static Vector3 GetSurfacePoint(Quaternion ground, Vector2 degrees)
        => Vector3.Transform(Vector3.Normalize(new Vector3(degrees * DegreesToRadians, -1)), ground);
}
