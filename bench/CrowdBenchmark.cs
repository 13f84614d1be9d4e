/*
 * Scatters 1,000 agents over a square around the origin, the same way each time because the seed
 * is fixed, and returns an action that steers them towards the centre and advances the crowd one
 * step.
 */
namespace Pavik.Bench;

internal static class CrowdBenchmark
{
    private const int AgentCount = 1000;

    public static Action Prepare()
    {
        var random = new SeededRandom(1);
        var crowd = new CrowdSimulator();
        for (var i = 0; i < AgentCount; i++)
            crowd.AddAgent(new Vector2(random.Range(-170f, 170f), random.Range(-170f, 170f)));
        return () =>
        {
            for (var i = 0; i < AgentCount; i++)
                crowd.SetPreferredVelocity(i, Vector2.Normalize(-crowd.GetPosition(i)));
            crowd.Step();
        };
    }
}
