namespace Ferrox;

/// <summary>One row of the table "AudioConfig": a clip and how it is played.</summary>
public sealed class AudioData : BaseConfig
{
    public int id;
    public VoiceType VoiceType = VoiceType.Sound;
    public AudioMode Atype;
    public AudioActionType Ptype;

    /// <summary>Seconds into the clip.</summary>
    public int StartTime;

    /// <summary>Seconds into the clip; 0 plays it to its end.</summary>
    public int EndTime;

    /// <summary>A factor; 0 counts as 1.</summary>
    public float Vol;

    /// <summary>The clip's path with its ending, such as "Audio/Music/Home.sound". Those below "Audio/Once" are short sounds that the platform plays, and stand in "OnceAudioConfig" with their lengths.</summary>
    public string ResPath = "";

    public override object UniqueID => id;
}
