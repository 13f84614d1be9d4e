using Proj_pavik;

namespace Pavik.Bench;

/// <summary>Measures the home screen while the player drags its planets, while its red dots are counted and at midnight.</summary>
internal static class HomeMeasurement
{
    private const int FramesUntilRest = 240;
    private const float Reach = 900;
    private const float RadiansPerFrame = 0.05f;

    private static readonly Vector2 Planet = new(540, 747);

    /// <summary>Drags the planets to the left and right, so far that the next planets come into sight. The player gets no experience meanwhile, because that allocates memory every few seconds.</summary>
    public static Action PrepareDrag()
    {
        new FlownGame().Rest(FramesUntilRest);
        CountdownControl.I.RemoveCDData(MyGlobalEventType.CD_MilitaryAddExpTime);
        var input = new InputEvent[1];
        var frame = 0;
        return () =>
        {
            var finger = Planet with { X = Planet.X + Reach / 2 * MathF.Sin(frame * RadiansPerFrame) };
            input[0] = new InputEvent(frame == 0 ? InputKind.Down : InputKind.Move, finger, 1);
            frame++;
            Runtime.Current.RunFrame(input);
        };
    }

    /// <summary>Asks whether each red dot shows, for a player who owns everything.</summary>
    public static Action PrepareRedDots()
    {
        var game = BeginAsOwner();
        RedDotType[] all = [.. RedDotTriggers.All.Select(static triggers => triggers.Key)];
        var before = FindLastSave();
        AskAll();
        game.Rest(FramesUntilRest);
        if (FindLastSave() != before)
            throw new InvalidOperationException("The red dots changed the saved data, although they should only read it.");
        return AskAll;

        void AskAll() => Array.ForEach(all, static type => RedDotCtr.I.GetSign(type, args: null, RedDotSign.None));
    }

    /// <summary>Runs the frames around midnight, in which everything that belongs to a day is reset.</summary>
    public static Action PrepareMidnight()
    {
        const double SecondsBefore = 1.5;
        var game = BeginAsOwner();
        var device = Runtime.Current.Device;
        device.UtcNow += Time.LocalNow.Date.AddDays(1).AddSeconds(-SecondsBefore) - Time.LocalNow;
        CountdownControl.I.RefreshTimeScale();
        return () => game.Rest(1);
    }

    private static DateTime FindLastSave() => Directory.EnumerateFiles(FlownGame.Saves, "*", SearchOption.AllDirectories).Max(File.GetLastWriteTimeUtc);

    private static FlownGame BeginAsOwner()
    {
        var game = new FlownGame();
        KnownPlayer.Owner.Load();
        DataManagerPool.SetDisableGlobalSave(false);
        game.Rest(FramesUntilRest);
        return game;
    }
}
