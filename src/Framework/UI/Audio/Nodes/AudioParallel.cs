namespace Ferrox;

/// <summary>Plays all sounds together; each can be stopped by the play id that it was given.</summary>
public sealed class AudioParallel(SceneObject parent, int nodeId) : AudioCompositeBase(parent, nodeId, "parallel_" + nodeId)
{
    private readonly Dictionary<int, AudioActionBase> playing = [];

    public override int[]? Play(int[]? audioIds) => PlayAll(audioIds, place: null);

    /// <summary>The sounds end with that object.</summary>
    public override int[]? Play(SceneObject? place, int[]? audioIds) => place.IsAlive() ? PlayAll(audioIds, place) : null;

    // A sound that fades out is no longer here, because a second stop would cut the fade off.
    public override void StopByGUID(int playId)
    {
        if (playing.Remove(playId, out var action))
            action.Stop();
    }

    /// <summary>The node itself stays.</summary>
    public override void Stop(VoiceType voiceType = 0)
    {
        foreach (var (playId, action) in playing.ToArray())
            if (voiceType == 0 || action.S_VoiceType == voiceType)
                StopByGUID(playId);
    }

    public override void Pause(bool isPaused)
    {
        foreach (var action in playing.Values)
            action.Pause(isPaused);
    }

    protected override void OnActionEnd(int playId)
    {
        playing.Remove(playId);
        base.OnActionEnd(playId);
    }

    private int[]? PlayAll(int[]? audioIds, SceneObject? place)
        => audioIds is [_, ..] ? Array.ConvertAll(audioIds, audioId => PlayOneAudio(audioId, place)) : null;

    /// <returns>0 when the row names no kind of sound.</returns>
    private int PlayOneAudio(int audioId, SceneObject? place)
    {
        if (NewAudio(getAudioType(audioId), audioId, place) is not { } action)
            return 0;
        action.Play();
        if (action.IsRunning)
            playing.Add(action.GetAudioGuid(), action);
        return action.GetAudioGuid();
    }
}
