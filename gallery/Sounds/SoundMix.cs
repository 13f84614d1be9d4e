using System.Runtime.InteropServices;

namespace Pavik.Gallery;

/// <summary>Mixes what a sound device would play, frame by frame, and remembers how loud each sound became.</summary>
internal sealed class SoundMix
{
    public const int Rate = 44100;

    private const int FramesPerSecond = 60;
    private const int SamplesPerFrame = Rate / FramesPerSecond;

    private readonly List<MixedVoice> voices = [];
    private readonly List<Vector2> samples = [];
    private readonly Dictionary<AudioClip, ClipUse> clips = [];

    /// <summary>The samples of the mix, left and right.</summary>
    public ReadOnlySpan<Vector2> Samples => CollectionsMarshal.AsSpan(samples);

    public IReadOnlyDictionary<AudioClip, ClipUse> Clips => clips;

    /// <summary>Adds the sound of one more frame. The orders tell which sounds begin, change or end in this frame.</summary>
    public void Add(List<SoundOrder> orders)
    {
        foreach (var order in orders)
        {
            if (order.Kind == SoundOrderKind.Play)
            {
                voices.Add(new MixedVoice(order));
                clips[order.Clip] = clips.GetValueOrDefault(order.Clip).Begin();
            }
            else
            {
                voices.Find(voice => voice.Order.Voice == order.Voice)?.Follow(order);
            }
        }

        CollectionsMarshal.SetCount(samples, samples.Count + SamplesPerFrame);
        var frame = CollectionsMarshal.AsSpan(samples)[^SamplesPerFrame..];
        frame.Clear();
        foreach (var voice in voices)
            clips[voice.Order.Clip] = clips[voice.Order.Clip].Reach(voice.AddTo(frame));
        voices.RemoveAll(static voice => voice.IsOver);
    }
}
