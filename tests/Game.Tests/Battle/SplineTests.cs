/*
 * Checks splines in two ways: one is read from text, sampled and written back, and another is
 * edited through its control points to see that neighbouring handles follow.
 */
using Proj_pavik;

namespace Pavik.Game.Tests;

public sealed class SplineTests : IDisposable
{
    private readonly GameRun game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ASplineIsReadFromTextAndWrittenInTheFormatOfTheTables()
    {
        var spline = BezierSpline.CreateFromText("0|4|2|1|0|0|0|0|0|1|0|0|2|0|0|3|0|0|1|3");
        Assert.Equal("0|4|2|1|0|0|0.00|0.00|0.00|1.00|0.00|0.00|2.00|0.00|0.00|3.00|0.00|0.00|0|2", spline.Output());
        // Shares outside 0 to 1 are limited to the ends of the curve: -2 gives 0 and 1.7 gives 3.
        Assert.Equal([0, 0, 1.5f, 3, 3], new[] { -2, 0, 0.5f, 1, 1.7f }.Select(share => spline.GetPoint(share).X));
        Assert.Equal(Vector3.UnitX, spline.GetDirection(0.3f));
        Assert.Throws<FormatException>(static () => BezierSpline.CreateFromText("0|2000000000|2|1|0|0"));

        var sampler = spline.AddComponent<SamplingBezier>();
        sampler.needPosCount = 4;
        sampler.BakeCurveText();
        Assert.EndsWith("0.0|0.0|1.0|0.0|2.0|0.0|3.0|0.0", game.LogLines[^1]);
    }

    [Fact]
    public void TheHandlesOfASplineJointMoveTogether()
    {
        var spline = new SceneObject("spline").AddComponent<BezierSpline>();
        spline.AddCurve();
        Assert.Equal((2, new Vector3(-7, 0, 0)), (spline.CurveCount, spline.GetControlPoint(6)));
        spline.SetControlPointMode(3, BezierControlPointMode.Mirrored);
        spline.SetControlPoint(3, new Vector3(-10, 5, 0));
        spline.SetControlPoint(4, new Vector3(-7, 5, 0));
        // Handle 4 lies 3 to the right of the joint at -10, so its mirrored partner lies 3 to the
        // left, at -13.
        Assert.Equal(new Vector3(-13, 5, 0), spline.GetControlPoint(2));
        spline.Loop = true;
        Assert.Equal(spline.GetPoint(0), spline.GetPoint(1));
    }
}
