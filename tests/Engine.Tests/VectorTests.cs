/*
 * Checks vector helpers at their edges: opposite and zero vectors, steps longer than the distance,
 * and lengths close to zero.
 */
namespace Pavik.Engine.Tests;

public sealed class VectorTests
{
    /// <summary>
    /// Lengths do not matter, opposite directions give 180 and not -180, and a zero vector gives 0.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, 1, 90)]
    [InlineData(1, 0, 0, -1, -90)]
    [InlineData(3, 0, -2, 0, 180)]
    [InlineData(0, 0, 1, 0, 0)]
    public void SignedAnglesRunCounterClockwise(float fromX, float fromY, float toX, float toY, float expected)
        => Assert.Equal(expected, Vectors.SignedAngle(new Vector3(fromX, fromY, 0), new Vector3(toX, toY, 0), Vector3.UnitZ), 1e-4f);

    [Fact]
    public void StepsStopAtTheirTargetAndTinyVectorsCountAsZero()
    {
        Assert.Equal(Vector3.UnitX * 2, Vectors.MoveTowards(Vector3.Zero, Vector3.UnitX * 5, 2));
        // A step of 2 over a distance of 1 must not overshoot.
        Assert.Equal(Vector3.UnitX, Vectors.MoveTowards(Vector3.Zero, Vector3.UnitX, 2));
        Assert.Equal(Vector3.Zero, Vectors.Normalize(new Vector3(9e-6f, 0, 0)));
        Assert.True(Vectors.AreNearlyEqual(Vector3.Zero, new Vector3(9e-6f, 0, 0)));
    }
}
