/*
 * Steps a CrowdSimulator and checks that agents keep their distance, reach their goals and stay
 * out of walls. StepTowardsGoals sets each agent's wish from its current position and then
 * advances the simulation once, so it has to be called anew for every step. It uses the index of a
 * goal as the agent's id, which holds because ids are handed out from 0 in the order of adding.
 */
namespace Pavik.Engine.Tests;

public sealed class CrowdTests
{
    [Fact]
    public void AgentsPassEachOtherAndArrive()
    {
        var crowd = new CrowdSimulator { DefaultAgentSettings = new CrowdAgentSettings { TimeHorizon = 10, NeighborDistance = 50 } };
        var goals = new Vector2[4];
        for (var i = 0; i < goals.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / goals.Length);
            // The agents start evenly spread on a circle of radius 40 and each heads for the
            // opposite point, so all their paths cross in the centre. Agent 0 goes from (40, 0) to
            // (-40, 0).
            goals[i] = new Vector2(cos, sin) * -40;
            Assert.Equal(i, crowd.AddAgent(-goals[i]));
        }

        var nearest = float.PositiveInfinity;
        for (var step = 0; step < 100; step++)
        {
            StepTowardsGoals(crowd, goals);
            nearest = MathF.Min(nearest, GetSmallestDistance(crowd, goals.Length));
        }

        // Two agents of radius 5 touch at a distance of 10; the 0.1 below that allows for small
        // errors.
        Assert.True(nearest > 9.9f, $"two agents of radius 5 came as near as {nearest}");
        for (var i = 0; i < goals.Length; i++)
            Assert.True(Vector2.Distance(goals[i], crowd.GetPosition(i)) < 1, $"agent {i} stands at {crowd.GetPosition(i)}, not at {goals[i]}");
    }

    [Fact]
    public void WallsHoldEvenWhenTheCrowdPushes()
    {
        var crowd = new CrowdSimulator { DefaultAgentSettings = new CrowdAgentSettings { ObstacleTimeHorizon = 1 } };
        crowd.AddObstacle([new(10, -50), new(20, -50), new(20, 50), new(10, 50)]);
        var goals = new Vector2[60];
        Array.Fill(goals, new Vector2(100, 0));
        // The agents stand in columns of eight, 9 apart and so closer than two radii, and all want
        // to go through the wall. Agent 8 starts the second column at (-19, -30).
        for (var i = 0; i < goals.Length; i++)
            crowd.AddAgent(new Vector2(-10 - 9 * (i / 8), 9 * (i % 8) - 30));
        for (var step = 0; step < 200; step++)
        {
            StepTowardsGoals(crowd, goals);
            for (var i = 0; i < goals.Length; i++)
            {
                var place = crowd.GetPosition(i);
                // The wall spans 10 to 20. Widened by the radius of 5 and narrowed by a tolerance
                // of 0.2, the forbidden range is 5.2 to 24.8.
                Assert.False(place.X is > 5.2f and < 24.8f && MathF.Abs(place.Y) < 50, $"agent {i} stands in the wall at {place}");
            }
        }
    }

    [Fact]
    public void ARemovedAgentIsMovedFarAwayAndItsIdStaysUnused()
    {
        var crowd = new CrowdSimulator();
        var (first, second) = (crowd.AddAgent(Vector2.Zero), crowd.AddAgent(new Vector2(50, 0)));
        crowd.RemoveAgent(first);
        // Removing an agent twice, or setting its velocity afterwards, must do no harm.
        crowd.RemoveAgent(first);
        crowd.SetPreferredVelocity(first, Vector2.UnitX);
        crowd.SetPreferredVelocity(second, Vector2.UnitX);
        crowd.Step();
        // One step at speed 1 moves the agent by 0.2.
        Assert.Equal(new Vector2(50.2f, 0), crowd.GetPosition(second));
        Assert.True(crowd.GetPosition(first).X > 10_000);
        Assert.Equal(2, crowd.AddAgent(Vector2.Zero));
    }

    private static void StepTowardsGoals(CrowdSimulator crowd, Vector2[] goals)
    {
        for (var i = 0; i < goals.Length; i++)
        {
            var way = goals[i] - crowd.GetPosition(i);
            // Farther than 8 from its goal an agent wants speed 8; nearer, the remaining way
            // itself is the velocity, so it slows down instead of overshooting. This also avoids
            // normalizing a zero vector at the goal.
            crowd.SetPreferredVelocity(i, way.LengthSquared() > 64 ? Vector2.Normalize(way) * 8 : way);
        }

        crowd.Step();
    }

    private static float GetSmallestDistance(CrowdSimulator crowd, int count)
    {
        var nearest = float.PositiveInfinity;
        for (var i = 0; i < count; i++)
            for (var j = 0; j < i; j++)
                nearest = MathF.Min(nearest, Vector2.Distance(crowd.GetPosition(i), crowd.GetPosition(j)));
        return nearest;
    }
}
