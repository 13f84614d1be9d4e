namespace Proj_pavik;

/// <summary>Matches against other players.</summary>
[StandIn("player versus player")]
public sealed class PvpMatchControl : RichControlBase<PvpMatchControl>
{
    public bool IsOnGaming => false;

    public void ResetSurPvpRewards() { }

    public void SetSurPvpWinTime(int count) { }

    /// <summary>Something has happened to the player's ship.</summary>
    public void TriggerEventListener(EventEnum happened) { }

    /// <param name="percent">Of the health.</param>
    public void UpdateMyShipHp(float percent) { }

    /// <inheritdoc cref="UpdateMyShipHp"/>
    public void SurUpdateMyShipHp(float percent) { }

    /// <param name="level">Of the weapon, as it is seen.</param>
    public void UpdateMyFireLv(int level) { }

    /// <inheritdoc cref="UpdateMyFireLv"/>
    public void SurUpdateMyFireLv(int level) { }

    /// <summary>Lets the player choose how to disturb the other one.</summary>
    public void GetInterpereItem() { }

    public void AddCurScore(int score) { }

    public void SurAddCurScore(int score) { }
}
