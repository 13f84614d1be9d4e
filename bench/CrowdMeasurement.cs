/*
 * Sets up 1,000 agents at seeded random places, up to 170 from the origin on either axis; each
 * call points them all at the origin with length 1, then steps the crowd.
 */
namespace Pavik.Bench;

internal static class CrowdMeasurement
{
    private const int Agents = 1000;

    public static Action Prepare()
    {
        var random = new RandomNumbers(1);
        var crowd = new CrowdSimulator();
        for (var i = 0; i < Agents; i++)
            crowd.AddAgent(new Vector2(random.Range(-170f, 170f), random.Range(-170f, 170f)));
        return () =>
        {
            for (var i = 0; i < Agents; i++)
                crowd.SetPreferredVelocity(i, Vector2.Normalize(-crowd.GetPosition(i)));
            crowd.Step();
        };
    }
}
