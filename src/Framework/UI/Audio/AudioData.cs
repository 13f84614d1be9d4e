namespace Ferrox;

/// <summary>One row of the table "AudioConfig": a clip and how it is played.</summary>
public sealed class AudioData : BaseConfig
{
    public int id;
    public VoiceType VoiceType = VoiceType.Sound;
    public AudioMode Atype;
    public AudioActionType Ptype;

    /// <summary>The position in the clip at which the sound starts, in seconds.</summary>
    public int StartTime;

    /// <summary>The position in the clip at which the sound ends, in seconds; 0 means the clip's own end.</summary>
    public int EndTime;

    /// <summary>The volume as a factor. 0 means 1.</summary>
    public float Vol;

    /// <summary>The clip's path with its ending, such as "Audio/Music/Home.sound".</summary>
    /// <remarks>Clips below "Audio/Once" are short sounds that the platform plays. "OnceAudioConfig" has their lengths.</remarks>
    public string ResPath = "";

    public override object UniqueID => id;
}
