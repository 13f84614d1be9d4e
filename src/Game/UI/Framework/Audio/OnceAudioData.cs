namespace Ferrox;

/// <summary>How long the sounds last that play once, as the text asset lists them.</summary>
public sealed class OnceAudioData
{
    public List<AudioInfo> AudioInfos = [];

    /// <summary>One sound; the length is a number of seconds written as text.</summary>
    public sealed class AudioInfo
    {
        public string Name = "";
        public string Length = "";
    }
}
