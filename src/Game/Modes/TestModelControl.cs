namespace Proj_pavik;

/// <summary>Plays single waves and teams for developers.</summary>
public sealed class TestModelControl : ModelBaseControl<TestModelControl>
{
    /// <summary>Chooses what the next battle plays.</summary>
    /// <param name="singleTeam">Only that team, once.</param>
    public void SetLevelAndWave(int stageId, int wave, int firstTeam, bool singleTeam, Stage? stage) { }
}
