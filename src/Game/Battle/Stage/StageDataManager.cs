namespace Proj_pavik;

/// <summary>The player's side of a battle.</summary>
public sealed class StageDataManager : Singleton<StageDataManager>
{
    /// <summary>The rows of the three chosen ships, 0 for an empty place.</summary>
    public static int[] GetCurrentUseShip() => PlayerShipControl.I.GetBattleShips();

    /// <summary>Makes a battle ready; its scene comes with the load of that mode.</summary>
    public static void InitBattleData(int modelId, Stage? stage, int[] shipIDs, int[] wingmanIDs, int[] itemIDs, string[]? extraInfo = null)
    {
        StageConstData.AllShipIDs = shipIDs;
        StageConstData.C_Stage = stage;
        StageConstData.ModelID = modelId;
        GlobalConstData.ForceSetBattleStatus(BattleEnum.ReadyBattle);
    }
}
