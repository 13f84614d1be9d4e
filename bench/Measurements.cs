/*
 * Lists the warm measurements as data: each row has a name, a limit in milliseconds, a number of
 * calls, and the method that sets up the work.
 */
namespace Pavik.Bench;

/// <summary>Everything that is measured, in the order of the table.</summary>
public static class Measurements
{
    /// <summary>
    /// The rows hold the `Prepare` methods without calling them, so building this table sets up no
    /// scene. The limit applies to the mean of a run: the first row may take 10 ms a call on
    /// average over 20 calls. No row sets `IsCold` or `MakesGarbage`, so both stay false for all of
    /// them.
    /// </summary>
    public static readonly Measurement[] All =
    [
        new("1,000 clones of a template of 10 objects, warm", 10, 20, CloneMeasurement.Prepare),
        new("10,000 moving objects with a child, no picture", 3, 200, BulletMeasurement.Prepare),
        new("10,000 bullets against 50 targets, 300 reused a frame", 3, 200, ContactMeasurement.Prepare),
        new("one step of a tight crowd of 1,000 agents", 2, 200, CrowdMeasurement.Prepare),
        new("300 of 10,000 bullets given back and taken from their pool", 0.5, 200, PoolMeasurement.Prepare),
        new("1,000 running tweens", 0.3, 200, TweenMeasurement.Prepare),
        new("1,000 timers, 1,000 per-frame handles, 10,000 events", 1, 200, FrameworkMeasurement.Prepare),
        new("5,000 particles with their quads", 1, 200, ParticleMeasurement.Prepare),
        new("20,000 moving quads with 8 textures", 1, 200, QuadMeasurement.Prepare),
        new("500 sliced images that stay as they are", 0.3, 200, GraphicsMeasurement.Prepare),
        new("100 labels with a new short text each", 1, 1000, TextMeasurement.PrepareChanging),
        new("100 labels that stay as they are", 0.05, 1000, TextMeasurement.PrepareUnchanged),
        new("a window of 300 objects in nested groups, opened and closed", 16, 200, WindowMeasurement.PrepareOpening),
        new("the same with 37 more rows, measured after each", 16, 100, WindowMeasurement.PrepareFilling),
        new("one text changed in such a window", 1, 1000, WindowMeasurement.PrepareChange),
        new("a window of 300 objects read, made, cloned and shown", 16, 20, TemplateMeasurement.Prepare),
    ];
}
