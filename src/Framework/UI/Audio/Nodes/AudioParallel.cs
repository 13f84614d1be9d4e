namespace Ferrox;

/// <summary>Plays all sounds at the same time. Each can be stopped with its play id.</summary>
public sealed class AudioParallel(SceneObject parent, int nodeId) : AudioCompositeBase(parent, nodeId, "parallel_" + nodeId)
{
    private readonly Dictionary<int, AudioActionBase> playingActions = [];

    public override int[]? Play(int[]? audioIds) => PlayAll(audioIds, place: null);

    /// <summary>Plays the sounds at the place of this object. They end when the object is destroyed.</summary>
    public override int[]? Play(SceneObject? place, int[]? audioIds) => place.IsAlive() ? PlayAll(audioIds, place) : null;

    // The sound is removed from the list at its first stop, because a second stop would cut off its fade-out.
    public override void StopByGUID(int playId)
    {
        if (playingActions.Remove(playId, out var action))
            action.Stop();
    }

    /// <summary>Stops the sounds, but does not destroy the node.</summary>
    public override void Stop(VoiceType voiceType = 0)
    {
        foreach (var (playId, action) in playingActions.ToArray())
            if (voiceType == 0 || action.S_VoiceType == voiceType)
                StopByGUID(playId);
    }

    public override void Pause(bool isPaused)
    {
        foreach (var action in playingActions.Values)
            action.Pause(isPaused);
    }

    protected override void OnActionEnd(int playId)
    {
        playingActions.Remove(playId);
        base.OnActionEnd(playId);
    }

    private int[]? PlayAll(int[]? audioIds, SceneObject? place)
        => audioIds is [_, ..] ? Array.ConvertAll(audioIds, audioId => PlayOneAudio(audioId, place)) : null;

    /// <returns>The play id; 0 if the sound's row in the table has an unknown kind.</returns>
    private int PlayOneAudio(int audioId, SceneObject? place)
    {
        if (NewAudio(getAudioType(audioId), audioId, place) is not { } action)
            return 0;
        action.Play();
        if (action.IsRunning)
            playingActions.Add(action.GetAudioGuid(), action);
        return action.GetAudioGuid();
    }
}
