namespace Proj_pavik;

/// <summary>One racer in the ship race: the player or a bot.</summary>
public sealed class BotInfo_SR
{
    // With so many points, a racer has reached the finish.
    private const int MaxPoint = 100;

    public int id;
    public int point;

    /// <summary>The racer's place; 0 until the racer has reached the finish.</summary>
    public int Rank;

    public string name = "";

    /// <summary>The name of the flag's sprite.</summary>
    public string flag = "";

    /// <summary>The last digits of the ship's id.</summary>
    public int shipIndex = 1;

    public BotInfo_SR(BotConfig? bot)
    {
        if (bot is null)
            return;
        id = bot.id;
        name = bot.NPCName;
        flag = BotRankHelper.GetFlagName(bot.Flag);
    }

    public bool HasFinished => point >= MaxPoint;

    public void AddPoint(int delta) => point = Math.Clamp(point + delta, 0, MaxPoint);

    /// <summary>Returns how far the racer has come, from 0 to 1; 0 while there is no race.</summary>
    public float GetProgress() => RaceShipControl.I.GetState() < ShipRaceState.Join ? 0 : point / (float)MaxPoint;
}
