/*
 * Parses an action's first argument once and adds it to one attribute in the ship's data. The
 * action's name picks the attribute and decides whether the number goes to its base part or its
 * percent part.
 */
using System.Globalization;

namespace Proj_pavik;

/// <summary>Runs the actions whose names begin with "CA_": they add to a value of a living ship.</summary>
public static class Interpreter_CA
{
    public static void InterPreter(IRunTimeShip? ship, BaseAction action)
    {
        if (ship is null || ship.IsDie())
            return;
        var data = ship.GetShipData();
        // The number is read before the name is looked at, so a missing first argument or a text
        // such as 1.5 throws even when no case matches.
        var value = int.Parse(action.values[0], CultureInfo.InvariantCulture);
        switch (action.name)
        {
            case ActionKey.CA_HP: data.HP.AddBaseUp(value); break;
            case ActionKey.CA_HPPer: data.HP.AddPercentUp(value); break;
            case ActionKey.CA_ATK: data.ATK.AddBaseUp(value); break;
            case ActionKey.CA_ATKPer: data.ATK.AddPercentUp(value); break;
            case ActionKey.CA_Cure: data.Cure.AddBaseUp(value); break;
            case ActionKey.CA_CurePer: data.Cure.AddPercentUp(value); break;

            // Tables give both chances in percent, but the ship keeps them per mille.
            case ActionKey.CA_DodgeBase: data.DodgePer.AddBaseUp(value * 10); break;
            // The number goes in without the factor 10, since it is a share and not a chance: 5
            // stays 5 here, but becomes 50 in CA_DodgeBase.
            case ActionKey.CA_DodgePer: data.DodgePer.AddPercentUp(value); break;
            case ActionKey.CA_CritBase: data.CritPer.AddBaseUp(value * 10); break;
            case ActionKey.CA_CritPer: data.CritPer.AddPercentUp(value); break;
            case ActionKey.CA_FixATK: data.FixATK.AddBaseUp(value); break;
            case ActionKey.CA_FixDef: data.FixDef.AddBaseUp(value); break;
            case ActionKey.CA_GoldAddPlus: data.GoldAddPlus.AddBaseUp(value); break;
            case ActionKey.CA_ImpactPlus: data.ImpactPlus.AddBaseUp(value); break;
            // This attribute can be null, so the first such action creates it and later ones add
            // to the same object.
            case ActionKey.CA_ATKSpeedPlus: (data.ATKSpeedPlus ??= new CharacterPercentageAttribute(100, 0.01f)).AddBaseUp(value); break;
            case ActionKey.CA_CritPlus: data.CritPlus.AddBaseUp(value); break;
            case ActionKey.CA_AtkAddPlus: data.AtkAddPlus.AddBaseUp(value); break;
            case ActionKey.CA_WingmanAttackPlus: data.WingmanAttackPlus.AddBaseUp(value); break;
            // Despite the ending of its name, this adds to the base part, unlike CA_HPPer.
            case ActionKey.CA_DefensePer: data.DefensePer.AddBaseUp(value); break;
            case ActionKey.CA_EnemyEnerjyPlus: data.EnemyEnerjyPlus.AddBaseUp(value); break;
            case ActionKey.CA_BossEnerjyPlus: data.BossEnerjyPlus.AddBaseUp(value); break;
        }
    }
}
