/*
 * Builds a template with child parts and returns actions that clone it, either alone or followed
 * by a change to an empty scene and one frame, which clears the clones away before the next call.
 */
namespace Pavik.Bench;

internal static class CloneBenchmark
{
    private const int CloneCount = 1000;

    /// <summary>Measures how long it takes to clone an object many times and to destroy the clones again.</summary>
    public static Action Prepare()
    {
        var clone = PrepareCloning();
        return () =>
        {
            clone();
            Runtime.Current.Scenes.OpenEmptyScene("empty");
            Runtime.Current.RunFrame([]);
        };
    }

    /// <summary>
    /// The returned action never removes its clones, so they add up from call to call.
    /// </summary>
    public static Action PrepareCloning()
    {
        _ = new Runtime(new RuntimeOptions { FixedFrameRate = 60, Seed = 1 });
        var template = SceneObject.CreateTemplate("template");
        // Counts from 1, so there are nine parts; with the template itself, 1,000 clones come to
        // 10,000 objects.
        for (var i = 1; i < 10; i++)
        {
            var part = new SceneObject($"part {i}", template.Transform);
            part.AddComponent<Part>().Next = template;
        }

        return () =>
        {
            for (var i = 0; i < CloneCount; i++)
                template.Clone();
        };
    }

    private sealed class Part : Component
    {
        public float Speed = 3;
        public SceneObject? Next;
    }
}
