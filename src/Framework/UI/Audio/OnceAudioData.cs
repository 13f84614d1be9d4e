namespace Ferrox;

/// <summary>The lengths of the short sounds that play once, as a text asset lists them.</summary>
public sealed class OnceAudioData
{
    public List<AudioInfo> AudioInfos = [];

    /// <summary>A short sound, named by its path in "AudioConfig".</summary>
    public sealed class AudioInfo
    {
        public string Name = "";

        /// <summary>The seconds after which the sound is cut off, as text. They are a tenth more than the clip has.</summary>
        public string Length = "";
    }
}
