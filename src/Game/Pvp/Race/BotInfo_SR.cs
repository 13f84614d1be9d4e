namespace Proj_pavik;

/// <summary>One who flies in the race, be it the player or a bot.</summary>
public sealed class BotInfo_SR
{
    // Who has these is home.
    private const int MaxPoint = 100;

    public int id;
    public int point;

    /// <summary>0 until home.</summary>
    public int Rank;

    public string name = "";

    /// <summary>A sprite.</summary>
    public string flag = "";

    /// <summary>The last digits of the ship's id.</summary>
    public int shipIndex = 1;

    public BotInfo_SR(BotConfig? bot)
    {
        if (bot is null)
            return;
        (id, name, flag) = (bot.id, bot.NPCName, BotRankHelper.GetFlagName(bot.Flag));
    }

    public bool IsHome => point >= MaxPoint;

    public void AddPoint(int delta) => point = Math.Clamp(point + delta, 0, MaxPoint);

    /// <summary>From 0 to 1; 0 while there is no race.</summary>
    public float GetProgress() => RaceShipControl.I.GetState() < ShipRaceState.Join ? 0 : point / (float)MaxPoint;
}
