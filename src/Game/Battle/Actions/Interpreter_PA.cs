namespace Proj_pavik;

/// <summary>Runs the actions whose names begin with "PA_": they change the battle, and do not depend on the ship that is passed.</summary>
public static class Interpreter_PA
{
    private const float ThousandthsPerUnit = 1000;

    public static void InterPreter(IRunTimeShip? ship, BaseAction action)
    {
        var value = action.GetInt(0);
        if (action.values.Length > 0)
            CLog.Warning("buff数值：" + value);
        switch (action.name)
        {
            case ActionKey.PA_AddCoin:
                StageConstData.pilotUpFactor *= value / ThousandthsPerUnit;
                break;
            case ActionKey.PA_DecSwitchCD:
                StageConstData.SwitchShipCD = Math.Max(0, StageConstData.SwitchShipCD - value / ThousandthsPerUnit);
                break;
            case ActionKey.PA_RandomBattleItem:
                DropRandomItem(action);
                break;
        }
    }

    // The arguments are pairs: an item and its weight. One of the items is drawn, and appears at the top of the field.
    private static void DropRandomItem(BaseAction action)
    {
        var entries = new List<Utils_Random.RW>();
        for (var i = 0; i < action.values.Length; i += 2)
            entries.Add(new Utils_Random.RW(action.GetInt(i), action.GetInt(i + 1), 0));
        foreach (var item in Utils_Random.GetRandomByWeight(entries, 1, onePerType: false, keepPicked: false))
            ItemDropManager.Instance.InsBattleItem(new ItemDropInfo(item, 0, 0), new Vector3(0, GlobalConstData.MoveRectSize.Y, 0));
    }
}
