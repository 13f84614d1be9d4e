using Proj_pavik;

namespace Pavik.Bench;

/// <summary>The home screen under somebody's finger, and what it does by itself.</summary>
internal static class HomeMeasurement
{
    private const int FramesUntilRest = 240;
    private const float Reach = 900;
    private const float RadiansAFrame = 0.05f;

    private static readonly Vector2 Planet = new(540, 747);

    /// <summary>Pulls the planets to and fro, so far that the next ones come in. The game's clocks, which write a few bytes each second, stand still.</summary>
    public static Action PrepareDrag()
    {
        new FlownGame().Rest(FramesUntilRest);
        UpdateManager.Instance.SceneObject.SetActive(false);
        var input = new InputEvent[1];
        var frame = 0;
        return () =>
        {
            input[0] = new InputEvent(frame == 0 ? InputKind.Down : InputKind.Move, Planet with { X = Planet.X + Reach / 2 * MathF.Sin(frame * RadiansAFrame) }, 1);
            frame++;
            Runtime.Current.RunFrame(input);
        };
    }

    /// <summary>Everything that could call somebody who owns everything.</summary>
    public static Action PrepareRedDots()
    {
        var game = BeginAsOwner();
        RedDotType[] all = [.. RedDotTriggers.All.Select(static triggers => triggers.Key)];
        var before = FindLastSave();
        AskAll();
        game.Rest(FramesUntilRest);
        if (FindLastSave() != before)
            throw new InvalidOperationException("Something is saved because red dots were asked.");
        return AskAll;

        void AskAll() => Array.ForEach(all, static type => RedDotCtr.I.GetSign(type, args: null, RedDotSign.None));
    }

    /// <summary>The frames around midnight, with which all that belongs to a day begins anew.</summary>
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
