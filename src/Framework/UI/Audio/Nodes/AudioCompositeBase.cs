namespace Ferrox;

/// <summary>Plays the sounds of one kind of caller, and decides what a new one means for those that play.</summary>
public abstract class AudioCompositeBase(SceneObject parent, int nodeId, string name)
{
    private readonly SceneObject root = Utils.NewEngineObject(parent, name);

    /// <summary>Until it is destroyed; afterwards it stays silent.</summary>
    public bool IsAlive => root.IsAlive();

    public int GetNodeId() => nodeId;

    /// <returns>The play ids, from nodes that can stop their sounds one by one.</returns>
    public abstract int[]? Play(int[]? audioIds);

    /// <summary>Plays at the place of that object, if the node can.</summary>
    public virtual int[]? Play(SceneObject? place, int[]? audioIds) => null;

    public virtual void StopByGUID(int playId) { }

    /// <param name="voiceType">0 for all.</param>
    public abstract void Stop(VoiceType voiceType = 0);

    public abstract void Pause(bool isPaused);

    /// <summary>Ends at once whatever plays here.</summary>
    public void Destroy() => GlobalEngineAPI.Destroy(root);

    protected virtual void OnActionEnd(int playId) => MsgDispatcher.SendMessage(GlobalEventType.AudioPlayEnd, playId);

    private protected static AudioActionType getAudioType(int audioId) => AudioManager.Instance.GetAudioData(audioId)?.Ptype ?? AudioActionType.Once;

    /// <summary>None for a kind that there is not.</summary>
    private protected AudioActionBase? NewAudio(AudioActionType type, int audioId, SceneObject? place = null)
    {
        place ??= root;
        return type switch
        {
            AudioActionType.Once => new AudioOnceAction(place, audioId, OnActionStart, OnActionEnd),
            AudioActionType.Loop => new AudioLoopAction(place, audioId, OnActionStart, OnActionEnd),
            AudioActionType.Fade => new AudioFadeAction(place, audioId, OnActionStart, OnActionEnd),
            AudioActionType.LoopFade => new AudioLoopFadeAction(place, audioId, OnActionStart, OnActionEnd),
            _ => null,
        };
    }

    private static void OnActionStart(int playId) => MsgDispatcher.SendMessage(GlobalEventType.AudioPlayStart, playId);
}
