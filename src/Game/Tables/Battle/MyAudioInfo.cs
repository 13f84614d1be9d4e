namespace Proj_pavik;

/// <summary>A sound of the game.</summary>
/// <remarks>Nothing reads Atype, StartTime and EndTime.</remarks>
public sealed class MyAudioInfo : ConfigRow
{
    public int VoiceType;
    public int Atype;

    /// <summary>2 repeats it until it is stopped.</summary>
    public int Ptype;

    public int StartTime;
    public int EndTime;

    /// <summary>Percent.</summary>
    public int Vol;

    public string ResPath = "";
}
