namespace Ferrox;

/// <summary>Plays one sound at a time. A new sound stops the old one, and begins when the old one has faded out.</summary>
public sealed class AudioSingle(SceneObject parent, int nodeId) : AudioCompositeBase(parent, nodeId, "single_" + nodeId)
{
    private AudioActionBase? current;
    private AudioActionBase? pending;
    private bool isStopping;

    /// <summary>Plays the first of these sounds. The others are ignored.</summary>
    public override int[]? Play(int[]? audioIds)
    {
        var audioId = audioIds is [var first, ..] ? first : 0;
        pending = NewAudio(getAudioType(audioId), audioId);
        StopCurrent();
        if (current is null)
            PlayPending();
        return null;
    }

    public override void Stop(VoiceType voiceType = 0)
    {
        pending = null;
        StopCurrent();
        Destroy();
    }

    public override void Pause(bool isPaused) => current?.Pause(isPaused);

    protected override void OnActionEnd(int playId)
    {
        current = null;
        base.OnActionEnd(playId);
        PlayPending();
    }

    private void StopCurrent()
    {
        // A second call of Stop would cut off the fade-out.
        if (current is null || isStopping)
            return;
        isStopping = true;
        current.Stop();
        // A sound that was already fading out ends without a call of OnActionEnd.
        if (current is { IsRunning: false })
            current = null;
    }

    private void PlayPending()
    {
        if (pending is null)
            return;
        current = pending;
        pending = null;
        isStopping = false;
        current.Play();
    }
}
