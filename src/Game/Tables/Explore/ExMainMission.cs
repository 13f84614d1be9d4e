namespace Proj_pavik;

/// <summary>A step of a voyage's main story.</summary>
/// <remarks>Nothing reads AddProgress.</remarks>
public sealed class ExMainMission : ConfigRow
{
    /// <summary>The next step of the story; less than 1 after the last one.</summary>
    public int NextMainMissionID;

    /// <summary>The <see cref="ExEvent"/> of this step.</summary>
    public int ExEventID;

    public int AddProgress;
}
