namespace Ferrox;

/// <summary>How long the sounds last that play once, as the text asset lists them.</summary>
public sealed class OnceAudioData
{
    public List<AudioInfo> AudioInfos = [];

    /// <summary>One sound by its path in "AudioConfig"; the length is a number of seconds written as text, a tenth more than the clip has, because the sound is cut off then.</summary>
    public sealed class AudioInfo
    {
        public string Name = "";
        public string Length = "";
    }
}
