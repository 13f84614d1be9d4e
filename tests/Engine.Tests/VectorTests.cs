namespace Pavik.Engine.Tests;

public sealed class VectorTests
{
    [Theory]
    [InlineData(1, 0, 0, 1, 90)]
    [InlineData(1, 0, 0, -1, -90)]
    [InlineData(3, 0, -2, 0, 180)]
    [InlineData(0, 0, 1, 0, 0)]
    public void SignedAnglesRunCounterClockwise(float fromX, float fromY, float toX, float toY, float expected)
        => Assert.Equal(expected, Vectors.SignedAngle(new Vector3(fromX, fromY, 0), new Vector3(toX, toY, 0), Vector3.UnitZ), 1e-4f);

    [Theory]
    [InlineData(1, 0, 0, 3, 0.5f, 1.41421f, 1.41421f)]
    [InlineData(1, 0, 0, 1, 2, -1, 0)]
    [InlineData(0, 1, 0, -1, 1, 0, -1)]
    [InlineData(0, 0, 2, 0, 0.5f, 1, 0)]
    public void DirectionsTurnWithinTheirPlane(float fromX, float fromY, float toX, float toY, float share, float x, float y)
    {
        var turned = Vectors.SlerpUnclamped(new Vector3(fromX, fromY, 0), new Vector3(toX, toY, 0), share);
        Assert.True(Vector3.Distance(new Vector3(x, y, 0), turned) < 1e-4f, $"it is {turned}");
    }

    [Fact]
    public void OppositeDirectionsPassThroughTheSamePlane()
    {
        var half = Vectors.Slerp(Vector3.UnitY, -Vector3.UnitY, 0.5f);
        Assert.Equal((1f, 0f), (MathF.Round(MathF.Abs(half.X), 4), MathF.Round(half.Z, 4)));
        Assert.Equal(Vector3.UnitX * 2, Vectors.Towards(Vector3.Zero, Vector3.UnitX * 5, 2));
        Assert.Equal(Vector3.UnitX, Vectors.Towards(Vector3.Zero, Vector3.UnitX, 2));
        Assert.Equal(Vector3.Zero, Vectors.Normalize(new Vector3(9e-6f, 0, 0)));
        Assert.True(Vectors.AreEqual(Vector3.Zero, new Vector3(9e-6f, 0, 0)));
    }
}
