namespace Ferrox;

/// <summary>Plays a clip in a loop. It fades out before the end of each round, and fades in again afterwards.</summary>
internal sealed class AudioLoopFadeAction(SceneObject root, int audioId, Action<int>? startCall, Action<int>? endCall)
    : AudioFadeAction(root, audioId, startCall, endCall)
{
    protected override string SourceNamePrefix => "loopFade_";

    protected override bool Loops => true;

    protected override void OnFadePoint() => FadeOut(FadeIn);
}
