namespace Proj_pavik;

/// <content>The ship that the player flies, and others on trial.</content>
public sealed partial class StageDataManager
{
    // What ends the trial, and what it gives.
    private const int TrialEnd = 1065;
    private const int TrialGift = 1066;

    /// <summary>The rows of the three chosen ships, 0 for an empty place.</summary>
    public static int[] GetCurrentUseShip() => PlayerShipControl.I.GetBattleShips();

    /// <summary>The chosen ships but the first.</summary>
    public static int[] GetLastUseShip() => GetCurrentUseShip()[1..];

    /// <summary>Makes that row the present ship; nothing happens without one.</summary>
    public static void SetShipData(int playerShipId)
    {
        if (FindShip(playerShipId) is not { } row)
            return;
        PlayerShipID = row.id;
        SourceShipID = row.ShipID;
        if (PlayerShipControl.I.GetShipData(row.ShipID) is { } owned)
            ShipStar = owned.Star;
    }

    /// <summary>Changes the first ship of the line-up.</summary>
    public static void SetInitShip(int playerShipId)
    {
        if (StageConstData.AllShipIDs.Length == 0)
            return;
        StageConstData.AllShipIDs[0] = playerShipId;
        SetShipData(playerShipId);
    }

    /// <summary>The row of the player's own ship, also while another is on trial.</summary>
    public static int GetPlayerShipID() => isTrialShip ? LastShipID : PlayerShipID;

    public static ShipShowData? GetShipShowData() => ShipShowDataDictionary.GetParam(SourceShipID);

    /// <summary>The player changes to that ship; this ends a trial.</summary>
    public void Player_SwitchShip(int playerShipId)
    {
        if (RuntimePlayer is not { } player)
            return;
        isTrialShip = false;
        player.RemoveBuff(TrialEnd);
        Fly(player, playerShipId);
    }

    /// <summary>The player flies that ship for so many seconds.</summary>
    public void StartTrialShip(int playerShipId, float duration)
    {
        // The same ship is worth a trial too, because that gives more than the ship.
        if (FindShip(playerShipId) is { } row && (row.ShipID != SourceShipID || row.Star >= ShipStar))
            StartTrial(row, duration);
    }

    /// <summary>For as long as the trial's buff lasts.</summary>
    public void StartTrialShip(int playerShipId)
    {
        if (FindShip(playerShipId) is { } row && (row.ShipID != SourceShipID || row.Star > ShipStar))
            StartTrial(row, null);
    }

    /// <summary>Back to the player's own ship, if another is on trial.</summary>
    public void FinishTrialShip()
    {
        if (isTrialShip)
            Player_SwitchShip(LastShipID);
    }

    private static PlayerShip? FindShip(int id) => PlayerShipDictionary.Contain(id) ? PlayerShipDictionary.GetParam(id) : null;

    private static void Fly(RunTimeShip_P player, int playerShipId)
    {
        player.TriggerListener(EventEnum.SwitchShip, player);
        var old = PlayerShipID;
        SetShipData(playerShipId);
        if (!player.IsDie())
            player.SwitchShip(old, playerShipId);
    }

    private static void StartTrial(PlayerShip row, float? duration)
    {
        // Its forms may have been loaded for longer than the battle lasted.
        if (RuntimePlayer is not { } player)
            return;
        if (!isTrialShip)
            LastShipID = PlayerShipID;
        Fly(player, row.id);
        ShipStar = row.Star;
        isTrialShip = true;
        if (HighActionDictionary.GetNewParam(TrialEnd) is { } end)
        {
            if (duration is { } seconds)
                (end.Duration, end.TriggerDelay) = (seconds, seconds);
            player.AddBuff(end);
        }

        if (HighActionDictionary.GetNewParam(TrialGift) is { } gift)
            player.AddBuff(gift);
    }
}
