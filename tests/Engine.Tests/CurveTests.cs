/*
 * Checks that curves and gradients read from text give the expected values, and that writing them
 * out and reading them again changes nothing that matters. Each text case is evaluated once
 * directly and once through such a copy. Further tests cover moving a key and rejecting malformed
 * text.
 */
namespace Pavik.Engine.Tests;

public sealed class CurveTests
{
    /// <summary>
    /// Keys without times spread evenly from 0 to 1, so 0 1 0 peaks at 0.5. At time 5, a curve
    /// ending at 4 loops to 1 or swings back to 3. Steps hold a value until the next key's time is
    /// reached. Smooth at 0.25 gives 3 * 0.0625 - 2 * 0.015625 = 0.15625.
    /// </summary>
    [Theory]
    [InlineData("2", 0.7f, 2)]
    [InlineData("0 1 0", 0.25f, 0.5f)]
    [InlineData("0:0 4:8", 1, 2)]
    [InlineData("0:0 4:8", 9, 8)]
    [InlineData("0:0 4:8 loop", 5, 2)]
    [InlineData("0:0 4:8 pingpong", 5, 6)]
    [InlineData("0:1 1:5 2:3 steps", 1.9f, 5)]
    [InlineData("0:1 1:5 2:3 steps", 2, 3)]
    [InlineData("0:0 1:1 smooth", 0.25f, 0.15625f)]
    [InlineData("0:0 1:1 2:1 smooth", 1.5f, 1)]
    [InlineData("0:0:0:4 1:0:-4:0", 0.5f, 1)]
    public void ACurveReadsTheSameAfterItWasWritten(string text, float time, float value)
    {
        var curve = new Curve();
        curve.SetFromText(text);
        Assert.Equal(value, curve.Evaluate(time), 0.0001f);
        var copy = new Curve();
        copy.SetFromText(curve.ToText());
        Assert.Equal(curve.Keys, copy.Keys);
        Assert.Equal(value, copy.Evaluate(time), 0.0001f);
    }

    [Fact]
    public void MovingTheLastKeyStretchesTheCurve()
    {
        Assert.Equal(1, new Curve().EndTime);
        var curve = Curve.Line(0, 0, 1, 200);
        // The line must stay straight after the move: a quarter of the way to 400 gives a quarter
        // of 200, which is 50. Keeping the old steep slope would bend it.
        curve.ReplaceKey(1, curve.Keys[1] with { Time = 400 });
        Assert.Equal(400, curve.EndTime);
        Assert.Equal(50, curve.Evaluate(100), 0.001f);
    }

    [Theory]
    [InlineData("0:x")]
    [InlineData("0:1 bouncy")]
    [InlineData("0:1:2:3:4")]
    [InlineData("")]
    public void AnInvalidCurveThrowsAFormatException(string text) => Assert.Throws<FormatException>(() => new Curve().SetFromText(text));

    /// <summary>
    /// Percentages are fades spread evenly over the gradient and multiplied with the colour's own
    /// alpha. At 0.75 the fade from 100% to 0% leaves a quarter, hex 40; alpha 80 at 50% also gives
    /// 40.
    /// </summary>
    [Theory]
    [InlineData("black white", 0.5f, "#808080FF")]
    [InlineData("0:red 0.5:lime 100% 0%", 0.75f, "#00FF0040")]
    [InlineData("#FFFFFF80 50%", 3, "#FFFFFF40")]
    public void AGradientMixesColoursAndFadesThem(string text, float time, string color)
    {
        var gradient = new Gradient();
        gradient.SetFromText(text);
        Assert.Equal(color, gradient.Evaluate(time).ToString());
        var copy = new Gradient();
        copy.SetFromText(gradient.ToText());
        Assert.Equal(color, copy.Evaluate(time).ToString());
    }
}
