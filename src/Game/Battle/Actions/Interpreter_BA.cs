/*
 * Carries out battle actions in two steps. InterPreter handles those that change stage counters,
 * trials or the player's ship, whatever ship is given; the remaining names go to ApplyAction if
 * the given ship is alive. Arguments come from the action by position, and a missing one usually
 * reads as 0. Exceptions are not caught here but in BattleActionInterpreter, which logs them and
 * goes on with the next action. A buff action can lead back there, when its row is not a buff but
 * a list of further actions.
 */
namespace Proj_pavik;

/// <summary>Runs the actions whose names begin with "BA_". Some always act on the player's side, the others on the given ship, if it is alive.</summary>
public static class Interpreter_BA
{
    /// <summary>The weapon levels at which a ship gets another model. The last one is <see cref="StageDataManager.PlayerLevelSuper"/>.</summary>
    public static readonly int[] levels = [1, 4, 7, 10, 90010];

    /// <summary>
    /// At these limits, another action of the same kind changes nothing.
    /// </summary>
    private const int MaxLives = 3;
    private const int MaxBigSkills = 3;
    private const int MaxShields = 2;

    /// <summary>
    /// Read anew at each use, so an action after a change of ship reaches the new one. Without a
    /// player ship, the exception ends just the current action.
    /// </summary>
    private static RunTimeShip_P Player => StageDataManager.RuntimePlayer ?? throw new InvalidOperationException("The player has no ship.");

    public static void InterPreter(IRunTimeShip? ship, BaseAction action)
    {
        switch (action.name)
        {
            case ActionKey.BA_AddLife: IncrementUpTo(ref StageConstData.Life, MaxLives); break;
            case ActionKey.BA_AddPlayerSkill: IncrementUpTo(ref StageConstData.BigSkill, MaxBigSkills); break;
            case ActionKey.BA_AddShield: IncrementUpTo(ref StageConstData.ShieldSkill, MaxShields); break;
            case ActionKey.BA_AddDeadTime: StageConstData.DeadTime += action.GetInt(0); break;
            // The argument is in thousandths, and repeated actions multiply: 1500 twice gives
            // 2.25. The float divisor matters, because 1500 / 1000 in whole numbers would be 1.
            // The argument is required, as a missing one counts as 0 and makes the factor 0.
            case ActionKey.BA_MulADFactor: StageConstData.watchADFactor *= action.GetInt(0) / 1000f; break;
            case ActionKey.BA_SetItemAttractDis: StageConstData.ItemAttractDis = action.GetInt(0); break;
            case ActionKey.BA_DropInterpereItem: StageConstData.InterpereItemDrop += action.GetInt(0); break;
            case ActionKey.BA_AddDefenseInterpere: StageConstData.DefenseInterpere += action.GetInt(0); break;
            case ActionKey.BA_Interpere: PvpMatchControl.I.GetInterpereItem(); break;
            // Without an argument the step is one level; GetInt alone would give 0 and change
            // nothing.
            case ActionKey.BA_UpGrade: StageDataManager.AddOneLevel(action.values.Length == 0 ? 1 : action.GetInt(0)); break;
            case ActionKey.BA_TryShip: StageDataManager.Instance.StartTrialShip(action.GetInt(0)); break;
            // Unlike BA_TryShip, this loads the models first, so the trial begins later, and its
            // length is the second argument.
            case ActionKey.BA_TryShipAsync: StartShipTrial(action.GetInt(0), action.GetFloat(1)); break;
            // Also works without a ship; just the effect is then left out.
            case ActionKey.BA_RecoverShip: EndShipTrial(ship?.GetShipView()); break;
            case ActionKey.BA_SwitchShip: StageDataManager.Instance.Player_SwitchShip(action.GetInt(0)); break;
            case ActionKey.BA_StartInfinitePower: Player.SwitchInfinitePower(true); break;
            case ActionKey.BA_FinishInfinitePower: Player.SwitchInfinitePower(false); break;
            case ActionKey.BA_StartDivineShield: Player.SwitchDivineShield(true); break;
            case ActionKey.BA_FinishDivineShield: Player.SwitchDivineShield(false); break;
            case ActionKey.BA_AddDivineShield: Player.AddDivineShield(action.GetInt(0)); break;
            case ActionKey.BA_AddBlockShield: Player.AddBlockShield(1); break;
            case ActionKey.BA_AddAroundShield: Player.AddAroundShield(); break;
            case ActionKey.BA_StartCounterShield: Player.AddCounterShield(action.GetInt(0), action.GetInt(1), action.GetFloat(2)); break;
            case ActionKey.BA_FinishCounterShield: Player.RemoveCounterShield(action.GetInt(0)); break;
            case ActionKey.BA_PlayerAddBuff: AddBuff(Player, action); break;
            case ActionKey.BA_PlayerRemoveBuff: Player.RemoveBuff(action.GetInt(0)); break;
            case ActionKey.BA_EnemyHpPer: Stage_EnemyControl.AddEnemyHpPer(action.GetInt(0)); break;
            // The level is 1 if the table gives none.
            case ActionKey.BA_AddExtraWeapon: Player.GetShipView().InitExtraWeapon(action.GetInt(0), action.values.Length > 1 ? action.GetInt(1) : 1); break;
            // Has to stay last, as it matches any remaining name. For a missing or dead ship, the
            // action is dropped without a log line.
            case var _ when ship is not null && !ship.IsDie(): ApplyAction(ship, action); break;
        }
    }

    private static void ApplyAction(IRunTimeShip ship, BaseAction action)
    {
        // Can be null, and for enemies it is no ShipView_Player. The view actions below then do
        // nothing, while the others still work.
        var view = ship.GetShipView();
        switch (action.name)
        {
            case ActionKey.BA_AddHP: ship.AddHP(action.GetInt(0)); break;
            case ActionKey.BA_AddHPPer: ship.GetShipData().AddHPPre(action.GetInt(0)); break;
            // The attack is worked out from the player's ship, whoever is hit, so this needs a
            // player ship. BA_FixedDamage below takes its number from the table and does not.
            case ActionKey.BA_Damage: ship.BeAttack(Player.GetBulletAttackInfo(action.GetFloat(0), 0)); break;
            case ActionKey.BA_FixedDamage: ship.BeAttack(new BulletAttackInfo(null, action.GetInt(0))); break;
            case ActionKey.BA_AddBuff: AddBuff(ship, action); break;
            case ActionKey.BA_RemoveBuff: ship.GetShipData().RemoveBuff(action.GetInt(0)); break;
            case ActionKey.BA_AddBattleBuff: OfferBuffs(ship, action); break;
            // 1 allows shooting, and any other number stops it.
            case ActionKey.BA_SwitchShipWeapon: StageConstData.PlayerCanShoot = action.GetInt(0) == 1; break;
            // The argument is in tenths: 15 gives 1.5.
            case ActionKey.BA_MultiShipSensitivity: (view as ShipView_Player)?.ResetLingmindu(action.GetInt(0) / 10f); break;
            case ActionKey.BA_SetPlayerCollider: (view as ShipView_Player)?.ChangeColliderRadius(action.GetFloat(1), action.GetFloat(2)); break;
            case ActionKey.BA_SwitchShipControl: (view as ShipView_Player)?.SwitchShipControl(action.GetInt(0) == 1); break;
            case ActionKey.BA_CreateEffect:
                // The path is read directly, so an action without it fails and is logged, whereas
                // missing offsets count as 0.
                view?.AddEffect(StrConst.EffectPath + action.values[1], new Vector3(action.GetInt(2), action.GetInt(3), action.GetInt(4)), Vector3.One);
                break;
        }
    }

    /// <summary>
    /// Changes the caller's field in place: with a limit of 3, 2 becomes 3, and 3 stays 3. A
    /// negative count comes back as at least 0.
    /// </summary>
    private static void IncrementUpTo(ref int count, int most) => count = Math.Clamp(count + 1, 0, most);

    /// <summary>Gives the ship a buff, which is a row of <see cref="HighAction"/>. If the row is not a buff, runs its actions at once.</summary>
    private static void AddBuff(IRunTimeShip ship, BaseAction action)
    {
        // An id without a row does nothing. The row arrives as a copy, so the new duration below
        // applies to this one buff and not to the table.
        if (HighActionDictionary.GetNewParam(action.GetInt(0)) is not { } copy)
            return;
        // The length is checked first because GetInt would give 0 for a missing duration and
        // overwrite the one in the row.
        if (action.values.Length > 1)
            copy.Duration = action.GetInt(1);
        // Goes through InterpreterHighAction so that the row's condition and the check on nested
        // actions also apply here.
        if (copy.buffDurationType == BuffDurationType.NotBuff)
            BattleActionInterpreter.InterpreterHighAction(ship, copy);
        else
            ship.GetShipData().AddBuff(copy);
    }

    private static void OfferBuffs(IRunTimeShip ship, BaseAction action)
    {
        // Buffs are offered just when InitBF is set and BFStage is not.
        if (StageConstData.BFStage || !StageConstData.InitBF)
            return;
        BattleBuffControl.I.SetBFData(action);
        BattleBuffControl.I.MoveEffect(ship.GetPos());
    }

    private static void EndShipTrial(ShipView? view)
    {
        view?.AddEffect("Effect/Scene/PaVik_eff_djsq_qiehuan", Vector3.Zero, Vector3.One);
        StageDataManager.Instance.FinishTrialShip();
    }

    /// <summary>Loads all models of a ship, and then begins its trial.</summary>
    private static void StartShipTrial(int playerShipId, float seconds)
    {
        // An unknown id ends here, before anything is loaded.
        if (PlayerShipDictionary.GetParam(playerShipId) is not { } row)
            return;
        // A row's id is the ship's id times ten plus the level: ship 12 has 121, 124, 127, 130 and
        // 90130. OfType drops the levels without a row.
        var forms = levels.Select(level => PlayerShipWeaponDictionary.GetParam(row.ShipID * 10 + level)).OfType<PlayerShipWeapon>().ToArray();
        // Counts the loads still open, and the last callback starts the trial. It is set to the
        // full number before the first load, so a callback that comes at once cannot start the
        // trial early. If there are no models, no trial begins. The callbacks share the counter
        // without a lock and so must not run in parallel.
        var left = forms.Length;
        foreach (var form in forms)
            AssetLoader.Instance.AsyncAddPrefabToDic("Ship_Player/" + form.Prefab, () =>
            {
                left--;
                if (left == 0)
                    StageDataManager.Instance.StartTrialShip(playerShipId, seconds);
            });
    }
}
