using System.Globalization;

namespace Proj_pavik;

/// <summary>The globe of a chapter. Its missions say where their lands lie: each has the turn that brings its land to the front.</summary>
public sealed class Planet : Component
{
    private const string LandPath = "_Planet_Area/Area_{0:00}";

    public MeshRenderer Ground = null!;
    public PlanetLights Lights = null!;
    public PlanetBeacon Beacon = null!;

    /// <summary>From 0 to 1.</summary>
    public float Visible
    {
        get => Ground.Color.A;
        set => Ground.Color = Lights.Picture.Color = Color.White.WithAlpha(value);
    }

    /// <summary>A new globe, which stands as the player left it.</summary>
    /// <param name="parent">Its layer is the planet's as well.</param>
    public static Planet Make(SceneObject template, Chapter chapter, Transform parent)
    {
        var planet = template.Clone(parent).GetComponent<Planet>()!;
        foreach (var part in planet.SceneObject.GetComponentsInChildren<Transform>(includeInactive: true))
            part.SceneObject.Layer = parent.SceneObject.Layer;
        planet.Transform.LocalPosition = Vector3.Zero;
        planet.Show(chapter);
        return planet;
    }

    /// <summary>How the planet stands when that mission is chosen.</summary>
    public static Quaternion GetTurn(int missionId) => MissionDictionary.GetParam(missionId) is { } mission ? Rotations.FromEuler(mission.Rot) : Quaternion.Identity;

    /// <summary>The mission's land; none on a planet without so many.</summary>
    /// <param name="place">In the order of play, from 0 on.</param>
    public MeshRenderer? FindLand(int place) => Transform.Find(string.Format(CultureInfo.InvariantCulture, LandPath, place + 1))?.GetComponent<MeshRenderer>();

    /// <summary>Lights the lands that are won, and turns to the one that was chosen last.</summary>
    private void Show(Chapter chapter)
    {
        var chosen = PlayDataManager.GetPlace(PlayDataManager.Instance.GetPlanetMissionID(chapter.id));
        Transform.LocalRotation = GetTurn(chapter.Missions.ElementAtOrDefault(chosen));
        for (var place = 0; place < chapter.Missions.Length; place++)
            FindLand(place)?.Transform.LocalRotation = Quaternion.Conjugate(GetTurn(chapter.Missions[place]));
        Lights.Show(chapter);
    }
}
