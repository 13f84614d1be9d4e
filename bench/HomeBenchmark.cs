using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures the home screen while the player drags its planets, while its red dots are counted and at midnight.</summary>
internal static class HomeBenchmark
{
    private const int FramesUntilIdle = 240;
    private const float DragRange = 900;
    private const float RadiansPerFrame = 0.05f;

    private static readonly Vector2 PlanetPosition = new(540, 747);

    /// <summary>
    /// Drags the planets to the left and right, so far that the next planets come into sight.
    /// The player gets no experience meanwhile, because that allocates memory every few seconds.
    /// </summary>
    public static Action PrepareDrag()
    {
        new HeadlessGame().RunIdleFrames(FramesUntilIdle);
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_MilitaryAddExpTime);
        var input = new InputEvent[1];
        var frame = 0;
        return () =>
        {
            var finger = PlanetPosition with { X = PlanetPosition.X + DragRange / 2 * MathF.Sin(frame * RadiansPerFrame) };
            input[0] = new InputEvent(frame == 0 ? InputKind.PointerDown : InputKind.PointerMove, finger, 1);
            frame++;
            Runtime.Current.RunFrame(input);
        };
    }

    /// <summary>Asks whether each red dot shows, for a player who owns everything.</summary>
    public static Action PrepareRedDots()
    {
        var game = StartGameAsMaxedOutPlayer();
        RedDotType[] all = [.. RedDotTriggers.All.Select(static triggers => triggers.Key)];
        var before = GetLastSaveTime();
        CheckAllRedDots();
        game.RunIdleFrames(FramesUntilIdle);
        if (GetLastSaveTime() != before)
            throw new InvalidOperationException("The red dots changed the saved data, although they should only read it.");
        return CheckAllRedDots;

        void CheckAllRedDots() => Array.ForEach(all, static type => RedDotCtr.I.AddToBadge(type, args: null, RedDotBadge.None));
    }

    /// <summary>Runs the frames around midnight, in which everything that belongs to a day is reset.</summary>
    public static Action PrepareMidnight()
    {
        const double SecondsBefore = 1.5;
        var game = StartGameAsMaxedOutPlayer();
        var device = Runtime.Current.Device;
        device.UtcNow += Time.LocalNow.Date.AddDays(1).AddSeconds(-SecondsBefore) - Time.LocalNow;
        CountdownControl.I.RefreshTimeScale();
        // Players have usually been at home for a while. Without this, a measured frame could include the collection of all garbage from the start.
        GC.Collect();
        return () => game.RunIdleFrames(1);
    }

    private static DateTime GetLastSaveTime()
        => Directory.EnumerateFiles(HeadlessGame.SaveFolder, "*", SearchOption.AllDirectories).Max(File.GetLastWriteTimeUtc);

    private static HeadlessGame StartGameAsMaxedOutPlayer()
    {
        var game = new HeadlessGame();
        SamplePlayer.MaxedOut.LoadAndDisableSaving();
        DataManagerPool.SetDisableGlobalSave(false);
        game.RunIdleFrames(FramesUntilIdle);
        return game;
    }
}
