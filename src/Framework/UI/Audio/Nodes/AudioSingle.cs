namespace Ferrox;

/// <summary>Plays one sound at a time. A new sound stops the old one, and begins when the old one has faded out.</summary>
public sealed class AudioSingle(SceneObject parent, int nodeId) : AudioCompositeBase(parent, nodeId, "single_" + nodeId)
{
    private AudioActionBase? currentAction;
    private AudioActionBase? pendingAction;
    private bool isStopping;

    /// <summary>Plays the first of these sounds. The others are ignored.</summary>
    public override int[]? Play(int[]? audioIds)
    {
        var audioId = audioIds is [var first, ..] ? first : 0;
        pendingAction = NewAudio(getAudioType(audioId), audioId);
        StopCurrentAction();
        if (currentAction is null)
            PlayPendingAction();
        return null;
    }

    public override void Stop(VoiceType voiceType = 0)
    {
        pendingAction = null;
        StopCurrentAction();
        Destroy();
    }

    public override void Pause(bool isPaused) => currentAction?.Pause(isPaused);

    protected override void OnActionEnd(int playId)
    {
        currentAction = null;
        base.OnActionEnd(playId);
        PlayPendingAction();
    }

    private void StopCurrentAction()
    {
        // A second call of Stop would cut off the fade-out.
        if (currentAction is null || isStopping)
            return;
        isStopping = true;
        currentAction.Stop();
        // A sound that was already fading out ends without a call of OnActionEnd.
        if (currentAction is { IsRunning: false })
            currentAction = null;
    }

    private void PlayPendingAction()
    {
        if (pendingAction is null)
            return;
        currentAction = pendingAction;
        pendingAction = null;
        isStopping = false;
        currentAction.Play();
    }
}
