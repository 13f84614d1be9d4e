namespace Proj_pavik;

/// <content>The ship that the player flies, and other ships that the player can try for a while.</content>
public sealed partial class StageDataManager
{
    // Rows of HighAction: the first ends the trial of a ship when its time is over, the second is an extra buff for the ship on trial.
    private const int TrialEndActionId = 1065;
    private const int TrialBuffActionId = 1066;

    /// <summary>Returns the rows of the three ships that the player has chosen, 0 for an empty place.</summary>
    public static int[] GetCurrentUseShip() => PlayerShipControl.I.GetBattleShipRowIds();

    /// <summary>Returns the ships that the player has chosen, without the first one.</summary>
    public static int[] GetLastUseShip() => GetCurrentUseShip()[1..];

    /// <summary>Makes the ship of this row the present ship. Does nothing if there is no such row.</summary>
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

    /// <summary>Returns the row of the player's own ship, even while another one is on trial.</summary>
    public static int GetPlayerShipID() => isTrialShip ? LastShipID : PlayerShipID;

    public static ShipShowData? GetShipShowData() => ShipShowDataDictionary.GetParam(SourceShipID);

    /// <summary>Lets the player change to that ship. This ends a trial.</summary>
    public void Player_SwitchShip(int playerShipId)
    {
        if (RuntimePlayer is not { } player)
            return;
        isTrialShip = false;
        player.RemoveBuff(TrialEndActionId);
        SwitchPlayerShip(player, playerShipId);
    }

    /// <summary>Lets the player fly that ship for so many seconds.</summary>
    public void StartTrialShip(int playerShipId, float duration)
    {
        // The ship on trial can be the one that the player is flying, because the trial also brings an extra buff.
        if (FindShip(playerShipId) is { } row && (row.ShipID != SourceShipID || row.Star >= ShipStar))
            StartShipTrial(row, duration);
    }

    /// <summary>Lets the player fly that ship for as long as the buff of the trial lasts.</summary>
    public void StartTrialShip(int playerShipId)
    {
        if (FindShip(playerShipId) is { } row && (row.ShipID != SourceShipID || row.Star > ShipStar))
            StartShipTrial(row, null);
    }

    /// <summary>Takes the player back to their own ship, if another one is on trial.</summary>
    public void FinishTrialShip()
    {
        if (isTrialShip)
            Player_SwitchShip(LastShipID);
    }

    private static PlayerShip? FindShip(int id) => PlayerShipDictionary.Contain(id) ? PlayerShipDictionary.GetParam(id) : null;

    private static void SwitchPlayerShip(RunTimeShip_P player, int playerShipId)
    {
        player.TriggerListener(EventEnum.SwitchShip, player);
        var old = PlayerShipID;
        SetShipData(playerShipId);
        if (!player.IsDie())
            player.SwitchShip(old, playerShipId);
    }

    private static void StartShipTrial(PlayerShip row, float? duration)
    {
        // The battle may have ended while the models of the ship were loading.
        if (RuntimePlayer is not { } player)
            return;
        if (!isTrialShip)
            LastShipID = PlayerShipID;
        SwitchPlayerShip(player, row.id);
        ShipStar = row.Star;
        isTrialShip = true;
        if (HighActionDictionary.GetNewParam(TrialEndActionId) is { } end)
        {
            if (duration is { } seconds)
            {
                end.Duration = seconds;
                end.TriggerDelay = seconds;
            }

            player.AddBuff(end);
        }

        if (HighActionDictionary.GetNewParam(TrialBuffActionId) is { } gift)
            player.AddBuff(gift);
    }
}
