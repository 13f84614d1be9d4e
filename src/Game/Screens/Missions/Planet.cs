using System.Globalization;

namespace Proj_pavik;

/// <summary>The planet of a chapter, with a land for each mission. The mission's row has the rotation that brings its land to the front.</summary>
public sealed class Planet : Component
{
    private const string LandPath = "_Planet_Area/Area_{0:00}";

    public MeshRenderer Ground = null!;
    public PlanetLights Lights = null!;
    public PlanetBeacon Beacon = null!;

    /// <summary>The opacity of the planet, from 0 to 1.</summary>
    public float Opacity
    {
        get => Ground.Color.A;
        set => Ground.Color = Lights.LightsRenderer.Color = Color.White.WithAlpha(value);
    }

    /// <summary>Makes the planet of a chapter, and turns it to the mission that the player chose there last.</summary>
    /// <param name="parent">The parent of the new planet, which also decides the planet's layer.</param>
    public static Planet Create(SceneObject template, Chapter chapter, Transform parent)
    {
        var planet = template.Clone(parent).GetComponent<Planet>()!;
        foreach (var part in planet.SceneObject.GetComponentsInChildren<Transform>(includeInactive: true))
            part.SceneObject.Layer = parent.SceneObject.Layer;
        planet.Transform.LocalPosition = Vector3.Zero;
        planet.Show(chapter);
        return planet;
    }

    /// <summary>Returns the rotation of the planet that brings the land of this mission to the front.</summary>
    public static Quaternion GetRotationForMission(int missionId)
        => MissionDictionary.GetParam(missionId) is { } mission ? Rotations.FromEuler(mission.Rot) : Quaternion.Identity;

    /// <summary>Returns the land of a mission, or null if the planet has fewer lands.</summary>
    /// <param name="place">The place of the mission in its chapter, from 0 on.</param>
    public MeshRenderer? FindLand(int place) => Transform.Find(string.Format(CultureInfo.InvariantCulture, LandPath, place + 1))?.GetComponent<MeshRenderer>();

    /// <summary>Lights the lands that the player has won, and turns the planet to the mission that was chosen last.</summary>
    private void Show(Chapter chapter)
    {
        var chosen = PlayDataManager.GetIndexInChapter(PlayDataManager.Instance.GetPlanetMissionID(chapter.id));
        Transform.LocalRotation = GetRotationForMission(chapter.Missions.ElementAtOrDefault(chosen));
        for (var place = 0; place < chapter.Missions.Length; place++)
            FindLand(place)?.Transform.LocalRotation = Quaternion.Conjugate(GetRotationForMission(chapter.Missions[place]));
        Lights.Show(chapter);
    }
}
