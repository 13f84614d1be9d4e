/*
 * Forwards samples to one helper kept in a static field, so SetProfilerHelper must run before the
 * first BeginSample or EndSample; with no helper, or after null was set, both throw a
 * FerroxException.
 */
namespace Ferrox;

public static partial class Utility
{
    /// <summary>Measures the time of code with the helper that the program has set.</summary>
    public static class Profiler
    {
        private static IProfilerHelper? profilerHelper;

        public interface IProfilerHelper
        {
            void BeginSample(string name);

            void EndSample();
        }

        private static IProfilerHelper Helper => profilerHelper ?? throw new FerroxException("Profiler helper is invalid.");

        public static void SetProfilerHelper(IProfilerHelper? helper) => profilerHelper = helper;

        public static void BeginSample(string name) => Helper.BeginSample(name);

        public static void EndSample() => Helper.EndSample();
    }
}
