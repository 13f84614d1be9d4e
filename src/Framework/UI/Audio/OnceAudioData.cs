namespace Ferrox;

/// <summary>The lengths of the short sounds that play once, as a text asset lists them.</summary>
public sealed class OnceAudioData
{
    public List<AudioInfo> AudioInfos = [];

    /// <summary>A sound, named by its path in "AudioConfig". Its length is in seconds, written as text. It is a tenth longer than the clip, because the sound is cut off after this time.</summary>
    public sealed class AudioInfo
    {
        public string Name = "";
        public string Length = "";
    }
}
