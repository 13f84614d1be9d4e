/*
 * Puts cheats into the developers' console. Each command looks up the player's ship only when it
 * runs, so Register itself needs no battle. The attack command changes ATK directly, while the
 * others send a base action through Interpreter_BA.
 */
namespace Proj_pavik;

/// <summary>The commands of the developers' console that change the player's ship in battle.</summary>
internal static class BattleDeveloperCommands
{
    private const int AttackBonusPercent = 100;

    /// <summary>
    /// The throw ends a command without a ship before it changes anything.
    /// </summary>
    private static RunTimeShip_P Ship => StageDataManager.RuntimePlayer ?? throw new FerroxException("There is no ship in battle.");

    public static void Register()
    {
        Add("升级", ActionKey.BA_UpGrade);
        Add("增加无敌护盾", ActionKey.BA_StartDivineShield);
        Add("增加大招", ActionKey.BA_AddPlayerSkill);
        Add("增加环形护盾", ActionKey.BA_AddAroundShield);
        DebugCostomControl.AddFunction("攻击力翻倍", static _ =>
        {
            Ship.ATK.AddPercentUp(AttackBonusPercent);
            CLog.Log($"攻击力: {Ship.ATK.GetValueMax()}");
        });
    }

    private static void Add(string name, string action) => DebugCostomControl.AddFunction(name, _ => Interpreter_BA.InterPreter(Ship, new BaseAction(action)));
}
