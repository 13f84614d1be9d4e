/*
 * Checks particle counts, timing and placement by running a TestRun for a known number of frames,
 * sixty to a second, and comparing the result with counts worked out by hand. CreateParticleSystem
 * configures a system while its holder is inactive and then switches it on, so playback begins
 * with the given settings. Placement is read from the vertices of the returned frame, which needs
 * a camera in the scene.
 */
namespace Pavik.Engine.Tests;

public sealed class ParticleTests : IDisposable
{
    private readonly TestRun testRun = new();

    public void Dispose() => testRun.Dispose();

    /// <summary>
    /// Counts are taken after 0.5, 1, 1.5 and 2 seconds. At 60 a second and a life of 1, the number
    /// levels off at 60; without looping, emission ends after one second and the rest die out by
    /// two.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true, new[] { 30, 60, 60, 60 })]
    [InlineData(1, 0, false, new[] { 30, 60, 30, 0 })]
    [InlineData(0.25f, 0, true, new[] { 15, 15, 15, 15 })]
    [InlineData(1, 0.5f, true, new[] { 0, 30, 60, 60 })]
    public void TheNumberOfParticlesFollowsLifetimeAndDelay(float life, float delay, bool loops, int[] counts)
    {
        var system = CreateParticleSystem(new ParticleSettings { EmissionRate = 60, LifetimeRange = new Vector2(life), Delay = delay, Loops = loops });
        foreach (var count in counts)
        {
            testRun.RunFrames(30);
            Assert.InRange(system.ParticleCount, count - 1, count + 1);
        }

        Assert.Equal(!loops, system.IsFinished);
    }

    [Fact]
    public void ParticleBurstsRepeatInEachLoopUpToTheLimit()
    {
        var system = CreateParticleSystem(new ParticleSettings
        {
            EmissionRate = 0, Duration = 0.5f, LifetimeRange = new Vector2(10), MaxParticleCount = 25,
            Bursts = [new ParticleBurst { CountRange = new Vector2(3), CycleCount = 2, Interval = 0.25f }],
        });
        // Bursts of 3 fall at 0 and 0.25 seconds of a 0.5 second loop, so 2, 17 and 32 frames give
        // 3, 6 and 9. The limit of 25 later cuts a burst short, since it is no multiple of 3.
        testRun.RunFrames(2);
        Assert.Equal(3, system.ParticleCount);
        testRun.RunFrames(15);
        Assert.Equal(6, system.ParticleCount);
        testRun.RunFrames(15);
        Assert.Equal(9, system.ParticleCount);
        testRun.RunFrames(300);
        Assert.Equal(25, system.ParticleCount);
    }

    [Fact]
    public void ChildParticleSystemsFollowTheirParent()
    {
        var settings = new ParticleSettings { EmissionRate = 60, LifetimeRange = new Vector2(0.5f), StartsFull = true };
        var system = CreateParticleSystem(settings);
        var below = CreateParticleSystem(settings, new SceneObject("between", system.Transform).Transform);
        system.Stop();
        testRun.RunFrames(15);
        // Stop reaches the child through the plain object between them. It ends emission only, so
        // particles are still alive and neither system is finished.
        Assert.Equal((false, false, system.ParticleCount), (below.IsPlaying, below.IsFinished, below.ParticleCount));
        system.Clear();
        Assert.Equal(0, below.ParticleCount);

        system.Play();
        Assert.Equal(30, below.ParticleCount);
        system.Play();
        // With the clock halted, only the 15 calls to Advance age the particles: 0.25 of their 0.5
        // seconds, which leaves about 15 of 30.
        Time.Scale = 0;
        system.Stop();
        for (var i = 0; i < 15; i++)
        {
            system.Advance(1 / 60f);
            testRun.RunFrames();
        }

        Assert.Equal(15, below.ParticleCount, 1f);
        system.SceneObject.SetActive(false);
        Assert.True(below.IsFinished);
        system.SceneObject.SetActive(true);
        Assert.True(below.IsPlaying);
    }

    [Fact]
    public void ParticlesStartAtThePositionSetAfterActivation()
    {
        new SceneObject("camera").AddComponent<Camera>();
        var system = CreateParticleSystem(new ParticleSettings
        {
            EmissionRate = 0,
            UsesWorldSpace = true,
            SpeedRange = Vector2.Zero,
            Bursts = [new ParticleBurst { CountRange = Vector2.One }],
        });
        // World-space particles stay where they are born, so a burst fired during activation would
        // lie at 0 and not at 3.
        system.Transform.Position = new Vector3(3, 0, 0);
        var frame = testRun.RunFrames();
        Assert.Equal(3, frame.Vertices[..frame.VertexCount].Average(static vertex => vertex.Position.X), 0.01f);
    }

    [Fact]
    public void ParticleSystemsThatFollowTheClockStayInStep()
    {
        new SceneObject("camera").AddComponent<Camera>();
        var settings = new ParticleSettings
        {
            EmissionRate = 9,
            LifetimeRange = new Vector2(2, 3),
            SpeedRange = new Vector2(1, 4),
            SizeRange = new Vector2(0.1f, 0.4f),
            Shape = ParticleShape.Box,
            ShapeSize = Vector2.One,
            StartsFull = true,
        };
        testRun.RunFrames(7);
        CreateParticleSystem(settings, followsClock: true);
        testRun.RunFrames(100);
        CreateParticleSystem(settings, followsClock: true);
        for (var i = 0; i < 5; i++)
        {
            var frame = testRun.RunFrames(13);
            var half = frame.VertexCount / 2;
            // Nine a second, living 2 to 3 seconds, make about 18 to 27 particles of four vertices
            // each.
            Assert.InRange(half, 4 * 15, 4 * 30);
            for (var corner = 0; corner < half; corner++)
                Assert.Equal(0, Vector3.Distance(frame.Vertices[corner].Position, frame.Vertices[half + corner].Position), 0.01f);
        }
    }

    private static ParticleSystem CreateParticleSystem(ParticleSettings settings, Transform? parent = null, bool followsClock = false)
    {
        var holder = new SceneObject("effect", parent);
        holder.SetActive(false);
        var system = holder.AddComponent<ParticleSystem>();
        system.Settings = settings;
        system.IsSyncedToClock = followsClock;
        holder.SetActive(true);
        return system;
    }
}
