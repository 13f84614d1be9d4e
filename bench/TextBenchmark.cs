/*
 * Measures frames with 100 labels on one canvas, with and without changes to their texts. Both
 * Prepare methods get the same scene from StartRuntimeWithLabels and return an action that runs
 * one frame, so the difference between their figures is the cost of changing text.
 */
namespace Pavik.Bench;

internal static class TextBenchmark
{
    private const int LabelCount = 100;

    /// <summary>Changes the number on each label in every frame.</summary>
    public static Action PrepareChangingText()
    {
        var runtime = StartRuntimeWithLabels(out var labels);
        var number = 0;
        return () =>
        {
            // The number runs on across labels and frames: the first call writes 0 to 99, the
            // second 100 to 199.
            foreach (var label in labels)
                label.Content = $"Score {number++ % 100_000}";
            runtime.RunFrame([]);
        };
    }

    public static Action PrepareUnchangedText()
    {
        var runtime = StartRuntimeWithLabels(out _);
        return () => runtime.RunFrame([]);
    }

    private static Runtime StartRuntimeWithLabels(out Text[] labels)
    {
        var runtime = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        TextColors.Current = new TextColors { Colors = [new TextColorReplacement { DisplayedColor = Color.Black, ReplacedColors = [Color.White] }] };
        var canvas = new SceneObject("canvas", hasRect: true).AddComponent<Canvas>().Transform;
        labels = new Text[LabelCount];
        for (var i = 0; i < LabelCount; i++)
        {
            labels[i] = new SceneObject("label", canvas, hasRect: true).AddComponent<Text>();
            // Stays on screen in the unchanged case; the changing case replaces it before the
            // first frame.
            labels[i].Content = "Score 0123456789";
        }

        return runtime;
    }
}
