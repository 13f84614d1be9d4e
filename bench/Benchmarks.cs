/*
 * Lists the measurements as Benchmark records, each with its limit, its number of calls and the
 * method that prepares it. Building the table runs none of them: the last constructor argument is
 * a method or a lambda, and the setup starts only when that is invoked. The delegate it returns is
 * the work that is timed, and state made by the setup lives on in that delegate from call to call.
 * Rows that need arguments, such as the two of BulletBenchmark, wrap them in a lambda for this
 * reason.
 */
namespace Pavik.Bench;

/// <summary>Everything that is measured, in the order of the table.</summary>
public static class Benchmarks
{
    /// <summary>
    /// The first row allows a mean of 0.8 ms over 200 calls, with 10,000 bullets in the air and 300
    /// swapped a call. Rows with RunsInNewProcess are judged by their longest call instead, so a
    /// row that speaks of a longest frame needs that flag. Without AllowsAllocations, the work must
    /// not allocate. Counts in the names are plain text: whoever changes a constant such as
    /// EnemyCount must change the name too. Names like "the same when it opens again" lean on the
    /// row above, so such rows must move together.
    /// </summary>
    public static readonly Benchmark[] All =
    [
        new("10,000 bullets against 50 targets, 300 replaced a frame", 0.8, 200, () => BulletBenchmark.Prepare(10_000, 300)),
        new("40,000 bullets against 50 targets, 1,200 replaced a frame", 4.4, 200, () => BulletBenchmark.Prepare(40_000, 1_200)),
        new("a battle of 5,000 mixed bullets and 60 enemies", 1, 200, BattleSceneBenchmark.Prepare),
        new("the fight of 60 enemies, the player and 5,000 mixed bullets", 2.5, 200, BattleLogicBenchmark.Prepare),
        new("20 beams of all kinds among 60 enemies", 0.5, 200, BeamBenchmark.Prepare),
        new("300 of 10,000 bullets given back and taken from their pool", 0.5, 200, PoolBenchmark.Prepare),
        new("1,000 timers, 1,000 per-frame handles, 10,000 events", 1, 200, FrameworkBenchmark.Prepare),
        new("1,000 per-frame handles removed and others added", 1, 200, FrameworkBenchmark.PrepareUpdateHandleRemoval) { AllowsAllocations = true },
        new("20,000 moving pictures with 8 textures", 0.75, 200, QuadBenchmark.Prepare),
        new("5,000 particles with their quads", 1, 200, ParticleBenchmark.Prepare),
        new("1,000 running tweens", 0.3, 200, TweenBenchmark.Prepare),
        new("one step of a tight crowd of 1,000 agents", 2, 200, CrowdBenchmark.Prepare),
        new("the whole battle against a horde of 1,000", 5, 200, HordeBenchmark.Prepare),
        new("1,000 clones of a template of 10 objects, warm", 10, 20, CloneBenchmark.Prepare) { AllowsAllocations = true },
        new("1,000 such clones, the first of a fresh process", 25, 1, CloneBenchmark.PrepareCloning) { RunsInNewProcess = true },
        new("500 sliced images that stay as they are", 0.3, 2000, UiImageBenchmark.Prepare),
        new("home painted without a graphics card", 60, 60, RenderingBenchmark.PrepareHome) { AllowsAllocations = true },
        new("a moment of a battle painted without a graphics card", 30, 60, RenderingBenchmark.PrepareBattle) { AllowsAllocations = true },
        new("100 labels with a new short text each", 1, 1000, TextBenchmark.PrepareChangingText) { AllowsAllocations = true },
        new("100 labels that stay as they are", 0.05, 1000, TextBenchmark.PrepareUnchangedText),
        new("a panel with 300 controls in a scroll view, a third of them seen", 0.2, 1000, ImmediateModeBenchmark.PrepareIdle),
        new("the same while it scrolls", 0.3, 1000, ImmediateModeBenchmark.PrepareScrolling),
        new("the developers' console as its icon", 0.05, 1000, ConsoleBenchmark.PrepareConsoleIcon),
        new("the console's log with 10,000 lines at rest", 0.5, 1000, LogBenchmark.PrepareIdle),
        new("the same scrolling a row a frame", 2, 1000, LogBenchmark.PrepareScrolling) { AllowsAllocations = true },
        new("one text changed in a window of 300 objects", 1, 1000, WindowBenchmark.PrepareTextChange),
        new("such a window, with nested groups, opened and closed", 16, 200, WindowBenchmark.PrepareOpening) { AllowsAllocations = true },
        new("the same with 37 more rows, measured after each", 16, 100, WindowBenchmark.PrepareListFilling) { AllowsAllocations = true },
        new("longest frame while the first window comes from its bundle", 16, WindowLoadingBenchmark.FrameCount, WindowLoadingBenchmark.Prepare)
        {
            RunsInNewProcess = true,
        },
        new("longest frame while a page of 40 cells opens for the first time", 33, 60, PageBenchmark.PrepareFirstOpening) { RunsInNewProcess = true },
        new("the same when it opens again", 8, 60, PageBenchmark.PrepareOpening) { RunsInNewProcess = true },
        new("a page of 40 cells at rest, its ship and button alive", 0.3, 1000, PageBenchmark.PrepareIdle),
        new("a list of 500 cells scrolling a row a frame", 0.5, 1000, ListBenchmark.Prepare),
        new("a level of a held button with 500 pieces in the bag, the power and all red dots", 4, 200, HangarBenchmark.PrepareLevelUp)
        {
            AllowsAllocations = true,
        },
        new("a piece put on with 500 in the bag, with the power and all badges", 4, 100, EquipmentBenchmark.PrepareGunSwap) { AllowsAllocations = true },
        new("the bag of 500 pieces scrolling a row a frame", 0.5, 500, EquipmentBenchmark.PrepareScrolling) { AllowsAllocations = true },
        new("the ladder's ranking of 500 scrolling a row a frame", 0.5, 1000, RankingBenchmark.Prepare) { AllowsAllocations = true },
        new("home while a planet is dragged", 2, 1000, HomeBenchmark.PrepareDrag),
        new("a frame of a flight over the map to explore", 2, 130, ExploreBenchmark.PrepareFlight) { AllowsAllocations = true },
        new("all red dots of a player who owns everything", 2, 500, HomeBenchmark.PrepareRedDots) { AllowsAllocations = true },
        new("longest frame of midnight, for the same", 33, 240, HomeBenchmark.PrepareMidnight) { RunsInNewProcess = true },
        new("10 reports of a frame, on their way to the file", 0.2, 200, EventReportBenchmark.Prepare) { AllowsAllocations = true },
        new("200 KB of saved data and its version on the disk", 10, 50, SaveBenchmark.Prepare) { AllowsAllocations = true },
        new("a full record of a player read and spread over the stores", 50, 20, PlayerRecordBenchmark.PrepareLoading) { AllowsAllocations = true },
        new("the same gathered into its text", 20, 20, PlayerRecordBenchmark.PrepareSerialization) { AllowsAllocations = true },
        new("the same gathered, packed and on the disk", 30, 200, PlayerRecordBenchmark.PrepareSaving) { AllowsAllocations = true },
        new("ten supply boxes, from the press to the disk", 33, 50, ShopBenchmark.PrepareBoxPurchase) { AllowsAllocations = true },
        new("a product of the store, from the press to the disk", 33, 50, ShopBenchmark.PrepareProductPurchase) { AllowsAllocations = true },
        new("200 events of a match, from the socket to the game's handlers", 1, 200, MatchBenchmark.Prepare) { AllowsAllocations = true },
        new("from ./play to the first picture, nothing to build", 1000, 1, () => StartupBenchmark.PrepareFirstPicture("none")) { AllowsAllocations = true },
        new("the same with the server on this machine", 1000, 1, () => StartupBenchmark.PrepareFirstPicture("local")) { AllowsAllocations = true },
        new("from ./play to a home that takes a tap", 2000, 1, () => StartupBenchmark.PrepareHome("none")) { AllowsAllocations = true },
        new("the same with a login at the server on this machine", 2500, 1, () => StartupBenchmark.PrepareHome("local")) { AllowsAllocations = true },
        new("the same after a month of play", 2500, 1, () => StartupBenchmark.PrepareHome("local", EndgamePlayer.CommandLineOption))
        {
            AllowsAllocations = true,
        },
        new("the server on this machine, from its start to an answer", 1000, 1, ServiceBenchmark.PrepareStart) { AllowsAllocations = true },
        new("an event of a match, from one game through that server to the other", 30, 50, RelayBenchmark.Prepare) { AllowsAllocations = true },
    ];
}
