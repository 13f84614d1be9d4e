namespace Ferrox;

/// <summary>Plays a clip again and again, faded out and in around its end.</summary>
internal sealed class AudioLoopFadeAction(SceneObject root, int audioId, Action<int>? startCall, Action<int>? endCall)
    : AudioFadeAction(root, audioId, startCall, endCall)
{
    protected override string Name => "loopFade_";

    protected override bool Loops => true;

    protected override void OnFadePoint() => FadeOut(FadeIn);
}
