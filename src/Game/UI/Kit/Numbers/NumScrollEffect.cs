namespace Proj_pavik;

/// <summary>Animates a number that grows: the old number moves out and fades, and the next one moves in from the other side.</summary>
public sealed class NumScrollEffect : Component
{
    private readonly Queue<int> pendingValues = new();
    private Text text = null!;
    private Sequence exitAnimation = null!;
    private Sequence enterAnimation = null!;
    private Vector3 startPosition;
    private int lastValue;

    /// <param name="seconds">How long the old number takes to leave, and again the new one to arrive.</param>
    public void Init(float seconds, float offsetX, float offsetY, Text text)
    {
        this.text = text;
        text.Content = "";
        pendingValues.Clear();
        var home = new Vector3(text.Transform.LocalPosition.X, text.Transform.LocalPosition.Y, 0);
        var offset = new Vector3(offsetX, offsetY, 0);
        startPosition = home - offset;
        exitAnimation = CreateMoveAnimation(home + offset, alpha: 0, seconds).OnFinished(ShowNext);
        enterAnimation = CreateMoveAnimation(home, alpha: 1, seconds);
    }

    /// <summary>Forgets the last value, so that the next one is shown at once, even if it is lower.</summary>
    public void ResetValue()
    {
        pendingValues.Clear();
        text?.Content = "";
    }

    /// <summary>Animates the number up to a new value. The first value is shown at once; a lower one is ignored.</summary>
    public void StartEffect(int value)
    {
        if (text.Content.Length == 0)
        {
            lastValue = value;
            text.Content = $"{value}";
        }

        while (lastValue < value)
            pendingValues.Enqueue(++lastValue);
    }

    protected override void OnFrame()
    {
        if (pendingValues.Count > 0 && !exitAnimation.IsPlaying && !enterAnimation.IsPlaying)
            exitAnimation.Restart();
    }

    protected override void OnDisabled() => ResetValue();

    private Sequence CreateMoveAnimation(Vector3 end, float alpha, float seconds)
    {
        var move = new Sequence()
            .Append(text.Transform.TweenLocalPosition(end, seconds).Ease(Easing.Linear))
            .Join(text.TweenAlpha(alpha, seconds).Ease(Easing.Linear));
        move.Pause();
        return move;
    }

    private void ShowNext()
    {
        if (pendingValues.TryDequeue(out var next))
            text.Content = $"{next}";
        text.Transform.LocalPosition = startPosition;
        enterAnimation.Restart();
    }
}
