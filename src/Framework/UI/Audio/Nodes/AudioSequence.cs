namespace Ferrox;

/// <summary>Plays sounds one after another, in the order they came in.</summary>
public sealed class AudioSequence(SceneObject parent, int nodeId) : AudioCompositeBase(parent, nodeId, "sequence_" + nodeId)
{
    // The first sound in the queue is the one that plays.
    private readonly Queue<AudioActionBase> queue = [];

    public override int[]? Play(int[]? audioIds)
    {
        foreach (var audioId in audioIds ?? [])
            PlayOneAudio(audioId);
        return null;
    }

    public override void Stop(VoiceType voiceType = 0)
    {
        queue.TryPeek(out var playing);
        queue.Clear();
        playing?.Stop();
        Destroy();
    }

    public override void Pause(bool isPaused)
    {
        if (queue.TryPeek(out var playing))
            playing.Pause(isPaused);
    }

    protected override void OnActionEnd(int playId)
    {
        queue.TryDequeue(out _);
        queue.TryPeek(out var next);
        base.OnActionEnd(playId);
        next?.Play();
    }

    private void PlayOneAudio(int audioId)
    {
        // A loop is played only once here, because the sounds after it would otherwise wait for ever.
        var type = getAudioType(audioId) is AudioActionType.Loop ? AudioActionType.Once : getAudioType(audioId);
        if (NewAudio(type, audioId) is not { } added)
            return;
        queue.Enqueue(added);
        if (queue.Count == 1)
            added.Play();
    }
}
