namespace Pavik.Engine;

/// <summary>The tweens that are playing, in the order in which they were started.</summary>
internal sealed class TweenList
{
    private readonly List<Tween> tweens = [];

    public void Add(Tween tween)
    {
        if (tween.IsInTweenList)
            return;
        tween.IsInTweenList = true;
        tweens.Add(tween);
    }

    public void RunFrame()
    {
        // Tweens that handlers start during this loop begin with the next frame.
        var end = tweens.Count;
        var clock = Runtime.Current.Clock;
        for (var i = 0; i < end; i++)
            if (tweens[i].IsPlaying)
                tweens[i].RunFrame(clock);

        var kept = 0;
        for (var i = 0; i < tweens.Count; i++)
        {
            var tween = tweens[i];
            tween.IsInTweenList = tween.IsPlaying;
            if (tween.IsPlaying)
                tweens[kept++] = tween;
        }

        tweens.RemoveRange(kept, tweens.Count - kept);
    }
}
