/*
 * Times whole frames of a scene that holds a camera and 5,000 particles, spread over 50 systems.
 * The fixed frame rate and seed keep runs comparable.
 */
namespace Pavik.Bench;

internal static class ParticleBenchmark
{
    private const int SystemCount = 50;

    /// <summary>Runs 50 particle systems with 100 living particles each, and with every curve in use.</summary>
    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        new SceneObject("camera").AddComponent<Camera>();
        // One settings object serves all 50 systems, so a change here changes the whole load.
        var settings = new ParticleSettings
        {
            EmissionRate = 100,
            StartsFull = true,
            SpeedRange = new Vector2(1, 3),
            DirectionRange = new Vector2(-180, 180),
            SpinRange = new Vector2(-90, 90),
            Gravity = new Vector2(0, -1),
            SizeOverLife = Curve.Line(0, 1, 1, 0),
            SpeedOverLife = Curve.Line(0, 1, 1, 0.5f),
            ColorOverLife = new Gradient(new GradientKey(0, Color.White), new GradientKey(1, Color.Transparent)),
        };
        for (var i = 0; i < SystemCount; i++)
        {
            // Each system gets a template of its own and a single clone, rather than 50 clones of
            // one template.
            var effect = SceneObject.CreateTemplate("effect");
            effect.AddComponent<ParticleSystem>().Settings = settings;
            effect.Clone();
        }

        return () => runtime.RunFrame([]);
    }
}
