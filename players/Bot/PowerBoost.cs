using Proj_pavik;

namespace Pavik.Players;

/// <summary>Raises the player's power to that of players who have reached a later mission, by additional health and attack.</summary>
public sealed class PowerBoost : IPlayerPropertiesListener
{
    private readonly PropertiesDic bonusProperties = new();

    private PowerBoost(float growth, PropertiesDic owned)
    {
        bonusProperties.Add(EquipmentEnum.HP, (int)MathF.Ceiling(owned.HP * growth));
        bonusProperties.Add(EquipmentEnum.Atk, (int)MathF.Ceiling(owned.Attack * growth));
    }

    /// <summary>Raises the player's power to this number. If the player has more power already, nothing changes.</summary>
    public static void RaisePowerTo(int power)
    {
        var player = PlayerPropertiesManager.Instance;
        var growth = (float)power / player.GetTotalRank() - 1;
        if (growth > 0)
            player.AddListener($"Training to {power}", new PowerBoost(growth, player.GetAll(force: false)));
    }

    public void InitPlayerPropertiesListener() { }

    public PropertiesDic GetCount(bool force) => bonusProperties;

    public void ReCount() { }

    public bool IsDirty() => false;
}
