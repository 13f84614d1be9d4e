/*
 * Measures a frame that advances 1000 looping tweens. Prepare creates them once, so the returned
 * action covers only the frame.
 */
namespace Pavik.Bench;

internal static class TweenBenchmark
{
    private const int TweenCount = 1000;

    public static Action Prepare()
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        for (var i = 0; i < TweenCount; i++)
        {
            var target = new SceneObject("target").Transform;
            // Even targets move and odd ones turn, which gives 500 tweens of each kind.
            if (i % 2 == 0)
                target.TweenLocalPosition(new Vector3(i, 100, 0), 1).Loop(backAndForth: true);
            else
                target.TweenLocalRotation(new Vector3(0, 0, 90), 1).Ease(Easing.SineInOut).Loop();
        }

        return () => runtime.RunFrame([]);
    }
}
