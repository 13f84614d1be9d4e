using Proj_pavik;

namespace Pavik.Players;

/// <summary>Raises the player's power to that of players who have reached a later mission, by additional health and attack.</summary>
public sealed class Training : IPlayerPropertiesListener
{
    private readonly PropertiesDic gained = new();

    private Training(float growth, PropertiesDic owned)
    {
        gained.Add(EquipmentEnum.HP, (int)MathF.Ceiling(owned.HP * growth));
        gained.Add(EquipmentEnum.Atk, (int)MathF.Ceiling(owned.Attack * growth));
    }

    /// <summary>Raises the player's power to this number. If the player has more power already, nothing changes.</summary>
    public static void RaiseTo(int power)
    {
        var player = PlayerPropertiesManager.Instance;
        var growth = (float)power / player.GetTotalRank() - 1;
        if (growth > 0)
            player.AddListener($"Training to {power}", new Training(growth, player.GetAll(force: false)));
    }

    public void InitPlayerPropertiesListener() { }

    public PropertiesDic GetCount(bool force) => gained;

    public void ReCount() { }

    public bool IsDirty() => false;
}
