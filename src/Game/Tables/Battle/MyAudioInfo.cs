namespace Proj_pavik;

/// <summary>A sound of the game.</summary>
/// <remarks>Nothing reads Atype, StartTime and EndTime.</remarks>
public sealed class MyAudioInfo : ConfigRow
{
    public int VoiceType;
    public int Atype;

    /// <summary>2 if the sound is repeated until it is stopped.</summary>
    public int Ptype;

    public int StartTime;
    public int EndTime;

    /// <summary>The volume, in percent.</summary>
    public int Vol;

    public string ResPath = "";
}
