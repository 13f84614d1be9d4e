using System.Runtime.InteropServices;

namespace Pavik.Gallery;

/// <summary>Mixes what a sound device would play, frame by frame, and remembers how loud each sound became.</summary>
internal sealed class SoundMix
{
    public const int SampleRate = 44100;

    private const int FramesPerSecond = 60;
    private const int SamplesPerFrame = SampleRate / FramesPerSecond;

    private readonly List<MixedVoice> voices = [];
    private readonly List<Vector2> samples = [];
    private readonly Dictionary<AudioClip, ClipUse> clipUses = [];

    /// <summary>The samples of the mix, left and right.</summary>
    public ReadOnlySpan<Vector2> Samples => CollectionsMarshal.AsSpan(samples);

    public IReadOnlyDictionary<AudioClip, ClipUse> ClipUses => clipUses;

    /// <summary>Adds the sound of one more frame. The commands tell which sounds begin, change or end in this frame.</summary>
    public void MixFrame(List<SoundCommand> commands)
    {
        foreach (var command in commands)
        {
            if (command.Kind == SoundCommandKind.Play)
            {
                voices.Add(new MixedVoice(command));
                clipUses[command.Clip] = clipUses.GetValueOrDefault(command.Clip).AddPlay();
            }
            else
            {
                voices.Find(voice => voice.Command.VoiceId == command.VoiceId)?.Apply(command);
            }
        }

        CollectionsMarshal.SetCount(samples, samples.Count + SamplesPerFrame);
        var frame = CollectionsMarshal.AsSpan(samples)[^SamplesPerFrame..];
        frame.Clear();
        foreach (var voice in voices)
            clipUses[voice.Command.Clip] = clipUses[voice.Command.Clip].RaisePeak(voice.MixInto(frame));
        voices.RemoveAll(static voice => voice.IsOver);
    }
}
