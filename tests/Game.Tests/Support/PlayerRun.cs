using Proj_pavik;

namespace Pavik.Game.Tests;

/// <summary>Somebody who plays the whole game, leaves it and comes back: days of a player's life, as fast as the game can start.</summary>
internal sealed class PlayerRun : IDisposable
{
    public PlayerRun()
    {
        Game = GameRun.WithContent();
        ComeHome();
    }

    public GameRun Game { get; }

    /// <summary>Closes the window, which saves, and starts the game again so much later.</summary>
    public void Return(TimeSpan later = default)
    {
        var now = Time.UtcNow + later;
        Runtime.Current.Quit();
        Game.Restart();
        TestServices.Install();
        Runtime.Current.Device.UtcNow = now;
        ComeHome();
    }

    public void Dispose() => Game.Dispose();

    private void ComeHome()
    {
        var isHome = false;
        GameStart.Begin();
        // The start of the game clears what listened before it.
        Game.FrameUntil(static () => MineGameMain.EnterGame);
        MsgDispatcher.AddEventListener(MyGlobalEventType.EnterHome, _ => isHome = true);
        Game.FrameUntil(() => isHome);
    }
}
