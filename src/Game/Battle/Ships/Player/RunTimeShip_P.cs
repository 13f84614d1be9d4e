namespace Proj_pavik;

/// <summary>The state of the player's ship in battle: its health, attack, buffs and shields. A <see cref="ShipView_Player"/> shows it.</summary>
public sealed partial class RunTimeShip_P : RunTimeShipData
{
    private const int ReviveBuffId = 900009;

    /// <summary>How strong a ship is at each weapon level, from 1.</summary>
    private static readonly float[] BattleRankLevelFactors = [1, 1.4f, 1.8f, 3, 3.48f, 4.88f, 6.24f, 7.4f, 8, 9.48f];

    private readonly ShipView_Player svp;
    private bool enterEffectApplied;

    public RunTimeShip_P(PlayerShip row, ShipView_Player view)
    {
        svp = view;
        ShipID = row.id;
        isP = true;
        InitAttribute(PlayerPropertiesManager.Instance.GetAll(false));
        InitBuff();
        ResetTempData();
        if (GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle))
        {
            CreateShields();
            ImpactAttack = row.ImpactAttack;
            UpdateManager.AddHandle(UpdateShipTime);
        }

        view.InitShipView(this, BeAttack);
    }

    /// <summary>Gives the ship the skill and the values with which it enters a battle; only once, until it dies or is changed for another one.</summary>
    public void AddEnterEffect()
    {
        if (enterEffectApplied || PlayerShipDictionary.GetParam(ShipID) is not { } row)
            return;
        ApplyEquipmentBuff(row.skillId);
        AddOrRemoveRankProperties(row, add: true);
        enterEffectApplied = true;
    }

    /// <summary>Runs a high action on the ship.</summary>
    public void AddBuff(int highActionId) => BattleActionInterpreter.InterpreterHighAction(this, HighActionDictionary.GetParam(highActionId));

    public void ReviveShip(int playerShipId)
    {
        if (PlayerShipDictionary.GetParam(playerShipId) is not { } row)
            return;
        // The player may have changed to another ship in the meantime.
        ShipID = row.id;
        shipAlive = ShipAliveEnum.Alive;
        AddHP(HP.GetValueMax());
        ResetTempData();
        if (GlobalConstData.PassBattleStatus(BattleEnum.ReadyBattle))
        {
            ResetShields();
            ImpactAttack = row.ImpactAttack;
            if (HighActionDictionary.GetNewParam(ReviveBuffId) is { } buff)
                AddBuff(buff);
        }

        svp.SwitchViewActive(true);
        svp.SwitchWeapon(true);
        AddEnterEffect();
    }

    public void SwitchShip(int oldPlayerShipId, int newPlayerShipId)
    {
        ShipID = newPlayerShipId;
        RemoveEnterEffect(oldPlayerShipId);
        AddEnterEffect();
        ResetTempData();
        svp.UpdateShipAndWeapon();
    }

    /// <summary>Called when the weapon level has changed: shows the ship with its new model and weapons.</summary>
    public void UpgradeShip() => svp.UpdateShipAndWeapon();

    /// <summary>Returns how strong the ship is at its weapon level.</summary>
    public float GetPlayerBattleRank(float factor)
    {
        var level = Math.Clamp(StageDataManager.GetPlayerLevel(), 1, BattleRankLevelFactors.Length);
        var critical = Math.Min(CritPer.GetValueMax(), 1000) * 0.001f * (CritPlus.GetValueMax() - 1);
        var damage = AtkAddPlus.GetValueMax() + 0.5f * BossEnerjyPlus.GetValueMax() + 0.5f * EnemyEnerjyPlus.GetValueMax();
        return BattleRankLevelFactors[level - 1] * ATK.GetValueMax() * factor
            * (ATKSpeedPlus?.GetValueMax() ?? 1) * damage * (1 + Math.Clamp(critical, 0, 1000));
    }

    public override ShipView_Player GetShipView() => svp;

    public override void DestroyAllWeapon()
    {
        if (svp.IsAlive())
            svp.DestroyAllWeapon(true);
    }

    public override BulletAttackInfo GetBulletAttackInfo() => new(
        this,
        GetAttackValue(),
        AtkAddPlus.GetValueMax(),
        EnemyEnerjyPlus.GetValueMax(),
        BossEnerjyPlus.GetValueMax(),
        FixATK.GetValueMax(),
        critPer: CritPer.GetValueMax(),
        critPlus: CritPlus.GetValueMax());

    public override void AddHP(long amount)
    {
        ShowHealing(amount);
        base.AddHP(amount);
    }

    public override void LoseHP(long amount)
    {
        ShowHealing(-amount);
        base.LoseHP(amount);
    }

    public override void AddHPPre(int percent)
    {
        ShowHealing(percent);
        base.AddHPPre(percent);
    }

    public override void BeAttack(BulletAttackInfo hit)
    {
        if (IsDie() || TryAbsorbWithShield())
            return;
        if (CalCrit(DodgePer.GetValueMax()))
        {
            TriggerListener(EventEnum.Dodge, this);
            MsgDispatcher.SendMessage(MyGlobalEventType.Player_Dodge);
        }
        else
        {
            TakeDamage(hit);
        }

        // The effect of the hit also acts on a ship that has dodged the damage.
        if (hit.EffectID > 0 && HighActionDictionary.QueryObject(hit.EffectID) && HighActionDictionary.GetNewParam(hit.EffectID) is { } effect)
            RunBuffActions(this, effect, effect.BaseActions);
    }

    public override void OnHPZero()
    {
        TriggerListener(EventEnum.OnHPZero, this);
        // A buff that reacts to this event may have healed the ship.
        if (GetHP() == 0)
            OnKillSelf();
    }

    public override void OnKillSelf()
    {
        if (shipAlive != ShipAliveEnum.Alive)
            return;
        DiePos = svp.GetPos();
        shipAlive = ShipAliveEnum.Dieing;
        svp.PlayDeadEffect();
        MsgDispatcher.SendMessage(MyGlobalEventType.OnPlayer_Die, DiePos);
        ClearDeBuff(true);
        RemoveEnterEffect(ShipID);
        svp.SwitchViewActive(false);
        RemoveBuffsWhere(EndsOnShipDeath);
        shipAlive = ShipAliveEnum.Dead;
    }

    public override void Clear()
    {
        base.Clear();
        DestroyAllWeapon();
        svp.ClearWeapons();
        UpdateManager.RemoveHandle(UpdateShipTime);
        DiscardShields();
    }

    // Full power, the shield and the mirror image end with the ship. The buffs that have started them must end, too;
    // otherwise, the same buffs could not start them again.
    private static bool EndsOnShipDeath(HighAction buff) => Array.Exists(
        buff.AddActions, static action => action.name is ActionKey.BA_StartInfinitePower or ActionKey.BA_StartDivineShield or ActionKey.SA_MirrorShip);

    private void TakeDamage(BulletAttackInfo hit)
    {
        var isCrit = CalCrit(hit.CritPer);
        var damage = GetDamage(
            hit.ATK, isCrit, false, hit.ATKPerPlus, hit.EnemyPlus, hit.BossPlus, hit.FixPlus, hit.CritPlus, DefensePer.GetValueMax(), FixDef.GetValueMax());
        HP.UpdateValueCur(-damage);
        StageConstData.BeAttackTime++;
        AutoSound.PlaySound(AudioDefine.battle_hullBlow_3201);
        if (isCrit)
            TriggerListener(EventEnum.BeCrited, this);
        TriggerListener(EventEnum.Hurt, this);
        MsgDispatcher.SendMessage(MyGlobalEventType.Player_BeAttack);
    }

    private void UpdateShipTime()
    {
        // This call adds any growth of the maximum to the present health, and so it comes only once a frame:
        // a change of ships lowers and raises the maximum within a frame, and must not heal the ship.
        HP.GetValueMax();
        UpdateShields(Time.Delta);
        UpdateFixTimeBuff(Time.Delta);
    }

    private void ResetTempData()
    {
        ClearAttributeTemp();
        if (PlayerShipDictionary.GetParam(ShipID) is not { } row)
            return;
        for (var i = 0; i + 1 < row.tempData.Length; i += 2)
            StageConstData.SetStageData(row.tempData[i], Utils_Mathf.StrToInt(row.tempData[i + 1]));
    }

    private void RemoveEnterEffect(int playerShipId)
    {
        if (!enterEffectApplied || PlayerShipDictionary.GetParam(playerShipId) is not { } row)
            return;
        ApplyEquipmentBuff(row.LevelSkillID);
        AddOrRemoveRankProperties(row, add: false);
        enterEffectApplied = false;
    }

    private void AddOrRemoveRankProperties(PlayerShip row, bool add)
    {
        foreach (var property in ShipRankControl.I.GetBattlePlayerRankProp(STRItemType.PlayerShip, row.ShipID))
            AddProperties(property, add);
    }

    private void ApplyEquipmentBuff(int equipmentBuffId)
    {
        foreach (var highActionId in EquipmentBuffDictionary.GetParam(equipmentBuffId)?.buffEffects ?? [])
            AddBuff(highActionId);
    }
}
