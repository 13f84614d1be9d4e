/*
 * Two animated displays are run frame by frame: a bar filled by SlowSlider and a number rolled by
 * NumScrollEffect. Both get the same short duration, and the tests look at them midway and after
 * they have come to rest. They also start an effect while another is running, to pin down which
 * request counts.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class NumberEffectTests : IDisposable
{
    private const float DurationSeconds = 0.1f;
    private const int DurationFrames = 8;

    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFullBarStartsAgainWithTheRemainder()
    {
        var bar = new SceneObject("bar", hasRect: true).AddComponent<Image>();
        bar.FillAmount = 0.5f;
        var slider = new SlowSlider(DurationSeconds, bar);
        slider.StartEffectByImage(2.25f, isAnimated: true);
        game.RunFrames(DurationFrames / 2);
        // Halfway through, the bar must be moving up from 0.5 but not yet be full.
        Assert.InRange(bar.FillAmount, 0.51f, 0.99f);
        game.RunFrames(3 * DurationFrames);
        // Full bars drop out of the target, so 2.25 comes to rest at 0.25.
        Assert.Equal(0.25f, bar.FillAmount);
        slider.StartEffectByImage(0.75f, isAnimated: true);
        // Setting a value without animation must also stop the running one, or the bar would still
        // move on to 0.75.
        slider.StartEffectByImage(0.5f, isAnimated: false);
        game.RunFrames(2 * DurationFrames);
        Assert.Equal(0.5f, bar.FillAmount);
    }

    [Fact]
    public void ANumberRollsThroughAllValuesUpToItsNewValue()
    {
        var text = new SceneObject("text", hasRect: true).AddComponent<Text>();
        text.Transform.LocalPosition = new Vector3(10, 20, 0);
        var effect = text.AddComponent<NumScrollEffect>();
        effect.Init(DurationSeconds, 0, 30, text);
        effect.StartEffect(7);
        Assert.Equal("7", text.Content);
        effect.StartEffect(9);
        // A lower number during a roll is ignored: the roll goes on to 9.
        effect.StartEffect(5);
        var seen = new List<string>();
        for (var i = 0; i < 6 * DurationFrames; i++)
        {
            game.RunFrames();
            // Notes a text only when it changes, so frames that repeat a number do not matter but
            // a skipped number would show.
            if (seen.LastOrDefault() != text.Content)
                seen.Add(text.Content);
        }

        Assert.Equal(["7", "8", "9"], seen);
        Assert.Equal((new Vector3(10, 20, 0), 1), (text.Transform.LocalPosition, text.Color.A));
        effect.Enabled = false;
        Assert.Equal("", text.Content);
        effect.Enabled = true;
        effect.StartEffect(3);
        // After being switched off and on, the effect shows its first number at once, even though
        // 3 is below the earlier 9.
        Assert.Equal("3", text.Content);
    }
}
